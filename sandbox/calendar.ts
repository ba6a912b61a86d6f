/** A day as "YYYY-MM-DD" */
export type Day = string;

/** What a clock on the wall shows, as the milliseconds since 1970 of a place where that is UTC */
export type WallTime = number;

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

export const startOfDay = (day: Day): WallTime => Date.parse(`${day}T00:00:00Z`);
export const dayOf = (time: WallTime): Day => new Date(time).toISOString().slice(0, 10);
export const addDays = (day: Day, days: number): Day => dayOf(startOfDay(day) + days * DAY);
/** 0 is Sunday */
export const weekday = (day: Day): number => new Date(startOfDay(day)).getUTCDay();
export const dayOfYear = (day: Day): number => (startOfDay(day) - startOfDay(`${day.slice(0, 4)}-01-01`)) / DAY + 1;

export function daysOfMonth(day: Day): Day[] {
  const days: Day[] = [];
  for (let next = `${day.slice(0, 8)}01`; next.startsWith(day.slice(0, 8)); next = addDays(next, 1)) days.push(next);
  return days;
}

/** The same day some years later; 29 February becomes 1 March where there is none. */
export const addYears = (day: Day, years: number): Day =>
  dayOf(Date.UTC(Number(day.slice(0, 4)) + years, Number(day.slice(5, 7)) - 1, Number(day.slice(8))));

/** "HH:mm" in minutes since midnight */
export const minutesOf = (clock: string): number => Number(clock.slice(0, 2)) * 60 + Number(clock.slice(3, 5));

/** The gateway's "DD.MM.YYYY" */
export const gatewayDay = (day: Day): string => `${day.slice(8)}.${day.slice(5, 7)}.${day.slice(0, 4)}`;

/** The gateway's "DD.MM.YYYY HH:mm:ss" */
export const gatewayTime = (time: WallTime): string =>
  `${gatewayDay(dayOf(time))} ${new Date(time).toISOString().slice(11, 19)}`;

/** The day that a "DD.MM.YYYY" names, if there is one */
export function readGatewayDay(text: string): Day | undefined {
  const parts = /^(\d\d)\.(\d\d)\.(\d{4})$/.exec(text);
  if (!parts) return undefined;
  const day = `${parts[3]}-${parts[2]}-${parts[1]}`;
  const time = startOfDay(day);
  return Number.isNaN(time) || dayOf(time) !== day ? undefined : day;
}
