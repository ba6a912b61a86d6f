/*
 * Checks the document step of the check-in against a simulated airline, mostly through a real
 * store: actions go in, and the tests look at the form, the message shown and the passenger list
 * for the airline. Each store test starts with openPassengers, then usually opens a passenger,
 * lays a paper before the camera, photographs it and confirms, in that order. The later tests skip
 * the store and call the functions that judge and read a record directly. All share one airline
 * and one fixed clock, so an answer queued for a call must come before the action that makes it.
 */
import { expect, test, vi } from 'vitest';
import { testNavigation } from '../../app/testNavigation';
import type { Photo } from '../../platform/BackCamera';
import { files, upload } from '../../platform/files';
import type { AppAction } from '../../store/appAction';
import { testAirline } from '../../store/testAirline';
import { testStore } from '../../store/testStore';
import { enTranslations } from '../../texts/enTranslations';
import {
  ciCallCheckin,
  ciResetMrzScanStatus,
  ciSetSearchValueChange,
  ciSetSelectedFlightIndex,
  setSelectedIndex,
  setSelectedTraveler,
} from '../checkinActions';
import { generatePassengerInfoList } from '../passengerInfoList';
import { approveApis, getApis, onApisValueChanged } from './apisActions';
import { newApisModel } from './apisModel';
import { checkMrzFlowForErrors, type MrzRecord, readBirthDate, updateApisDataWithMrzData } from './mrzRecord';

// No image is really scaled here. The fixed name matters, since a test further down expects
// copy.jpg to be deleted.
vi.mock('../../platform/scaledCopy', () => ({
  scaledCopy: async () => ({ uri: 'copy.jpg', width: 1080, height: 800 }),
}));
// With spy, the module keeps its own code while its calls are recorded. What would touch the
// device is replaced in openPassengers.
vi.mock('../../platform/files', { spy: true });

/**
 * The expiry dates and birth years below are chosen around this day. Moving the clock means
 * working them out again.
 */
const airline = await testAirline({ now: '2030-03-04T12:00' });

/** ALG333 with its flight chosen: this country wants to see documents. */
async function openPassengers() {
  vi.mocked(files.remove).mockResolvedValue();
  // Sends a real multipart request through fetch, with a few bytes of text instead of the photo's
  // content. Headers, fields and file name are those that the caller chose, so a mistake in them
  // can still show.
  vi.mocked(upload).mockImplementation(async (address, { headers, fields, file, onProgress }) => {
    const form = new FormData();
    for (const [name, text] of Object.entries(fields)) form.append(name, text);
    form.append(file.field, new File(['photo'], file.name, { type: file.type }));
    onProgress(1);
    return (await fetch(address, { method: 'POST', headers, body: form })).text();
  });
  const store = testStore();
  const navigation = testNavigation();
  // Waits for the sagas to come to rest after each action, so that the next one meets finished
  // state. Tests about overlapping actions call store.dispatch themselves.
  const act = async (...actions: AppAction[]) => {
    for (const action of actions) {
      store.dispatch(action);
      await store.settled();
    }
  };
  // Read anew on each call, because an update puts another list into the store and a kept one
  // would be stale.
  const passengers = () => store.getState().checkin.passengers;
  // Names are compared in capitals, so callers must pass them that way. An unknown name gives -1.
  const indexOf = (name: string) => passengers().findIndex(({ givenName }) => givenName?.toUpperCase() === name);
  // Nationality and index are taken from the store when the action is built, not when it's
  // dispatched. Build it only once the right form is open. Whatever is passed as camera replaces
  // the defaults.
  const photograph = (
    name: string,
    scan: 'APIS_INITIAL' | 'PASSPORT' | 'VISA',
    camera: Partial<AppAction<'CI_CAPTURE_MRZ'>['payload']> = {},
  ): AppAction => ({
    type: 'CI_CAPTURE_MRZ',
    payload: {
      cameraRef: { current: { takePhoto: async () => ({ uri: 'photo.jpg', width: 4000, height: 3000 }) } },
      navigation,
      nationality: store.getState().apis.apisList?.MAIN.nationality?.value ?? '',
      cameraActionType: scan,
      passengerIndex: indexOf(name),
      ...camera,
    },
  });
  // The order is that of the screens: both search fields before the call, and the flight before
  // going on to its passengers.
  await act(
    ciSetSearchValueChange('ALG333', 'bookingId', 'onChange'),
    ciSetSearchValueChange('Martin', 'surname', 'onChange'),
    ciCallCheckin(navigation),
    ciSetSelectedFlightIndex(0),
    setSelectedIndex(navigation),
  );
  const open = (name: string) => act(setSelectedTraveler(passengers()[indexOf(name)], indexOf(name), navigation));
  return {
    store,
    act,
    open,
    passengers,
    photograph,
    passenger: (name: string) => passengers()[indexOf(name)],
    form: () => store.getState().apis.apisList,
    message: () => store.getState().initial.mainInfoModalText,
    // The code says which paper lies before the camera, the type which scan the form asked for.
    // They differ for a first scan, which is APIS_INITIAL whatever the paper is.
    async scan(name: string, code: 'PASSPORT' | 'VISA', type: 'APIS_INITIAL' | 'PASSPORT' | 'VISA') {
      airline.paper({ booking: 'ALG333', passenger: passengers()[indexOf(name)].id ?? '', code });
      await act(photograph(name, type));
    },
    confirm: (name: string) => act(approveApis(navigation, indexOf(name))),
  };
}

