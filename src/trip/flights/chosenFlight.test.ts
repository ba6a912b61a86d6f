import { expect, test } from 'vitest';
import type { Fare } from '../../gateway/availabilityRecords';
import { chosenFare, chosenFlight, chosenPackage, type FlightChoice, findChoiceAgain } from './chosenFlight';
import type { OfferedFlight } from './journeyList';
import { fareOf, flightOf, stripOf } from './testFlights';

const promo = fareOf('PROMO', 100);
const light = fareOf('LIGHT', 140, [
  { name: 'Basic', value: 0 },
  { name: 'Comfort', value: 15 },
]);

const choose = (options: OfferedFlight[], flight: number, fare: number, bundle: number): FlightChoice => ({
  journeyList: [stripOf(options)],
  flightSelectionIndexList: [flight],
  fareIndexList: [fare],
  bundleIndexList: [bundle],
});

test.each<[string, Fare[], number, Fare | undefined]>([
  ['the second family', [promo, light], 1, light],
  ['families that the airline lists the other way round', [light, promo], 1, light],
  ['the only fare, in the second family', [light], 1, light],
  ['the only fare, whatever family is named', [promo], 1, promo],
  ['no family yet', [promo, light], -1, undefined],
])('a fare is found by its family: %s', (_, fares, family, found) => {
  expect(chosenFare(choose([flightOf('401', fares)], 0, family, 0), 0)).toBe(found);
});

test('without a search or a choice there is nothing', () => {
  const nothing = { journeyList: [], flightSelectionIndexList: [-1, -1], fareIndexList: [], bundleIndexList: [] };
  const unchosen = { ...nothing, journeyList: [stripOf([flightOf('401', [promo])])] };
  for (const choice of [nothing, unchosen]) {
    expect([chosenFlight(choice, 0), chosenFare(choice, 0), chosenPackage(choice, 0)]).toEqual([
      undefined,
      undefined,
      undefined,
    ]);
  }
});

test.each<[string, OfferedFlight[], boolean]>([
  ['listed in another order', [flightOf('399', [promo]), flightOf('401', [light, promo])], true],
  ['gone', [flightOf('399', [promo, light])], false],
  ['at another time', [flightOf('401', [promo, light], '03.05.2025 18:00')], false],
  ['sold out in the chosen family', [flightOf('401', [promo])], false],
  ['without the chosen bundle', [flightOf('401', [promo, fareOf('LIGHT', 140, [{ name: 'Basic', value: 0 }])])], false],
])('a newer answer has the chosen flight: %s', (_, options, isKept) => {
  const choice = choose([flightOf('401', [promo, light]), flightOf('399', [promo])], 0, 1, 1);
  const journeyList = [stripOf(options)];
  const again = { journeyList, ...findChoiceAgain(choice, journeyList) };
  expect(chosenFlight(again, 0)?.flights[0].segments[0].flightNumber).toBe(isKept ? '401' : undefined);
  expect(chosenFare(again, 0)).toEqual(isKept ? light : undefined);
  expect(chosenPackage(again, 0)?.name).toBe(isKept ? 'Comfort' : undefined);
});

test.each<[string, Fare, boolean]>([
  ['still has none', promo, true],
  ['has an empty list of them', fareOf('PROMO', 100, []), true],
  ['has some now, of which one has to be chosen', fareOf('PROMO', 100, [{ name: 'Comfort', value: 15 }]), false],
])('a fare that was chosen without bundles %s', (_, fare, isKept) => {
  const choice = choose([flightOf('401', [promo])], 0, 0, 0);
  const journeyList = [stripOf([flightOf('401', [fare])])];
  const again = { journeyList, ...findChoiceAgain(choice, journeyList) };
  expect(chosenFare(again, 0)).toBe(isKept ? fare : undefined);
});
