import equal from 'fast-deep-equal';
import type { BookingContact, PhoneNumber } from '../../gateway/bookingRecord';
import { readAs, type Sample } from '../../gateway/readAs';
import { settings } from '../../platform/settings';
import { countryOfDialCode, getShortCode, phoneFormatter } from '../../texts/phoneUtils';
import { buildContact } from '../../trip/travellers/buildContact';
import { type ContactPersonForm, contactPersonValidationForm } from '../../trip/travellers/contactPersonForm';
import { phoneNumberValidation } from '../../ui/fields/validationUtils';
import type { ContactPerson } from '../manageBookingSlice';

/** As the airline has it: any part may be missing */
type BookedContact = Partial<Omit<BookingContact, 'phoneNumber'> & { phoneNumber: Partial<PhoneNumber> }>;

/** A booking may do without its contact's country and e-mail address. */
export const bookedContactForm: ContactPersonForm = {
  ...contactPersonValidationForm,
  country: { ...contactPersonValidationForm.country, mandatory: false },
  email: { ...contactPersonValidationForm.email, mandatory: false },
};

/** The form as the booking has it. Without a contact it's empty. */
export function updateContactPersonValidationForm([contact]: readonly BookedContact[] = []): ContactPersonForm {
  const form = bookedContactForm;
  if (!contact) return form;
  const { givenName = '', surname = '', country = '', email = '', phoneNumber } = contact;
  return {
    ...form,
    givenName: { ...form.givenName, value: givenName },
    surname: { ...form.surname, value: surname },
    country: { ...form.country, value: country },
    email: { ...form.email, value: email },
    phoneNumber: { ...form.phoneNumber, ...readPhone(phoneNumber) },
  };
}

/** They may come as numbers. */
const phoneTexts: Sample<PhoneNumber> = { countryCode: '', areaCode: '', number: '' };

/** A dial code that no country has stays as it came: the form then shows no country's flag, and asks for another. */
function readPhone(phone: Partial<PhoneNumber> = {}) {
  const read = readAs(phoneTexts, phone) as Partial<PhoneNumber>;
  const { countryCode = settings.home.dialCode, areaCode = '', number = '' } = read;
  const value = phoneFormatter(areaCode + number, countryCode);
  const country = countryOfDialCode(countryCode);
  // Whose number comes in part has to look at it, even if the rest makes one
  const isWhole = phone.countryCode !== undefined && phone.areaCode !== undefined && phone.number !== undefined;
  return {
    value,
    countryCode,
    countryShortcode: country && getShortCode(countryCode + areaCode + number, country.value),
    error: !isWhole || !phoneNumberValidation(value, countryCode),
  };
}

export function setContactPerson(contact?: BookedContact): ContactPerson {
  if (!contact) return {};
  const { givenName = '', surname = '', country = '', email = '', phoneNumber } = contact;
  const phone = phoneNumber ? `${phoneNumber.countryCode ?? ''} ${readPhone(phoneNumber).value}`.trim() : '';
  return { givenName, surname, country, email, phoneNumber: phone };
}

/** Whether the form says what the booking has already, with or without the "+" of a dial code */
export function isUpToDate(form: ContactPersonForm, { phoneNumber = '', ...shown }: ContactPerson): boolean {
  const { givenName, surname, country, email, phoneNumber: phone } = form;
  const typed = { givenName: givenName.value, surname: surname.value, country: country.value, email: email.value };
  return equal(typed, shown) && `${phone.countryCode} ${phone.value}`.replace('+', '') === phoneNumber.replace('+', '');
}

export const generateModifyContactBody = (form: ContactPersonForm): BookingContact[] => [buildContact(form)];
