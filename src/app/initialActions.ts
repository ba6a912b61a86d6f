import type { Currency } from '../gateway/contentRecords';
import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';
import type { appConstants } from '../store/appConstants';
import type { Navigation } from '../store/navigationRef';
import type { RootState } from '../store/rootReducer';
import type { InfoModalType, Language } from './initialSlice';

export type InitialPayloads = {
  INITIAL_LANGUAGE_OPERATIONS: undefined;
  INITIAL_APP_LAUNCH_OPERATIONS: Navigation;
  INITIAL_PRESSED_LATER: Navigation;
  INITIAL_CACHE_MANAGEMENT: undefined;
  INITIAL_SWITCH_DEFAULT_CURRENCY: Currency;
  INITIAL_SWITCH_DEFAULT_LANGUAGE: Language | string;
  INITIAL_CONFIG_SET_OPTION: { index: number; type: keyof typeof appConstants.CONFIG_TYPES };
  INITIAL_CONFIG_CONTINUE_CLICKED: { navigation: Navigation };
  /** The slices of a flow over which another one was open */
  INITIAL_OPEN_FLOW: RootState;
  INITIAL_RETURN_TO_FLOW: Partial<RootState>;
  GET_INITIAL_SERVICES: undefined;
  CHECK_APP_VERSION: undefined;
  FETCH_CMS_DATA: undefined;
  CMS_FETCH_SSR: undefined;
  CMS_FETCH_BUNDLE: undefined;
  CMS_FETCH_PORT_NAMES: undefined;
  CMS_FETCH_WEBVIEW_CONTENT: undefined;
  CMS_FETCH_CAMPAIGN: undefined;
};

export const initialSetAnnouncementVisibility = (value: false): AppAction => ({
  type: actionTypes.INITIAL_SET_ANNOUNCEMENT_VISIBILITY,
  payload: value,
});

/** The first step of all: decides the language and loads its texts */
export const initialLanguageOperations = (): AppAction => ({ type: actionTypes.INITIAL_LANGUAGE_OPERATIONS });

export const initialPressedLater = (navigation: Navigation): AppAction => ({
  type: actionTypes.INITIAL_PRESSED_LATER,
  payload: navigation,
});

/** The app goes on as it is. */
export const closeVersionCheck = (): AppAction => ({
  type: actionTypes.INITIAL_SET_VERSION_CHECK,
  payload: { isVersionCheckModalOpen: false, updateType: 'OK' },
});

export const initialAppLaunchOperations = (navigation: Navigation): AppAction => ({
  type: actionTypes.INITIAL_APP_LAUNCH_OPERATIONS,
  payload: navigation,
});

/** Asks again for what the first-run screen offers, where the start found no network */
export const getInitialServices = (): AppAction => ({ type: actionTypes.GET_INITIAL_SERVICES });

/** Shows a text that is translated already; closes with an empty text and type. */
export const showHideMainInfoModal = (
  mainInfoModalText: string,
  mainInfoModalVisibility: boolean,
  mainInfoModalType: InfoModalType,
): AppAction => ({
  type: actionTypes.SHOW_HIDE_MAIN_INFO_MODAL,
  payload: { mainInfoModalText, mainInfoModalVisibility, mainInfoModalType },
});

export const initialSwitchDefaultLanguage = (language: Language | string): AppAction => ({
  type: actionTypes.INITIAL_SWITCH_DEFAULT_LANGUAGE,
  payload: language,
});

export const initialSwitchDefaultCurrency = (currency: Currency): AppAction => ({
  type: actionTypes.INITIAL_SWITCH_DEFAULT_CURRENCY,
  payload: currency,
});

/** An overlay reports that it's closed: whoever hid it goes on. */
export const setOnLoadingDone = (): AppAction => ({ type: actionTypes.SET_LOADING_DONE_STATUS, payload: true });

export const setMainLoadingVisibility = (visible: boolean): AppAction => ({
  type: actionTypes.INITIAL_SHOW_HIDE_LOADING,
  payload: visible,
});

export const initialSetPushNotificationsEnabled = (enabled: boolean): AppAction => ({
  type: actionTypes.INITIAL_SET_PUSH_NOTIFICATIONS_ENABLED,
  payload: enabled,
});

export const initialConfigSetOption = (index: number, type: keyof typeof appConstants.CONFIG_TYPES): AppAction => ({
  type: actionTypes.INITIAL_CONFIG_SET_OPTION,
  payload: { index, type },
});

export const initialConfigContinueClicked = (navigation: Navigation): AppAction => ({
  type: actionTypes.INITIAL_CONFIG_CONTINUE_CLICKED,
  payload: { navigation },
});
