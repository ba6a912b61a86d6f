/** @vitest-environment happy-dom */
import { NavigationContainer, StackActions } from '@react-navigation/native';
import { act, Fragment, StrictMode } from 'react';
import { Provider } from 'react-redux';
import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import type { BookingRoutes } from '../../booking/BookingNavigator';
import { bkCancelReservation } from '../../booking/bookingActions';
import { emptyForms } from '../../booking/passengers/newForms';
import { passValueChanged } from '../../booking/passengers/passengerActions';
import { apiService } from '../../gateway/apiService';
import { GatewayError, type GatewayResponse } from '../../gateway/GatewayError';
import { httpClient } from '../../gateway/httpClient';
import { setClock } from '../../platform/clock';
import type { AppAction } from '../../store/appAction';
import { closeFlowAbove, navigationRef } from '../../store/navigationRef';
import { put } from '../../store/put';
import { testStore } from '../../store/testStore';
import { newest } from '../../store/watch';
import { enTranslations } from '../../texts/enTranslations';
import { setI18nConfig } from '../../texts/localization';
import { fareOf, flightOf, stripOf } from '../../trip/flights/testFlights';
import { paymentsFor } from '../../trip/payment/openedPayments';
import { favPortOperations, searchPorts, setPort } from '../../trip/ports/portActions';
import { sectionsOf } from '../../trip/ports/portListUtils';
import { untilActed } from '../../ui/debounce';
import { mountForTest, press } from '../../ui/mountForTest';
import { firebaseHandleNotificationUserInteraction } from '../firebaseActions';
import { showHideMainInfoModal } from '../initialActions';
import { RootStack } from '../RootStack';
import { openFlightSearchAbove } from './deepNavigation';

// Under the name "test", arrows have no place to turn from
vi.hoisted(() => vi.stubEnv('NODE_ENV', 'development'));

// Whatever else runs on this machine, the network is cut for all that no test answers
vi.stubGlobal('fetch', async () => {
  throw new TypeError('Failed to fetch');
});

// Once they're there, screens open at once
beforeAll(async () => {
  await import('../MainNavigation');
  await import('../../booking/BookingNavigator');
  await import('../../booking/passengers/PassengerInformation');
}, 120_000);
beforeEach(() => {
  vi.useFakeTimers();
  // Time begins anew, but for what the last test has pressed
  vi.advanceTimersByTime(untilActed());
  setClock(() => new Date(2030, 4, 6, 9).getTime());
  return () => setClock();
});

const settle = (change: () => unknown = () => {}) =>
  act(async () => {
    change();
    for (let round = 0; round < 4; round++) {
      await vi.dynamicImportSettled();
      await vi.advanceTimersByTimeAsync(1000);
    }
  });

/** The app within a booking */
async function openBooking(
  screens: (keyof BookingRoutes)[],
  actions: AppAction[],
  { workflow, Around = Fragment }: { workflow?: () => Generator; Around?: typeof Fragment } = {},
) {
  const store = testStore(workflow);
  const raise = (list: AppAction[]) => {
    for (const action of list) store.dispatch(action);
  };
  raise(actions);
  const params = { depPort: 'Alphaville', arrPort: 'Betatown' };
  const book = { index: screens.length - 1, routes: screens.map((name) => ({ name, params })) };
  const levels = ['MainAppStackNavigator', 'MainDrawerNavigation', 'MainNavigation'];
  const state = levels.reduce<object>((inner, name) => ({ routes: [{ name, state: inner }] }), {
    index: 1,
    routes: [{ name: 'HomeScreen' }, { name: 'Book', state: book }],
  });
  mountForTest(
    <Around>
      <Provider store={store}>
        <NavigationContainer ref={navigationRef} initialState={state as { routes: [{ name: string }] }}>
          <RootStack />
        </NavigationContainer>
      </Provider>
    </Around>,
  );
  await settle();
  return {
    store,
    raise: (...list: AppAction[]) => act(() => raise(list)),
    tap: (data: Record<string, string>) =>
      settle(() => raise([firebaseHandleNotificationUserInteraction({ identifier: 'm1', data })])),
    screen: () => navigationRef.getCurrentRoute()?.name,
    /** All that belongs to a booking */
    errand: () => {
      const { booking, passenger, payment, summary, ssr, port } = store.getState();
      return { booking, passenger, payment, summary, ssr, port };
    },
  };
}

