import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startSandbox } from '../../../sandbox/startSandbox';
import { flowsBeneath, returnTo } from '../../app/flows/flowsBeneath';
import { testNavigation } from '../../app/testNavigation';
import type { SsrItem } from '../../gateway/serviceRecords';
import { personalInfoValidationModel } from '../../loyalty/personalInfo';
import { setClock } from '../../platform/clock';
import { emptyDevice } from '../../platform/emptyDevice';
import { actionTypes } from '../../store/actionTypes';
import { initialState } from '../../store/rootReducer';
import { testStore } from '../../store/testStore';
import { enTranslations } from '../../texts/enTranslations';
import { setI18nConfig } from '../../texts/localization';
import { devicePassengers, type StoredPassenger } from './storedPassengers';

const airline = await startSandbox();
afterAll(airline.stop);
afterEach(() => void vi.unstubAllGlobals());
beforeEach(async () => {
  await emptyDevice();
  airline.reset({ world: 'plain', now: '2025-05-01T09:00' });
  setClock(airline.time);
  setI18nConfig('en', JSON.stringify(enTranslations));
});

/** The review of a flight on 3 May with its second bundle */
async function choose(counts = { adultCount: 1, childCount: 0, infantCount: 0 }) {
  const store = testStore();
  const state = store.getState;
  store.dispatch({ type: actionTypes.SET_DEP_PORT_LIST, payload: [{ port: 'AAA' }] });
  store.dispatch({ type: actionTypes.SET_ARR_PORT_LIST, payload: [{ port: 'BBB' }] });
  store.dispatch({ type: actionTypes.BK_SET_TRIPTYPE, payload: 'ONE_WAY' });
  store.dispatch({ type: actionTypes.BK_SET_PASSENGER_COUNT, payload: counts });
  store.dispatch({
    type: actionTypes.BK_SET_DEP_AND_RET_DATE_LIST,
    payload: { departureDateList: ['2025-05-03'], returnDateList: [] },
  });
  store.dispatch({ type: actionTypes.PAY_SWITCH_CURRENCY, payload: 'EUR' });
  store.dispatch({ type: actionTypes.BK_FLIGHT_SEARCH, payload: { type: 'create' } });
  await store.settled();
  store.dispatch({ type: actionTypes.BK_SET_FLIGHT_SELECTION_INDEX, payload: [0] });
  store.dispatch({ type: actionTypes.BK_UPDATE_FARE_INDEX_LIST, payload: [0] });
  store.dispatch({ type: actionTypes.BK_UPDATE_BUNDLE_INDEX_LIST, payload: [1] });

  const navigation = testNavigation();
  return {
    store,
    state,
    navigation,
    book: () => store.dispatch({ type: actionTypes.BK_RESERVATION_BOOKING_CREATE, payload: navigation }),
    formsOpen: () =>
      vi.waitFor(() => {
        const routes = [{ name: 'PassengerInformation' }];
        expect(navigation.reset.mock.calls).toEqual([[{ index: 0, routes }]]);
      }, 3000),
  };
}

const help: SsrItem = {
  code: 'WCHR',
  ssrType: 'WCH',
  group: 'OTH',
  explanation: '',
  quantityPerPass: 1,
  free: true,
  isBundle: false,
  needPayment: false,
};

test.each([
  ['is refused', { status: 500 }],
  ['is lost with the network', { cut: 'before' as const }],
  ['comes as nonsense', { body: [{}] }],
  ['comes empty', { body: null }],
])(
  'a booking is made once, and its forms open, though the list of help %s and the phone’s passengers are unreadable',
  async (_, trouble) => {
    const { state, store, book, formsOpen } = await choose();
    // Help that another booking's flights offered
    store.dispatch({
      type: actionTypes.SSR_SET_WCH_DATA,
      payload: { wheelChairList: [help], wchList: [] },
    });
    localStorage.setItem('storedPassengerData', '{');
    airline.next({ call: 'getSsrSeperately', ...trouble });
    book();
    book();
    await formsOpen();
    expect(airline.log('createBooking').map(({ body }) => body)).toEqual([
      [{ fareReferenceId: 'OUT-1', packageId: 'P15' }],
    ]);
    expect(state().passenger).toMatchObject({ storedPassengerData: [], currentStoredPassengers: { currentLength: 0 } });
    expect(state().passenger.passengerValidationModel).toHaveLength(1);
    expect(state().ssr.wchData).toEqual({ wheelChairList: [], wchList: [] });
    expect(state().initial).toMatchObject({ loading: false, mainInfoModalVisibility: false });
  },
);

