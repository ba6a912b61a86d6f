import type { Money, PassengerType } from './bookingRecord';

/** Services that can be added to a booking: the offers and what orders them. */

/** The offer on one segment */
export type SsrAvailability = { segmentId: string; availSsrs: SsrItem[]; bundleSsrs: SsrItem[] };

export type SsrItem = {
  code: string;
  /** The service group */
  ssrType: string;
  /** The group that a booked unit gets */
  group: string;
  /** Ordered with the very same one, or with none */
  explanation?: string;
  /** Most units for one passenger on one segment */
  quantityPerPass: number;
  price?: Money;
  free: boolean;
  isBundle: boolean;
  needPayment: boolean;
  bundleSelected?: boolean;
};

/** One service added or removed: a seat has `seatNumber`, any other one `explanation`. */
export type SsrModifyBody = {
  segmentId: string;
  passengerId: string;
  ssrCode: string;
  quantity: number;
  explanation?: string;
  seatNumber?: string;
};

/** One unit of a batch */
export type SsrBasketItem = SsrModifyBody;

export type SeatMapResponse = { parts: SeatMapPart[]; cabins: SeatMapCabin[]; seatGroups: SeatGroup[] };

export type SeatMapPart = { startingRow: number; endingRow: number; columns: SeatMapColumn[] };

export type SeatMapCabin = { type: string; rows: SeatMapRow[] };

export type SeatGroup = { sellCode: string; price?: Money };

export type SeatMapColumn = { number: number; type: string; label: string };

export type SeatMapRow = { number: number; seats: SeatMapSeat[] };

export type SeatMapSeat = {
  seatNumber: string;
  /** "SEAT", "AISLE", or an empty place */
  type: string;
  sellCode: string;
  status: string;
  price?: Money;
  exitSeat: boolean;
  /** Can be taken with an infant on the lap */
  inftAllow: boolean;
};

export type BaggageOption = { weight: number; price?: Money };

export type PassengerBaggageFare = { passengerId: string; availableBaggages?: BaggageOption[] };

export type InsurancePolicy = {
  policyCode: string;
  description: string;
  prices: { passengerType: PassengerType; price: Money }[];
};

export type InsuranceRequestBody = {
  policyCode: string;
  passengers: { passengerId: string; passengerIIN?: string }[];
};

export type InitializePaymentBody = {
  productNo: string;
  operation: 'SellPnr';
  otherPayment: { amount: number };
};

/** The payment's reference and its page */
export type PaymentStart = { referenceId: string; url: string };
