import type { MemberData } from '../gateway/memberRecords';
import { settings } from '../platform/settings';
import { cloneObject } from '../store/cloneObject';
import { countryOfDialCode, phoneFormatter } from '../texts/phoneUtils';
import {
  datePickerValdition,
  engCharValidation,
  genderValidation,
  nameWithSpaceValidation,
  passwordValidation,
  phoneNumberValidation,
  type ValidationField,
} from '../ui/fields/validationUtils';

const field = (errorMessage: string, validation: ValidationField['validation'], mandatory = true): ValidationField => ({
  value: '',
  error: false,
  errorMessage,
  mandatory,
  validation,
});

/** The member's own data as a form */
export const personalInfoValidationModel = {
  gender: field('input_loyalty_name_error', genderValidation),
  givenName: field('input_loyalty_name_error', nameWithSpaceValidation),
  surname: field('input_loyalty_surname_error', nameWithSpaceValidation),
  birthDate: field('input_loyalty_date_of_birth_error', datePickerValdition),
  nationality: field('input_loyalty_nationality_error', datePickerValdition),
  email: field('input_loyalty_e_mail_error', datePickerValdition),
  phoneNumber: {
    ...field('input_loyalty_phone_number_error', phoneNumberValidation),
    countryCode: settings.home.dialCode,
    countryShortcode: settings.home.countryCode,
  },
  country: field('input_loyalty_country_error', datePickerValdition),
  city: field('input_loyalty_city_error', datePickerValdition),
  postalCode: field('input_loyalty_postal_code_error', datePickerValdition),
  address: field('input_loyalty_address_error', datePickerValdition),
  newPassword: field('input_loyalty_new_password_error', passwordValidation, false),
  reTypePassword: field('input_loyalty_re_type_password_error', passwordValidation, false),
  membershipId: field('', engCharValidation, false),
};

export type PersonalInfo = typeof personalInfoValidationModel;

const genders: Record<string, string | undefined> = { MR: 'M', Mr: 'M', mr: 'M', MRS: 'F', Mrs: 'F', mrs: 'F' };

/** The form with the member's data filled in. What the record lacks is empty. */
export function updatePersonalInfoValidationModal(model: PersonalInfo, member: MemberData): PersonalInfo {
  const filled = cloneObject(model);
  const fill = (name: keyof PersonalInfo, value: string | null | undefined) => {
    filled[name].value = value ?? '';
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
  const dialCode = phone?.countryCode ?? '234';
  fill('phoneNumber', phone && phoneFormatter(phone.areaCode + phone.number, dialCode));
  filled.phoneNumber.countryCode = dialCode;
  filled.phoneNumber.countryShortcode = countryOfDialCode(dialCode)?.value ?? settings.home.countryCode;
  return filled;
}
