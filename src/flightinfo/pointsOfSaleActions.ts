/*
 * Builds the action that asks for the offices' screen; the navigation object goes along in the
 * payload, because the saga does the opening.
 */
import type { Navigation } from '../app/navigationRef';
import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';

export type PointsOfSalePayloads = {
  POINTS_OF_SALE_OPERATIONS: { navigation: Pick<Navigation, 'navigate'> };
};

/** Opens the list of the airline's offices. */
export const pointsOfSaleOperations = (navigation: Pick<Navigation, 'navigate'>): AppAction => ({
  type: actionTypes.POINTS_OF_SALE_OPERATIONS,
  payload: { navigation },
});
