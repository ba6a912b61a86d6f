import type { BookingFlight, Money, PassengerType, Segment } from './bookingRecord';

/** What the search for flights sends and gets. Days are "DD.MM.YYYY". */

export type FlightRequest = { depPort: string; arrPort: string; date: string };

export type AvailabilityRequest = {
  tripType: string;
  adultCount: number;
  childCount: number;
  infantCount: number;
  currency: string;
  isReissue: boolean;
  /** Days before and after the asked one that are answered too */
  dateOffset: number;
  cabinClass: string;
  flightRequestList: FlightRequest[];
};

/** A flight change is searched for the travellers of its booking. */
export type ReissueAvailabilityRequest = Omit<AvailabilityRequest, 'adultCount' | 'childCount' | 'infantCount'>;

export type CheapestFlightsRequest = Pick<
  AvailabilityRequest,
  'tripType' | 'adultCount' | 'currency' | 'cabinClass' | 'flightRequestList'
>;

/** One entry a requested leg */
export type AvailabilityResponse = { dates: AvailabilityDay[] }[];

export type AvailabilityDay = {
  date: string;
  /** Missing: nothing left to sell */
  lowestPrice?: Partial<Money>;
  journeys: FlightOption[];
  packageNames: string[];
  /** Fare families in display order */
  displayContainers: string[];
};

export type FlightOption = { flights: AvailabilityFlight[]; fares: Fare[] };

/** A journey on offer. Its flights have no ids before they're booked. */
export type AvailabilityFlight = Omit<BookingFlight, 'segments'> & { segments: Omit<Segment, 'id'>[] };

export type Fare = {
  referenceId: string;
  /** Its fare family */
  displayContainer: string;
  lowestPrice: Money;
  // For a flight change, none of the following: what it costs is asked for once it's chosen
  remainingSeats?: number;
  /** Amounts for one traveller of the type */
  priceDetails?: {
    passengerType: PassengerType;
    quantity: number;
    baseFare: Money;
    surchargeTotal?: Money;
    taxTotal?: Money;
  }[];
  /** For all travellers */
  priceOverview?: { totalAmount: Money[] };
  packages?: FarePackage[];
};

export type FarePackage = {
  id: string;
  name: string;
  value?: number;
  currency?: string;
  /** "CAT1": the popular one */
  category?: string;
};

/** The fare reference of each leg */
export type ExtraChargesRequest = string[];

export type ExtraCharges = { totalAmount: Money & { redeemedMiles: number } };

export type CheapestFlightsResponse = {
  fares: { depDate: string; price: Money; best: boolean; noFlight: boolean }[];
}[];

/** One entry a leg; `packageId` is empty without a bundle */
export type BookingCreateBody = { fareReferenceId: string; packageId: string }[];

export type ReissueBody = {
  removedSegments: string[];
  newSegments: BookingCreateBody;
  purpose: Purpose;
};

/** Ask for the price, or do it */
export type Purpose = 'CALCULATE' | 'PERSIST';

export type RetrieveBody = {
  bookingId: string;
  surname?: string;
  /** At today's prices */
  recalculate: boolean;
};
