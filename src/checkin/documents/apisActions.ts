import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import type { Navigation } from '../../store/navigationRef';

type ApisEdit = {
  value: string;
  type: string;
  index: number;
  /** The document's code. Missing: one of the traveller's own data */
  doc?: string;
  editType: 'endEdit' | 'picker';
};

export type ApisPayloads = {
  APIS_VALUE_CHANGED: ApisEdit;
  APIS_CONFIRM_INFORMATION: { navigation: Navigation; index: number };
  APIS_RESET: undefined;
};

/** Asks which documents the flight requires of a nationality. */
export const getApis = (index: number, nationality: string): AppAction => ({
  type: actionTypes.CI_GET_CHECKIN_APIS,
  payload: { index, nationality },
});

export const onApisValueChanged = (
  value: string,
  type: string,
  index: number,
  doc: string | undefined,
  editType: ApisEdit['editType'],
): AppAction => ({ type: actionTypes.APIS_VALUE_CHANGED, payload: { value, type, index, doc, editType } });

export const approveApis = (navigation: Navigation, index: number): AppAction => ({
  type: actionTypes.APIS_CONFIRM_INFORMATION,
  payload: { navigation, index },
});

export const resetApis = (): AppAction => ({ type: actionTypes.APIS_RESET });
