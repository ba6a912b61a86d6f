import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';

export type BaggagePayloads = {
  GET_BAGGAGE: { segmentId: string; key: string | number };
};

export const getBaggage = (segmentId: string, key: string | number): AppAction => ({
  type: actionTypes.GET_BAGGAGE,
  payload: { segmentId, key },
});

export const baggageSetCurrentIndex = (index: number): AppAction => ({
  type: actionTypes.BAGGAGE_SET_CURRENT_INDEX,
  payload: index,
});
