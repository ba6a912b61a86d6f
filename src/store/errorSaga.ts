import type { GatewayRefusal } from '../gateway/GatewayError';
import { logFailure } from '../platform/logFailure';
import { settings } from '../platform/settings';
import { translate } from '../texts/localization';
import { actionTypes } from './actionTypes';
import type { AppAction } from './appAction';
import { contained } from './contained';
import { isFlowShown } from './flow';
import { closeFlowAbove, navigationRef } from './navigationRef';
import { put } from './put';
import { screenRoutes } from './screenRoutes';
import { closeLoader } from './underLoader';
import { newest } from './watch';

/** Whatever a handler failed with: a refused or unanswered call, a wrapper with a label, anything that was thrown. */
type Report = { response?: { status: number; data?: GatewayRefusal }; message?: string; error?: unknown } | undefined;

export type ErrorPayloads = {
  /** Whatever was thrown */
  ERROR_HANDLE: unknown;
  CHECK_FOR_RESERVATION_ERROR: { data?: GatewayRefusal; error: Report };
  SHOW_GENERAL_ERROR: undefined;
};

/** With these codes, the reservation system may have something to say to the traveller. */
const explained: Record<number, string[] | undefined> = {
  401: ['ERR001', 'ERR010', 'ERR012'],
  404: ['ERR013'],
  406: ['ERR016'],
  409: ['ERR016'],
  412: ['ERR006'],
  426: ['ERR002'],
};

/** The text that tells a failure, or whom to ask for it. */
function outcomeOf(report: Report) {
  if (!report?.response) {
    if (report?.message === 'Network Error') return 'check_internet_connection';
    if (report?.message === 'Request Timeout') return 'timeout_error_slow_internet_connection';
    return 'something_went_wrong';
  }
  const { status, data } = report.response;
  const code = data?.error ?? '';
  if (status === 502) return 'ask the reservation system';
  if (status === 400) return code === 'ERR005' ? 'your_session_ended' : 'ask the reservation system';
  if (status === 401 && code === 'ERR008') return 'invalid_credentials';
  return explained[status]?.includes(code) ? 'ask the reservation system' : 'something_went_wrong';
}

const show = (text: string) =>
  put({
    type: actionTypes.SHOW_HIDE_MAIN_INFO_MODAL,
    payload: { mainInfoModalText: text, mainInfoModalVisibility: true, mainInfoModalType: 'error' },
  });

/** Turns a failure into one message. */
function* handleGatewayError({ payload }: AppAction<'ERROR_HANDLE'>) {
  const error: Report = typeof payload === 'object' && payload ? payload : undefined;
  logFailure(error?.error ?? payload, 'Shown as a message');
  yield* closeLoader();
  const outcome = outcomeOf(error);
  if (outcome === 'ask the reservation system') {
    const data = error?.response?.data;
    yield* put({ type: actionTypes.CHECK_FOR_RESERVATION_ERROR, payload: { data, error } });
  } else if (outcome === 'something_went_wrong') {
    yield* put({ type: actionTypes.SHOW_GENERAL_ERROR });
  } else {
    yield* show(translate(outcome));
    // What the traveller was doing can't go on: nothing of it stays open, not even to go back to.
    const isOver = outcome === 'your_session_ended' && (yield* isFlowShown());
    if (isOver && navigationRef.isReady() && !closeFlowAbove())
      navigationRef.navigate({ name: screenRoutes.MAIN_DRAWER_NAVIGATION_SCREEN, key: 'your_session_ended' });
  }
}

/** The reservation system's message in the traveller's language: its own English sentences are keys of our texts. */
export function findErrorCodeAndGetMessage(report: Report): string {
  const { message, args } = report?.response?.data?.detail ?? {};
  if (message === undefined || !Array.isArray(args)) throw new Error('TRANSLATE NOT FOUND');
  const text = args.reduce<string>(
    (filled, value, index) => filled.replace(`{${index}}`, () => String(value)),
    translate(message.replace(/\.$/, '')),
  );
  if (!message.includes(' : ')) return text;
  const [key, fallback] = message.split(' : ');
  return translate(key) || fallback;
}

function* checkForReservationError({ payload: { data, error } }: AppAction<'CHECK_FOR_RESERVATION_ERROR'>) {
  try {
    const text = data?.source === settings.peers.reservationErrorSource ? findErrorCodeAndGetMessage(error) : '';
    if (text) return yield* show(text);
  } catch (failure) {
    // Its message can't be read
    logFailure(failure);
  }
  yield* put({ type: actionTypes.SHOW_GENERAL_ERROR });
}

function* showGeneralError() {
  yield* show(translate('something_went_wrong'));
}

/** A failure in here ends here: reported, it would come back for ever. */
export function* callErrorWatcher() {
  yield* newest(actionTypes.ERROR_HANDLE, contained(handleGatewayError));
  yield* newest(actionTypes.SHOW_GENERAL_ERROR, contained(showGeneralError));
  yield* newest(actionTypes.CHECK_FOR_RESERVATION_ERROR, contained(checkForReservationError));
}
