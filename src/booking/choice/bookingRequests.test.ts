/*
 * Follows one round-trip choice through everything that reads it: the request for extra charges,
 * the booking request, the flights shown before booking, and the bundle texts. All of them get the
 * same index lists, so a reader that counted differently would price one fare and book another.
 * The fixtures are shared by the tests, which therefore must not change them.
 */
import { expect, test } from 'vitest';
import { chosenFare } from '../../trip/flights/chosenFlight';
import { fareOf, flightOf, stripOf } from '../../trip/flights/testFlights';
import { updateJourneyListWithBundleCMS } from '../bundles/bundleTexts';
import { createFlightsForInfoScreen } from '../review/preInfoFlights';
import { generateBookingCreateRequestBody, generateExtraChargesRequest } from './bookingRequests';

/**
 * KZKZ has an entry of its own and one prefixed with the fare family, so a test can see which of
 * the two was read.
 */
const texts = Object.fromEntries(
  ['Comfort', 'KZKZ', 'LIGHT_KZKZ'].map((key) => [
    key,
    { bundleName: `Title of ${key}`, bundleSsrList: [{ label: `Services of ${key}` }] },
  ]),
);
/**
 * The title comes from the bundle's own name, while the services may come from another key: for
 * KZKZ in the LIGHT family they are those of LIGHT_KZKZ.
 */
const named = (name: string, services: string) => ({
  id: name,
  name,
  bundleTitle: `Title of ${name}`,
  bundleSsrList: [{ label: `Services of ${services}` }],
});

/**
 * The three bundles cover three cases: a text under the plain name, services under the prefixed
 * name, and no text at all.
 */
const light = fareOf('LIGHT', 140, [
  { name: 'Comfort', value: 0 },
  { name: 'KZKZ', value: 15 },
  { name: 'Unknown', value: 20 },
]);
/**
 * LIGHT is handed over first but is read at index 1 of the finished strip, so fareIndexList 1
 * means LIGHT here and not PROMO.
 */
const out = flightOf('401', [light, fareOf('PROMO', 100)]);
const back = flightOf('402', [fareOf('PROMO', 90)]);

/** Out with the second family and its second bundle, back without a bundle */
const choice = {
  journeyList: [stripOf([flightOf('399', []), out]), stripOf([back])],
  flightSelectionIndexList: [1, 0],
  fareIndexList: [1, 0],
  bundleIndexList: [1, 0],
};

test('what was chosen is what is priced, shown and booked', () => {
  expect(generateExtraChargesRequest(choice)).toEqual(['LIGHT-140', 'PROMO-90']);
  // A fare without bundles is booked with an empty packageId, even though its bundle index is 0.
  expect(generateBookingCreateRequestBody(choice)).toEqual([
    { fareReferenceId: 'LIGHT-140', packageId: 'KZKZ' },
    { fareReferenceId: 'PROMO-90', packageId: '' },
  ]);
  expect(createFlightsForInfoScreen(choice, texts)).toMatchObject({
    flights: [out.flights[0], back.flights[0]],
    packages: [named('KZKZ', 'LIGHT_KZKZ'), { id: '', name: '' }],
    segmentCodes: ['LIGHT', 'PROMO'],
  });
});

test('nothing is priced or booked while a leg is still to choose', () => {
  // An index of -1 stands for a leg not chosen yet. Leg 0 is complete, but one open leg is enough
  // to refuse the whole request.
  const halfway = { ...choice, flightSelectionIndexList: [1, -1] };
  expect(() => generateExtraChargesRequest(halfway)).toThrow();
  expect(() => generateBookingCreateRequestBody(halfway)).toThrow();
});

test('the chosen fare’s bundles get their texts, wherever the fare is read', () => {
  const { journeyList, flightSelectionIndexList } = choice;
  const bundles = (leg: number, family: number) =>
    updateJourneyListWithBundleCMS(journeyList, leg, texts, family, flightSelectionIndexList);

  const { updatedJourneyListWithBundleCMS, hasPackagesField } = bundles(0, 1);
  const fare = chosenFare({ ...choice, journeyList: updatedJourneyListWithBundleCMS }, 0);
  expect(hasPackagesField).toBe(true);
  expect(fare?.packages).toMatchObject([named('Comfort', 'Comfort'), named('KZKZ', 'LIGHT_KZKZ'), { name: 'Unknown' }]);
  // Identity matters here, not just equal content: the fare found through the choice must be the
  // very object in the updated list.
  expect(updatedJourneyListWithBundleCMS[0].journeys[0].data?.[1].fareTypes[1]).toBe(fare);
  // The texts go into a copy, so the fare that was handed in has none.
  expect(light.packages?.[0]).not.toHaveProperty('bundleTitle');

  // Family 0 of the way out is PROMO, which has no bundles, and neither has the fare of the way
  // back.
  expect(bundles(0, 0).hasPackagesField).toBe(false);
  expect(bundles(1, 0).hasPackagesField).toBe(false);
});
