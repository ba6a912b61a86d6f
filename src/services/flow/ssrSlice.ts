import type { BookingRecord, PassengerType, Segment, SpecialRequestMap } from '../../gateway/bookingRecord';
import type { ConversationToken } from '../../gateway/callArguments';
import type { InsurancePolicy, SsrItem } from '../../gateway/serviceRecords';
import { sliceReducer } from '../../store/sliceReducer';
import type { SimplePriceDetailData } from '../../trip/prices/bookingPrices';
import type { SegmentPassenger, ShownSsrItem } from './segmentPassenger';

/** The help that every flight of the booking offers */
export type WchData = { wheelChairList: SsrItem[]; wchList: SsrItem[] };

/** A flight's tab. Its key, the flight's place as text, leads to everything that's kept by flight. */
export type SegmentTabRoute = { key: string; segment: Segment };

/** What is booked of each service group, in all and by segment id */
export type SsrQuantityList = Partial<
  Record<string, { totalQuantity?: number; [segmentId: string]: number | { quantity: number } | undefined }>
>;

/** An offer with the content service's texts */
export type ShownInsurance = InsurancePolicy & Pick<ShownSsrItem, 'title' | 'details'>;

/** Empty: none is chosen */
export type SelectedInsurance = {
  policyCode?: string;
  priceItem?: { passengerType: PassengerType; price: { value: number } };
};

/** What the airline last said that the booking holds, and what it said is to be paid */
export type HeldServices = {
  specialRequests: SpecialRequestMap;
  prices: SimplePriceDetailData;
  totalAmount: number;
};

/** What the flow that opens the services knows of the booking */
type BookingContext = {
  /** In travel order. A flight's place here is its place everywhere. */
  segmentList: Segment[];
  /** Goes with every call about services */
  x_conversation_token: ConversationToken;
  passengers: SegmentPassenger[];
  specialRequests: SpecialRequestMap;
  bookingId: string;
};

/** What is worked on while services are chosen */
type WorkingState = {
  /** By flight: the passengers with what they've chosen there */
  passengerBySegment: SegmentPassenger[][];
  ssrPathList: string[];
  generatedRoute: SegmentTabRoute[];
  generatedNavigatorRoute: string[];
  quantityList: SsrQuantityList;
  ssrSelectionType: string;
  ssrList: object;
  ssrData: { initial?: boolean }[];
  seatArray: unknown[];
  bundleList: unknown[];
  infoSeatMap: ReadonlyMap<string, unknown>;
};

export type SsrState = BookingContext &
  WorkingState & {
    /** For the time when the airline can't be asked */
    heldServices: HeldServices;
    loading: boolean;
    wchData: WchData;
    insuranceList: ShownInsurance[];
    /** -1: none */
    insuranceSelectedIndex: number;
    selectedInsurance: SelectedInsurance;
    /** The booking as passengers or insurance were last saved on it: it tells whether there's an insurance */
    insuranceResponse: Pick<BookingRecord, 'insurance'>;
  };

const noWork: WorkingState = {
  passengerBySegment: [],
  ssrPathList: [],
  generatedRoute: [],
  generatedNavigatorRoute: [],
  quantityList: {},
  ssrSelectionType: '',
  ssrList: {},
  ssrData: [],
  seatArray: [],
  bundleList: [],
  infoSeatMap: new Map(),
};

const initialState: SsrState = {
  segmentList: [],
  x_conversation_token: '',
  passengers: [],
  specialRequests: {},
  bookingId: '',
  ...noWork,
  heldServices: { specialRequests: {}, prices: {}, totalAmount: 0 },
  loading: false,
  wchData: { wheelChairList: [], wchList: [] },
  insuranceList: [],
  insuranceSelectedIndex: -1,
  selectedInsurance: {},
  insuranceResponse: {},
};

const context = ['x_conversation_token', 'passengers', 'segmentList', 'specialRequests', 'bookingId'] as const;

type Opened = Pick<SsrState, 'passengerBySegment' | 'segmentList' | 'generatedRoute' | 'generatedNavigatorRoute'> & {
  path: string[];
};

export const ssrReducer = sliceReducer(initialState, {
  // The booking
  SSR_SET_SEGMENTLIST: ['segmentList', 'x_conversation_token'],
  SSR_SET_PASSENGERLIST: ({ passengerList }: { passengerList: SegmentPassenger[] }) => ({ passengers: passengerList }),
  SSR_SET_BOOKING_ID: 'bookingId',
  SSR_SET_SPECIAL_REQUESTS: 'specialRequests',
  SSR_SET_PASS_SEGMENT_SPECIAL_REQUEST_FOR_CHECKIN: context,
  SSR_INIT_FOR_MANAGE_BOOKING: context,
  SSR_SET_HELD_SERVICES: 'heldServices',
  SSR_SET_WCH_DATA: 'wchData',

  // The choice
  SSR_INIT: ({ path, passengerBySegment, segmentList, generatedRoute, generatedNavigatorRoute }: Opened) => ({
    ssrPathList: path,
    passengerBySegment,
    segmentList,
    generatedRoute,
    generatedNavigatorRoute,
  }),
  SSR_SET_PASSENGER_BY_SEGMENT: 'passengerBySegment',
  SSR_UPDATE_PROPS: ['passengerBySegment'],
  SSR_NAVIGATOR_SET_SSR_QUANTITIES: 'quantityList',
  SSR_SHOW_LOADING: 'loading',
  SSR_SET_SSR_DATA: 'ssrData',
  SSR_SET_SELECTION_TYPE: 'ssrSelectionType',
  SSR_SET_SEAT_ARRAY: 'seatArray',
  SSR_SET_BUNDLE_LIST: 'bundleList',
  SSR_SET_SEAT_INFO_MODAL: 'infoSeatMap',
  RESET_SSR_PROPS: () => noWork,

  // The insurance
  SSR_SET_INSURANCE_LIST: 'insuranceList',
  SSR_SET_SELECTED_INSURANCE: 'selectedInsurance',
  SET_SELECTED_INSURANCE_INDEX: ({ index }: { index: number }) => ({ insuranceSelectedIndex: index }),
  SSR_SET_INSURANCE_RESPONSE: 'insuranceResponse',
});
