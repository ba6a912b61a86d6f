import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import type { SsrActionType } from '../flow/ssrActions';

export type SeatMapPayloads = {
  SEAT_MAP: { segmentId: string; key: string | number; actionType?: SsrActionType };
};

export const getSeatMap = (segmentId: string, key: string | number, actionType?: SsrActionType): AppAction => ({
  type: actionTypes.GET_SEAT_MAP,
  payload: { segmentId, key, actionType },
});

export const setCurrentIndex = (index: number): AppAction => ({
  type: actionTypes.SEAT_SET_CURRENT_INDEX,
  payload: index,
});
