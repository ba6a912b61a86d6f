/*
 * Builds the action whose boolean the payment slice keeps as `mainPriceDetailModalVisible`.
 */
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';

export const payShowHideMainPriceDetailModal = (visible: boolean): AppAction => ({
  type: actionTypes.PAY_SHOW_HIDE_MAIN_PRICE_DETAIL_MODAL,
  payload: visible,
});
