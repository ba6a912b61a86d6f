import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';

type BagChange = { passengerIndex: number; type: 'ADD' | 'CLEAR'; segmentId: string };

/** A flight and its place among the tabs */
type Flight = { segmentId: string; key: string | number };

export type BaggagePayloads = {
  GET_BAGGAGE: Flight;
  BAGGAGE_GET_AVAIL_BAGGAGE_BY_SEGMENT_ID: Flight;
  GET_HAND_BAG: Flight;
  HAND_BAG_MODIFY_SSR: BagChange;
  BAGGAGE_MODIFY_SSR: BagChange & { selectedWeight: number };
};

export const getBaggage = (segmentId: string, key: string | number): AppAction => ({
  type: actionTypes.GET_BAGGAGE,
  payload: { segmentId, key },
});

export const baggageSetCurrentIndex = (index: number): AppAction => ({
  type: actionTypes.BAGGAGE_SET_CURRENT_INDEX,
  payload: index,
});

/** Infants count in `passengerIndex`, too. */
export const handBagModifySsr = (passengerIndex: number, type: 'ADD' | 'CLEAR', segmentId: string): AppAction => ({
  type: actionTypes.HAND_BAG_MODIFY_SSR,
  payload: { passengerIndex, type, segmentId },
});

/** The weight in kilograms */
export const baggageModifySsr = (
  passengerIndex: number,
  type: 'ADD' | 'CLEAR',
  selectedWeight: number,
  segmentId: string,
): AppAction => ({
  type: actionTypes.BAGGAGE_MODIFY_SSR,
  payload: { passengerIndex, type, selectedWeight, segmentId },
});
