/**
 * A booking as the gateway answers it. Only fields that the app reads are listed; the others travel along unchanged.
 * A day is "DD.MM.YYYY"; a time follows it after one space and begins "HH:mm". A duration is in seconds.
 */

export type Money = { value: number; currency: string };

export type PassengerType = 'ADLT' | 'CHLD' | 'INFT';

export type BookingRecord = {
  /** The reference that the traveller knows */
  bookingId: string;
  /** The reference under which a phone registers for the booking's messages */
  pnrReferenceId: string;
  /** Missing counts as true */
  needPayment?: boolean;
  /** What is still to pay */
  priceOverview?: { totalAmount: Money[] };
  /** What a change gives back; only in the answer that prices or makes the change */
  refundPriceOverview?: { refundableAmount: Money[] };
  /** Until when a held booking can be paid */
  ticketTimeLimit?: string;
  bookingCreateDate?: string;
  /** In travel order. Empty: no such booking */
  flights: BookingFlight[];
  passengers: BookingPassenger[];
  /** Only the first one is read */
  contacts: BookingContact[];
  specialRequests?: SpecialRequestMap;
  priceDetails: PriceItem[];
  /** The bundle of each journey */
  packages?: BookedPackage[];
  insurance?: { policyCode: string };
  /** Groups of switches; a later group overrides an earlier one */
  manageBookingActions?: Record<string, ManageBookingActions>;
};

/** One journey, from its first airport to its last */
export type BookingFlight = {
  depPort: string;
  arrPort: string;
  depDateTime: string;
  arrDateTime: string;
  flightDuration: number;
  segments: Segment[];
};

/** One flight. Its `id` keys every call about services, seats, documents and check-in. */
export type Segment = {
  id: string;
  depPort: string;
  arrPort: string;
  depDateTime: string;
  arrDateTime: string;
  airline?: string;
  flightNumber?: string;
  aircraft?: { type?: string };
  /** Filled: lands on the way */
  stopLocationList?: SegmentStop[];
  // Only booked flights tell these, and not at check-in
  segmentCodes?: { fareGroup?: string };
  domestic?: boolean;
};

type SegmentStop = { port: string; arrDateTime?: string; depDateTime?: string };

export type BookingPassenger = {
  id: string;
  passengerType: PassengerType;
  givenName?: string;
  surname?: string;
  /** Of an infant: the adult it travels with */
  parentId?: string;
  hasInfant?: boolean;
  birthDate?: string;
  gender?: string;
  country?: string;
  passengerIIN?: string;
  membershipId?: string;
};

export type PhoneNumber = {
  /** Digits. Answers may put a "+" before them, requests never do */
  countryCode: string;
  areaCode: string;
  number: string;
};

export type BookingContact = {
  givenName: string;
  surname: string;
  country?: string;
  email: string;
  phoneNumber: PhoneNumber;
  shareMarketInd?: boolean;
};

/** Booked services by the passenger's id, "_" and the segment's id. No entry and an empty one mean the same. */
export type SpecialRequestMap = Record<string, SpecialRequestItem[]>;

export type SpecialRequestItem = {
  code: string;
  group: string;
  explanation?: string;
  passengerId: string;
  segmentId: string;
  /** A seat's number, a weight such as "20KG", else units */
  selectedValue: number | string;
  price?: Money;
  free: boolean;
  isBundle: boolean;
  needPayment: boolean;
};

/** A fare's or a service's line of the price */
export type PriceItem =
  | {
      isSsr: false;
      baseFare?: Money;
      taxTotal?: Money;
      surchargeTotal?: Money;
      feeTotal?: Money;
      /** Below 0 */
      discountTotal?: Money;
    }
  | { isSsr: true; ssr: { code: string }; totalAmount: Money };

export type BookedPackage = {
  id: string;
  name: string;
  bundleTitle?: string;
  bundleSsrList?: { icon?: string; label: string }[];
};

/** What may still be done with a booking */
export type ManageBookingActions = {
  changeContact?: boolean;
  changeFlight?: {
    available: boolean;
    /** Single flights can be changed, else whole journeys */
    segmentBased: boolean;
    flights: { depPort: string }[];
    changeableData: { depPort: boolean; arrPort: boolean; depDate: boolean };
  };
  cancelReservation?: boolean;
  ancillary?: boolean;
  manageBundle?: boolean;
  checkin?: { available: boolean };
};
