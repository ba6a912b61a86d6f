import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';

/** Opens the list of the airline's offices. */
export const pointsOfSaleOperations = (navigation: { navigate: (route: string) => void }): AppAction => ({
  type: actionTypes.POINTS_OF_SALE_OPERATIONS,
  payload: { navigation },
});