test('what each traveller confirmed is what the airline gets', async () => {
  const app = await openPassengers();
  await app.open('PAUL');
  // The airline hasn't yet said what it requires, so the form counts as incomplete and the
  // passenger stays unselected.
  await app.confirm('PAUL');
  // Nothing scanned yet
  expect(app.passenger('PAUL').selected).toBeFalsy();
  await app.scan('PAUL', 'PASSPORT', 'APIS_INITIAL');
  // The French need a visa as well, so the passport alone doesn't complete the form.
  await app.confirm('PAUL');
  expect(app.passenger('PAUL').selected).toBeFalsy();
  // The passport has told what the flight requires of the French
  airline.next({ call: 'createCheckinApis', status: 500 });
  // The failure queued above must not cost PAUL his visa: the list expected at the end has both
  // papers.
  await app.scan('PAUL', 'VISA', 'VISA');
  await app.confirm('PAUL');

  await app.open('AYŞE');
  await app.scan('AYŞE', 'PASSPORT', 'APIS_INITIAL');
  await app.confirm('AYŞE');
  // Opened and left
  await app.open('ANNA');

  const until = '04.03.2035';
  // Arrays must match in length, too, so this also proves that ANNA, whose form was only opened,
  // isn't sent.
  expect(generatePassengerInfoList(app.passengers())).toMatchObject([
    {
      documentList: [
        { docType: 'PASSPORT', docHolderNationality: 'FRA', docExpireDate: until },
        { docType: 'VISA', docHolderNationality: 'FRA', docExpireDate: until },
      ],
    },
    { documentList: [{ docType: 'PASSPORT', docHolderNationality: 'TUR', docExpireDate: until }] },
  ]);
});

test('papers of further kinds are sent, too: those on file, scanned or filled in by hand', async () => {
  const app = await openPassengers();
  const fields = ['docId', 'docIssueLocation'].map((fieldId) => ({ fieldId, mandatory: true }));
  const work = { code: 'WORK_PERMIT', fields: [{ fieldId: 'docId', mandatory: false }] };
  // Without a mandatory mark, docEffectiveDate may stay empty and the form can still be confirmed.
  const residence = { code: 'RESIDENCE', fields: [...fields, { fieldId: 'docEffectiveDate' }] };
  // Two answers, as the requirements are asked for twice: once for the nationality given by
  // getApis and once for the passport's.
  airline.next({ call: 'createCheckinApis', body: [residence, work, { code: 'PASSPORT', fields }], times: 2 });
  const [paul, ayse, ...others] = app.passengers();
  const none = { docHolderNationality: '', docExpireDate: '', docEffectiveDate: '' };
  const documents = [{ docType: 'RESIDENCE', docId: 'R1', docIssueLocation: 'DZA', ...none }];
  // Has to come before the form opens, because open hands over the passenger as the store holds
  // him at that moment.
  await app.act({ type: 'CI_UPDATE_PASSENGERS', payload: [{ ...paul, documents }, ayse, ...others] });
  await app.open('PAUL');
  await app.act(getApis(0, 'FR'));
  await app.scan('PAUL', 'PASSPORT', 'APIS_INITIAL');
  // Naming the document keeps the edit within its group: the docId of the residence permit and of
  // the passport stay as they are.
  await app.act(onApisValueChanged('W1', 'docId', 0, 'WORK_PERMIT', 'picker'));
  await app.confirm('PAUL');

  airline.next({ call: 'createCheckinApis', body: [residence] });
  await app.open('AYŞE');
  const { id = '' } = ayse;
  airline.paper({ booking: 'ALG333', passenger: id, code: 'NATIONAL_ID', change: { document_type: 'RESIDENCE' } });
  await app.act(app.photograph('AYŞE', 'APIS_INITIAL'));
  await app.confirm('AYŞE');

  const sent = generatePassengerInfoList(app.passengers());
  // The empty values on file are left out altogether. An empty string in the result would fail
  // this comparison.
  expect(sent.map(({ documentList }) => documentList)).toEqual([
    [
      expect.objectContaining({ docType: 'PASSPORT', docIssueLocation: 'FRA' }),
      { docType: 'RESIDENCE', docId: 'R1', docIssueLocation: 'DZA' },
      { docType: 'WORK_PERMIT', docId: 'W1' },
    ],
    [{ docType: 'RESIDENCE', docId: expect.stringMatching(/./), docIssueLocation: 'TUR' }],
  ]);
  expect(sent[0].passengerInformation).toMatchObject({ RESIDENCE: { docId: 'R1' } });
});

