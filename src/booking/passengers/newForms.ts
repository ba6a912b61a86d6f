import type { BookingPassenger } from '../../gateway/bookingRecord';
import type { PersonalInfo } from '../../loyalty/personalInfo';
import { cloneObject } from '../../store/cloneObject';
import { phoneFormatter } from '../../texts/phoneUtils';
import type { ContactPersonForm } from '../../trip/travellers/contactPersonForm';
import { followNationality } from './identityNumber';
import { type PassengerModel, passengerTemplates } from './passengerModels';

/** A form for each passenger of a new booking. With a single adult, nobody has to be asked whom an infant travels with. */
export function emptyForms(passengers: readonly BookingPassenger[]): PassengerModel[] {
  const hasOneAdult = passengers.filter(({ passengerType }) => passengerType === 'ADLT').length === 1;
  return passengers.map(({ passengerType }) => {
    const form = cloneObject(passengerTemplates[passengerType]);
    if (form.parentId && hasOneAdult) form.parentId.value = 'Passenger 1';
    return form;
  });
}

type Forms = { forms: PassengerModel[]; contact: ContactPersonForm };

/** What a member's profile says of a passenger */
export const profileFields = ['gender', 'givenName', 'surname', 'birthDate', 'nationality', 'membershipId'] as const;

/** The first passenger is the member, and reached as the member is. */
export function withMember(before: Forms, member: PersonalInfo): Forms {
  const { forms, contact } = cloneObject(before);
  for (const name of profileFields) {
    const field = forms[0]?.[name];
    // What was wrong with the name that stood there isn't with this one
    if (field) Object.assign(field, { value: member[name].value, error: false });
  }
  if (forms[0]) followNationality(forms[0], true);

  const { value, countryCode, countryShortcode } = member.phoneNumber;
  Object.assign(contact.phoneNumber, { value: phoneFormatter(value, countryCode), countryCode, countryShortcode });
  contact.givenName.value = member.givenName.value;
  contact.surname.value = member.surname.value;
  contact.email.value = member.email.value;
  contact.country.value = member.nationality.value;
  return { forms, contact };
}
