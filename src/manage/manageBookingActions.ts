import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';

/** From the catalogue of extra services to the traveller's booking, or to the search for it. */
export const mbkHandleServicePlusNavigation = (navigation: { navigate: (route: string) => void }): AppAction => ({
  type: actionTypes.MBK_SERVICE_PLUS_CHECK_AND_NAVIGATE,
  payload: { navigation },
});