test('who lacks a paper that no photo can fill in hears at once that only the counter can help', async () => {
  const app = await openPassengers();
  const fields = [{ fieldId: 'docId', mandatory: true }];
  const required = [
    { code: 'PASSPORT', fields },
    { code: 'VISA', fields },
  ];
  airline.next({ call: 'createCheckinApis', body: required });
  await app.open('AYŞE');
  await app.scan('AYŞE', 'PASSPORT', 'APIS_INITIAL');
  // The visa can still be scanned
  expect(app.message()).toBe(enTranslations.checkin_mrz_info_alert_message);

  // The scan status has an entry for VISA, still false, so a photo can supply it. It has none for
  // RESIDENCE, so an incomplete group of that kind sends the passenger to the counter.
  airline.next({ call: 'createCheckinApis', body: [...required, { code: 'RESIDENCE', fields }] });
  await app.open('PAUL');
  await app.scan('PAUL', 'PASSPORT', 'APIS_INITIAL');
  expect(app.message()).toBe(enTranslations.check_in_expected_seat_counter_modal_text);
  await app.confirm('PAUL');
  expect(app.passenger('PAUL').selected).toBeFalsy();
});

test('a misread document leaves the form as it was; the next photo fills it', async () => {
  const app = await openPassengers();
  await app.open('PAUL');
  const before = app.form();
  const { id = '' } = app.passenger('PAUL');
  // The check digit read no longer equals the one worked out from the number, which gives the
  // message about the document number rather than the general one.
  airline.paper({ booking: 'ALG333', passenger: id, code: 'PASSPORT', change: { document_checknumber: '0' } });
  await app.act(app.photograph('PAUL', 'APIS_INITIAL'));
  expect(app.message()).toBe(enTranslations.checkin_mrz_scan_invalid_document_no);
  expect(app.form()).toEqual(before);

  // Two quick taps on the shutter
  airline.paper({ booking: 'ALG333', passenger: id, code: 'PASSPORT' });
  airline.clearLog();
  // Not awaited, so the second tap arrives while the first photo is still being handled.
  app.store.dispatch(app.photograph('PAUL', 'APIS_INITIAL'));
  await app.act(app.photograph('PAUL', 'APIS_INITIAL'));
  // One upload for the misread passport and one for both taps together.
  expect(vi.mocked(upload)).toHaveBeenCalledTimes(2);
  expect(app.form()?.PASSPORT?.docHolderNationality.value).toBe('FRA');
  expect(files.remove).toHaveBeenCalledWith('copy.jpg');
});

test('the first document tells the nationality, also to a flight that asks it for nothing', async () => {
  const app = await openPassengers();
  await app.open('PAUL');
  const { id = '' } = app.passenger('PAUL');
  // No passport group exists for this nationality, so the scan fills only MAIN. It takes the
  // nationality from the paper because no first scan was done before.
  airline.paper({ booking: 'ALG333', passenger: id, code: 'PASSPORT', change: { nationality: 'DZA' } });
  await app.act(app.photograph('PAUL', 'APIS_INITIAL'));
  await app.confirm('PAUL');
  expect(generatePassengerInfoList(app.passengers())).toMatchObject([
    { documentList: [], passengerInformation: { nationality: 'DZA' } },
  ]);
});

