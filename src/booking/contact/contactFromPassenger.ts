import type { BookingPassenger } from '../../gateway/bookingRecord';
import { settings } from '../../platform/settings';
import { cloneObject } from '../../store/cloneObject';
import type { ContactPersonForm } from '../../trip/travellers/contactPersonForm';

type Profile = Pick<ContactPersonForm, 'phoneNumber' | 'email'>;

type Choice = {
  passenger: Pick<BookingPassenger, 'givenName' | 'surname'>;
  /** The traveller has just chosen them */
  isNew: boolean;
  /** Set for the member's own form */
  profile?: Profile;
  /** What may have been filled in from the member's profile */
  member?: Profile;
};

/**
 * Makes a passenger the contact person. Names that the traveller has typed over stay until they choose somebody else;
 * a phone number or an address that they've typed stays in any case.
 */
export function contactFromPassenger(before: ContactPersonForm, choice: Choice): ContactPersonForm {
  const form = cloneObject(before);
  const { passenger, isNew, profile, member } = choice;
  const names = [form.givenName, form.surname];
  const isTypedOver = names.some(({ value, taken }) => taken !== undefined && value !== taken);
  if (isNew || !isTypedOver) {
    take(form.givenName, passenger.givenName);
    take(form.surname, passenger.surname);
  }
  if (!isNew) return form;

  const { home } = settings;
  if (form.phoneNumber.value === '' || form.phoneNumber.value === member?.phoneNumber.value) {
    const { value = '', countryCode = home.dialCode, countryShortcode = home.countryCode } = profile?.phoneNumber ?? {};
    Object.assign(form.phoneNumber, { value, countryCode, countryShortcode });
  }
  if (form.email.value === '' || form.email.value === member?.email.value)
    form.email.value = profile?.email.value ?? '';
  return form;
}

function take(field: ContactPersonForm['givenName'], name = ''): void {
  field.value = name;
  field.taken = name;
}
