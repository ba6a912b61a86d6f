import dayjs, { type Dayjs } from 'dayjs';
import en from 'dayjs/locale/en';
import fr from 'dayjs/locale/fr';
import { now } from '../platform/clock';
import { appConstants } from '../store/appConstants';
import type { AppLanguage, ByLanguage } from '../texts/appLanguages';

const locales: ByLanguage<typeof en> = { en, fr };

/** The language in which months and weekdays are written from now on. */
export const setDateLanguage = (language: AppLanguage): void => {
  dayjs.locale(locales[language]);
};

const searches = new Map<string, RegExp>();

/** The pattern as a search for its numbers; each is named after its letter. */
function searchFor(pattern: string): RegExp {
  const known = searches.get(pattern);
  if (known) return known;
  const parts = pattern
    .replaceAll('.', '\\.')
    .replace(/YYYY|([YMDHms])\1/g, (part) => (part === 'YYYY' ? '(?<Y>\\d{4})' : `(?<${part[0]}>\\d\\d?)`));
  const search = new RegExp(`^${parts}`);
  searches.set(pattern, search);
  return search;
}

/** The pattern that each date was read with: it tells calendar dates from moments. */
const readWith = new WeakMap<Dayjs, string>();

/**
 * Reads a text with a pattern of YYYY or YY, MM, DD, HH, mm and ss. One digit is enough for a day or a month, and what
 * follows the pattern's end is ignored. Two digits of a year belong to this century. A text that is no such date, like
 * 31.02.2025, gives an invalid date.
 */
export function readDate(text: string, pattern: string): Dayjs {
  const found = searchFor(pattern).exec(text)?.groups ?? {};
  const [year, month, day, hour = 0, minute = 0, second = 0] = [...'YMDHms'].map((part) =>
    found[part] === undefined ? undefined : Number(found[part]),
  );
  if (year === undefined || month === undefined || day === undefined) return dayjs(Number.NaN);
  const date = dayjs(new Date(year < 100 ? 2000 + year : year, month - 1, day, hour, minute, second));
  if (date.month() !== month - 1 || date.date() !== day) return dayjs(Number.NaN);
  readWith.set(date, pattern);
  return date;
}

const write = (date: Dayjs, pattern: string): string => (date.isValid() ? date.format(pattern) : '');

/** A date's text in another form, the empty text where it can't be read. */
export const rewriteDate = (text: string, from: string, to: string): string => write(readDate(text, from), to);

export const upperFirst = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

/** The time of "DD.MM.YYYY HH:mm:ss", to stand in a pattern. As text: the phone's own zone may skip that hour today. */
function timeOf(dateTime: string): string {
  const time = dateTime.split(' ')[1]?.split(':', 2).join(':');
  return time ? `[${time}]` : '';
}

/** "05.03.2024 14:30:00" → "05 MAR, 2024 - 14:30" */
export const dateFormatForCheckIn = (dateTime: string): string =>
  rewriteDate(dateTime, 'DD.MM.YYYY', `DD MMM, YYYY - ${timeOf(dateTime)}`).toUpperCase();

/** "05.03.2024 14:30:00" → "MAR 05, 2024 - 14:30" */
export const dateOfTicket = (dateTime: string): string =>
  rewriteDate(dateTime, 'DD.MM.YYYY', `MMM DD, YYYY - ${timeOf(dateTime)}`).toUpperCase();

/** "05.03.2024 14:30:00" → "05.03.2024 - 14:30", which no line's end parts: its spaces and its hyphen don't break */
export const unbrokenDateAndTime = (dateTime: string): string =>
  `${dateTime.slice(0, 10)}\u00a0\u2011\u00a0${dateTime.slice(11, 16)}`;

/** "05.03.2024 14:30:00" → "Mar 05.03.24" */
export const dateWithoutSeconds = (date: string): string => upperFirst(rewriteDate(date, 'DD.MM.YYYY', 'MMM DD.MM.YY'));

/** "05.03.2024 14:30:00" → "Mar 05.03.24 14:30" */
export const dateWithoutSecondsWMonth = (dateTime: string): string =>
  upperFirst(rewriteDate(dateTime, 'DD.MM.YYYY', `MMM DD.MM.YY ${timeOf(dateTime)}`));

/** "2024-03-05" → "05.03.2024" */
export const displayDateForSearchScreen = (date: string): string => rewriteDate(date, 'YYYY-MM-DD', 'DD.MM.YYYY');

