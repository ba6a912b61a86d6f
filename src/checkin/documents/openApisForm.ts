import { showHideMainInfoModal } from '../../app/initialActions';
import { actionTypes } from '../../store/actionTypes';
import type { Navigation } from '../../store/navigationRef';
import { put } from '../../store/put';
import { screenRoutes } from '../../store/screenRoutes';
import { slice } from '../../store/slice';
import { translate } from '../../texts/localization';
import { assignDocumentsToPassenger, newApisModel } from './apisModel';

/** Opens the travel documents of the passenger at this place. Who confirms them is chosen for the check-in. */
export function* openApisForm(index: number, navigation: Navigation) {
  const { passengers, mrzInfoAlertVisibility } = yield* slice('checkin');
  const travellers = passengers.map(assignDocumentsToPassenger);
  yield* put({ type: actionTypes.APIS_RESET });
  yield* put({ type: actionTypes.APIS_SET_TRAVELER_LIST, payload: travellers });
  yield* put({ type: actionTypes.APIS_SET_LIST, payload: newApisModel(travellers[index]) });
  navigation.navigate(screenRoutes.CHECKIN_APIS_MODAL, { index, title: translate('header_check_in_apis') });
  if (mrzInfoAlertVisibility) return;
  yield* put(showHideMainInfoModal(translate('checkin_mrz_info_alert_message'), true, 'mrz_initial_alert'));
  yield* put({ type: actionTypes.CI_SET_MRZ_INFO_MODAL_VISIBILITY, payload: true });
}
