import { settings } from '../../platform/settings';
import {
  datePickerValdition,
  emailValidation,
  nameWithSpaceValidation,
  phoneNumberValidation,
  type ValidationField,
} from '../../ui/fields/validationUtils';

import { formField } from './formField';

/** `taken` is the passenger's name that was last written into the field. */
type ContactName = ValidationField & { taken?: string };

export type ContactPersonForm = {
  givenName: ContactName;
  surname: ContactName;
  phoneNumber: ValidationField;
  secondPhoneNumber: ValidationField;
  country: ValidationField;
  email: ValidationField;
};

const phone = (mandatory: boolean): ValidationField => ({
  ...formField('input_contact_phone_number_error', phoneNumberValidation, mandatory),
  countryCode: settings.home.dialCode,
  countryShortcode: settings.home.countryCode,
});

export const contactPersonValidationForm: ContactPersonForm = {
  givenName: formField('input_contact_name_error', nameWithSpaceValidation),
  surname: formField('input_contact_surname_error', nameWithSpaceValidation),
  phoneNumber: phone(true),
  secondPhoneNumber: phone(false),
  country: formField('input_passenger_nationality_error', datePickerValdition),
  email: formField('input_contact_e_mail_error', emailValidation),
};
