import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';

export type PetPayloads = {
  PET_GET_PET_DATA: { segmentId: string; key: string | number };
};

export const getPetData = (segmentId: string, key: string | number): AppAction => ({
  type: actionTypes.PET_GET_PET_DATA,
  payload: { segmentId, key },
});

export const setPetCurrentIndex = (index: number): AppAction => ({
  type: actionTypes.PET_SET_CURRENT_INDEX,
  payload: index,
});
