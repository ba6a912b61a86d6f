import type { PricedBooking } from '../../gateway/bookingParts';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import type { Navigation } from '../../store/navigationRef';
import type { SelectedInsurance } from './ssrSlice';

export type SsrPayloads = {
  SSR_GET_AVAILABLE_SSR: { navigation: Navigation; actionType: SsrActionType };
  SSR_HANDLE_NAVIGATION: { type: string; index: number; navigation: Navigation; segmentId: string; route: HubRoute };
  SSR_SET_INITIAL_VALUE: { index: number };
  SSR_SHOW_SUMMARY: undefined;
  /** As a summary has just read it */
  SSR_SHOW_BOOKING: PricedBooking;
  SSR_NEXT_SCREEN_FLOW: ContinuePress;
  SSR_TAB_PRESSED_FLOW: { ssrType: string; contentRef: ListRef; index: number };
  SSR_NAVIGATOR_GET_SSR_QUANTITIES: undefined;
  SSR_GET_INSURANCE_ADD_LOWEST: undefined;
  SSR_MODIFY_INSURANCE_ITEM: { index?: number; type: 'ADD' | 'CANCEL'; item?: SelectedInsurance };
};

/** The flow that sells services */
export type SsrActionType = 'BOOKING' | 'CHECKIN' | 'MANAGE' | 'MANAGE_BUNDLE';

/** As far as the groups are told of it */
type HubRoute = { params?: { actionType?: SsrActionType } };

/** A list of the flights */
type ListRef = {
  current: { scrollToIndex(place: { index: number; animated: boolean; viewPosition: number }): void } | null;
} | null;

type ScrollRef = { current: { scrollTo(place: { x: number; animated: boolean }): void } | null } | null;

export const getAvailableSsrs = (payload: { navigation: Navigation; actionType: SsrActionType }): AppAction => ({
  type: actionTypes.SSR_GET_AVAILABLE_SSR,
  payload,
});

export const handleSsrNavigation = (
  type: string,
  index: number,
  navigation: Navigation,
  segmentId: string,
  route: HubRoute,
): AppAction => ({
  type: actionTypes.SSR_HANDLE_NAVIGATION,
  payload: { type, index, navigation, segmentId, route },
});

export const setSsrTypeInitial = (index: number): AppAction => ({
  type: actionTypes.SSR_SET_INITIAL_VALUE,
  payload: { index },
});

export const showSummary = (): AppAction => ({ type: actionTypes.SSR_SHOW_SUMMARY });

export const resetSsr = (): AppAction => ({ type: actionTypes.RESET_SSR_PROPS });

/** Continue or back on a screen of services */
export type ContinuePress = {
  ssrType: string;
  navigation: Navigation;
  current: string;
  /** The flight shown, of so many */
  currentIndex: number;
  length: number;
  /** The hub opened the screen. */
  shouldGoBack?: boolean;
  /** Of the next flight, if there is one */
  segmentId?: string;
  actionType?: SsrActionType;
  doesGoBack?: boolean;
  scrollRef?: ScrollRef;
  checkAllSeatSelected?: boolean;
};

export const ssrContinuePress = (
  ssrType: string,
  navigation: Navigation,
  current: string,
  currentIndex: number,
  length: number,
  shouldGoBack?: boolean,
  segmentId?: string,
  actionType?: SsrActionType,
  doesGoBack?: boolean,
  scrollRef?: ScrollRef,
  checkAllSeatSelected?: boolean,
): AppAction => ({
  type: actionTypes.SSR_NEXT_SCREEN_FLOW,
  payload: {
    ssrType,
    navigation,
    current,
    currentIndex,
    length,
    shouldGoBack,
    segmentId,
    actionType,
    doesGoBack,
    scrollRef,
    checkAllSeatSelected,
  },
});

export const ssrTabPressed = (ssrType: string, contentRef: ListRef, index: number): AppAction => ({
  type: actionTypes.SSR_TAB_PRESSED_FLOW,
  payload: { ssrType, contentRef, index },
});

export const setSsrSelectionType = (payload: string): AppAction => ({
  type: actionTypes.SSR_SET_SELECTION_TYPE,
  payload,
});

export const getSsrQuantities = (): AppAction => ({ type: actionTypes.SSR_NAVIGATOR_GET_SSR_QUANTITIES });

export const setSelectedInsuranceIndex = (index: number): AppAction => ({
  type: actionTypes.SET_SELECTED_INSURANCE_INDEX,
  payload: { index },
});

/** Adds the offer at this place, or cancels the chosen one. */
export const modifyInsurance = (type: 'ADD' | 'CANCEL', index?: number, item?: SelectedInsurance): AppAction => ({
  type: actionTypes.SSR_MODIFY_INSURANCE_ITEM,
  payload: { index, type, item },
});
