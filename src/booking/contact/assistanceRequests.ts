import type { BookingPassenger, BookingRecord, Segment, SpecialRequestItem } from '../../gateway/bookingRecord';
import { neededCodes, needOf } from '../passengers/assistanceNeeds';
import type { PassengerModel } from '../passengers/passengerModels';

export type AssistanceRequest = { passenger: BookingPassenger; segment: Segment; ssrType: string };

type Assistance = {
  /** Booked, but not needed any more: a box was unticked, or another wheelchair chosen */
  withdrawn: SpecialRequestItem[];
  requests: AssistanceRequest[];
};

/** What passengers need, once for each flight. What is booked already isn't asked for again. */
export function compareAssistance(
  segments: readonly Segment[],
  passengers: readonly BookingPassenger[],
  forms: readonly PassengerModel[],
  { specialRequests = {} }: Pick<BookingRecord, 'specialRequests'>,
): Assistance {
  const withdrawn: SpecialRequestItem[] = [];
  const requests: AssistanceRequest[] = [];
  for (const segment of segments) {
    for (const [index, passenger] of passengers.entries()) {
      if (passenger.passengerType === 'INFT') continue;
      const booked = specialRequests[`${passenger.id}_${segment.id}`] ?? [];
      const needed = neededCodes(forms[index].disabled);
      withdrawn.push(...booked.filter(({ code }) => needOf(code) && !needed.includes(code)));
      const missing = needed.filter((code) => !booked.some((item) => item.code === code));
      requests.push(...missing.map((ssrType) => ({ passenger, segment, ssrType })));
    }
  }
  return { withdrawn, requests };
}