const priced = (bookingId: string, total: number): AppAction[] => [
  { type: 'PAY_INIT_PAYMENT', payload: { bookingId, x_conversation_token: `t-${bookingId}` } },
  { type: 'PAY_SET_TOTAL_AMOUNT', payload: total },
  { type: 'SSR_SET_BOOKING_ID', payload: bookingId },
  { type: 'SUM_INIT', payload: { bookingId } },
];

/** A booking that the airline holds, with its traveller's name typed in */
const openForms = (options?: Parameters<typeof openBooking>[2]) => {
  const passengers = [{ id: '1', passengerType: 'ADLT' as const }];
  const actions: AppAction[] = [
    { type: 'BK_SET_CONVERSATION_TOKEN', payload: 't-NEW001' },
    { type: 'BK_SET_PNR_REFERENCE_ID', payload: '77' },
    { type: 'PASS_SET_VALIDATION_MODEL', payload: emptyForms(passengers) },
    { type: 'PASS_SET_PASSENGER_INIT', payload: { passengers, adultArray: passengers, bookingId: 'NEW001' } },
    ...priced('NEW001', 245),
    passValueChanged('Zoe', 0, 'givenName', 'passenger'),
  ];
  return openBooking(['PassengerInformation'], actions, options);
};
const isNameShown = () => [...document.querySelectorAll('input')].some(({ value }) => value === 'Zoe');

const checkin = { actionType: 'checkin', pnr: 'AB12CD', surname: 'DOE' };

test('check-in opens above a booking that is being filled in, and leaves it as it was', async () => {
  const app = await openForms();
  const before = app.errand();
  expect([app.screen(), isNameShown()]).toEqual(['PassengerScreen', true]);

  await app.tap(checkin);
  expect(app.screen()).toBe('CheckinSearchScreen');
  // A booking that's begun above isn't this one, which still shows what it had
  expect(app.errand().booking.x_conversation_token).toBe(0);
  // Check-in has told that it can't reach the airline
  app.raise(showHideMainInfoModal('', false, ''));
  // A tap on the banner leaves the cursor in the name, which is only left once the form is covered
  await settle(() => app.raise(passValueChanged('Zoe', 0, 'givenName', 'passenger', 'endEdit')));
  expect(app.store.getState().initial.mainInfoModalVisibility).toBe(false);
  app.raise(...priced('AB12CD', 30), { type: 'PASS_RESET_PASSENGER_PROPS' });
  expect(isNameShown()).toBe(true);

  await settle(() => navigationRef.goBack());
  expect(app.screen()).toBe('PassengerScreen');
  expect(app.errand()).toEqual(before);
});

const refusal = new GatewayError('400', { status: 400, headers: {}, data: { error: 'ERR005' } });
const sessionEnded: AppAction = { type: 'ERROR_HANDLE', payload: refusal };

test('a question that nobody has answered doesn’t wait for the next booking', async () => {
  const app = await openForms();
  await settle(() => app.raise({ type: 'BK_SHOW_HIDE_BOOKING_END_MODAL', payload: true }));
  await settle(() => app.raise(sessionEnded));
  expect([app.screen(), app.errand().booking.bookingEndModalVisibility]).toEqual(['HomeScreen', false]);
});

test('a message waits for what the airline is being asked about the booking on the screen', async () => {
  const app = await openForms();
  const answer = Promise.withResolvers<never>();
  vi.spyOn(httpClient, 'get').mockReturnValueOnce(answer.promise);
  apiService.getSeatMap('key', 't-NEW001', '1', 'TND', true);
  await app.tap(checkin);
  expect(app.screen()).toBe('PassengerScreen');
  answer.reject(refusal);
  await settle();
  expect(app.screen()).toBe('CheckinSearchScreen');
});

test('a message waits for no mark that never goes', async () => {
  const app = await openForms();
  app.raise({ type: 'BK_SHOW_HIDE_SCROLLER_LOADING', payload: [true, false] });
  await app.tap(checkin);
  expect(app.screen()).toBe('PassengerScreen');
  await act(() => vi.advanceTimersByTimeAsync(120_000));
  expect(app.screen()).toBe('CheckinSearchScreen');
});

