import type {
  BookedPackage,
  BookingFlight,
  BookingPassenger,
  Segment,
  SpecialRequestItem,
} from '../../gateway/bookingRecord';
import { sliceReducer } from '../../store/sliceReducer';

/** A passenger with every flight of the booking, and the services booked for it there */
export type SummaryPassenger = BookingPassenger & { flights: (Segment & { newSsr?: SpecialRequestItem[] })[] };

/** The last look at a booking, before it's paid */
export type SummaryState = {
  /** The booking's reference */
  bookingId: string;
  passengerList: BookingPassenger[];
  segmentList: Segment[];
  passengerInfo: SummaryPassenger[];
  // As the gateway priced it last
  flightList: BookingFlight[];
  packages: BookedPackage[];
};

const initialState: SummaryState = {
  bookingId: '',
  passengerList: [],
  segmentList: [],
  passengerInfo: [],
  flightList: [],
  packages: [],
};

type PricedAgain = { flights: BookingFlight[]; packages: BookedPackage[] };

export const summaryReducer = sliceReducer(initialState, {
  SUM_INIT: ['bookingId'],
  SUM_SET_SUMMARY_DATA: ['passengerList', 'segmentList'],
  SUM_SET_PASS_LIST: 'passengerList',
  SUM_PASS_INFO: 'passengerInfo',
  SUM_SET_RECALCULATE_RESPONSE: ({ flights, packages }: PricedAgain) => ({ flightList: flights, packages }),
  SUM_RESET_SUMMARY_PROPS: () => initialState,
});
