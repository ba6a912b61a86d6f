/*
 * Checks the computed parts of the shared constants: the four values that follow the clock, and a
 * partner address put together from the settings.
 */
import { afterEach, expect, test } from 'vitest';
import { setClock } from '../platform/clock';
import { appConstants } from './appConstants';

afterEach(() => setClock());

test('an app left open past midnight knows the new day', () => {
  const read = () => {
    const { mbkDateLimit, mbkTimeLimit, FLIGHT_SEARCH_START_DATE, FLIGHT_SEARCH_END_DATE } = appConstants;
    return [mbkDateLimit, mbkTimeLimit, FLIGHT_SEARCH_START_DATE, FLIGHT_SEARCH_END_DATE];
  };
  // Months count from 0, so 11 is December. The second reading is one minute later, and all four
  // values must have moved.
  setClock(() => new Date(2025, 11, 31, 23, 59).getTime());
  expect(read()).toEqual(['31.12.2025', '23:59', '30-12-2025', '01-01-2026']);
  setClock(() => new Date(2026, 0, 1, 0, 0).getTime());
  expect(read()).toEqual(['01.01.2026', '00:00', '31-12-2025', '02-01-2026']);
});

test("a partner's address carries the airline's ids beside what it holds already", () => {
  const hotel = appConstants.webData.find(({ type }) => type === 'HOTEL');
  const address = new URL(hotel && 'uri' in hotel ? hotel.uri.en : '');
  // `language` and `prices` come from the page address itself. Joined by a second `?` instead of
  // `&`, `aid` would be swallowed by the value before it.
  expect(Object.fromEntries(address.searchParams)).toEqual({
    language: 'en-gb',
    prices: 'total',
    aid: '1',
    label: 'development',
    sid: '0'.repeat(32),
  });
});
