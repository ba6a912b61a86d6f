import type { BookingPassenger, PassengerType, Segment } from '../../gateway/bookingRecord';
import { formField } from '../../trip/travellers/formField';
import {
  datePickerValdition,
  genderValidation,
  nameWithSpaceValidation,
  passengerIINValidation,
  type ValidationField,
} from '../../ui/fields/validationUtils';

type TypeKey = 'passengers_adult' | 'passengers_child' | 'passengers_infant';

/** What help a passenger needs. Of the kinds of wheelchair one at most is chosen. */
type AssistanceField = ValidationField<undefined> & {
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

/** A request for assistance on one flight, and how it was answered */
export type AssistanceResult = {
  passenger: BookingPassenger;
  segment: Segment;
  ssrType: string;
  ssrFailed: boolean;
};

const always = { error: false, errorMessage: '', mandatory: false, validation: () => true };

const typeOf = (typeKey: PassengerType, value: TypeKey): PassengerModel['type'] => ({ ...always, value, typeKey });

const names = {
  givenName: formField('input_passenger_name_error', nameWithSpaceValidation),
  surname: formField('input_passenger_surname_error', nameWithSpaceValidation),
  birthDate: formField('input_passenger_date_of_birth_error', datePickerValdition),
  nationality: formField('input_passenger_nationality_error', datePickerValdition, false),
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

const gender = formField('input_passenger_title_error', genderValidation);
const passengerIIN = formField('input_passenger_iin_error', passengerIINValidation, false);
const disabled: AssistanceField = { ...assistance, isPassengerDeaf: false, isPassengerBlind: false };

export const adultValidation: PassengerModel = {
  type: typeOf('ADLT', 'passengers_adult'),
  gender,
  ...names,
  passengerIIN,
  membershipId: formField('input_passenger_document_type_error', datePickerValdition, false),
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
  parentId: formField('input_passenger_infant_parent_error', datePickerValdition),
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
