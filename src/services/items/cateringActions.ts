import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import type { SsrActionType } from '../flow/ssrActions';

export type CateringPayloads = {
  CATERING_GET_CATERING_DATA: { segmentId: string; key: string | number; actionType?: SsrActionType };
};

export const getCateringData = (segmentId: string, key: string | number, actionType?: SsrActionType): AppAction => ({
  type: actionTypes.CATERING_GET_CATERING_DATA,
  payload: { segmentId, key, actionType },
});

export const setCateringCurrentIndex = (index: number): AppAction => ({
  type: actionTypes.CATERING_SET_CURRENT_INDEX,
  payload: index,
});
