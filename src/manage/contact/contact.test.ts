import { expect, test } from 'vitest';
import { showHideMainInfoModal } from '../../app/initialActions';
import type { PhoneNumber } from '../../gateway/bookingRecord';
import { testAirline } from '../../store/testAirline';
import type { ContactEdit } from '../../trip/travellers/contactEdits';
import { mbkContactValueChanged, mbkModifyContact, mbkRetrieveBooking, mbkValueChanged } from '../manageBookingActions';
import { openBooking } from '../testBooking';
import { setContactPerson, updateContactPersonValidationForm } from './bookedContact';

const airline = await testAirline({ now: '2025-06-01T09:00' });

test.each<[phone: Partial<PhoneNumber> | undefined, read: object, shown: string]>([
  [
    { countryCode: '+216', areaCode: '20', number: '123456' },
    { value: '20 123 456', countryCode: '+216', countryShortcode: 'tn', error: false },
    '+216 20 123 456',
  ],
  // Two countries have this dial code
  [
    { countryCode: '1', areaCode: '416', number: '5550123' },
    { value: '416 555 0123', countryShortcode: 'ca', error: false },
    '1 416 555 0123',
  ],
  // No country has this one
  [
    { countryCode: '999', areaCode: '20', number: '123456' },
    { value: '20123456', countryCode: '999', countryShortcode: undefined, error: true },
    '999 20123456',
  ],
  // Parts may come as numbers
  [
    { countryCode: 216, areaCode: 20, number: 123456 } as never,
    { value: '20 123 456', countryCode: '216', countryShortcode: 'tn', error: false },
    '216 20 123 456',
  ],
  [{ areaCode: '20', number: '123456' }, { value: '20 123 456', countryCode: '216', error: true }, '20 123 456'],
  [undefined, { value: '', countryCode: '216', countryShortcode: 'tn', error: true }, ''],
])('the phone %j goes into the form and on the screen', (phoneNumber, read, shown) => {
  const contact = { givenName: 'CARLOS', phoneNumber };
  const form = updateContactPersonValidationForm([contact]);
  expect(form).toMatchObject({ givenName: { value: 'CARLOS' }, surname: { value: '' }, phoneNumber: read });
  expect(setContactPerson(contact)).toMatchObject({ givenName: 'CARLOS', surname: '', phoneNumber: shown });
});

async function openContact() {
  const app = await openBooking('MNG111');
  return {
    ...app,
    edit: (type: ContactEdit['type'], text: string, editType: ContactEdit['editType'] = 'onChange') =>
      app.act(mbkContactValueChanged(text, null, type, 'contact', editType)),
    /** Tells what the traveller reads then. */
    async update() {
      await app.act(showHideMainInfoModal('', false, ''), mbkModifyContact(app.navigation));
      return app.message();
    },
  };
}

test('a contact is changed, however often that fails before', async () => {
  const app = await openContact();
  expect(await app.update()).toBe('You have not changed anything yet');

  await app.edit('surname', '');
  expect([await app.update(), app.state().contactPersonValidationForm.surname.error]).toEqual([false, true]);
  expect(airline.log('modifyContact')).toEqual([]);

  await app.edit('surname', 'GARCIA');
  await app.edit('phoneNumber', 'fr', 'phoneCountry');
  await app.edit('phoneNumber', '6 12 34 56 78');
  for (const call of ['modifyContact', 'getBooking'] as const) {
    for (const failure of [
      { body: '<html>' },
      { status: 409 },
      { status: 500 },
      { cut: 'before' },
      { cut: 'after' },
    ] as const) {
      airline.next({ call, ...failure });
      expect([call, failure, await app.update()]).toEqual([call, failure, expect.stringMatching(/./)]);
    }
  }
  expect([app.navigation.goBack.mock.calls.length, app.state().contactPerson.surname]).toEqual([0, 'LOPEZ']);

  expect(await app.update()).toBe('The contact person has been changed');
  expect(airline.log('modifyContact').at(-1)?.body).toEqual([
    {
      givenName: 'CARLOS',
      surname: 'GARCIA',
      country: 'TN',
      email: 'carlos@travellers.example',
      phoneNumber: { countryCode: '33', areaCode: '6', number: '12345678' },
    },
  ]);
  expect(app.navigation.goBack).toHaveBeenCalledOnce();
  expect(app.state().contactPerson).toMatchObject({ surname: 'GARCIA', phoneNumber: '33 6 12 34 56 78' });

  await app.edit('country', 'FR', 'endEdit');
  expect(await app.update()).toBe('The contact person has been changed');
  expect(await app.update()).toBe('You have not changed anything yet');
});

test('a booking without a contact starts with an empty form, and takes a name and a number', async () => {
  const app = await openContact();
  await app.act(
    mbkValueChanged('NIL555', 'bookingId', 'onChange'),
    mbkValueChanged('LOPEZ', 'surname', 'onChange'),
    mbkRetrieveBooking(app.navigation),
  );
  expect(app.state().contactPerson).toEqual({});
  expect(app.state().contactPersonValidationForm).toMatchObject({ surname: { value: '' }, email: { value: '' } });

  await app.edit('givenName', 'MARIA');
  await app.edit('surname', 'LOPEZ');
  await app.edit('phoneNumber', '20 123 456');
  expect(await app.update()).toBe('The contact person has been changed');
  expect(app.state().contactPerson).toMatchObject({ givenName: 'MARIA', email: '', phoneNumber: '216 20 123 456' });
});