test('whoever flies gets a form, and the steps to come know the booking', async () => {
  const { state, book, formsOpen } = await choose({ adultCount: 2, childCount: 1, infantCount: 1 });
  book();
  await formsOpen();
  const booked = airline.state().bookings.Q00001;
  const { passenger, booking, ssr, payment } = state();
  const forms = passenger.passengerValidationModel;
  expect(forms.map(({ type }) => type.typeKey)).toEqual(['ADLT', 'ADLT', 'CHLD', 'INFT']);
  // Two adults: the traveller has to say whom the infant flies with
  expect(forms[3].parentId?.value).toBe('');
  expect(passenger).toMatchObject({ bookingId: 'Q00001', adultArray: [{ id: '1' }, { id: '2' }] });
  expect(booking).toMatchObject({ pnrReferenceId: booked.pnrReferenceId, bookingCreateDate: '01.05.2025' });
  expect(ssr).toMatchObject({
    segmentList: [{ depPort: 'AAA', arrPort: 'BBB' }],
    x_conversation_token: booking.x_conversation_token,
  });
  expect(ssr.wchData.wheelChairList.map(({ code }) => code)).toContain('WCHR');
  expect(payment.totalAmount).toBeGreaterThan(0);
});

test.each([
  ['refuses', { status: 500 }],
  ['never hears of', { cut: 'before' as const }],
])(
  'a booking that the airline %s leaves the traveller at the review, and pressing again makes one',
  async (_, trouble) => {
    const { state, navigation, book, formsOpen } = await choose();
    airline.next({ call: 'createBooking', ...trouble });
    book();
    await vi.waitFor(() => expect(state().initial.mainInfoModalVisibility).toBe(true));
    expect(navigation.reset).not.toHaveBeenCalled();
    expect(state().booking.pnrReferenceId).toBeFalsy();
    book();
    await formsOpen();
    expect(Object.keys(airline.state().bookings).filter((reference) => /^Q/.test(reference))).toEqual(['Q00001']);
  },
);

test.each([
  ['holds nothing that can be read', { patch: { flights: null, passengers: null } }],
  ['holds nobody who flies', { patch: { passengers: [] } }],
  ['is lost with the network', { cut: 'after' as const }],
])('a booking whose answer %s is read again, not made again', async (_, trouble) => {
  const { state, book, formsOpen } = await choose({ adultCount: 2, childCount: 0, infantCount: 0 });
  airline.next({ call: 'createBooking', ...trouble });
  airline.next({ call: 'getBooking', patch: { packages: [{ id: 'P15', name: 'P15' }] } });
  book();
  await formsOpen();
  expect(airline.log('createBooking')).toHaveLength(1);
  expect(state().passenger).toMatchObject({ bookingId: 'Q00001', adultArray: [{ id: '1' }, { id: '2' }] });
  expect(state().passenger.passengerValidationModel).toHaveLength(2);
  expect(state().initial.mainInfoModalVisibility).toBe(false);
  // Nobody has said what it costs
  expect(state().payment.totalAmount).toBeNaN();
});

test('a booking that can’t be told from one with another bundle is asked for again', async () => {
  const { state, navigation, book, formsOpen } = await choose();
  airline.next({ call: 'createBooking', cut: 'after' });
  book();
  await vi.waitFor(() => expect(state().initial.mainInfoModalVisibility).toBe(true));
  expect(navigation.reset).not.toHaveBeenCalled();
  book();
  await formsOpen();
  const { Q00001, Q00002 } = airline.state().bookings;
  expect([Q00001.packages, Q00002]).toEqual([[{ id: 'P15', name: 'P15' }], undefined]);
  expect(state().payment.totalAmount).toBeGreaterThan(0);
});