test('a press that acts late acts in its own flow, or not at all', async () => {
  // Where effects run twice, too
  const app = await openForms({ Around: StrictMode });
  const isMarked = () => app.store.getState().checkin.validationModel.surname.error;
  await settle(() => {
    press('MEMBER LOGIN');
    app.raise(firebaseHandleNotificationUserInteraction({ identifier: 'm1', data: { actionType: 'checkin' } }));
  });
  expect(app.screen()).toBe('CheckinSearchScreen');
  await settle(() => press('SEARCH'));
  expect(isMarked()).toBe(true);

  await settle(() => {
    press('SEARCH');
    act(() => navigationRef.goBack());
  });
  expect([app.screen(), isMarked()]).toEqual(['LoginScreen', false]);
});

test('a workflow that opens a flow goes on in it', async () => {
  const app = await openForms({
    workflow: () =>
      newest('CI_SET_CAPTURE_LOADING', function* () {
        yield* openFlightSearchAbove();
        yield* put({ type: 'PAY_SET_TOTAL_AMOUNT', payload: 99 });
      }),
  });
  const before = app.errand();
  await settle(() => app.raise({ type: 'CI_SET_CAPTURE_LOADING', payload: true }));
  expect([app.screen(), app.errand().payment.totalAmount]).toEqual(['SearchFlightScreen', 99]);
  await settle(() => navigationRef.goBack());
  expect(app.errand()).toEqual(before);
});

test('a late answer reaches the booking for which it was asked, and no other one', async () => {
  const app = await openForms();
  const ask = async (bookingId: string) => {
    const answer = Promise.withResolvers<GatewayResponse<unknown>>();
    vi.spyOn(httpClient, 'post').mockReturnValueOnce(answer.promise);
    await settle(() => app.raise({ type: 'PAY_RETRIEVE_PNR' }));
    const data = { bookingId, pnrReferenceId: '77', flights: [{ segments: [] }], passengers: [{ id: '1' }] };
    return () => settle(() => answer.resolve({ status: 200, headers: {}, data }));
  };
  const paid = () => app.store.getState().payment.retrievePNR;

  const answerBeneath = await ask('NEW001');
  await app.tap(checkin);
  await answerBeneath();
  expect([app.screen(), paid()]).toEqual(['CheckinSearchScreen', '']);

  const answerAbove = await ask('NEW002');
  await settle(() => navigationRef.goBack());
  expect([app.screen(), paid()]).toEqual(['PassengerScreen', 'NEW001']);
  await answerAbove();
  expect(paid()).toBe('NEW001');
});

test.each([
  ['before its form has opened', 0],
  ['while its booking is read', 4000],
])('a message that is left %s opens and fills nothing beneath', async (_, time) => {
  const app = await openForms();
  const answer = Promise.withResolvers<GatewayResponse<unknown>>();
  const ask = vi.spyOn(httpClient, 'post').mockReturnValueOnce(answer.promise);
  const data = { actionType: 'manage-booking', pnr: 'AB12CD', surname: 'DOE' };
  await act(async () => {
    app.store.dispatch(firebaseHandleNotificationUserInteraction({ identifier: 'm1', data }));
    await vi.advanceTimersByTimeAsync(time);
  });
  expect(navigationRef.getRootState()?.routes).toHaveLength(2);
  await settle(() => navigationRef.goBack());
  expect(ask).toHaveBeenCalledTimes(1);
  const found = { bookingId: 'AB12CD', flights: [{ segments: [] }], passengers: [], priceDetails: [] };
  await settle(() => answer.resolve({ status: 200, headers: {}, data: found }));
  const { mbkValidationModel, retrieveData } = app.store.getState().manageBooking;
  expect([app.screen(), mbkValidationModel.bookingId.value, retrieveData]).toEqual(['PassengerScreen', '', {}]);
});

test('a session that ends in a flow that has closed takes nothing of the booking beneath along', async () => {
  const app = await openForms();
  await app.tap(checkin);
  const answer = Promise.withResolvers<never>();
  vi.spyOn(httpClient, 'post').mockReturnValueOnce(answer.promise);
  await settle(() => app.raise({ type: 'MBK_SERVICES_RE_CALCULATE' }));
  await settle(() => navigationRef.goBack());
  await settle(() => answer.reject(refusal));
  expect([app.screen(), isNameShown()]).toEqual(['PassengerScreen', true]);
});

