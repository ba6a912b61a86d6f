import dayjs from 'dayjs';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { setClock } from '../platform/clock';
import {
  compareWithDateAndTime,
  dateFormatForCheckIn,
  dateWithoutSeconds,
  dateWithoutSecondsWMonth,
  displayDateForScrollItem,
  displayDateForSearchScreen,
  getInfantAgeLimit,
  isBeforeDate,
  isDateBetweenTwoDatesV2,
  isSameOrBefore,
  momentFormatHelper,
  readDate,
  setDateLanguage,
  updateHourMinuteSecondOfTimeValue,
  validateExpireDate,
} from './dateUtils';

beforeEach(() => setClock(() => new Date(2024, 2, 5, 14, 30, 15).getTime()));
afterEach(() => {
  setClock();
  setDateLanguage('en');
});

test.each([
  ['05.03.2024 14:30:00', 'DD.MM.YYYY', '2024-03-05 00:00'],
  ['5.3.2024 9:05', 'DD.MM.YYYY HH:mm', '2024-03-05 09:05'],
  ['05/03/2024', 'DD/MM/YYYY', '2024-03-05 00:00'],
  ['240305', 'YYMMDD', '2024-03-05 00:00'],
  ['990305', 'YYMMDD', '2099-03-05 00:00'],
  ['31.02.2024', 'DD.MM.YYYY', 'Invalid Date'],
  ['05.13.2024', 'DD.MM.YYYY', 'Invalid Date'],
  ['2024-03-05', 'DD.MM.YYYY', 'Invalid Date'],
  ['', 'DD.MM.YYYY', 'Invalid Date'],
])('"%s" read with %s is %s', (text, pattern, date) => {
  expect(readDate(text, pattern).format('YYYY-MM-DD HH:mm')).toBe(date);
});

test('dates are written in the language of the app', () => {
  const written = () => [
    dateFormatForCheckIn('05.02.2024 14:30:00'),
    dateWithoutSeconds('05.02.2024 14:30:00'),
    dateWithoutSecondsWMonth('05.02.2024 14:30'),
    displayDateForScrollItem('05.02.2024'),
    displayDateForSearchScreen('2024-02-05'),
  ];
  expect(written()).toEqual([
    '05 FEB, 2024 - 14:30',
    'Feb 05.02.24',
    'Feb 05.02.24 14:30',
    'Mon 05.02.24',
    '05.02.2024',
  ]);
  setDateLanguage('fr');
  expect(written()).toEqual([
    '05 FÉVR., 2024 - 14:30',
    'Févr. 05.02.24',
    'Févr. 05.02.24 14:30',
    'lun. 05.02.24',
    '05.02.2024',
  ]);
  expect(dateFormatForCheckIn('soon')).toBe('');
});

test('dates are compared', () => {
  expect(isBeforeDate('05.03.2024.10', '05.03.2024.10')).toBe(false);
  expect(isBeforeDate('31.12.2023.23', '01.01.2024.00')).toBe(true);
  expect(isBeforeDate('06.03.2024', '05.04.2024')).toBe(true);
  expect(compareWithDateAndTime('05.03.2024', '10:00', '05.03.2024', '10:00')).toBe(true);
  expect(compareWithDateAndTime('05.03.2024', '10:01', '05.03.2024', '10:00')).toBe(false);
  expect(compareWithDateAndTime('31.12.2023', '23:59', '01.01.2024', '00:00')).toBe(true);
  expect(isSameOrBefore('05.03.2024', '05.03.2024')).toBe(true);
  expect(isSameOrBefore('06.03.2024', '05.04.2023')).toBe(false);
  expect(isSameOrBefore('soon', '05.03.2024')).toBe(false);
  const between = (date: string) => isDateBetweenTwoDatesV2('28.02.2024', '05.03.2024', date);
  expect(['27.02.2024', '28.02.2024', '05.03.2024', '06.03.2024', ''].map(between)).toEqual([
    false,
    true,
    true,
    false,
    false,
  ]);
});

test('a calendar date is rewritten from any form, a moment is not', () => {
  const rewrite = (value: Parameters<typeof momentFormatHelper>[0]) => momentFormatHelper(value, 'YYYY/MM/DD');
  for (const text of ['05.03.2024', '2024-03-05', '5-3-2024', '05.03.24', '05.03.2024 14:30:00'])
    expect(rewrite(text)).toBe('2024/03/05');
  expect(rewrite('2024-03-05T10:00:00')).toBe('2024-03-05T10:00:00');
  expect(rewrite(readDate('240305', 'YYMMDD'))).toBe('2024/03/05');
  const withTime = readDate('05.03.2024 14:30', 'DD.MM.YYYY HH:mm');
  expect(rewrite(withTime)).toBe(withTime);
  for (const value of [dayjs(), new Date(), undefined, '', 'soon', '29.02.2023'])
    expect(rewrite(value)).toBeUndefined();
});

test('days between two dates', () => {
  expect(getInfantAgeLimit('2024-03-05', '25.03.2024')).toBe(20);
  expect(getInfantAgeLimit('25.03.2024', '2024-03-05')).toBe(20);
  expect(getInfantAgeLimit(new Date(), '2024-03-05')).toBeNaN();
});

test.each([
  ['240305', false],
  ['240820', false],
  ['240821', true],
  ['240905', true],
  ['230905', false],
  ['', false],
])('on 5 March 2024 a document that expires on %s is valid long enough: %s', async (expiry, isValid) => {
  expect(await validateExpireDate(expiry)).toBe(isValid);
});

test('a day takes the current time', () => {
  const day = readDate('10.07.2025', 'DD.MM.YYYY');
  const timed = updateHourMinuteSecondOfTimeValue(day);
  expect(dayjs(timed).format('DD.MM.YYYY HH:mm:ss')).toBe('10.07.2025 14:30:15');
  expect(momentFormatHelper(timed, 'DD.MM.YYYY')).toBe('10.07.2025');
  expect(updateHourMinuteSecondOfTimeValue(undefined)).toBe('');
  expect(updateHourMinuteSecondOfTimeValue('10.07.2025')).toBeUndefined();
});
