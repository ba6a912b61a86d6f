import type { MemberData } from '../gateway/memberRecords';
import { settings } from '../platform/settings';
import { cloneObject } from '../store/cloneObject';
import { countryOfDialCode, phoneFormatter } from '../texts/phoneUtils';
import { formField } from '../trip/travellers/formField';
import {
  datePickerValdition,
  engCharValidation,
  genderValidation,
  nameWithSpaceValidation,
  passwordValidation,
  phoneNumberValidation,
} from '../ui/fields/validationUtils';

/** The member's own data as a form */
export const personalInfoValidationModel = {
  gender: formField('input_loyalty_name_error', genderValidation),
  givenName: formField('input_loyalty_name_error', nameWithSpaceValidation),
  surname: formField('input_loyalty_surname_error', nameWithSpaceValidation),
  birthDate: formField('input_loyalty_date_of_birth_error', datePickerValdition),
  nationality: formField('input_loyalty_nationality_error', datePickerValdition),
  email: formField('input_loyalty_e_mail_error', datePickerValdition),
  phoneNumber: {
    ...formField('input_loyalty_phone_number_error', phoneNumberValidation),
    countryCode: settings.home.dialCode,
    countryShortcode: settings.home.countryCode,
  },
  country: formField('input_loyalty_country_error', datePickerValdition),
  city: formField('input_loyalty_city_error', datePickerValdition),
  postalCode: formField('input_loyalty_postal_code_error', datePickerValdition),
  address: formField('input_loyalty_address_error', datePickerValdition),
  newPassword: formField('input_loyalty_new_password_error', passwordValidation, false),
  reTypePassword: formField('input_loyalty_re_type_password_error', passwordValidation, false),
  membershipId: formField('input_loyalty_member_id_error', engCharValidation, false),
};

export type PersonalInfo = typeof personalInfoValidationModel;

const genders: Record<string, string | undefined> = { MR: 'M', Mr: 'M', mr: 'M', MRS: 'F', Mrs: 'F', mrs: 'F' };

/** The form with the member's data filled in, as texts. What the record lacks is empty. */
export function updatePersonalInfoValidationModal(model: PersonalInfo, member: Partial<MemberData>): PersonalInfo {
  const filled = cloneObject(model);
  const fill = (name: keyof PersonalInfo, value: string | null | undefined) => {
    filled[name].value = String(value ?? '');
  };
  fill('membershipId', member.membershipId);
  fill('gender', member.gender || genders[member.title ?? '']);
  fill('givenName', member.givenName?.toUpperCase());
  fill('surname', member.surname?.toUpperCase());
  fill('birthDate', member.birthDate);
  fill('nationality', member.nationality);
  fill('email', member.emails?.[0]?.email);

  const address = member.addressList?.[0];
  fill('postalCode', address?.postalCode);
  fill('address', address?.lines?.[0]);
  fill('city', address?.cityCode);
  fill('country', address?.countryCode);

  const phone = member.phoneNumbers?.[0];
  const dialCode = String(phone?.countryCode || settings.home.dialCode);
  fill('phoneNumber', phone && phoneFormatter([phone.areaCode, phone.number].join(''), dialCode));
  filled.phoneNumber.countryCode = dialCode;
  filled.phoneNumber.countryShortcode = countryOfDialCode(dialCode)?.value ?? '';
  return filled;
}
