import type { SpecialRequestMap } from '../../gateway/bookingRecord';
import type { PassengerBaggageFare, SsrItem } from '../../gateway/serviceRecords';
import { appConstants } from '../../store/appConstants';
import { setEntry } from '../../trip/flights/setEntry';
import type { PassengerSsrEntry, SegmentPassenger } from '../flow/segmentPassenger';
import { deleteSsrFromPassengerListSsr, updateSsrListWithSpecialRequest } from '../flow/unitLists';

const { SSR_GROUP_NAMES, PASSENGER_TYPES } = appConstants;

const bags = [{ code: SSR_GROUP_NAMES.XBAG }, { code: SSR_GROUP_NAMES.CBAG }];

/** Each flight is asked for once. */
export const isPassengerHasAvailableBaggage = (
  passengerBySegment: readonly (readonly SegmentPassenger[])[],
  index: number,
): boolean =>
  passengerBySegment[index]?.findLast(({ passengerType }) => passengerType !== PASSENGER_TYPES.INFT)
    ?.availableBaggage !== undefined;

/** Whoever the answer doesn't name keeps what they had. */
export const updatePassengerWithAvailableBaggage = (
  passengers: readonly SegmentPassenger[],
  fares: readonly PassengerBaggageFare[],
): SegmentPassenger[] =>
  passengers.map((passenger) => {
    const fare = fares.find(({ passengerId }) => passengerId === passenger.id);
    return fare
      ? { ...passenger, availableBaggage: fare.availableBaggages ?? passenger.availableBaggage ?? [] }
      : passenger;
  });

/** The same in the table of all flights, at the place of one of them */
export const updatePassengerBySegmentWithAvailableBaggages = (
  passengerBySegment: readonly SegmentPassenger[][],
  fares: readonly PassengerBaggageFare[],
  index: number,
): SegmentPassenger[][] =>
  setEntry(passengerBySegment, index, updatePassengerWithAvailableBaggage(passengerBySegment[index] ?? [], fares));

/** Passengers who can take a bag into the cabin, and have none yet */
export const updatePassengerWithHandBag = (passengers: readonly SegmentPassenger[]): SegmentPassenger[] =>
  passengers.map((passenger) => ({ ...passenger, [SSR_GROUP_NAMES.OBAG]: [] }));

type Offer = Pick<SsrItem, 'code' | 'quantityPerPass'>;

const countersOf = <Counter extends object>(offers: readonly Offer[], counter: Counter) =>
  Object.fromEntries(
    offers.map(({ code, quantityPerPass }) => [code, { ...counter, soldCount: 0, totalCount: 0, quantityPerPass }]),
  );

/** A passenger with a counter for each weight on offer */
export const addBaggageListToPassenger = <Passenger extends object>(
  passenger: Passenger,
  offers: readonly Offer[],
) => ({
  ...passenger,
  baggageList: countersOf(offers, { addedWeight: 0 }),
});

/** A passenger with a counter for each bag on offer */
export const addBagListToPassenger = <Passenger extends object>(passenger: Passenger, offers: readonly Offer[]) => ({
  ...passenger,
  bagList: countersOf(offers, { addedCount: 0 }),
});

/** The bags that the booking holds on this flight */
export const withBookedBags = (
  passengers: readonly SegmentPassenger[],
  specialRequests: SpecialRequestMap,
  segmentId: string,
): SegmentPassenger[] =>
  updateSsrListWithSpecialRequest(bags, specialRequests, segmentId, deleteSsrFromPassengerListSsr(passengers, bags));

/** "20KG" is 20. */
const weightOf = ({ selectedValue }: PassengerSsrEntry): number => {
  const text = String(selectedValue);
  return text.includes('KG') ? Number.parseInt(text.replace('KG', ''), 10) || 0 : 0;
};

export const totalWeight = (units: readonly PassengerSsrEntry[] = []): number =>
  units.reduce((sum, unit) => sum + weightOf(unit), 0);

/** What can be given back: the weight that isn't paid for yet, which the airline holds as one item */
export const unpaidWeight = (units: readonly PassengerSsrEntry[] = []): number => {
  const unpaid = units.find(({ free, needPayment }) => !free && needPayment);
  return unpaid ? weightOf(unpaid) : 0;
};
