import { expect, test } from 'vitest';
import { showHideMainInfoModal } from '../../app/initialActions';
import { testAirline } from '../../store/testAirline';
import {
  mbkCancelReservation,
  mbkHandleServicePlusNavigation,
  mbkShowHideCancelReservationModal,
  mbkUpdatePassengerSsrs,
} from '../manageBookingActions';
import { openBooking } from '../testBooking';

const airline = await testAirline({ world: 'plain', now: '2025-06-01T09:00' });

async function openCancellation() {
  const booking = await openBooking('MNG111');
  const { act, confirm, navigation } = booking;
  const yes = mbkCancelReservation('persist', navigation);
  return {
    ...booking,
    quote: () => act(mbkCancelReservation('calculate', navigation)),
    cancel: () => confirm(mbkShowHideCancelReservationModal(true), yes),
    cancelTwice: () => confirm(mbkShowHideCancelReservationModal(true), yes, yes),
  };
}

const status = () => airline.state().bookings.MNG111.status;

test('a cancelled booking shows its flights once more, and has to be looked for from then on', async () => {
  const app = await openCancellation();
  await app.quote();
  expect([app.screens.at(-1), status()]).toEqual(['CancelReservationNavigation', 'TICKETED']);

  airline.next({ call: 'cancelBooking', cut: 'before' });
  await app.cancel();
  expect([app.screens.at(-1), app.message(), status()]).toEqual([
    'CancelReservationNavigation',
    expect.stringMatching(/./),
    'TICKETED',
  ]);
  airline.clearLog();
  await app.cancelTwice();
  expect([app.screens.at(-1), status()]).toEqual(['CancelReservationResultScreen', 'CANCELLED']);
  const [call, ...more] = airline.log('cancelBooking');
  expect([call.body, more]).toEqual([{ purpose: 'PERSIST' }, []]);
  expect(call.headers).not.toHaveProperty('x-currency');

  const { mbkCancelReservationFlightList: flights, retrieveData, surname } = app.state();
  expect([flights.length, retrieveData, surname]).toEqual([2, {}, 'LOPEZ']);
  await app.act(mbkHandleServicePlusNavigation(app.navigation));
  expect(app.screens.at(-1)).toBe('ManageBookingSearch');
});

test('whatever fails, and however, pressing again cancels the booking', async () => {
  const app = await openCancellation();
  await app.insist(airline, 'cancelBooking', app.quote, 'CancelReservationNavigation');
  await app.insist(airline, 'cancelBooking', app.cancel, 'CancelReservationResultScreen');
  expect(status()).toBe('CANCELLED');
});

test.each(['', 'OK', null])('quote and cancellation may be answered with %j', async (body) => {
  const app = await openCancellation();
  airline.next({ call: 'cancelBooking', body, times: 2 });
  await app.quote();
  expect([app.screens.at(-1), app.message(), status()]).toEqual(['CancelReservationNavigation', false, 'TICKETED']);
  await app.cancel();
  expect([app.screens.at(-1), app.message()]).toEqual(['CancelReservationResultScreen', false]);
});

test('whoever goes back without an answer is told that the booking is gone', async () => {
  const app = await openCancellation();
  await app.quote();
  airline.next({ call: 'cancelBooking', cut: 'after' });
  await app.cancel();
  await app.act(showHideMainInfoModal('', false, ''), mbkUpdatePassengerSsrs());
  expect([app.message(), app.state().retrieveData]).toEqual(['This booking has been cancelled', {}]);
});