test('each flow has its own timetable and link to share, and the claim for miles is the member’s', async () => {
  const app = await openForms();
  const write = (link: string, claimed: string) =>
    app.raise(
      { type: 'SET_DYNAMIC_LINK', payload: { dynamicLink: link } },
      { type: 'TT_SET_DATES', payload: { timetableDepartureDateList: [link], timetableReturnDateList: [] } },
      { type: 'SET_MISSING_POINTS_ARR_PORT_LIST', payload: [{ port: claimed }] },
    );
  const written = () => {
    const { firebase, timetable, port } = app.store.getState();
    return [firebase.dynamicLink, timetable.timetableDepartureDateList[0], port.missingPointsArrPortList[0].port];
  };
  write('beneath', 'AAA');
  await app.tap(checkin);
  expect(written()).toEqual(['', undefined, 'AAA']);
  write('above', 'BBB');
  await settle(() => navigationRef.goBack());
  expect(written()).toEqual(['beneath', 'beneath', 'BBB']);
});

test('the airport picker keeps to each flow’s departure, with everybody’s favourites', async () => {
  const app = await openForms();
  const routes = { AAA: ['BBB', 'CCC'], BBB: ['AAA'], CCC: ['AAA'] };
  const portMatrix = Object.entries(routes).map(([port, to]) => ({
    port,
    arrPorts: to.map((place) => ({ port: place })),
  }));
  const ports = Object.keys(routes).map((code) => ({
    code,
    portName: code,
    cityName: code,
    countryName: '',
    country: '',
  }));
  const { initialAgeLimits: ageLimits, ...initial } = app.store.getState().initial;
  app.raise({ type: 'INITIAL_SET_INITIAL_DATA', payload: { ...initial, ageLimits, ports, portMatrix } });
  await settle(() => app.raise({ type: 'SHOW_PORT_LIST_OPERATIONS', payload: { needUpdate: true } }));
  const offered = (type: 'departure' | 'return') =>
    sectionsOf(app.store.getState().port.showPortList, type)[0].map(({ data }) =>
      data.map(({ port }) => port).join(' '),
    );

  app.raise(setPort({ port: 'AAA' }, 'departure', 'BOOKING'), searchPorts('bbb', 'departure'));
  expect([offered('departure')[2], offered('return')]).toEqual(['BBB', ['', '', 'BBB CCC']]);
  await app.tap(checkin);
  expect(offered('departure')).toEqual(['AAA', '', 'AAA BBB CCC']);
  app.raise(setPort({ port: 'CCC' }, 'departure', 'TIMETABLE'), favPortOperations('departure', { port: 'BBB' }));
  expect(offered('return')).toEqual(['AAA', '', 'AAA']);
  await settle(() => navigationRef.goBack());
  expect(offered('return')).toEqual(['CCC', 'BBB', 'BBB CCC']);
});

test.each([
  ['is done', () => press('GO TO HOME PAGE')],
  ['has lost its session', undefined],
])('a check-in that %s leads back to the booking beneath, and not to a home screen above it', async (_, end) => {
  setI18nConfig('en', JSON.stringify(enTranslations));
  const app = await openForms();
  const before = app.errand();
  await app.tap(checkin);
  await settle(() => navigationRef.navigate('CheckinResult'));
  expect(app.screen()).toBe('CheckinResult');
  await settle(end ?? (() => app.store.dispatch(sessionEnded)));
  expect([app.screen(), app.errand(), isNameShown()]).toEqual(['PassengerScreen', before, true]);
  await settle(() => navigationRef.goBack());
  expect(navigationRef.getRootState()?.routes).toHaveLength(1);
});

test('a check-in whose booking was changed above begins again, also from a page that lies above it', async () => {
  const app = await openForms();
  await app.tap(checkin);
  await settle(() => navigationRef.navigate('CheckinFlightList'));
  const data = { passengers: [] };
  const payload = { data, availableFlights: [], conversationToken: 't-AB12CD', bookingId: 'AB12CD' };
  app.raise({ type: 'CI_CALL_CHECKIN_SUCCESS', payload });
  await settle(() => navigationRef.navigate('WebviewScreen', { url: 'https://example.org' }));
  await app.tap({ actionType: 'news' });
  app.raise({ type: 'SSR_SET_BOOKING_ID', payload: 'AB12CD' });
  const changed = { data: { bookingId: 'AB12CD', flights: [{ segments: [{ id: '1' }] }] } };
  vi.spyOn(apiService, 'getManageBooking').mockResolvedValueOnce(changed as never);
  await settle(() => navigationRef.goBack());
  expect(app.screen()).toBe('CheckinFlightList');
});