/** "05.03.2024" → "Tue 05.03.24" */
export const displayDateForScrollItem = (date: string): string => rewriteDate(date, 'DD.MM.YYYY', 'ddd DD.MM.YY');

/** "DD.MM.YYYY" or "DD.MM.YYYY.HH", with or without a time beside it, as a text that sorts by time. */
function sortable(date: string, time = ''): string {
  const [day, month, year, hour = ''] = date.split('.');
  return [year, month, day, hour, time].join(' ');
}

/** Whether the first "DD.MM.YYYY" or "DD.MM.YYYY.HH" is earlier. */
export const isBeforeDate = (first: string, second: string): boolean => sortable(first) < sortable(second);

/** Whether a "DD.MM.YYYY" and "HH:mm" lie at the limit or before it. */
export const compareWithDateAndTime = (date: string, time: string, limitDate: string, limitTime: string): boolean =>
  sortable(date, time) <= sortable(limitDate, limitTime);

/** Whether the first "DD.MM.YYYY" is the same day as the second or an earlier one. */
export const isSameOrBefore = (first: string, second: string): boolean =>
  readDate(first, 'DD.MM.YYYY').valueOf() <= readDate(second, 'DD.MM.YYYY').valueOf();

/** Whether the date lies between the other two, both included. All are "DD.MM.YYYY". */
export const isDateBetweenTwoDatesV2 = (start: string, end: string, date: string): boolean =>
  isSameOrBefore(start, date) && isSameOrBefore(date, end);

/** The day by the phone's clock */
export const today = (pattern: string): string => dayjs(now()).format(pattern);

/** A date as forms and answers hold it: a text, a date read from a text, or a moment taken from the clock. */
type DateValue = string | Dayjs | Date | null | undefined;

const rewritable = ['DD.MM.YYYY', 'YYYY.MM.DD', 'YYYY-MM-DD', 'DD-MM-YYYY', 'YYMMDD'];

/**
 * Writes a calendar date with the pattern, whatever form it was given in. What has a time besides the date comes back
 * as it is; a moment that wasn't read from a text is no calendar date and gives nothing, like an unreadable text.
 */
export function momentFormatHelper<Value extends DateValue>(value: Value, pattern: string): string | Value | undefined {
  if (dayjs.isDayjs(value)) {
    const source = readWith.get(value);
    if (source && !rewritable.includes(source)) return value;
    return source && write(value, pattern);
  }
  if (typeof value !== 'string') return undefined;
  if (/^\d{4}-\d\d-\d\d$/.test(value)) return rewriteDate(value, 'YYYY-MM-DD', pattern) || undefined;
  if (/^\d{4}-\d\d/.test(value)) return value;
  const date = value.replaceAll('-', '.');
  return rewriteDate(date, /\.\d{4}/.test(date) ? 'DD.MM.YYYY' : 'DD.MM.YY', pattern) || undefined;
}

/** The day with which a text begins, whichever end it begins at: "20.05.2025" or "2025-05-20", also with "/" */
export const calendarDay = (dateTime: string, pattern: string): string =>
  momentFormatHelper(String(dateTime).slice(0, 10).replace(/[./]/g, '-'), pattern) ?? '';

/** The whole days between two dates; not a number where one of them is no calendar date. */
export function getInfantAgeLimit(first: DateValue, second: DateValue): number {
  const [from, to] = [first, second].map((value) => {
    const date = momentFormatHelper(value, 'DD.MM.YYYY');
    return dayjs.isDayjs(date) ? date : readDate(String(date), 'DD.MM.YYYY');
  });
  return Math.abs(from.diff(to, 'day'));
}

/** Whether a document that expires on this "YYMMDD" is valid long enough to travel with. */
export async function validateExpireDate(expiry: string): Promise<boolean> {
  const lastDay = readDate(expiry, 'YYMMDD');
  const today = dayjs(now());
  // Rounded: five and a half months count as six
  const months = Math.round(lastDay.diff(today, 'month', true));
  return lastDay.isAfter(today, 'day') && months >= appConstants.CHECKIN_DOC_EXPIRY_DATE_MIN_MONTH;
}

/** The day with the current time, the empty text for no day, and nothing for a text. */
export function updateHourMinuteSecondOfTimeValue(value: Dayjs | string | null | undefined): Dayjs | '' | undefined {
  if (!value) return '';
  if (typeof value === 'string') return undefined;
  const time = dayjs(now());
  const date = value.hour(time.hour()).minute(time.minute()).second(time.second());
  const source = readWith.get(value);
  if (source) readWith.set(date, source);
  return date;
}
