import type { BookingPassenger, BookingRecord, Segment } from '../../gateway/bookingRecord';
import { neededCodes } from '../passengers/assistanceNeeds';
import type { PassengerModel } from '../passengers/passengerModels';

export type AssistanceRequest = { passenger: BookingPassenger; segment: Segment; ssrType: string };

/** What passengers need, once for each flight. What is booked already isn't asked for again. */
export const buildAssistanceRequests = (
  segments: readonly Segment[],
  passengers: readonly BookingPassenger[],
  forms: readonly PassengerModel[],
  { specialRequests = {} }: Pick<BookingRecord, 'specialRequests'>,
): AssistanceRequest[] =>
  segments.flatMap((segment) =>
    passengers.flatMap((passenger, index) => {
      if (passenger.passengerType === 'INFT') return [];
      const booked = specialRequests[`${passenger.id}_${segment.id}`] ?? [];
      return neededCodes(forms[index].disabled)
        .filter((needed) => !booked.some(({ code }) => code === needed))
        .map((ssrType) => ({ passenger, segment, ssrType }));
    }),
  );
