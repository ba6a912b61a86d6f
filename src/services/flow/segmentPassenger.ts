import type { BookingPassenger, Money } from '../../gateway/bookingRecord';
import type { BaggageOption, SsrItem } from '../../gateway/serviceRecords';

/** One unit of a service that a passenger has on one flight */
export type PassengerSsrEntry = {
  segmentId: string;
  ssrCode: string;
  explanation?: string;
  free: boolean;
  isBundle: boolean;
  needPayment: boolean;
  /** A bag's weight, such as "20KG", else 1 */
  selectedValue: number | string;
  quantityPerPass?: number;
  /** Booked, not chosen here */
  specialRequests?: boolean;
};

/** A seat of the map, or one that the booking or check-in names */
export type SelectedSeat = {
  seatNumber: string;
  price?: Money;
  free?: boolean;
  isBundle?: boolean;
  needPayment?: boolean;
  /** Proposed by check-in */
  expectedSeat?: boolean;
  // Its place on the map, once that's loaded
  sectionIndex?: number;
  rowIndex?: number;
  cellIndex?: number;
};

/** A passenger on one flight, with what they've chosen there. The units of a service lie under its code. */
export type SegmentPassenger = BookingPassenger & {
  selectedSeat?: SelectedSeat;
  availableBaggage?: BaggageOption[];
  // At check-in
  selected?: boolean;
  hasExpectedSeat?: boolean;
  expectedSeatNumber?: string;
  /** The proposed seat, kept while another one is chosen */
  expectedSeat?: SelectedSeat;
  seatInfo?: { seatNumber: string }[];
} & { [code: Uppercase<string>]: PassengerSsrEntry[] | undefined };

/** An offer as the screens show it: with the units that the flight's passengers have, and the content service's texts */
export type ShownSsrItem = SsrItem & {
  count?: number;
  title?: string;
  short_title?: string;
  small_image?: string;
  image?: string;
  main_description?: string;
  sub_description?: string;
  details?: { label: string }[];
};

/** As travellers read it: an offer without any words shows its code */
export const nameOf = ({ title, explanation, code }: ShownSsrItem): string => title ?? (explanation || code);

/** Codes are in capitals, the other fields never. */
export const isServiceCode = (field: string): field is Uppercase<string> => field === field.toUpperCase();

/** No list means "not loaded", never "none": what's booked stays untouched then. */
export const unitsOf = (passenger: SegmentPassenger, code: string): PassengerSsrEntry[] | undefined =>
  isServiceCode(code) ? passenger[code] : undefined;

export const withUnits = (
  passenger: SegmentPassenger,
  code: string,
  units: PassengerSsrEntry[] | undefined,
): SegmentPassenger => ({ ...passenger, [code]: units });

/** Under which a booking files what a passenger has on a flight */
export const passengerSegmentKey = (passenger: { id: string }, segmentId: string): string =>
  `${passenger.id}_${segmentId}`;
