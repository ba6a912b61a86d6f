import type { ForgetPasswordBody, LoginBody, MemberData, SignUpBody, UpdateMemberBody } from '../gateway/memberRecords';
import { splitPhoneNumber } from '../texts/phoneUtils';
import type { LoyaltyState } from './loyaltySlice';
import type { PersonalInfo } from './personalInfo';

/** The airline asks how a member is addressed, the forms ask who they are. */
const titles = new Map([
  ['M', 'MR'],
  ['F', 'MRS'],
]);

export const generateLoginBody = ({ username, pin }: LoyaltyState['logInValidationModel']): LoginBody => ({
  username: username.value,
  password: pin.value,
});

export const generateForgetPasswordBody = ({
  membershipId,
}: LoyaltyState['forgetPasswordValidationModel']): ForgetPasswordBody => ({ memberId: membershipId.value });

export function generateSignUpBody(form: LoyaltyState['signUpValidationModel'], language: string): SignUpBody {
  const { phoneNumber, city, address } = form;
  return {
    language: language.toUpperCase(),
    enrollmentSource: 'MOBILE',
    givenName: form.givenName.value,
    surname: form.surname.value,
    nationality: form.nationality.value,
    birthDate: form.birthDate.value,
    pin: form.newPassword.value,
    title: titles.get(form.gender.value) ?? '',
    phoneNumbers: [
      {
        useType: 'MOBILE',
        preferred: true,
        ...splitPhoneNumber(phoneNumber.value, phoneNumber.countryCode),
        countryCode: phoneNumber.countryCode,
      },
    ],
    emails: [{ useType: 'PERSONAL', preferred: true, email: form.email.value }],
    addressList: [
      {
        useType: 'BUSINESS',
        preferred: true,
        active: true,
        formatted: true,
        cityName: city.value,
        cityCode: city.value,
        countryCode: form.country.value,
        postalCode: form.postalCode.value,
        lines: [address.value],
      },
    ],
  };
}

/** The member's whole record with the form laid over it. The airline deletes what doesn't come back. */
export function generateUpdateMemberBody(form: PersonalInfo, member: Partial<MemberData>): UpdateMemberBody {
  const { gender, birthDate, nationality, email, phoneNumber } = form;
  const [firstEmail, ...emails] = member.emails ?? [];
  const [phone, ...phones] = member.phoneNumbers ?? [];
  const [address, ...addresses] = member.addressList ?? [];
  const [line = ''] = address?.lines ?? [];
  // The form knows the first line alone: as long as that one stays, so do the others
  const lines = address && line === form.address.value ? address.lines : [form.address.value, null, null, null];
  return {
    ...member,
    enrollmentSource: 'MOBILE',
    ...(gender.value && { gender: gender.value, title: titles.get(gender.value) ?? null }),
    ...(birthDate.value && { birthDate: birthDate.value }),
    ...(nationality.value && { nationality: nationality.value.toUpperCase() }),
    ...(email.value && { emails: [{ ...firstEmail, email: email.value }, ...emails] }),
    phoneNumbers: [
      {
        ...phone,
        ...splitPhoneNumber(phoneNumber.value, phoneNumber.countryCode),
        countryCode: phoneNumber.countryCode.replace('+', ''),
      },
      ...phones,
    ],
    addressList: [
      {
        ...address,
        cityCode: form.city.value,
        countryCode: form.country.value,
        postalCode: form.postalCode.value,
        lines,
      },
      ...addresses,
    ],
  };
}
