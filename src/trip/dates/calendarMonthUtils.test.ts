/*
 * Checks the calendar's month grids, its list of months, the days that can be chosen and what a
 * press does to the choice. Grids are compared as text: month() reads its dates with readDay, has
 * the cells built and writes each week as one line of marks. The clock is set before each test and
 * reset afterwards, along with any stubbed time zone.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setClock } from '../../platform/clock';
import { chooseDay, getDaysOfMonth, getMonthsList, pickableDays, readDay } from './calendarMonthUtils';

beforeEach(() => setClock(() => new Date(2025, 4, 1, 14, 5).getTime()));
afterEach(() => {
  setClock();
  vi.unstubAllEnvs();
});

const day = (text: string) => readDay(text) ?? expect.fail(text);

type Options = { range?: [string, string?]; limits?: [string, string]; single?: boolean; mondayFirst?: boolean };

/** "(28)" fills a week, "-5" can't be chosen, "<10" and "15>" are the ends of the choice and "+12" lies between. */
function month(text: string, { range = [''], limits = ['', ''], single = false, mondayFirst = true }: Options = {}) {
  // The text counts months from 1 but the grid from 0, so "2025-05" asks for month 4.
  const [year, number] = text.split('-').map(Number);
  const [start, end] = range.map(readDay);
  const [min, max] = limits.map(readDay);
  const cells = getDaysOfMonth(number - 1, year, start, end, min, max, single, mondayFirst).map((cell) => {
    // A neighbouring month's day can be between as well, which gives "(+1)".
    const isBetween = cell.isActive && !cell.isStartDate && !cell.isEndDate;
    // A neighbouring day beyond the limits gets no "-", as it can't be chosen in this grid anyway.
    const marks = [
      cell.isStartDate && '<',
      isBetween && '+',
      cell.isOutOfRange && cell.isMonthDate && '-',
      cell.date.getDate(),
      cell.isEndDate && '>',
    ];
    // Dropping what is falsy loses no day, since getDate() starts at 1.
    const shown = marks.filter(Boolean).join('');
    return cell.isMonthDate ? shown : `(${shown})`;
  });
  return Array.from({ length: cells.length / 7 }, (_, week) => cells.slice(7 * week, 7 * week + 7).join(' '));
}

// The last number is the count of weeks. June 2025 begins on a Sunday, so six days lead it when
// weeks start on Monday, and (6 + 30) / 7 rounds up to 6. February 2027 needs no filling: 28 / 7 =
// 4.
test.each<[string, Options, string, string, number]>([
  ['2025-05', {}, '(28) (29) (30) 1 2 3 4', '26 27 28 29 30 31 (1)', 5],
  ['2025-05', { mondayFirst: false }, '(27) (28) (29) (30) 1 2 3', '25 26 27 28 29 30 31', 5],
  ['2025-06', {}, '(26) (27) (28) (29) (30) (31) 1', '30 (1) (2) (3) (4) (5) (6)', 6],
  ['2027-02', {}, '1 2 3 4 5 6 7', '22 23 24 25 26 27 28', 4],
  ['2028-02', {}, '(31) 1 2 3 4 5 6', '28 29 (1) (2) (3) (4) (5)', 5],
])('the weeks of %s %o', (text, options, first, last, count) => {
  const weeks = month(text, options);
  expect([weeks[0], weeks.at(-1), weeks.length]).toEqual([first, last, count]);
});

test('a range leads from one month to the next', () => {
  const range: [string, string] = ['2025-05-28', '2025-06-03'];
  expect(month('2025-05', { range }).at(-1)).toBe('26 27 <28 +29 +30 +31 (+1)');
  // The leading days are marked together once the range crosses into June, so 26 and 27 May carry
  // a "+" although the range starts on the 28th.
  expect(month('2025-06', { range }).slice(0, 2)).toEqual([
    '(+26) (+27) (+28) (+29) (+30) (+31) +1',
    '+2 3> 4 5 6 7 8',
  ]);
  expect(month('2025-07', { range })[0]).toBe('(30) 1 2 3 4 5 6');
  // One day: the only one, or both ends
  expect(month('2025-05', { range: ['2025-05-28', '2025-05-30'], single: true }).at(-1)).toBe(
    '26 27 <28> 29 30 31 (1)',
  );
  expect(month('2025-05', { range: ['2025-05-28', '2025-05-28'] }).at(-1)).toBe('26 27 <28> 29 30 31 (1)');
});

