import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import type { Navigation } from '../../store/navigationRef';

export type SummaryPayloads = {
  /** Another currency, if one was chosen */
  SUM_RE_CALCULATE: string | undefined;
  SUM_ON_CONTINUE_PRESSED: { navigation: Navigation };
  SUM_PASSENGER_OPERATIONS: undefined;
};

/** Prices the booking again, in another currency if one is given. */
export const summaryReCalculate = (payload?: string): AppAction => ({ type: actionTypes.SUM_RE_CALCULATE, payload });

export const summaryContinuePressed = (navigation: Navigation): AppAction => ({
  type: actionTypes.SUM_ON_CONTINUE_PRESSED,
  payload: { navigation },
});
