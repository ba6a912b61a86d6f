import { actionTypes } from '../store/actionTypes';
import { newest } from '../store/watch';
import { configContinueClicked, initialConfigSetOption, switchDefaultCurrency } from './start/configSaga';
import { contentKinds, fetchCmsData } from './start/contentSaga';
import { languageOperations, switchDefaultLanguage } from './start/languageSaga';
import { appLaunchOperations, checkAppVersion, continueAfterLater, getInitialServices } from './start/launchSaga';
import { initialCacheManagement } from './start/referenceDataSaga';

/** The road from the icon to the home screen, and the choices that are made on it */
export function* getInitialServicesWatcher() {
  yield* newest(actionTypes.INITIAL_LANGUAGE_OPERATIONS, languageOperations);
  yield* newest(actionTypes.INITIAL_APP_LAUNCH_OPERATIONS, appLaunchOperations);
  yield* newest(actionTypes.INITIAL_PRESSED_LATER, continueAfterLater);
  yield* newest(actionTypes.GET_INITIAL_SERVICES, getInitialServices);
  yield* newest(actionTypes.INITIAL_CONFIG_SET_OPTION, initialConfigSetOption);
  yield* newest(actionTypes.INITIAL_CONFIG_CONTINUE_CLICKED, configContinueClicked);
  yield* newest(actionTypes.INITIAL_SWITCH_DEFAULT_CURRENCY, switchDefaultCurrency);
  yield* newest(actionTypes.INITIAL_SWITCH_DEFAULT_LANGUAGE, switchDefaultLanguage);

  // Single steps of the launch
  yield* newest(actionTypes.CHECK_APP_VERSION, checkAppVersion);
  yield* newest(actionTypes.INITIAL_CACHE_MANAGEMENT, initialCacheManagement);
  yield* newest(actionTypes.FETCH_CMS_DATA, fetchCmsData);
  for (const { action, fetch } of contentKinds) yield* newest(action, fetch);
}
