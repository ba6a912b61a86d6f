import dayjs, { type Dayjs } from 'dayjs';
import type { PassengerType } from '../../gateway/bookingRecord';
import { now } from '../../platform/clock';
import { getInfantAgeLimit, readDate } from '../dateUtils';

/** The days that a date field offers, and the one at which its picker opens */
export type DateRange = { minDate: Dayjs; maxDate: Dayjs; startDate: Dayjs };

/** By what is asked, in years from today: the first day, the last one, and where the picker opens. */
const kinds = {
  docExpireDate: [0, 50, 0],
  docEffectiveDate: [-50, 0, 0],
  limitless: [-120, 120, 0],
  '2years': [-120, -2, -2],
  missingPoints: [-50, 0, 0],
} as const;

type DateKind = keyof typeof kinds;
type DocumentDate = 'docExpireDate' | 'docEffectiveDate';

export type DateQuestion = {
  /** The passenger whose birth date is asked, or the kind of date */
  item: { passengerType: PassengerType } | DateKind;
  /** Marks a travel document's date; which of the two it is, `item` tells */
  minMax?: DocumentDate;
  /** "YYYY-MM-DD" or "DD.MM.YYYY", a time may follow */
  departureDate?: string;
  returnDate?: string;
  isJourneyDomestic?: string;
  /** In years; an infant's `min` in days */
  initialAgeLimits?: Partial<Record<PassengerType, Partial<Record<string, { min: number; max: number }>>>>;
  /** "DD.MM.YYYY". Before there's a booking, a moment that isn't read */
  bookingCreateDate?: string | Date;
  flowType?: string;
};

export function dateRange(question: DateQuestion): DateRange {
  const { item, minMax } = question;
  if (typeof item === 'object') return birthDates(item.passengerType, question) ?? yearsFromToday([-120, 0, 0]);
  return yearsFromToday(kinds[item === 'docEffectiveDate' ? item : (minMax ?? item)]);
}

function yearsFromToday(years: readonly [number, number, number]): DateRange {
  const [minDate, maxDate, startDate] = years.map((count) => dayjs(now()).startOf('day').add(count, 'year'));
  return { minDate, maxDate, startDate };
}

const readJourneyDate = (date: string): Dayjs => readDate(date, date.includes('-') ? 'YYYY-MM-DD' : 'DD.MM.YYYY');

/** Old enough on the way out and still young enough on the way back. Nothing where the age limits give no range. */
function birthDates(type: PassengerType, question: DateQuestion): DateRange | undefined {
  const { initialAgeLimits, isJourneyDomestic = '', bookingCreateDate, flowType } = question;
  const limits = initialAgeLimits?.[type]?.[isJourneyDomestic];
  if (!limits) return undefined;
  const departure = question.departureDate ? readJourneyDate(question.departureDate) : dayjs(now()).startOf('day');
  const end = question.returnDate ? readJourneyDate(question.returnDate) : departure;
  const minDate = end.subtract(limits.max, 'year').add(1, 'day');
  let maxDate = departure.subtract(limits.min, type === 'INFT' ? 'day' : 'year');
  // Nobody is born after their own booking was made
  if (type === 'INFT' && flowType === 'BOOKING' && getInfantAgeLimit(bookingCreateDate, departure) > limits.min)
    maxDate = readDate(String(bookingCreateDate), 'DD.MM.YYYY');
  return minDate.valueOf() <= maxDate.valueOf() ? { minDate, maxDate, startDate: maxDate } : undefined;
}
