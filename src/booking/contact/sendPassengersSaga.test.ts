import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { startSandbox } from '../../../sandbox/startSandbox';
import { testNavigation } from '../../app/testNavigation';
import { apiService } from '../../gateway/apiService';
import { setClock } from '../../platform/clock';
import { emptyDevice } from '../../platform/emptyDevice';
import { settings } from '../../platform/settings';
import { testStore } from '../../store/testStore';
import { enTranslations } from '../../texts/enTranslations';
import { setI18nConfig } from '../../texts/localization';
import type { ContactEdit } from '../../trip/travellers/contactEdits';
import { emptyForms } from '../passengers/newForms';
import { passValueChanged, setContactPersonFromPass, setTermsAndPrivacy } from '../passengers/passengerActions';
import type { TextField } from '../passengers/passengerEdits';

const airline = await startSandbox();
afterAll(airline.stop);
beforeEach(async () => {
  await emptyDevice();
  airline.reset({ world: 'plain', now: '2025-05-01T09:00' });
  setClock(airline.time);
  setI18nConfig('en', JSON.stringify(enTranslations));
});

/** A new booking there and back for two adults and an infant, with the forms filled in and the list of passengers open */
async function openList() {
  const key = settings.keys.gatewayIos;
  const flightRequestList = [
    { depPort: 'AAA', arrPort: 'BBB', date: '03.05.2025' },
    { depPort: 'BBB', arrPort: 'AAA', date: '06.05.2025' },
  ];
  const wish = { tripType: 'ROUND_TRIP', cabinClass: 'ECONOMY', currency: 'EUR', isReissue: false, dateOffset: 0 };
  const counts = { adultCount: 2, childCount: 0, infantCount: 1 };
  const search = await apiService.getAvailability(key, { ...wish, ...counts, flightRequestList }, '', 'EUR', 'en');
  const { conversationToken = '' } = search;
  const fares = search.data.map(({ dates }) => {
    const { referenceId, packages = [] } = dates[0].journeys[0].fares[0];
    return { fareReferenceId: referenceId, packageId: packages[0]?.id ?? '' };
  });
  const booked = await apiService.createBooking(key, conversationToken, fares, '', 'EUR', 'en');
  const { bookingId, passengers, pnrReferenceId, flights } = booked;
  const segmentList = flights.flatMap(({ segments }) => segments);
  airline.clearLog();

  const store = testStore();
  const state = store.getState;
  const adultArray = passengers.filter(({ passengerType }) => passengerType === 'ADLT');
  store.dispatch({ type: 'PAY_SWITCH_CURRENCY', payload: 'EUR' });
  store.dispatch({ type: 'BK_SET_CONVERSATION_TOKEN', payload: conversationToken });
  store.dispatch({ type: 'BK_SET_PNR_REFERENCE_ID', payload: pnrReferenceId });
  store.dispatch({ type: 'BK_SEGMENT_LIST_TO_PASSENGER', payload: segmentList });
  store.dispatch({ type: 'SSR_SET_SEGMENTLIST', payload: { segmentList, x_conversation_token: conversationToken } });
  store.dispatch({ type: 'PASS_SET_VALIDATION_MODEL', payload: emptyForms(passengers) });
  store.dispatch({ type: 'PASS_SET_PASSENGER_INIT', payload: { bookingId, passengers, adultArray } });

  const write = (index: number, type: TextField, text: string, editType?: 'endEdit') =>
    store.dispatch(passValueChanged(text, index, type, 'passenger', editType));
  for (const [index, name] of ['ANA', 'BEA', 'CLEO'].entries()) {
    write(index, 'givenName', name);
    write(index, 'surname', 'LOPEZ');
    write(index, 'birthDate', index < 2 ? '05.03.1990' : '05.03.2025');
    if (index < 2) write(index, 'gender', 'F', 'endEdit');
  }
  write(2, 'parentId', 'Passenger 2');

  const screens: string[] = [];
  const bookingStack = { reset: ({ routes }: { routes: { name: string }[] }) => screens.push(routes[0].name) };
  const navigation = testNavigation({
    navigate: (screen) => screens.push(screen),
    getParent: () => ({ getParent: () => bookingStack }),
  });
  return {
    store,
    screens,
    write,
    passenger: () => state().passenger,
    isBusy: () => state().initial.loading,
    message: () => state().initial.mainInfoModalVisibility && state().initial.mainInfoModalText,
    openContact() {
      store.dispatch({ type: 'PASS_CHECK_AND_NAVIGATE', payload: navigation });
      store.dispatch(setContactPersonFromPass());
    },
    fillContact() {
      const edit = (type: ContactEdit['type'], text: string, editType: ContactEdit['editType']) =>
        store.dispatch(passValueChanged(text, null, type, 'contact', editType));
      edit('country', 'TN', 'endEdit');
      edit('phoneNumber', '20 123 456', 'onChange');
      edit('email', 'ana@example.org', 'onChange');
    },
    send: () => store.dispatch({ type: 'PASS_POST_PASSENGER_INFO', payload: navigation }),
    goOn: () => store.dispatch({ type: 'PASS_DISABLED_MODAL_CONTINUE_PRESSED', payload: { navigation } }),
  };
}

const calls = () => airline.log().map(({ call }) => call);
const asked = (call: 'modifySsr' | 'deleteSsr' = 'modifySsr') =>
  airline.log(call).map(({ body }) => {
    const { passengerId, segmentId, ssrCode } = body as Record<string, string>;
    return [passengerId, segmentId, ssrCode].join(' ');
  });

