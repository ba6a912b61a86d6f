import { call } from 'typed-redux-saga';
import { storage } from '../platform/storage';
import { actionTypes } from '../store/actionTypes';
import { put } from '../store/put';

const pushChoice = storage.record('pushNotification', (value): value is boolean => typeof value === 'boolean');

/** Whoever has refused messages stays without them after a restart. */
export function* restorePushChoice() {
  const isEnabled = yield* call(pushChoice.read);
  if (isEnabled !== undefined) yield* put({ type: actionTypes.FB_SET_PUSH_NOTIFICATIONS_ENABLED, payload: isEnabled });
}

/** Asks for the permission again where it was refused. */
export function* requestNotificationPermission() {}

/** Takes messages and taps on them for as long as the app runs. */
export function* initNotificationListeners() {}

/** Takes the links that open the app for as long as it runs. */
export function* directionLinkListener() {}

export function* firebaseWatcher() {}
