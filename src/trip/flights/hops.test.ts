import { expect, test } from 'vitest';
import { hopsOf, type ShownJourney } from './hops';
import { flightOf } from './testFlights';

const [{ segments, ...flight }] = flightOf('401', []).flights;
const [direct] = segments;

const withStops = {
  ...direct,
  stopLocationList: [
    { port: 'LYS', arrDateTime: '03.05.2025 23:40', depDateTime: '04.05.2025 00:20' },
    { port: 'NCE', arrDateTime: '04.05.2025 01:00', depDateTime: '04.05.2025 01:30' },
  ],
};
const connection = { ...direct, depPort: 'BBB', arrPort: 'CCC', depDateTime: '04.05.2025 06:00' };

const out = 'AAA 03.05.2025 10:00';
const landed = 'BBB 03.05.2025 23:00';

test.each<[string, ShownJourney, boolean, string[]]>([
  ['a direct flight', { ...flight, segments }, false, [`${out} > ${landed}`]],
  [
    'a stop over midnight, and another that is left out',
    { ...flight, segments: [withStops] },
    false,
    [`${out} > LYS 03.05.2025 23:40`, `LYS 04.05.2025 00:20 > ${landed}`],
  ],
  [
    'two flights',
    { ...flight, segments: [direct, connection] },
    false,
    [`${out} > ${landed}`, 'BBB 04.05.2025 06:00 > CCC 03.05.2025 23:00'],
  ],
  ['a flight that is its own journey', { ...flight, segments: [] }, false, [`${out} > ${landed}`]],
  ['a journey just priced again', { ...flight, segments: [withStops, connection] }, true, [`${out} > ${landed}`]],
])('the hops of %s', (_, journey, isRepriced, hops) => {
  const shown = hopsOf(journey, isRepriced).map(
    ({ from, to }) => `${from.port} ${from.dateTime} > ${to.port} ${to.dateTime}`,
  );
  expect(shown).toEqual(hops);
});
