import { expect, vi } from 'vitest';
import type { CallName } from '../../sandbox/desk/Call.ts';
import type { Sandbox } from '../../sandbox/startSandbox.ts';
import { setOnLoadingDone, showHideMainInfoModal } from '../app/initialActions';
import { testNavigation } from '../app/testNavigation';
import { apiService } from '../gateway/apiService';
import { settings } from '../platform/settings';
import type { AppAction } from '../store/appAction';
import { testStore } from '../store/testStore';
import { mbkRetrieveBooking, mbkValueChanged } from './manageBookingActions';

const failures = [{ status: 500 }, { status: 409 }, { cut: 'before' }, { cut: 'after' }, { body: '<html>' }] as const;

/** For tests: a booking that was found, with the screens that it opens. The last one shows. */
export async function openBooking(bookingId: string, surname = 'LOPEZ') {
  const store = testStore();
  const screens = ['ManageBookingSearch'];
  const navigation = testNavigation({
    navigate: (screen, inner?: { screen?: string }) => {
      const shown = inner?.screen ?? screen;
      if (screens.at(-1) !== shown) screens.push(shown);
    },
    pop: () => screens.pop(),
    popToTop: () => screens.splice(screens.indexOf('FlightChangeNavigation') + 1),
    getParent: () => ({ reset: () => screens.splice(0, screens.length, 'HomeScreen') }),
  });
  const act = async (...actions: AppAction[]) => {
    for (const action of actions) {
      store.dispatch(action);
      await store.settled();
    }
  };
  const state = () => store.getState().manageBooking;
  const asks = () =>
    state().mbkFlightChangeModalVisibility ||
    state().mbkFlightChangeEndModalVisibility ||
    state().mbkCancelReservationModalVisibility;
  await act(
    mbkValueChanged(bookingId, 'bookingId', 'onChange'),
    mbkValueChanged(surname, 'surname', 'onChange'),
    mbkRetrieveBooking(navigation),
  );
  const message = () => {
    const { mainInfoModalVisibility, mainInfoModalText } = store.getState().initial;
    return mainInfoModalVisibility && mainInfoModalText;
  };
  return {
    store,
    screens,
    navigation,
    act,
    /** However its call fails, the traveller is told, stays where they are, and gets there by pressing again. */
    async insist(airline: Pick<Sandbox, 'next'>, call: CallName, press: () => Promise<void>, screen: string) {
      for (const failure of failures) {
        airline.next({ call, ...failure });
        await press();
        expect([call, failure, message()]).toEqual([call, failure, expect.stringMatching(/./)]);
        expect(screens.at(-1)).not.toBe(screen);
        await act(showHideMainInfoModal('', false, ''));
      }
      await press();
      expect([call, screens.at(-1), message()]).toEqual([call, screen, false]);
    },
    /** The question, Yes as often as it's pressed, and the question goes */
    async confirm(ask: AppAction, ...yes: AppAction[]) {
      await act(ask);
      for (const press of yes) store.dispatch(press);
      await vi.waitUntil(() => !asks(), { interval: 1 });
      await act(setOnLoadingDone());
    },
    /** The first traveller, on the first flight, as the seat map saves it */
    async sit(seatNumber: string) {
      const { retrieveData, conversationToken } = state();
      const { passengers = [], flights = [] } = retrieveData;
      const place = { passengerId: passengers[0].id, segmentId: flights[0].segments[0].id };
      const seat = { ...place, ssrCode: 'SEAT', quantity: 1, seatNumber };
      await apiService.addBatchSsr(settings.keys.gatewayIos, conversationToken, [seat]);
    },
    /** As the booking's details list them */
    seats: () =>
      state()
        .passengerListWithTheSsr.flatMap(({ flights }) => flights.flatMap(({ newSsr = [] }) => newSsr))
        .flatMap(({ code, selectedValue }) => (code === 'SEAT' ? selectedValue : [])),
    state,
    payment: () => store.getState().payment,
    message,
  };
}