test('a booking that is being checked in keeps its currency while another one is', async () => {
  const app = await openForms();
  const payIn = (currency: string) => app.raise({ type: 'PAY_SWITCH_CURRENCY', payload: currency });
  await app.tap(checkin);
  payIn('EUR');
  await app.tap(checkin);
  payIn('USD');
  await settle(() => navigationRef.goBack());
  expect([app.screen(), app.errand().payment.selectedCurrency]).toEqual(['CheckinSearchScreen', 'EUR']);
});

test('a payment that may have gone through counts above for a booking that was found, and for no new one', async () => {
  const app = await openForms();
  const pay = (flow: 'booking' | 'mbkServices'): AppAction => ({
    type: 'PAY_SET_INITIALIZE_PAYMENT_RESPONSE',
    payload: { payReferenceId: flow, payUrl: '', flow },
  });
  app.raise(pay('booking'), pay('mbkServices'));
  const before = app.errand();
  await app.tap(checkin);
  const { payment } = app.errand();
  const counting = (['booking', 'mbkServices'] as const).map((flow) => paymentsFor(flow, payment).length);
  expect([payment.openedPayments.length, counting]).toEqual([2, [0, 1]]);
  await settle(() => navigationRef.goBack());
  expect(app.errand()).toEqual(before);
});

test('what closes above changes nothing beneath with its last actions', async () => {
  const flights: AppAction[] = [
    { type: 'SET_DEP_PORT_LIST', payload: [{ port: 'AAA', cityName: 'Alphaville' }] },
    { type: 'SET_ARR_PORT_LIST', payload: [{ port: 'BBB', cityName: 'Betatown' }] },
    { type: 'BK_SET_JOURNEY_LIST', payload: [1, 2].map(() => stripOf([flightOf('401', [fareOf('PROMO', 120)])])) },
    { type: 'BK_SET_SELECT_TYPE_AND_SCREEN_INDEX', payload: { selectionType: 'arr', screenIndex: 1 } },
  ];
  const app = await openBooking(['SelectFlightScreen', 'SelectFlightScreen'], flights);
  const { booking } = app.errand();
  await app.tap(checkin);
  app.raise(...flights);
  const params = { depPort: 'Alphaville', arrPort: 'Betatown' };
  await settle(() => navigationRef.navigate('Book', { screen: 'SelectFlightScreen', params }));
  expect(app.screen()).toBe('SelectFlightScreen');

  const raise = vi.spyOn(app.store, 'dispatch');
  await settle(() => navigationRef.dispatch({ ...StackActions.pop(), target: navigationRef.getRootState()?.key }));
  expect(raise.mock.calls.map(([{ type }]) => type)).toContain('BK_HANDLE_BACK_PRESS_FOR_SELECT_SCREEN');
  expect(app.errand().booking).toEqual(booking);
  // Closed here, the way back is chosen no more
  await settle(() => navigationRef.goBack());
  expect(app.errand().booking.screenIndex).toBe(0);
});

test('a new booking is given up, also above others; one that may have been paid above is not', async () => {
  const cancel = vi.spyOn(apiService, 'cancelBooking').mockResolvedValue({});
  const given = () => cancel.mock.calls.splice(0).map(([, conversation]) => conversation);
  const leave = () => bkCancelReservation(navigationRef as never, false);
  const app = await openForms();
  await app.tap(checkin);
  await app.tap(checkin);
  const passengers = [{ id: '1', passengerType: 'ADLT' as const }];
  app.raise(
    { type: 'BK_SET_CONVERSATION_TOKEN', payload: 't-NEW002' },
    { type: 'PASS_SET_PASSENGER_INIT', payload: { passengers, adultArray: passengers, bookingId: 'NEW002' } },
    ...priced('NEW002', 100),
  );
  await settle(() => {
    app.store.dispatch(leave());
    act(() => void closeFlowAbove());
  });
  expect(given()).toEqual(['t-NEW002']);

  app.raise(...priced('NEW001', 245));
  // The airline can't be reached, and nobody knows whether it was paid
  vi.spyOn(apiService, 'getManageBooking').mockRejectedValueOnce(new GatewayError('Network Error'));
  await settle(() => navigationRef.goBack());
  expect(app.screen()).toBe('PassengerScreen');
  await settle(() => app.store.dispatch(leave()));
  expect(given()).toEqual([]);
});

