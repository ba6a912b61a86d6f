import type { BookingContact } from '../../gateway/bookingRecord';
import { splitPhoneNumber } from '../../texts/phoneUtils';
import type { ContactPersonForm } from './contactPersonForm';

/** Whom the airline reaches, as the gateway takes it */
export function buildContact({ givenName, surname, country, email, phoneNumber }: ContactPersonForm): BookingContact {
  const { value, countryCode = '' } = phoneNumber;
  return {
    givenName: givenName.value,
    surname: surname.value,
    country: country.value || undefined,
    email: email.value,
    phoneNumber: { ...splitPhoneNumber(value, countryCode), countryCode: countryCode.replace('+', '') },
  };
}
