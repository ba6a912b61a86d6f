/*
 * Builds the actions that the booking's screens raise, and types the payloads of those that start
 * a workflow. There are two kinds: types listed in `bookingReducer` change the state directly,
 * while those in `BookingPayloads` go to the workflows that `bookingWatcher` sets up. The creators
 * do no work of their own beyond arranging their arguments in a payload. Where a workflow may have
 * to move between screens, the navigation object travels in the payload.
 */
import type { PricedCampaign } from '../app/initialSlice';
import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';
import type { Navigation } from '../store/navigationRef';
import type { DateSelection } from '../trip/dates/calendarMonthUtils';
import type { TripType } from '../trip/dates/tripDates';
import type { OfferedFlight } from '../trip/flights/journeyList';
import type { PassengerKind } from '../trip/travellers/passengerCounts';
import type { BookingState } from './bookingSlice';

/** `date` and `index` name a day of the strip, `currency` a newly chosen one, `leg` the flights among which it was pressed. */
export type FlightSearch = {
  type: SearchType;
  /**
   * Null as well as missing means no day: a "create" search passes null for both `date` and
   * `index`.
   */
  date?: string | null;
  index?: number | null;
  navigation?: Navigation | null;
  currency?: string | null;
  /** Missing: the current one */
  leg?: number;
};

/**
 * By action type, what the workflow receives. `undefined` marks an action that carries nothing.
 */
export type BookingPayloads = {
  BK_SWITCH_TRIP_TYPE: TripType;
  BK_SET_DATE: { date: DateSelection; index: number; flightType: TripType };
  /**
   * `count` is a step, not a total: 1 adds a passenger of that kind and -1 takes one away.
   */
  BK_MODIFY_PASSENGER_COUNTS: { count: 1 | -1; passengerType: PassengerKind };
  BK_FLIGHT_SEARCH_VALIDATION: undefined;
  BK_FLIGHT_SEARCH: FlightSearch;
  BK_FLIGHT_SELECTED: { index: number; fareTypeIndex: number; navigation: Navigation };
  BK_BUNDLE_SELECTED: { index: number; navigation: Navigation };
  BK_EXTRA_CHARGES: undefined;
  /**
   * This one, `BK_HANDLE_CONTINUE_BUTTON_FOR_SELECT_SCREEN` and `BK_RESERVATION_BOOKING_CREATE`
   * carry the navigation object bare. The others wrap it in a record, so a workflow must not
   * destructure these three.
   */
  BK_SHOW_NEXT_FLIGHT_SELECTION_SCREEN: Navigation;
  BK_HANDLE_BUNDLE_SCREEN_CLOSE: { navigation: Navigation };
  BK_HANDLE_BACK_PRESS_FOR_SELECT_SCREEN: undefined;
  BK_HANDLE_CONTINUE_BUTTON_FOR_SELECT_SCREEN: Navigation;
  BK_GO_TO_PRE_INFO_SCREEN: { navigation: Navigation };
  BK_RESERVATION_BOOKING_CREATE: Navigation;
  /**
   * May come without a payload at all, though the creator below always sends a record, with both
   * fields undefined when it's called without arguments.
   */
  BK_CANCEL_RESERVATION: { navigation?: Navigation; hidePrevModal?: boolean } | undefined;
  BK_RESET_AVAIL_PROPS: undefined;
  BK_NAVIGATE_CALENDAR_VIEW: { navigation: Navigation };
  BK_CALENDAR_VIEW_CHANGE_MONTH: { monthSelection: 1 | -1 };
  /**
   * Tightens `FlightSearch`: here `date` and `navigation` can be neither missing nor null.
   */
  BK_CALENDAR_VIEW_SELECT_DATE: FlightSearch & { date: string; navigation: Navigation };
  BK_POPULATE_PROPS_FROM_DEEP_LINKING: undefined;
  BK_GET_BEST_PRICES: undefined;
  BK_HANDLE_BEST_PRICE_SELECTED: { item: PricedCampaign; navigation: Navigation };
};

/**
 * "create" is a new search, "update" the same one for another day of the strip or in another currency, "calendar" one
 * for a day of the cheapest fares.
 */
export type SearchType = 'create' | 'update' | 'calendar';

export const bkSetConversationToken = (payload: BookingState['x_conversation_token']): AppAction => ({
  type: actionTypes.BK_SET_CONVERSATION_TOKEN,
  payload,
});

export const bkShowHideBookingEndModal = (payload: boolean): AppAction => ({
  type: actionTypes.BK_SHOW_HIDE_BOOKING_END_MODAL,
  payload,
});

/**
 * `bookingSaga` imports a workflow of the same name. Calling this one only builds the action;
 * nothing is cancelled until it's dispatched.
 */
export const bkCancelReservation = (navigation?: Navigation, hidePrevModal?: boolean): AppAction => ({
  type: actionTypes.BK_CANCEL_RESERVATION,
  payload: { navigation, hidePrevModal },
});

export const bkHandleContinueButtonForSelectScreen = (payload: Navigation): AppAction => ({
  type: actionTypes.BK_HANDLE_CONTINUE_BUTTON_FOR_SELECT_SCREEN,
  payload,
});

export const bkHandleBackPressForSelectScreen = (): AppAction => ({
  type: actionTypes.BK_HANDLE_BACK_PRESS_FOR_SELECT_SCREEN,
});

