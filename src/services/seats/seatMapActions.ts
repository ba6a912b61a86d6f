import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import type { Navigation } from '../../store/navigationRef';
import type { SsrActionType } from '../flow/ssrActions';
import type { SeatMapCell } from './seatMap';

/** The pressed seat: its row in its section, its place in the row, and whom it's for, by their places in the lists */
export type SeatEdit = {
  index: number;
  seat: SeatMapCell;
  passengerIndex: number;
  segmentIndex: number;
  section: number;
  cellIndex: number;
};

export type SeatPress = {
  item: SeatMapCell;
  navigation: Navigation;
  segmentIndex: number;
  cellIndex: number;
  index: number;
  section: number;
  actionType?: SsrActionType;
};

export type SeatMapPayloads = {
  SEAT_MAP: { segmentId: string; key: string | number; actionType?: SsrActionType };
  SEAT_HANDLE_SELECTION: SeatPress;
  SEAT_ADD_BASKET: SeatEdit;
  SEAT_DELETE_ITEM: SeatEdit;
  SEAT_CHANGE_ITEM: SeatEdit;
  SEAT_GET_EXPECTED_BACK: SeatEdit;
  SEAT_ADD_BASKET_TO_SERVER: undefined;
  SEAT_ADD_BASKET_TO_SERVER_FOR_CHECKIN: undefined;
};

export const getSeatMap = (segmentId: string, key: string | number, actionType?: SsrActionType): AppAction => ({
  type: actionTypes.GET_SEAT_MAP,
  payload: { segmentId, key, actionType },
});

export const setCurrentIndex = (index: number): AppAction => ({
  type: actionTypes.SEAT_SET_CURRENT_INDEX,
  payload: index,
});

export const resetSeat = (): AppAction => ({ type: actionTypes.SEAT_RESET });

export const seatMapSelection = (
  item: SeatMapCell,
  navigation: Navigation,
  segmentIndex: number,
  cellIndex: number,
  index: number,
  section: number,
  actionType?: SsrActionType,
): AppAction => ({
  type: actionTypes.SEAT_HANDLE_SELECTION,
  payload: { item, navigation, segmentIndex, cellIndex, index, section, actionType },
});

type EditArguments = [
  index: number,
  seat: SeatMapCell,
  passengerIndex: number,
  segmentIndex: number,
  section: number,
  cellIndex: number,
];

const payloadOf = (...[index, seat, passengerIndex, segmentIndex, section, cellIndex]: EditArguments): SeatEdit => ({
  index,
  seat,
  passengerIndex,
  segmentIndex,
  section,
  cellIndex,
});

export const addSeatToBasketAction = (...edit: EditArguments): AppAction => ({
  type: actionTypes.SEAT_ADD_BASKET,
  payload: payloadOf(...edit),
});

export const deleteSeatAction = (...edit: EditArguments): AppAction => ({
  type: actionTypes.SEAT_DELETE_ITEM,
  payload: payloadOf(...edit),
});

export const changeSeatAction = (...edit: EditArguments): AppAction => ({
  type: actionTypes.SEAT_CHANGE_ITEM,
  payload: payloadOf(...edit),
});

/** Back to the seat that check-in proposed, whichever was pressed */
export const getExpectedSeatBackAction = (...edit: EditArguments): AppAction => ({
  type: actionTypes.SEAT_GET_EXPECTED_BACK,
  payload: payloadOf(...edit),
});