test('a booking of which nobody has heard frees its seats when other flights are searched, and no other one does', async () => {
  const { store, state, book, formsOpen } = await choose();
  const search = async () => {
    store.dispatch({ type: actionTypes.BK_FLIGHT_SEARCH, payload: { type: 'update', date: '2025-05-04' } });
    await store.settled();
  };
  airline.next({ call: 'createBooking', cut: 'after' });
  book();
  await store.settled();
  await search();
  expect(airline.state().bookings.Q00001.status).toBe('CANCELLED');
  store.dispatch({ type: actionTypes.BK_SET_FLIGHT_SELECTION_INDEX, payload: [0] });
  store.dispatch({ type: actionTypes.BK_UPDATE_FARE_INDEX_LIST, payload: [0] });
  store.dispatch({ type: actionTypes.BK_UPDATE_BUNDLE_INDEX_LIST, payload: [1] });
  airline.next({ call: 'createBooking', cut: 'after' });
  book();
  await store.settled();
  book();
  await formsOpen();
  await store.settled();
  await search();
  expect([state().booking.unsureConversation, airline.state().bookings.Q00002.status]).toEqual([0, 'RESERVED']);
});

test('a booking of which nobody has heard frees its seats when its flow closes above another one', async () => {
  const { store, book } = await choose();
  flowsBeneath.set('below', { held: initialState });
  airline.next({ call: 'createBooking', cut: 'after' });
  book();
  await store.settled();
  returnTo('below', store);
  await store.settled();
  expect(airline.state().bookings.Q00001.status).toBe('CANCELLED');
});

test('a booking whose answer is lost to something on the way is read, or reported without a riddle', async () => {
  const send = fetch;
  vi.stubGlobal('fetch', async (...request: Parameters<typeof fetch>) => {
    const answer = await send(...request);
    return String(request[0]).endsWith('/booking/create') ? new Response('<h1>Welcome to our network</h1>') : answer;
  });
  const { state, book, formsOpen } = await choose();
  airline.next({ call: 'getBooking', status: 404, body: { error: 'ERR013', source: 'ERRRES' } });
  airline.next({ call: 'getBooking', patch: { packages: [{ id: 'P15', name: 'P15' }] } });
  book();
  await vi.waitFor(() => expect(state().initial.mainInfoModalVisibility).toBe(true));
  expect(state().initial.mainInfoModalText).toBe(enTranslations.something_went_wrong);
  book();
  await formsOpen();
  expect(state().passenger.bookingId).toBe('Q00001');
});

test('a booking that was made unnoticed isn’t taken for another choice', async () => {
  const { store, navigation, book, formsOpen } = await choose();
  airline.next({ call: 'createBooking', cut: 'after' });
  airline.next({ call: 'getBooking', status: 500 });
  book();
  await store.settled();
  store.dispatch({ type: actionTypes.BK_UPDATE_BUNDLE_INDEX_LIST, payload: [0] });
  airline.next({ call: 'createBooking', cut: 'before' });
  book();
  await store.settled();
  expect(navigation.reset).not.toHaveBeenCalled();
  book();
  await formsOpen();
  const { Q00001, Q00002 } = airline.state().bookings;
  expect([Q00001.status, Q00002.packages]).toEqual(['CANCELLED', [{ id: 'P0', name: 'P0' }]]);
});

test('what the airline leaves out of a new booking keeps nobody from filling in the forms', async () => {
  const { state, book, formsOpen } = await choose();
  const patch = { ticketTimeLimit: null, bookingCreateDate: null, specialRequests: null };
  airline.next({ call: 'createBooking', patch });
  book();
  await formsOpen();
  expect(state().booking).toMatchObject({ ticketTimeLimit: 0, bookingCreateDate: expect.any(Date) });
  expect(state().ssr.specialRequests).toEqual({});
});

test('who presses while the review is closing books nothing', async () => {
  const { navigation, store, book } = await choose();
  navigation.isFocused.mockReturnValue(false);
  book();
  await store.settled();
  expect(airline.log('createBooking')).toEqual([]);
  expect(store.getState().initial.loading).toBe(false);
});

