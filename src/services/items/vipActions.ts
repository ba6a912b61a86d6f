import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';

export type VipPayloads = {
  VIP_GET_VIP_DATA: { segmentId: string; key: string | number };
};

export const getVipData = (segmentId: string, key: string | number): AppAction => ({
  type: actionTypes.VIP_GET_VIP_DATA,
  payload: { segmentId, key },
});

export const setVipCurrentIndex = (index: number): AppAction => ({
  type: actionTypes.VIP_SET_CURRENT_INDEX,
  payload: index,
});
