/*
 * Builds the actions that ask for the offices, search them and pick one. The saga answers the
 * first two; the reducer stores the third's office.
 */
import type { PointOfSale } from '../../gateway/contentRecords';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import type { Navigation } from '../../store/navigationRef';

export type PointsOfSalePayloads = {
  /**
   * It travels along because the saga opens the screen, once the offices are in.
   */
  POINTS_OF_SALE_OPERATIONS: { navigation: Pick<Navigation, 'navigate'> };
  POINTS_OF_SALE_SEARCH: { text?: string };
};

/** Loads the airline's offices and opens them. */
export const pointsOfSaleOperations = (navigation: Pick<Navigation, 'navigate'>): AppAction => ({
  type: actionTypes.POINTS_OF_SALE_OPERATIONS,
  payload: { navigation },
});

/**
 * Without a text the whole list shows again.
 */
export const pointsOfSaleSearch = (text?: string): AppAction => ({
  type: actionTypes.POINTS_OF_SALE_SEARCH,
  payload: { text },
});

export const setSelectedPoint = (payload: PointOfSale): AppAction => ({
  type: actionTypes.SET_SELECTED_POINT,
  payload,
});
