/*
 * Takes one booking through the bundle's whole course: opening, loading, a failed reload, the
 * choice of a flight, a seat, and the new count. Every step relies on the state the last one left,
 * so their order can't be changed.
 */
import { expect, test } from 'vitest';
import { testAirline } from '../../store/testAirline';
import {
  mbkBundleFlightSelectionContinue,
  mbkManageBundle,
  mbkNavigateManageBundle,
  mbkSetBundleFlightIndex,
} from '../manageBookingActions';
import { openBooking } from '../testBooking';

const airline = await testAirline({ now: '2025-06-01T09:00' });

test('the bundle’s free seats are chosen on the flight that is pressed', async () => {
  const app = await openBooking('BUN666');
  const { act, navigation, insist } = app;
  const load = () => act(mbkManageBundle(navigation));
  const counts = () =>
    app.state().manageBundleSegmentList.map((segment) => [segment.selectedBundleCount, segment.totalBundleCount]);
  // Chosen in another booking
  await act(mbkSetBundleFlightIndex(3), mbkNavigateManageBundle(navigation));
  // Index 3 was set before the opening, which puts it back to -1.
  expect([app.screens.at(-1), app.state().manageBundleSelectedFlightIndex]).toEqual(['ManageBundleNavigation', -1]);
  await load();
  expect(counts()).toEqual([[0, 4]]);

  // The flights that were loaded stay
  airline.next({ call: 'getSsrs', status: 500 });
  // The offers fail before the workflow reaches the storing of segments, so the old counts remain
  // and a message appears.
  await load();
  expect([counts(), app.message()]).toEqual([[[0, 4]], expect.stringMatching(/./)]);

  await act(mbkSetBundleFlightIndex(0));
  await insist(airline, 'getBooking', () => act(mbkBundleFlightSelectionContinue(navigation)), 'SeatScreen');
  await app.sit('14C');
  await load();
  // Seat 14C lifts the count from 0 to 1 of 4. The index is still 0, since a load doesn't touch
  // it; opening the bundle does.
  expect([counts(), app.state().manageBundleSelectedFlightIndex]).toEqual([[[1, 4]], 0]);
  expect(app.seats()).toEqual(['14C']);
});
