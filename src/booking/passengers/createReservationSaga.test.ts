import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { startSandbox } from '../../../sandbox/startSandbox';
import type { SsrItem } from '../../gateway/serviceRecords';
import { setClock } from '../../platform/clock';
import { emptyDevice } from '../../platform/emptyDevice';
import { actionTypes } from '../../store/actionTypes';
import { testStore } from '../../store/testStore';
import { enTranslations } from '../../texts/enTranslations';
import { setI18nConfig } from '../../texts/localization';
import { devicePassengers, type StoredPassenger } from './storedPassengers';

const airline = await startSandbox();
afterAll(airline.stop);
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
  await vi.waitFor(() => {
    expect(state().booking.answeredSearch).toBeTruthy();
    expect(state().initial.loading).toBe(false);
  });
  store.dispatch({ type: actionTypes.BK_SET_FLIGHT_SELECTION_INDEX, payload: [0] });
  store.dispatch({ type: actionTypes.BK_UPDATE_FARE_INDEX_LIST, payload: [0] });
  store.dispatch({ type: actionTypes.BK_UPDATE_BUNDLE_INDEX_LIST, payload: [1] });

  const navigation = { dispatch: vi.fn() };
  return {
    store,
    state,
    navigation,
    book: () => store.dispatch({ type: actionTypes.BK_RESERVATION_BOOKING_CREATE, payload: navigation }),
    formsOpen: () =>
      vi.waitFor(() => {
        const payload = { index: 0, routes: [{ name: 'PassengerInformation' }] };
        expect(navigation.dispatch.mock.calls).toEqual([[{ type: 'RESET', payload }]]);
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

test('a booking that the airline refuses leaves the traveller at the review, free to try again', async () => {
  const { state, navigation, book, formsOpen } = await choose();
  airline.next({ call: 'createBooking', status: 500 });
  book();
  await vi.waitFor(() => expect(state().initial.mainInfoModalVisibility).toBe(true));
  expect(navigation.dispatch).not.toHaveBeenCalled();
  expect(state().booking.pnrReferenceId).toBeFalsy();
  book();
  await formsOpen();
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
