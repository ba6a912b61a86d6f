import type { BookingPassenger, PassengerType } from '../../gateway/bookingRecord';
import { emptyForms } from './newForms';
import type { PassengerModel } from './passengerModels';

/** The passengers of a new booking, for tests */
export const passengersOf = (...types: PassengerType[]): BookingPassenger[] =>
  types.map((passengerType, index) => ({ id: String(index + 1), passengerType }));

/** Their forms, with nothing filled in */
export const formsOf = (...types: PassengerType[]): PassengerModel[] => emptyForms(passengersOf(...types));
