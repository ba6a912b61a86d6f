import type { Navigation } from '../app/navigationRef';
import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';

export type LoyaltyPayloads = {
  LY_AUTO_LOGGED_IN: Navigation;
  LY_LOG_OUT_OPERATIONS: { closeDrawer: () => void };
};

/** Signs the member out, then closes the menu. */
export const lyLogoutOperations = (navigation: { closeDrawer: () => void }): AppAction => ({
  type: actionTypes.LY_LOG_OUT_OPERATIONS,
  payload: navigation,
});

/** Asks whether to sign out, or no longer. */
export const lyShowHideLogoutModal = (isOpen: boolean): AppAction => ({
  type: actionTypes.LY_SET_LOGOUT_MODEL_OPEN,
  payload: isOpen,
});