test('what is missing is marked, and nothing is sent', async () => {
  const app = await openList();
  app.write(0, 'surname', '');
  app.openContact();
  expect(app.passenger().errorArray.map(({ error }) => error)).toEqual([true, false, false]);
  expect([app.screens, app.passenger().passengerValidationModel[0].surname.error]).toEqual([[], true]);

  app.write(0, 'surname', 'LOPEZ');
  app.openContact();
  expect(app.screens).toEqual(['ContactInformation']);
  // Without the privacy box, the form speaks first
  app.send();
  const { email, givenName } = app.passenger().contactPersonValidationForm;
  expect([email.error, givenName.error, app.message()]).toEqual([true, false, false]);
  app.fillContact();
  app.send();
  expect(app.message()).toBe(enTranslations.loyalty_register_privacy_policy_warning);
  expect(calls()).toEqual([]);
});

test('passengers and contact go to the booking, once, and again after a failure', async () => {
  const app = await openList();
  app.openContact();
  app.fillContact();
  app.store.dispatch(setTermsAndPrivacy(true));
  airline.next({ call: 'modifyBooking', status: 500 });
  app.send();
  await vi.waitFor(() => expect(app.message()).toBe(enTranslations.something_went_wrong));
  await vi.waitFor(() => expect(app.isBusy()).toBe(false));
  expect(app.passenger().contactPersonValidationForm.email.value).toBe('ana@example.org');

  app.send();
  app.send();
  await vi.waitFor(() => expect(app.screens).toEqual(['ContactInformation', 'SsrNavigation']));
  const sent = airline.log('modifyBooking').map(({ body }) => body);
  expect(sent).toHaveLength(2);
  const adult = { surname: 'LOPEZ', passengerType: 'ADLT', birthDate: '05.03.1990', gender: 'F' };
  expect(sent[1]).toEqual({
    passengers: [
      { ...adult, id: '1', givenName: 'ANA', hasInfant: false },
      { ...adult, id: '2', givenName: 'BEA', hasInfant: true },
      {
        id: '2INFT',
        givenName: 'CLEO',
        surname: 'LOPEZ',
        passengerType: 'INFT',
        birthDate: '05.03.2025',
        parentId: '2',
      },
    ],
    contacts: [
      {
        givenName: 'ANA',
        surname: 'LOPEZ',
        country: 'TN',
        email: 'ana@example.org',
        phoneNumber: { areaCode: '20', number: '123456', countryCode: '216' },
        shareMarketInd: false,
      },
    ],
  });
  expect(asked()).toEqual([]);
  // Its first answer was lost
  const { ticketTimeLimit } = airline.state().bookings.Q00001;
  await vi.waitFor(() => expect(app.store.getState().booking).toMatchObject({ ticketTimeLimit }));
});

test('help is asked for on each flight, refusals are read first, and only they are asked for again', async () => {
  const app = await openList();
  for (const need of ['usesWheelChair', 'ascendDescend', 'deaf'] as const)
    app.store.dispatch(passValueChanged(true, 0, 'disabled', 'passenger', need));
  app.openContact();
  app.fillContact();
  app.store.dispatch(setTermsAndPrivacy(true));
  const [out, back] = app.store.getState().booking.sList.map(({ id }) => id);
  const deafOnTheWayBack = JSON.stringify({ segmentId: back, passengerId: '1', ssrCode: 'DEAF' }).slice(1, -1);
  airline.next({ call: 'modifySsr', match: deafOnTheWayBack, status: 500 });
  app.send();
  await vi.waitFor(() => expect(app.passenger().showDisabledModal).toBe(true));
  const answers = app
    .passenger()
    .disabledPassengerList.map(({ segment, ssrType, ssrFailed }) => [segment.id, ssrType, ssrFailed]);
  expect(answers).toEqual([
    [back, 'DEAF', true],
    [out, 'WCHS', false],
    [out, 'DEAF', false],
    [back, 'WCHS', false],
  ]);
  expect(app.screens).toEqual(['ContactInformation']);
  // A booking can do without services
  airline.next({ call: 'getSsrs', times: 2, status: 500 });
  app.goOn();
  await vi.waitFor(() => expect(app.screens.at(-1)).toBe('FlightSummarySSR'));
  expect(app.passenger().showDisabledModal).toBe(false);

  // Back from the summary, and on again
  airline.clearLog();
  app.send();
  await vi.waitFor(() => expect(app.passenger().showDisabledModal).toBe(true));
  expect(asked()).toEqual([`1 ${back} DEAF`]);
  app.goOn();
  await vi.waitFor(() => expect(app.screens).toHaveLength(3));

  // Another wheelchair, and no help for the deaf: what isn't needed any more goes first
  airline.clearLog();
  app.store.dispatch(passValueChanged(true, 0, 'disabled', 'passenger', 'cantWalk'));
  app.store.dispatch(passValueChanged(false, 0, 'disabled', 'passenger', 'deaf'));
  app.send();
  await vi.waitFor(() => expect(app.passenger().showDisabledModal).toBe(true));
  const former = [out, back].flatMap((flight) => [`1 ${flight} DEAF`, `1 ${flight} WCHS`]);
  expect(asked('deleteSsr').sort()).toEqual(former.sort());
  expect(asked().sort()).toEqual([`1 ${out} WCHC`, `1 ${back} WCHC`].sort());
  expect(calls().lastIndexOf('deleteSsr')).toBeLessThan(calls().indexOf('modifySsr'));
  app.goOn();
  await vi.waitFor(() => expect(app.screens).toHaveLength(4));
  airline.clearLog();
  // Where nothing is said of the booking, help may be booked all the same
  airline.next({ call: 'getBooking', body: {} });
  app.send();
  await app.store.settled();
  app.send();
  await vi.waitFor(() => expect(app.screens).toHaveLength(5));
  expect(asked()).toEqual([]);
});
