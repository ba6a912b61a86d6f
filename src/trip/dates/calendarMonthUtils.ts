import dayjs from 'dayjs';
import { now } from '../../platform/clock';
import { readDate } from '../../ui/dateUtils';
import { addDays, getMonthNames, getNumberOfDaysInMonth, isValidDate } from './calendarUtils';

/** What is chosen in the calendar: local days at midnight */
export type DateSelection = { startDate: Date; endDate?: Date | null };

/** A month of the list */
export type CalendarMonthEntry = {
  id: string;
  /** From 0 */
  monthNumber: number;
  year: number;
  name: string;
  /** Drawn with its days, not just by its name */
  isVisible: boolean;
};

/** A place in a month's grid */
export type CalendarDayCell = {
  id: string;
  date: Date;
  isToday: boolean;
  /** Not one of a neighbouring month's days, which fill the first and the last week */
  isMonthDate: boolean;
  /** Chosen */
  isActive: boolean;
  isStartDate: boolean;
  isEndDate: boolean;
  isOutOfRange: boolean;
  /** Can be chosen */
  isVisible: boolean;
};

/** Reads "YYYY-MM-DD", as far as it's one. */
export function readDay(text: string | null | undefined): Date | null {
  const day = readDate(text ?? '', 'YYYY-MM-DD').toDate();
  return isValidDate(day) ? day : null;
}

const twoDigits = (number: number) => String(number).padStart(2, '0');

/** Whole weeks that cover the month */
export function getDaysOfMonth(
  month: number,
  year: number,
  startDate: Date | null | undefined,
  endDate: Date | null | undefined,
  minDate: Date | null,
  maxDate: Date | null,
  disableRange: boolean,
  mondayFirst: boolean,
): CalendarDayCell[] {
  const first = new Date(year, month, 1);
  const length = getNumberOfDaysInMonth(month, year) ?? 0;
  const next = addDays(first, length);
  const leading = (first.getDay() + (mondayFirst ? 6 : 0)) % 7;
  const today = addDays(now(), 0).getTime();
  const start = startDate?.getTime();
  const end = endDate?.getTime();

  function selected(date: Date, isMonthDate: boolean) {
    const isStart = isMonthDate && date.getTime() === start;
    if (!startDate || !endDate || disableRange) return { isActive: isStart, isStartDate: isStart, isEndDate: isStart };
    const isActive = isMonthDate
      ? startDate <= date && date <= endDate
      : // The weeks that two months share are covered where the range leads from one month to the other
        date < first
        ? startDate < first && endDate >= first
        : startDate < next && endDate >= next;
    return { isActive, isStartDate: isStart, isEndDate: isMonthDate && date.getTime() === end };
  }

  return Array.from({ length: 7 * Math.ceil((leading + length) / 7) }, (_, place) => {
    const date = addDays(first, place - leading);
    const isMonthDate = date >= first && date < next;
    const isOutOfRange = Boolean((minDate && date < minDate) || (maxDate && date > maxDate));
    return {
      id: [month, date.getFullYear(), twoDigits(date.getMonth()), twoDigits(date.getDate())].join('-'),
      date,
      isToday: isMonthDate && date.getTime() === today,
      isMonthDate,
      ...selected(date, isMonthDate),
      isOutOfRange,
      isVisible: isMonthDate && !isOutOfRange,
    };
  });
}

/** So many months. The first ones to be seen, from the chosen day's on, are marked to be drawn with their days. */
export function getMonthsList(
  startingMonth: Date,
  count: number,
  visibleCount: number,
  startDate: Date | null,
  locale: string,
  monthNames: string[],
): CalendarMonthEntry[] {
  const names = monthNames.length ? monthNames : getMonthNames(locale);
  const months = Array.from(
    { length: count },
    (_, position) => new Date(startingMonth.getFullYear(), startingMonth.getMonth() + position, 1),
  );
  const chosen = startDate ? new Date(startDate.getFullYear(), startDate.getMonth(), 1) : months[0];
  const firstVisible = months.findIndex((month) => month >= chosen);
  return months.map((month, position) => {
    const [year, monthNumber] = [month.getFullYear(), month.getMonth()];
    return {
      id: `${year}-${monthNumber}`,
      monthNumber,
      year,
      name: `${names[monthNumber]} ${year}`,
      isVisible: firstVisible >= 0 && position >= firstVisible && position < firstVisible + visibleCount,
    };
  });
}

export type ViewabilityReport = { viewableItems: { index?: number | null }[] };

/** Whether other months are seen than those from the first to the last. */
export function viewableItemsChanged(first: number, last: number, { viewableItems }: ViewabilityReport): boolean {
  if (!viewableItems.length) return false;
  return (viewableItems[0].index ?? 0) !== first || (viewableItems.at(-1)?.index || last) !== last;
}

/** The choice once a day is pressed: a start, then an end that isn't earlier, then a new start. */
export function chooseDay(
  { startDate, endDate }: { startDate: Date | null; endDate?: Date | null },
  day: Date,
  disableRange: boolean,
): DateSelection {
  if (disableRange) return { startDate: day, endDate: day };
  if (startDate && endDate) return { startDate: day, endDate: null };
  return startDate && startDate <= day ? { startDate, endDate: day } : { startDate: day };
}

/** A flight can be chosen from today to the same day next year. */
export function pickableDays() {
  const today = dayjs(now());
  return { minDate: today.format('YYYY-MM-DD'), maxDate: today.add(12, 'month').format('YYYY-MM-DD') };
}
