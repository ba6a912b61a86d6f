import type { PersonalInfo } from '../../loyalty/personalInfo';
import { profileFields } from './newForms';

type Field = { value?: unknown; countryCode?: string; countryShortcode?: string };
type Form = { inputs: Record<string, Field> };

/**
 * The forms of a booking with what a member's profile says: who flies in the first, how to reach them in the last. No
 * screen uses this yet, and it's meant to stay.
 */
export function generatePassengerListWithPreFilledData(forms: Form[], isMember: boolean, member: PersonalInfo): Form[] {
  if (!isMember) return forms;
  const { phoneNumber, email } = member;
  const { value, countryCode, countryShortcode } = phoneNumber;
  const personFields = profileFields.map((name) => [name, { value: member[name].value }] as const);
  const contactFields = [
    ['phoneNumber', { value, countryCode, countryShortcode }],
    ['email', { value: email.value }],
  ] as const;
  return forms.map((form, position) => {
    const isFirst = position === 0;
    const isLast = position === forms.length - 1;
    return withFields(form, [...(isFirst ? personFields : []), ...(isLast ? contactFields : [])]);
  });
}

const withFields = ({ inputs, ...form }: Form, fields: (readonly [string, Field])[]): Form => {
  const filled = fields.filter(([, { value }]) => value).map(([name, field]) => [name, { ...inputs[name], ...field }]);
  return { ...form, inputs: { ...inputs, ...Object.fromEntries(filled) } };
};