export const bkModifyPassengerCounts = (count: 1 | -1, passengerType: PassengerKind): AppAction => ({
  type: actionTypes.BK_MODIFY_PASSENGER_COUNTS,
  payload: { count, passengerType },
});

export const bkSetSelectedComponentIndex = (payload: number): AppAction => ({
  type: actionTypes.BK_SET_SELECTED_COMPONENT_INDEX,
  payload,
});

export const bkSetDate = (date: DateSelection, index: number, flightType: TripType): AppAction => ({
  type: actionTypes.BK_SET_DATE,
  payload: { date, index, flightType },
});

/**
 * The reducer stores `index` as `selectedComponentIndex` on closing as well as on opening, so
 * closing must pass the pair that is to stay selected.
 */
export const bkShowHideCalenderModal = (isOpen: boolean, index: number): AppAction => ({
  type: actionTypes.BK_SHOW_HIDE_CALENDER_MODAL,
  payload: { isOpen, index },
});

/**
 * Only writes `tripType`. `bkSwitchTripType` goes through the `switchTripType` workflow instead.
 */
export const bkSetTripType = (payload: TripType): AppAction => ({ type: actionTypes.BK_SET_TRIPTYPE, payload });

/** `date` and `index` name a day of the strip, `currency` a newly chosen one, `leg` the flights among which it was pressed. */
export const bkFlightSearch = (
  type: SearchType,
  date: string | null,
  index: number | null,
  navigation: Navigation | null,
  currency: string | null,
  leg?: number,
): AppAction => ({
  type: actionTypes.BK_FLIGHT_SEARCH,
  payload: { type, date, index, navigation, currency, leg },
});

export const bkFlightSearchValidation = (): AppAction => ({ type: actionTypes.BK_FLIGHT_SEARCH_VALIDATION });

/** Closes with an empty record and false. */
export const bkOpenFlightInfoModal = (rowInfoData: Partial<OfferedFlight>, modalVisible: boolean): AppAction => ({
  type: actionTypes.BK_OPEN_FLIGHT_INFO_MODAL,
  payload: { rowInfoData, modalVisible },
});

export const bkBundleSelected = (index: number, navigation: Navigation): AppAction => ({
  type: actionTypes.BK_BUNDLE_SELECTED,
  payload: { index, navigation },
});

/**
 * Both are positions, not ids, so they hold only for the list that was on the screen when the
 * flight was pressed.
 */
export const bkFlightSelected = (index: number, fareTypeIndex: number, navigation: Navigation): AppAction => ({
  type: actionTypes.BK_FLIGHT_SELECTED,
  payload: { index, fareTypeIndex, navigation },
});

/**
 * Empties the dates of every leg in one action, so that the form is never seen with one list
 * cleared and the other still filled.
 */
export const bkResetDepAndRetDateList = (): AppAction => ({
  type: actionTypes.BK_SET_DEP_AND_RET_DATE_LIST,
  payload: { returnDateList: [], departureDateList: [] },
});

export const bkSetPassengerSelectionVisibility = (payload: boolean): AppAction => ({
  type: actionTypes.BK_SET_PASSENGER_SELECTION_VISIBILITY,
  payload,
});

export const bkHandleBundleGoBack = (navigation: Navigation): AppAction => ({
  type: actionTypes.BK_HANDLE_BUNDLE_SCREEN_CLOSE,
  payload: { navigation },
});

export const bkGoToPreInfoScreen = (navigation: Navigation): AppAction => ({
  type: actionTypes.BK_GO_TO_PRE_INFO_SCREEN,
  payload: { navigation },
});

export const bkSwitchTripType = (payload: TripType): AppAction => ({ type: actionTypes.BK_SWITCH_TRIP_TYPE, payload });

export const bkGoToCalendarView = (navigation: Navigation): AppAction => ({
  type: actionTypes.BK_NAVIGATE_CALENDAR_VIEW,
  payload: { navigation },
});

/**
 * `monthSelection` is a step from the month shown, 1 or -1, not the number of a month.
 */
export const bkCalendarViewChangeMonth = (monthSelection: 1 | -1): AppAction => ({
  type: actionTypes.BK_CALENDAR_VIEW_CHANGE_MONTH,
  payload: { monthSelection },
});

/** `date` is the fare's own, "DD.MM.YYYY". */
export const bkCalendarViewSelectDay = (
  type: SearchType,
  date: string,
  index: number,
  navigation: Navigation,
  currency?: string | null,
): AppAction => ({
  type: actionTypes.BK_CALENDAR_VIEW_SELECT_DATE,
  payload: { type, date, index, navigation, currency },
});

/** Fills the search form with what a link or a notification has left for it. */
export const bkUpdatePropsFromDeepLinking = (): AppAction => ({
  type: actionTypes.BK_POPULATE_PROPS_FROM_DEEP_LINKING,
});

/** Finds the lowest prices from the traveller's own airport. */
export const getBestPrice = (): AppAction => ({ type: actionTypes.BK_GET_BEST_PRICES });

/**
 * Sends the priced campaign itself rather than its position in a list.
 */
export const bkHandleBestPriceClicked = (item: PricedCampaign, navigation: Navigation): AppAction => ({
  type: actionTypes.BK_HANDLE_BEST_PRICE_SELECTED,
  payload: { item, navigation },
});