test('another nationality needs other documents, once the airline has said which', async () => {
  const app = await openPassengers();
  await app.open('PAUL');
  await app.scan('PAUL', 'PASSPORT', 'APIS_INITIAL');
  const before = app.form();
  expect(before).toHaveProperty('VISA');
  const edit = onApisValueChanged('DE', 'nationality', 0, undefined, 'endEdit');
  airline.next({ call: 'createCheckinApis', status: 500 });
  await app.act(edit);
  expect(app.form()).toEqual(before);
  // The same edit asks again only because the failure restored the former nationality. Had DEU
  // stayed in the form, it would count as no change and the airline wouldn't be asked.
  await app.act(edit);
  expect(app.form()?.MAIN.nationality.value).toBe('DEU');
  expect(app.form()).not.toHaveProperty('VISA');
});

test('a photo is read no more once its form was left, or another flow covers it', async () => {
  const app = await openPassengers();
  const { store } = app;
  const goBack = () => ciResetMrzScanStatus(0);
  const openAbove = (): AppAction => ({ type: 'INITIAL_OPEN_FLOW', payload: store.getState() });
  // Each round leaves right after the camera screen closes, in a microtask, which is before the
  // photo would be uploaded.
  for (const leave of [goBack, openAbove]) {
    await app.open('PAUL');
    // While the camera closes
    const navigation = testNavigation({ pop: () => queueMicrotask(() => store.dispatch(leave())) });
    await app.act(app.photograph('PAUL', 'APIS_INITIAL', { navigation }));
  }
  expect(upload).not.toHaveBeenCalled();
});

test('a photo that comes after its camera was left is gone, and keeps nobody from the next one', async () => {
  const app = await openPassengers();
  await app.open('PAUL');
  const shots = [Promise.withResolvers<Photo>(), Promise.withResolvers<Photo>()];
  for (const { promise } of shots) {
    // Declared inside the loop, so each camera has its own flag and closing one doesn't close the
    // other.
    let isOpen = true;
    const cameraRef = { current: { takePhoto: () => promise } };
    const navigation = testNavigation({ isFocused: () => isOpen });
    // Can't be awaited through act: the photo is still pending, and the camera has to be left
    // before it arrives.
    app.store.dispatch(app.photograph('PAUL', 'APIS_INITIAL', { cameraRef, navigation }));
    isOpen = false;
    await app.open('ANNA');
  }
  // The other one never comes
  shots[0].resolve({ uri: 'late.jpg', width: 4000, height: 3000 });
  await app.scan('ANNA', 'PASSPORT', 'APIS_INITIAL');
  expect(app.form()?.PASSPORT?.docId.value).toBeTruthy();
  expect(files.remove).toHaveBeenCalledWith('late.jpg');
  // The single upload is ANNA's. The late photo was deleted without being sent.
  expect(upload).toHaveBeenCalledOnce();
});

test('a form that opens again, but can’t learn what is required, begins with a new scan', async () => {
  const app = await openPassengers();
  await app.open('AYŞE');
  await app.scan('AYŞE', 'PASSPORT', 'APIS_INITIAL');
  await app.confirm('AYŞE');
  expect(app.passenger('AYŞE').selected).toBe(true);
  // Left out, and chosen again
  await app.open('AYŞE');
  await app.open('AYŞE');
  airline.next({ call: 'createCheckinApis', status: 500 });
  await app.act(getApis(1, app.passenger('AYŞE').nationality ?? ''));
  // The failed answer left the requirement unknown, so the scans done before are forgotten and the
  // form starts again from the first one.
  expect(app.store.getState().checkin.mrzScanStatus).toEqual(noScan);
  await app.scan('AYŞE', 'PASSPORT', 'APIS_INITIAL');
  await app.confirm('AYŞE');
  expect(app.passenger('AYŞE').selected).toBe(true);
});

const noScan = { APIS_INITIAL: false, PASSPORT: false, VISA: false, NATIONAL_ID: false };
/**
 * Passes every check by itself, so a mistake found by judge comes from what the test changed. The
 * expiry matters even to the name tests, as it's checked before names.
 */
const good: MrzRecord = { docType: 'PASSPORT', mrzResult: 'Correct MRZ', docExpireDate: '350304', title: 'M' };

const judge = (booked: Record<string, string>, scanned: MrzRecord) => {
  const model = newApisModel({ passengerType: 'ADLT', ...booked } as Parameters<typeof newApisModel>[0]);
  return checkMrzFlowForErrors('APIS_INITIAL', noScan, { ...good, ...scanned }, model);
};

