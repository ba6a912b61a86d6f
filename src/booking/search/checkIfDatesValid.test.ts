import { afterEach, expect, test } from 'vitest';
import { setClock } from '../../platform/clock';
import { checkIfDatesValid } from './checkIfDatesValid';

afterEach(() => setClock());

test.each<[string | null, string | null, boolean]>([
  ['01-05-2025', null, true],
  ['01-05-2025', '', true],
  ['09-05-2025', '02-05-2025', true],
  ['30-04-2025', null, false],
  ['02-05-2025', '30-04-2025', false],
  [null, '02-05-2025', false],
  ['xx-yy', null, false],
  ['31-06-2025', null, false],
  ['02-05-2025', 'soon', false],
])('on 1 May 2025, a link for %s and %s is valid: %s', (departure, back, isValid) => {
  setClock(() => new Date(2025, 4, 1, 15).getTime());
  expect(checkIfDatesValid(departure, back)).toBe(isValid);
});