test('today and the same day next year are the last ones to choose from', () => {
  setClock(() => new Date(2028, 1, 29, 23, 59).getTime());
  const { minDate, maxDate } = pickableDays();
  // 2029 has no 29 February, so adding twelve months ends on the 28th.
  expect([minDate, maxDate]).toEqual(['2028-02-29', '2029-02-28']);
  const limits: [string, string] = [minDate, maxDate];
  // Both limits can themselves be chosen: the 28th is marked as too early, the 29th isn't.
  expect(month('2028-02', { limits }).at(-1)).toBe('-28 29 (1) (2) (3) (4) (5)');
  expect(month('2029-03', { limits })[0]).toBe('(26) (27) (28) -1 -2 -3 -4');
});

// Cells are matched with the chosen days by their exact time, so readDay and the grid must agree
// on when a day begins, even where midnight doesn't exist.
test.each([
  // Clocks go forward at midnight: the day begins at one
  ['Asia/Beirut', '2030-03', ['2030-03-30', '2030-03-31'], '25 26 27 28 29 <30 31>'],
  ['America/Asuncion', '2023-10', ['2023-10-01', '2023-10-03'], '(25) (26) (27) (28) (29) (30) <1'],
  // A day of 25 hours, and zones a day apart
  ['Europe/Paris', '2030-10', ['2030-10-26', '2030-10-27'], '21 22 23 24 25 <26 27>'],
  ['Pacific/Kiritimati', '2025-05', ['2025-05-02', '2025-05-03'], '(28) (29) (30) 1 <2 3> 4'],
  ['Pacific/Pago_Pago', '2025-05', ['2025-05-02', '2025-05-03'], '(28) (29) (30) 1 <2 3> 4'],
])('no day shifts in %s', (zone, text, [start, end], week) => {
  vi.stubEnv('TZ', zone);
  // Without this check the rows would pass in the machine's own zone if the stub had no effect.
  expect(new Intl.DateTimeFormat().resolvedOptions().timeZone).toBe(zone);
  const weeks = month(text, { range: [start, end], limits: [start, end] });
  // The range serves as the limits too, so the days around it carry a "-"; it is removed to
  // compare the range's marks alone.
  expect(weeks.map((each) => each.replaceAll('-', ''))).toContain(week);
});

test('months begin with this one, and are drawn from the chosen day on', () => {
  // The list starts from a 30 November. Each month is built from its first day, as 30 February
  // would otherwise run over into March. An empty list of names falls back to those of the locale.
  const months = (start: string, locale = 'en', names: string[] = []) =>
    getMonthsList(new Date(2025, 10, 30), 6, 2, readDay(start), locale, names).map(
      ({ id, name, isVisible }) => `${id} ${name}${isVisible ? '*' : ''}`,
    );
  expect(months('')).toEqual([
    '2025-10 November 2025*',
    '2025-11 December 2025*',
    '2026-0 January 2026',
    '2026-1 February 2026',
    '2026-2 March 2026',
    '2026-3 April 2026',
  ]);
  // 31 January still marks January, because the chosen day is reduced to its month before
  // comparing.
  expect(months('2026-01-31', 'fr').slice(1, 5)).toEqual([
    '2025-11 Décembre 2025',
    '2026-0 Janvier 2026*',
    '2026-1 Février 2026*',
    '2026-2 Mars 2026',
  ]);
});

// A missing end and a null end differ: an earlier press after a start returns no end at all, while
// a press after a full range sets it to null. A day inside the old range starts anew as well.
test.each([
  ['nothing', [], '10', ['10']],
  ['a start', ['10'], '15', ['10', '15']],
  ['a start', ['10'], '10', ['10', '10']],
  ['a start', ['10'], '08', ['08']],
  ['a range', ['10', '15'], '20', ['20', null]],
  ['a range', ['10', '15'], '12', ['12', null]],
])('after %s %o a press on %s chooses %o', (_, [start, end], pressed, [newStart, newEnd]) => {
  const may = (date: string) => day(`2025-05-${date}`);
  const chosen = chooseDay(
    { startDate: start ? may(start) : null, endDate: end ? may(end) : null },
    may(pressed),
    false,
  );
  expect(chosen).toEqual({
    startDate: may(newStart ?? ''),
    ...(newEnd !== undefined && { endDate: newEnd && may(newEnd) }),
  });
});