// Both sides are reduced to plain capitals: MÜLLER loses its dots and MUELLER its E, so both
// become MULLER. AABERG and ABERG meet in the same way. The sixth row has the names swapped. The
// last needs its own rule, because an empty text is contained in any name and would otherwise fit
// everybody.
test.each([
  ['LÉA', 'ŞAHİN', 'LEA', 'SAHIN', true],
  ['Ana-María', "O'Neill", 'ANA MARIA', 'ONEILL', true],
  ['JÖRG', 'MÜLLER', 'JOERG', 'MUELLER', true],
  ['SOREN', 'AABERG', 'SOEREN', 'ABERG', true],
  ['PAUL', 'MARTIN', 'PAUL JEAN', 'MARTIN', true],
  ['PAUL', 'MARTIN', 'MARTIN', 'PAUL', true],
  ['PAUL', 'MARTIN', 'ANNA', 'MARTIN', false],
  ['PAUL', 'MARTIN', '', '', false],
])('the booking of %s %s and the document of %s %s: the same person? %s', async (given, last, first, name, fits) => {
  const mistake = await judge({ givenName: given, surname: last }, { givenName: first, surname: name });
  expect(mistake).toBe(fits ? undefined : 'checkin_mrz_scan_inconsistent_given_name_and_surname');
});

test('the sex is that of the booking, or of its title, or anybody’s', async () => {
  const name = { givenName: 'LEA', surname: 'MARTIN' };
  const wrong = 'checkin_mrz_scan_inconsistent_gender';
  // The document says M throughout. A booked gender is used first, then the title, where MR gives
  // M and MRS gives F. With neither, nothing can contradict the document.
  expect([
    await judge({ ...name, gender: 'F' }, name),
    await judge({ ...name, title: 'MR' }, name),
    await judge({ ...name, title: 'MRS' }, name),
    await judge(name, name),
  ]).toEqual([wrong, undefined, wrong, undefined]);
});

test('a passport must be valid for half a year, a visa until after today', async () => {
  const name = { givenName: 'LEA', surname: 'MARTIN' };
  const tooShort = 'checkin_mrz_scan_invalid_expiry_date';
  const until = (docExpireDate: string, docType: string) => judge(name, { ...name, docType, docExpireDate });
  // Counted from 4 March 2030, 1 August is under five months away and 1 October almost seven. The
  // visa is compared by day: one that ends on the 4th isn't after today, one that ends on the 5th
  // is.
  expect([
    await until('300801', 'PASSPORT'),
    await until('301001', 'PASSPORT'),
    await until('300304', 'VISA'),
    await until('300305', 'VISA'),
  ]).toEqual([tooShort, undefined, tooShort, undefined]);
});

test('only adults were born in the last century', () => {
  // In 2030, with adults from 15, the limit is 30 - 15 = 15. An adult's 55 is above it and becomes
  // 1955, while 10 becomes 2010. The child's 23 is above it as well, but stays in this century
  // because the rule is for adults alone.
  expect([
    readBirthDate('550101', 'ADLT'),
    readBirthDate('100101', 'ADLT'),
    readBirthDate('230304', 'CHLD'),
    readBirthDate('290304', 'INFT'),
    // Nobody knows the day
    readBirthDate('850000', 'ADLT'),
  ]).toEqual(['01.01.1955', '01.01.2010', '04.03.2023', '04.03.2029', '']);
});

test('who has issued a document matters only where the flight asks for it', () => {
  const model = newApisModel({ id: '1', passengerType: 'ADLT', nationality: 'FR' });
  const { nationality: field } = model.MAIN;
  // Builds a passport group with just the named fields, each borrowed from the nationality field,
  // since only their presence decides what is required.
  const fill = (...required: string[]) =>
    updateApisDataWithMrzData(
      { ...model, PASSPORT: Object.fromEntries(required.map((id) => [id, field])) },
      // The European Union's own
      { docType: 'PASSPORT', docId: 'P1', docHolderNationality: 'FRA', docIssueLocation: 'EUE' },
      noScan,
      'ADLT',
    ).newApisList.PASSPORT;
  expect(fill('docId', 'docHolderNationality')).toMatchObject({ docId: { value: 'P1' } });
  // EUE is no country in the list. That is ignored while the group lacks docIssueLocation, and
  // throws once the group has it.
  expect(() => fill('docId', 'docIssueLocation')).toThrow();
});
