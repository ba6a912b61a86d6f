import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import type { Navigation } from '../../store/navigationRef';
import type { ContactEdit } from '../../trip/travellers/contactEdits';
import type { PassengerEdit } from './passengerEdits';
import type { StoredPassenger } from './storedPassengers';

/** What an input of a form reports: `index` is the passenger's place. */
export type FormEdit =
  (PassengerEdit & { form: 'passenger'; index: number }) | (ContactEdit & { form: 'contact'; index: null });

export type PassengerPayloads = {
  PASS_INFO_CHANGED: FormEdit;
  PASS_PRESSED: { index: number; navigation: Navigation };
  PASS_NEXT_SCREEN: { nav: Navigation };
  PASS_RESET_INDEX: undefined;
  PASS_UPDATE_ERROR_LIST: { index: number; nav: Navigation };
  PASS_CHECK_AND_NAVIGATE: Navigation;
  PASS_POST_PASSENGER_INFO: Navigation;
  PASS_DISABLED_MODAL_CONTINUE_PRESSED: { navigation: Navigation };
  PASS_GET_FREE_SSR: undefined;
  PASS_ON_STORED_PRESSED: { passInfo: StoredPassenger; index: number; storedIndex: number };
  PASS_UPDATE_STORE_PASSENGER_DATA: undefined;
  PASS_REMOVE_STORED_PASSENGER: { index: number };
  SET_CONTACT_PERSON_FROM_PASS: { value?: number };
  INITIALIZE_SSR: { navigation: Navigation };
};

/** Leaves a passenger's form for the list, which marks it if something is missing. */
export const updateErrorList = (index: number, nav: Navigation): AppAction => ({
  type: actionTypes.PASS_UPDATE_ERROR_LIST,
  payload: { index, nav },
});

export const passShowHideTitleSelectionModal = (payload: boolean): AppAction => ({
  type: actionTypes.PASS_SHOW_HIDE_TITLE_SELECTION_MODAL,
  payload,
});

export const passResetIndex = (): AppAction => ({ type: actionTypes.PASS_RESET_INDEX });

export const passengerNextScreen = (nav: Navigation): AppAction => ({
  type: actionTypes.PASS_NEXT_SCREEN,
  payload: { nav },
});

export const passengerPressed = (index: number, navigation: Navigation): AppAction => ({
  type: actionTypes.PASS_PRESSED,
  payload: { index, navigation },
});

export const setPassengerSelectedIndex = (payload: number): AppAction => ({
  type: actionTypes.PASS_SET_SELECTED_INDEX,
  payload,
});

type InOrder<Edit> = Edit extends FormEdit
  ? [text: Edit['text'], index: Edit['index'], type: Edit['type'], form: Edit['form'], editType?: Edit['editType']]
  : never;

export const passValueChanged = (...[text, index, type, form, editType]: InOrder<FormEdit>): AppAction => ({
  type: actionTypes.PASS_INFO_CHANGED,
  // Apart, they no longer tell the compiler that they belong together
  payload: { text, index, type, form, editType } as FormEdit,
});

/** Without a passenger's place, the choice made before stays. */
export const setContactPersonFromPass = (value?: number): AppAction => ({
  type: actionTypes.SET_CONTACT_PERSON_FROM_PASS,
  payload: { value },
});

export const passPostPassengerInfo = (payload: Navigation): AppAction => ({
  type: actionTypes.PASS_POST_PASSENGER_INFO,
  payload,
});

export const passCheckAndNavigate = (payload: Navigation): AppAction => ({
  type: actionTypes.PASS_CHECK_AND_NAVIGATE,
  payload,
});

export const passShareMarketInd = (payload: boolean): AppAction => ({
  type: actionTypes.PASS_SHARE_MARKET_IND,
  payload,
});

export const setTermsAndPrivacy = (payload: boolean): AppAction => ({
  type: actionTypes.IS_CHECKED_TERMS_PRIVACY,
  payload,
});

export const isPassengerDeaf = (payload: boolean): AppAction => ({ type: actionTypes.PASS_DEAF, payload });

export const isPassengerBlind = (payload: boolean): AppAction => ({ type: actionTypes.PASS_BLIND, payload });

export const closeDisabledModal = (payload: boolean): AppAction => ({
  type: actionTypes.PASS_SHOW_DISABLED_MODAL,
  payload,
});

export const isPassengerContactPerson = (payload: number): AppAction => ({
  type: actionTypes.PASS_IS_PASS_CONTACT_PERSON,
  payload,
});

export const disabledModalContinuePressed = (navigation: Navigation): AppAction => ({
  type: actionTypes.PASS_DISABLED_MODAL_CONTINUE_PRESSED,
  payload: { navigation },
});

export const resetPassengerData = (): AppAction => ({
  type: actionTypes.PASS_SET_PASSENGER_INFO_TO_PROPS,
  payload: { passengerList: [] },
});

export const passOnStoredPassPressed = (passInfo: StoredPassenger, index: number, storedIndex: number): AppAction => ({
  type: actionTypes.PASS_ON_STORED_PRESSED,
  payload: { passInfo, index, storedIndex },
});

export const passRemoveStoredPassenger = (index: number): AppAction => ({
  type: actionTypes.PASS_REMOVE_STORED_PASSENGER,
  payload: { index },
});
