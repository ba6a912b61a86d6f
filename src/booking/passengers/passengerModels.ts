import type { BookingPassenger, PassengerType, Segment } from '../../gateway/bookingRecord';
import { settings } from '../../platform/settings';
import type { TextKey } from '../../texts/enTranslations';
import {
  datePickerValdition,
  emailValidation,
  genderValidation,
  nameWithSpaceValidation,
  passengerIINValidation,
  phoneNumberValidation,
  type ValidationField,
} from '../../ui/fields/validationUtils';

type TypeKey = 'passengers_adult' | 'passengers_child' | 'passengers_infant';

/** What help a passenger needs. Of the kinds of wheelchair one at most is chosen. */
export type AssistanceField = ValidationField<undefined> & {
  wheelChair: Record<'usesWheelChair' | 'canWalk' | 'canWalkAscendDescend' | 'needCarrying', boolean>;
  // Not asked for infants
  isPassengerDeaf?: boolean;
  isPassengerBlind?: boolean;
};

/** The form of one passenger. What an age isn't asked is missing. */
export type PassengerModel = {
  /** Of an infant: the adult, as a word and the adult's number */
  parentId?: ValidationField;
  type: ValidationField<TypeKey> & { typeKey: PassengerType };
  /** "M" or "F" */
  gender?: ValidationField;
  givenName: ValidationField;
  surname: ValidationField;
  /** "DD.MM.YYYY" */
  birthDate: ValidationField;
  /** A country's upper-case code of two letters */
  nationality: ValidationField;
  passengerIIN?: ValidationField;
  membershipId?: ValidationField;
  disabled: AssistanceField;
  /** Keeps the passenger on the phone; `selectedIndex` is the stored one that has filled the form, -1 for none */
  savePassengerInformation: ValidationField<boolean> & { selectedIndex: number };
  visible: ValidationField<boolean>;
};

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

/** A request for assistance on one flight, and how it was answered */
export type AssistanceResult = {
  passenger: BookingPassenger;
  segment: Segment;
  ssrType: string;
  ssrFailed: boolean;
};

const field = (
  errorMessage: TextKey,
  validation: ValidationField['validation'],
  mandatory = true,
): ValidationField => ({ value: '', error: false, errorMessage, mandatory, validation });

const always = { error: false, errorMessage: '', mandatory: false, validation: () => true };

const typeOf = (typeKey: PassengerType, value: TypeKey): PassengerModel['type'] => ({ ...always, value, typeKey });

const names = {
  givenName: field('input_passenger_name_error', nameWithSpaceValidation),
  surname: field('input_passenger_surname_error', nameWithSpaceValidation),
  birthDate: field('input_passenger_date_of_birth_error', datePickerValdition),
  nationality: field('input_passenger_nationality_error', datePickerValdition, false),
};

const assistance: AssistanceField = {
  value: undefined,
  mandatory: false,
  error: false,
  errorMessage: 'input_passenger_assistance_error',
  validation: datePickerValdition,
  wheelChair: { usesWheelChair: false, canWalk: false, canWalkAscendDescend: false, needCarrying: false },
};

const kept = {
  savePassengerInformation: { ...always, value: false, selectedIndex: -1 },
  visible: { ...always, value: true },
};

const gender = field('input_passenger_title_error', genderValidation);
const passengerIIN = field('input_passenger_iin_error', passengerIINValidation, false);
const disabled: AssistanceField = { ...assistance, isPassengerDeaf: false, isPassengerBlind: false };

export const adultValidation: PassengerModel = {
  type: typeOf('ADLT', 'passengers_adult'),
  gender,
  ...names,
  passengerIIN,
  membershipId: field('input_passenger_document_type_error', datePickerValdition, false),
  disabled,
  ...kept,
};

export const childValidation: PassengerModel = {
  type: typeOf('CHLD', 'passengers_child'),
  gender,
  ...names,
  passengerIIN,
  disabled,
  ...kept,
};

export const infantValidation: PassengerModel = {
  parentId: field('input_passenger_infant_parent_error', datePickerValdition),
  type: typeOf('INFT', 'passengers_infant'),
  ...names,
  disabled: assistance,
  ...kept,
};

/** A passenger's form before anything is filled in */
export const passengerTemplates: Record<PassengerType, PassengerModel> = {
  ADLT: adultValidation,
  CHLD: childValidation,
  INFT: infantValidation,
};

const phone = (mandatory: boolean): ValidationField => ({
  ...field('input_contact_phone_number_error', phoneNumberValidation, mandatory),
  countryCode: settings.home.dialCode,
  countryShortcode: settings.home.countryCode,
});

export const contactPersonValidationForm: ContactPersonForm = {
  givenName: field('input_contact_name_error', nameWithSpaceValidation),
  surname: field('input_contact_surname_error', nameWithSpaceValidation),
  phoneNumber: phone(true),
  secondPhoneNumber: phone(false),
  country: field('input_passenger_nationality_error', datePickerValdition),
  email: field('input_contact_e_mail_error', emailValidation),
};