test('a member flies first and is reached as their profile says; the others’ forms are empty', async () => {
  const { store, state, book, formsOpen } = await choose({ adultCount: 2, childCount: 0, infantCount: 0 });
  const model = personalInfoValidationModel;
  const profile = {
    ...model,
    membershipId: { ...model.membershipId, value: '1234' },
    gender: { ...model.gender, value: 'M' },
    givenName: { ...model.givenName, value: 'AIDAR' },
    surname: { ...model.surname, value: 'OMAROV' },
    birthDate: { ...model.birthDate, value: '05.03.1990' },
    nationality: { ...model.nationality, value: 'KZ' },
    email: { ...model.email, value: 'aidar@example.org' },
    phoneNumber: { ...model.phoneNumber, value: '20123456' },
  };
  store.dispatch({
    type: actionTypes.LY_SET_AUTH_DATA,
    payload: { loggedIn: true, loyaltyToken: '', memberData: {}, personalInfoValidationModel: profile },
  });
  book();
  await formsOpen();
  const { passengerValidationModel: forms, contactPersonValidationForm: contact } = state().passenger;
  expect(forms.map(({ givenName, passengerIIN }) => [givenName.value, passengerIIN])).toMatchObject([
    ['AIDAR', { value: '9003053', mandatory: true }],
    ['', { value: '', mandatory: false }],
  ]);
  expect(forms[0]).toMatchObject({ gender: { value: 'M' }, membershipId: { value: '1234' } });
  expect(contact).toMatchObject({
    surname: { value: 'OMAROV' },
    email: { value: 'aidar@example.org' },
    phoneNumber: { value: '20 123 456', countryCode: '216', countryShortcode: 'tn' },
    country: { value: 'KZ' },
  });
});

test('the phone’s passengers are offered by the age that they fly at', async () => {
  const child = (givenName: string, birthDate: string): StoredPassenger => ({
    givenName,
    surname: 'LOPEZ',
    birthDate,
    gender: 'F',
    nationality: 'TN',
    passengerType: 'CHLD',
  });
  await devicePassengers.write([
    child('ANNA', '01.05.2010'),
    child('BEA', '02.05.2010'),
    child('CLEO', '03.05.2013'),
    child('DORA', '04.05.2013'),
    { ...child('EVA', '01.05.1980'), passengerType: 'ADLT' },
  ]);
  const { state, book, formsOpen } = await choose();
  book();
  await formsOpen();
  expect(state().booking.isJourneyDomestic).toBe('INTERNATIONAL');
  const { storedPassengerData, currentStoredPassengers } = state().passenger;
  const offered = storedPassengerData.map(({ givenName, visible }) => [givenName, visible?.value]);
  // Anna is a child on no flight any more; Bea and Cleo still are on domestic ones
  expect(offered).toEqual([
    ['BEA', false],
    ['CLEO', false],
    ['DORA', true],
    ['EVA', true],
  ]);
  expect(currentStoredPassengers).toEqual({ currentLength: 4 });
  expect(await devicePassengers.read()).toEqual(storedPassengerData);
});

test('who is kept at one booking is offered at the next, as they were last sent', async () => {
  const first = await choose();
  first.book();
  await first.formsOpen();
  const [form] = first.state().passenger.passengerValidationModel;
  for (const givenName of ['ANA', 'ANNA']) {
    const filled = {
      ...form,
      givenName: { ...form.givenName, value: givenName },
      savePassengerInformation: { ...form.savePassengerInformation, value: true },
    };
    first.store.dispatch({ type: actionTypes.PASS_SET_VALIDATION_MODEL, payload: [filled] });
    first.store.dispatch({ type: actionTypes.PASS_UPDATE_STORE_PASSENGER_DATA });
    await vi.waitFor(async () => expect(await devicePassengers.read()).toMatchObject([{ givenName }]));
  }
  const second = await choose();
  second.book();
  await second.formsOpen();
  expect(second.state().passenger.storedPassengerData).toMatchObject([{ givenName: 'ANNA', visible: { value: true } }]);
});