describe('an offer that comes during a booking', () => {
  const offer = { actionType: 'booking', tripType: 'ow', depPort: 'AAA', arrPort: 'BBB', depDate: '07-05-2030' };

  const openWithNetwork = async () => {
    const app = await openForms();
    const { initialAgeLimits: ageLimits, ...initial } = app.store.getState().initial;
    const portMatrix = [{ port: 'AAA', arrPorts: [{ port: 'BBB' }] }];
    app.raise({ type: 'INITIAL_SET_INITIAL_DATA', payload: { ...initial, ageLimits, portMatrix } });
    app.raise({ type: 'BK_SHOW_HIDE_BOOKING_END_MODAL', payload: true });
    return { ...app, before: app.errand() };
  };

  test('is searched above it, from nothing', async () => {
    const app = await openWithNetwork();
    await app.tap(offer);
    expect(app.screen()).toBe('SearchFlightScreen');
    const { booking, port } = app.errand();
    expect([booking.departureDateList, port.arrPortList[0].port]).toEqual([['2030-05-07'], 'BBB']);
    expect([booking.pnrReferenceId, booking.x_conversation_token]).toEqual(['', 0]);

    await settle(() => navigationRef.goBack());
    expect([app.screen(), app.errand(), isNameShown()]).toEqual(['PassengerScreen', app.before, true]);
  });

  test('leads back to it when it’s given up in its last sheet', async () => {
    setI18nConfig('en', JSON.stringify(enTranslations));
    const app = await openWithNetwork();
    await app.tap(offer);
    const params = { screen: 'ContactInformation' } as const;
    await settle(() => navigationRef.navigate('Book', { screen: 'PassengerInformation', params } as never));
    const cancel = vi.spyOn(apiService, 'cancelBooking').mockResolvedValue({});
    const passengers = [{ id: '1', passengerType: 'ADLT' as const }];
    await app.raise(
      { type: 'BK_SET_CONVERSATION_TOKEN', payload: 't-NEW002' },
      { type: 'PASS_SET_PASSENGER_INIT', payload: { passengers, adultArray: passengers, bookingId: 'NEW002' } },
      { type: 'SSR_SET_BOOKING_ID', payload: 'NEW002' },
      { type: 'PASS_SHOW_DISABLED_MODAL', payload: true },
      { type: 'BK_SHOW_HIDE_BOOKING_END_MODAL', payload: true },
    );
    await settle(() => press('Yes'));
    expect([app.screen(), app.errand(), isNameShown()]).toEqual(['PassengerScreen', app.before, true]);
    expect(cancel.mock.calls.map(([, conversation]) => conversation)).toEqual(['t-NEW002']);
  });

  test('leads back to the errand right beneath it when it’s given up, not to the lowest one', async () => {
    setI18nConfig('en', JSON.stringify(enTranslations));
    const app = await openWithNetwork();
    await app.tap(checkin);
    await app.tap(offer);
    vi.spyOn(apiService, 'cancelBooking').mockResolvedValue({});
    // The forms take the search's place
    const forms = { name: 'Book', params: { screen: 'PassengerInformation' }, key: 'forms' } as const;
    await settle(() => navigationRef.navigate(forms));
    app.raise({ type: 'BK_SHOW_HIDE_BOOKING_END_MODAL', payload: true });
    await settle(() => press('Yes'));
    expect(app.screen()).toBe('CheckinSearchScreen');
  });

  test('opens nothing when it’s over', async () => {
    const app = await openWithNetwork();
    await app.tap({ ...offer, depDate: '05-05-2030' });
    expect([app.screen(), app.errand()]).toEqual(['PassengerScreen', app.before]);
  });

  test('and during another errand leaves that one alone, too', async () => {
    const app = await openWithNetwork();
    app.raise({ type: 'BK_SET_CONVERSATION_TOKEN', payload: 0 });
    await settle(() => navigationRef.navigate('Checkin', { screen: 'CheckinResult' }));
    app.raise({
      type: 'CI_SET_MRZ_SCAN_STATUS',
      payload: { APIS_INITIAL: true, PASSPORT: true, NATIONAL_ID: false, VISA: false },
    });
    const { checkin: before } = app.store.getState();

    await app.tap({ ...offer, depDate: '05-05-2030' });
    expect(app.screen()).toBe('CheckinResult');
    await app.tap(offer);
    expect([app.screen(), app.errand().booking.departureDateList]).toEqual(['SearchFlightScreen', ['2030-05-07']]);
    await settle(() => navigationRef.goBack());
    expect([app.screen(), app.store.getState().checkin]).toEqual(['CheckinResult', before]);
  });
});
