// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { mountForTest, pass, press } from '../../ui/mountForTest';
import { FlightList } from './FlightList';
import type { OfferedFlight } from './journeyList';
import { fareOf, flightOf, stripOf } from './testFlights';

const ports = [{ code: 'AAA', cityName: 'Alphaville', portName: 'Alphaville Airport', countryName: 'Tunisia' }];
const handlers = { flightSelected: vi.fn(), infoModalPressed: vi.fn() };

const listOf = (data: OfferedFlight[], more = {}) => (
  <FlightList
    {...handlers}
    journey={stripOf(data)}
    scrollerLoading={false}
    ports={ports}
    actionType="BOOKING"
    {...more}
  />
);
const shown = () => document.body.textContent;

const promo = fareOf('PROMO', 120);
const left = (remainingSeats: number) => flightOf('401', [{ ...promo, remainingSeats }]);
const direct = flightOf('401', [promo]);
const [flight] = direct.flights;
const [segment] = flight.segments;
const stop = { port: 'LYS', depDateTime: '', arrDateTime: '' };
const flying = (more: Partial<typeof flight>): OfferedFlight => ({ ...direct, flights: [{ ...flight, ...more }] });
const card = (way = 'Non-stop', later = '') => `10:00ALPHAVILLE2:00m${way}23:00BBB${later}`;

test.each<[string, OfferedFlight, string]>([
  ['direct', direct, `${card()}120 EUR`],
  [
    'landing on the way',
    flying({ segments: [{ ...segment, stopLocationList: [stop] }] }),
    `${card('1 stop  (LYS)')}120 EUR`,
  ],
  [
    'of two flights',
    flying({
      segments: [
        { ...segment, arrPort: 'LYS' },
        { ...segment, depPort: 'LYS' },
      ],
    }),
    `${card('1 stop  (LYS)')}120 EUR`,
  ],
  [
    'of three flights',
    flying({ segments: [segment, { ...segment, depPort: 'LYS' }, { ...segment, depPort: 'NCE' }] }),
    `${card('2 stops  (LYS, NCE)')}120 EUR`,
  ],
  ['landing the next day', flying({ arrDateTime: '04.05.2025 23:00' }), `${card('Non-stop', '+1 day')}120 EUR`],
  ['with six seats', left(6), `${card()}120 EUR`],
  ['with five seats', left(5), `${card()}Last 5 seats120 EUR`],
  ['with a single seat', left(1), `${card()}Last 1 seat120 EUR`],
  ['without a fare', flightOf('401', []), `${card()}Sales closed`],
])('a flight %s', (_, option, text) => {
  mountForTest(listOf([option]));
  expect(shown()).toBe(text);
});

test('a press chooses the flight in the first family that has seats, and the sign beside it tells more', () => {
  const second = flightOf('402', [fareOf('LIGHT', 140)]);
  const closed = flightOf('403', []);
  mountForTest(listOf([direct, second, closed]));
  press(`${card()}120 EUR`);
  press(`${card()}140 EUR`);
  press(`${card()}Sales closed`);
  expect(handlers.flightSelected.mock.calls).toEqual([
    [0, 0],
    [1, 1],
  ]);
  press('FLIGHT DETAILS');
  expect(handlers.infoModalPressed.mock.calls).toEqual([[direct]]);
  expect(handlers.flightSelected).toHaveBeenCalledTimes(2);
});

test('a search hides the day’s flights, and an empty day says so', () => {
  vi.useFakeTimers();
  const { draw } = mountForTest(listOf([direct], { scrollerLoading: true }));
  expect(shown()).toBe('');
  pass(150);
  expect(document.querySelector('[role=progressbar]')).not.toBeNull();
  draw(listOf([]));
  expect(shown()).toBe('Oops we could not find any flights please try again.');
  draw(listOf([], { journey: undefined }));
  expect(shown()).toBe('Oops we could not find any flights please try again.');
});

test('only a flight change, which goes on from its list, marks the chosen flight there', () => {
  const marked = () => document.querySelectorAll('[role=radio][aria-checked=true]').length;
  const { draw } = mountForTest(listOf([direct, { ...direct, selected: true }]));
  expect(marked()).toBe(0);
  draw(listOf([direct, { ...direct, selected: true }], { actionType: 'MANAGE' }));
  expect(marked()).toBe(1);
});
