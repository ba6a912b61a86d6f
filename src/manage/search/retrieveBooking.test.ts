import { expect, test, vi } from 'vitest';
import { testNavigation } from '../../app/testNavigation';
import { testAirline } from '../../store/testAirline';
import { testStore } from '../../store/testStore';
import {
  mbkAddServices,
  mbkHandleServicePlusNavigation,
  mbkRetrieveBooking,
  mbkToCheckin,
  mbkValueChanged,
} from '../manageBookingActions';

const airline = await testAirline({ now: '2025-06-01T09:00' });

function openSearch() {
  const store = testStore();
  const { dispatch, getState } = store;
  const navigation = testNavigation();
  const state = () => getState().manageBooking;
  const search = async (bookingId: string, surname: string) => {
    dispatch(mbkValueChanged(bookingId, 'bookingId', 'onChange'));
    dispatch(mbkValueChanged(surname, 'surname', 'onChange'));
    navigation.navigate.mockClear();
    dispatch(mbkRetrieveBooking(navigation));
    await vi.waitFor(() => {
      const hasEnded = navigation.navigate.mock.calls.length || getState().initial.mainInfoModalVisibility;
      expect(hasEnded || state().mbkValidationModel.surname.error).toBeTruthy();
    });
  };
  const active = () =>
    Object.entries(state().manageBookingController).flatMap(([name, may]) => (may.active ? [name] : []));
  return { dispatch, getState, state, navigation, search, active };
}

test('an unpaid booking is shown at the price of today, in its own currency', async () => {
  const { dispatch, getState, state, navigation, search } = openSearch();
  dispatch({ type: 'PAY_SWITCH_CURRENCY', payload: 'TND' });
  await search('AB12C3', 'MARTIN');
  expect(airline.log('getManageBooking').map(({ body }) => body)).toEqual([
    { bookingId: 'AB12C3', surname: 'MARTIN', recalculate: false },
    { bookingId: 'AB12C3', surname: 'MARTIN', recalculate: true },
  ]);
  expect(state().retrieveData.priceOverview?.totalAmount).toEqual([{ value: 250.5, currency: 'EUR' }]);
  expect([getState().payment.selectedCurrency, state().conversationToken]).toEqual(['EUR', 'c2']);
  expect(navigation.navigate).toHaveBeenCalledWith('ManageBooking');
});

test.each([
  ['GRP444', ['changeContact', 'cancelReservation', 'ancillary']],
  ['NIL555', []],
])('%s allows what its groups of switches say in the end', async (bookingId, allowed) => {
  const { navigation, search, active } = openSearch();
  await search(bookingId, 'LOPEZ');
  expect(navigation.navigate).toHaveBeenCalledWith('ManageBooking');
  expect(active()).toEqual(allowed);
});

test('a booking opens though the airline leaves empty whatever it can do without', async () => {
  const { dispatch, getState, state, navigation, search } = openSearch();
  const empty = { specialRequests: null, priceOverview: null, ticketTimeLimit: null, contacts: null };
  airline.next({ call: 'getManageBooking', patch: { ...empty, manageBookingActions: null } });
  await search('BUN666', 'LOPEZ');
  expect([state().contactPerson, state().passengerListWithTheSsr.length]).toEqual([{}, 2]);

  airline.next({ call: 'getBookingByPnrAndSurname', patch: empty });
  dispatch(mbkAddServices(navigation));
  await vi.waitFor(() => expect(navigation.navigate).toHaveBeenLastCalledWith('SsrNavigation', expect.anything()));
  expect(getState().ssr.specialRequests).toEqual({});
});

test('a search that finds nothing, or fails, keeps the booking that was found before', async () => {
  const { dispatch, getState, state, navigation, search } = openSearch();
  await search('MNG111', 'LOPEZ');
  const found = state();
  await search('ZZZ999', 'DOE');
  expect(getState().initial.mainInfoModalText).toBe('Please enter correct PNR and surname information');
  expect({ ...state(), mbkValidationModel: found.mbkValidationModel }).toEqual(found);

  dispatch({ type: 'PAY_SWITCH_CURRENCY', payload: 'TND' });
  dispatch(mbkHandleServicePlusNavigation(navigation));
  await vi.waitFor(() => expect(navigation.navigate).toHaveBeenLastCalledWith('SPManageBooking'));
  expect(getState().payment.selectedCurrency).toBe('EUR');

  dispatch(mbkToCheckin(navigation));
  expect(getState().checkin.validationModel).toMatchObject({
    bookingId: { value: 'MNG111' },
    surname: { value: 'LOPEZ' },
  });

  // Its conversation has ended
  dispatch({ type: 'ERROR_HANDLE', payload: await endedSession() });
  await vi.waitFor(() => expect(state().retrieveData).toEqual({}));
  dispatch(mbkHandleServicePlusNavigation(navigation));
  await vi.waitFor(() => expect(navigation.navigate).toHaveBeenLastCalledWith('ManageBookingSearch'));
});

async function endedSession() {
  const { apiService } = await import('../../gateway/apiService');
  const { settings } = await import('../../platform/settings');
  return apiService.getBooking(settings.keys.gatewayIos, 'gone').catch((failure: unknown) => failure);
}
