import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';

export type SpeqPayloads = {
  SPEQ_GET_SPEQ_DATA: { segmentId: string; key: string | number };
};

export const getSpeqData = (segmentId: string, key: string | number): AppAction => ({
  type: actionTypes.SPEQ_GET_SPEQ_DATA,
  payload: { segmentId, key },
});

export const setSpeqCurrentIndex = (index: number): AppAction => ({
  type: actionTypes.SPEQ_SET_CURRENT_INDEX,
  payload: index,
});
