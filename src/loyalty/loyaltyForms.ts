/*
 * Sets up the starting state of the programme's forms, each field pairing an error text key with
 * the check for its value. The models are plain objects that the store's forms start from, and
 * edits are expected to replace values, not to change these objects. Sign-up is derived from the
 * profile's model, so a field added there turns up in both.
 */
import type { RelationshipType } from '../gateway/memberRecords';
import { formField } from '../trip/travellers/formField';
import {
  datePickerValdition,
  emailValidation,
  engCharValidation,
  nameWithSpaceValidation,
  passwordValidation,
  type ValidationField,
} from '../ui/fields/validationUtils';
import { personalInfoValidationModel } from './personalInfo';

// The forms of the programme as they are before anything is filled in

export const logInValidationModel = {
  username: formField('input_loyalty_member_id_error', (value) => passwordValidation(value) || emailValidation(value)),
  pin: formField('input_loyalty_password_error', passwordValidation),
};

/**
 * Takes the membership number out and keeps the rest, as someone who is only joining has none to
 * give. The underscore is just a name for the part left aside.
 */
const { membershipId: _, ...person } = personalInfoValidationModel;

/** Who joins gives all that a member's profile holds. */
export const signUpValidationModel = {
  ...person,
  email: formField('input_loyalty_e_mail_error', emailValidation),
  newPassword: { ...person.newPassword, mandatory: true },
  reTypePassword: { ...person.reTypePassword, mandatory: true },
};

export const forgetPasswordValidationModel = {
  membershipId: formField('input_loyalty_member_id_error', engCharValidation),
};

export const myTicketsValidationModel = {
  startDate: formField('input_loyalty_my_reservation_start_date_error', datePickerValdition),
  endDate: formField('input_loyalty_my_reservation_end_date_error', datePickerValdition),
};

export const myPointsValidationModel = {
  startDate: formField('input_loyalty_my_points_start_date_error', datePickerValdition),
  endDate: formField('input_loyalty_my_points_end_date_error', datePickerValdition),
};

/**
 * One object shared by the three models below, so a change made in place would show in all of
 * them.
 */
const flightDate = formField('input_loyalty_missing_points_flight_date_error', datePickerValdition);

export const missingPointsTicketNumberValModel = {
  flightDate,
  ticketNumber: formField('input_loyalty_missing_points_ticket_number_error', passwordValidation),
};

export const missingPointsBookingNumberValModel = {
  flightDate,
  bookingNumber: formField('input_loyalty_missing_points_booking_number_error', passwordValidation),
};

export const missingPointsRouteValModel = { flightDate };

/** Empty until one is chosen */
const relationshipType: ValidationField<RelationshipType | ''> = {
  ...formField('input_loyalty_member_id_error', datePickerValdition),
  value: '',
  // The empty value fails at once, before name is read, which a string doesn't have. A chosen type
  // is checked by its name.
  validation: (type) => type !== '' && datePickerValdition(type.name),
};

/**
 * generateRelationshipRequest reads these four fields by name and takes the value of each.
 */
export const familyInviteValidationModel = {
  relationshipType,
  membershipId: formField('input_loyalty_member_id_error', engCharValidation),
  givenName: formField('input_loyalty_name_error', nameWithSpaceValidation),
  surname: formField('input_loyalty_surname_error', nameWithSpaceValidation),
};
