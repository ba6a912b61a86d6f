/*
 * Sends form actions through the test store and checks that the sagas behind them leave ports,
 * dates, counts and messages in step.
 */
import { expect, test } from 'vitest';
import { actionTypes } from '../../store/actionTypes';
import { testStore } from '../../store/testStore';
import { enTranslations } from '../../texts/enTranslations';
import { setI18nConfig } from '../../texts/localization';
import { bkModifyPassengerCounts, bkSwitchTripType } from '../bookingActions';

test('the form knows after each change whether a search can start', () => {
  const store = testStore();
  const ports = [{ port: 'TUN' }, { port: 'CDG' }];
  store.dispatch({ type: actionTypes.SET_DEP_PORT_LIST, payload: ports.slice(0, 1) });
  store.dispatch({ type: actionTypes.SET_ARR_PORT_LIST, payload: ports.slice(1) });
  store.dispatch({
    type: actionTypes.BK_SET_DEP_AND_RET_DATE_LIST,
    payload: { departureDateList: ['2025-05-03', '2025-05-05'], returnDateList: ['2025-05-07'] },
  });
  // Returns whether a search can start, then how many departure airports and departure dates there
  // are.
  const switchTo = (tripType: 'ONE_WAY' | 'ROUND_TRIP' | 'MULTI_DIRECTIONAL') => {
    store.dispatch(bkSwitchTripType(tripType));
    const { booking, port } = store.getState();
    expect(booking.tripType).toBe(tripType);
    return [booking.searchValidated, port.depPortList.length, booking.departureDateList.length];
  };
  // The second airport is added empty, so the search can't start although both dates are there.
  expect(switchTo('MULTI_DIRECTIONAL')).toEqual([false, 2, 2]);
  // Back to one direction, the second airport and the second date are cut off and the first pair
  // is complete again.
  expect(switchTo('ONE_WAY')).toEqual([true, 1, 1]);
  // The return is still there
  expect(switchTo('ROUND_TRIP')).toEqual([true, 1, 1]);
});

test('an infant too many is explained', () => {
  setI18nConfig('en', JSON.stringify(enTranslations));
  const store = testStore();
  // The one adult has a lap free, so this infant is accepted silently. The next would make two and
  // is refused.
  store.dispatch(bkModifyPassengerCounts(1, 'infant'));
  expect(store.getState().initial.mainInfoModalVisibility).toBe(false);
  store.dispatch(bkModifyPassengerCounts(1, 'infant'));
  expect(store.getState().booking).toMatchObject({ adultCount: 1, childCount: 0, infantCount: 1 });
  expect(store.getState().initial.mainInfoModalText).toBe("There can't be more infants than adults");
});
