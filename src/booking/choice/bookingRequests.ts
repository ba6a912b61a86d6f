import type { BookingCreateBody, ExtraChargesRequest } from '../../gateway/availabilityRecords';
import { chosenFare, chosenPackage, type FlightChoice } from '../../trip/flights/chosenFlight';

/** What is asked for the choice: its extra charges, then the booking. Both fail while a leg's fare is still to choose. */

function fareReferenceOf(choice: FlightChoice, leg: number): string {
  const fare = chosenFare(choice, leg);
  if (!fare) throw new Error(`No fare is chosen for leg ${leg}`);
  return fare.referenceId;
}

export const generateExtraChargesRequest = (choice: FlightChoice): ExtraChargesRequest =>
  choice.journeyList.map((_, leg) => fareReferenceOf(choice, leg));

export const generateBookingCreateRequestBody = (choice: FlightChoice): BookingCreateBody =>
  choice.journeyList.map((_, leg) => ({
    fareReferenceId: fareReferenceOf(choice, leg),
    packageId: chosenPackage(choice, leg)?.id ?? '',
  }));
