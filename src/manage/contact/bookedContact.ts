import type { BookingContact } from '../../gateway/bookingRecord';
import { settings } from '../../platform/settings';
import { countryOfDialCode, phoneFormatter } from '../../texts/phoneUtils';
import { type ContactPersonForm, contactPersonValidationForm } from '../../trip/travellers/contactPersonForm';
import type { ContactPerson } from '../manageBookingSlice';

/** A dial code that no country has stays as it came: the form then shows no flag, and asks for another. */
const phoneOf = ({ phoneNumber }: BookingContact) => {
  const { countryCode = settings.home.dialCode, areaCode = '', number = '' } = phoneNumber ?? {};
  return { countryCode, formatted: phoneFormatter(`${areaCode}${number}`, countryCode.replace('+', '')) };
};

/** The contact's form as the booking has it. Without a contact it's empty. */
export function updateContactPersonValidationForm(contacts: readonly BookingContact[] = []): ContactPersonForm {
  const empty = contactPersonValidationForm;
  const [contact] = contacts;
  if (!contact) return empty;
  const { countryCode, formatted } = phoneOf(contact);
  return {
    ...empty,
    givenName: { ...empty.givenName, value: contact.givenName ?? '' },
    surname: { ...empty.surname, value: contact.surname ?? '' },
    country: { ...empty.country, mandatory: false, value: contact.country ?? '' },
    email: { ...empty.email, mandatory: false, value: contact.email ?? '' },
    phoneNumber: {
      ...empty.phoneNumber,
      value: formatted,
      countryCode,
      countryShortcode: countryOfDialCode(countryCode)?.value,
    },
  };
}

export function setContactPerson(contact?: BookingContact): ContactPerson {
  if (!contact) return {};
  const { givenName, surname, email } = contact;
  const { countryCode, formatted } = phoneOf(contact);
  return { givenName, surname, email, phoneNumber: contact.phoneNumber ? `${countryCode} ${formatted}` : '' };
}
