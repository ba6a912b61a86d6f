import { expect, test } from 'vitest';
import { countryWrittenIn, getShortCode, phoneFormatter } from './phoneUtils';

test.each([
  ['71234567', '216', '71 234 567'],
  ['71 234 567', '+216', '71 234 567'],
  ['+33612345678', '216', '6 12 34 56 78'],
  // Nobody can choose that country
  ['+383 44 123 456', '216', '+383 44 123 456'],
  ['21671234567', '216', '71 234 567'],
  ['0612345678', '33', '6 12 34 56 78'],
  ['3123456789', '39', '312 345 6789'],
  ['+21671234567', '', '71 234 567'],
  ['71234567', undefined, '71234567'],
  ['71234567', '999', '71234567'],
  ['7', '216', '7'],
  ['', '216', ''],
])('%s under the dial code %s becomes %s', (number, dialCode, formatted) => {
  expect(phoneFormatter(number, dialCode)).toBe(formatted);
});

test.each([
  ['48', '482749918', '48 274 99 18'],
  ['261', '202212345', '20 22 123 45'],
  ['216', '21612345', '21 612 345'],
])('formatting at each key under %s keeps every digit of %s', (dialCode, digits, formatted) => {
  const typed = [...digits].reduce((text, digit) => phoneFormatter(text + digit, dialCode), '');
  expect(typed).toBe(formatted);
});

test('a full number tells its country; one that tells none leaves the default as given', () => {
  expect(getShortCode('+14165550123', 'us')).toBe('ca');
  expect(getShortCode('+21671234567', 'fr')).toBe('tn');
  expect(getShortCode('21671234567', 'fr')).toBe('tn');
  expect(getShortCode('', 'Tn')).toBe('Tn');
});

test.each([
  ['+33 6 12 34 56 78', '216', '33'],
  ['00216 71 234 567', '216', undefined],
  // Colombia dials abroad with "00" and a digit more
  ['0057 321 1234567', '57', undefined],
])('%s, pasted under the dial code %s, brings the country %s', (number, dialCode, brought) => {
  expect(countryWrittenIn(number, dialCode)?.dialCode).toBe(brought);
});
