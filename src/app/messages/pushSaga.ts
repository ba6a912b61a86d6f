/*
 * Connects the device's push messages with the store. Once the permission is there, a forked
 * watcher takes events from a channel one by one: each is put into the list, then either followed
 * as a tap or, where the system shows nothing itself, shown as a banner. The traveller's choice
 * for or against messages is kept in storage and restored from there. That choice and the token in
 * the store decide whether a booking is passed on for messages.
 */
import { buffers, eventChannel } from 'redux-saga';
import { all, call, fork, take } from 'typed-redux-saga';
import { apiService } from '../../gateway/apiService';
import { type PushEvent, push } from '../../platform/push';
import { storage } from '../../platform/storage';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { contained } from '../../store/contained';
import { put } from '../../store/put';
import { reportedAs } from '../../store/reportedAs';
import { slice } from '../../store/slice';
import { translate } from '../../texts/localization';
import { LocalNotificationRefHolder } from './LocalNotificationRefHolder';
import { notificationRecord } from './notificationRecords';
import { expireStoredNotifications, insertNotification } from './notificationSaga';
import { handleNotificationTap } from './notificationTapSaga';

const pushChoice = storage.record('pushNotification', (value): value is boolean => typeof value === 'boolean');

/** Whoever has refused messages stays without them after a restart. */
export function* restorePushChoice() {
  const isEnabled = yield* call(pushChoice.read);
  // Compared with undefined, since a stored false is the very answer that must come back. Without
  // a stored one the store keeps what it has.
  if (isEnabled !== undefined) yield* put({ type: actionTypes.FB_SET_PUSH_NOTIFICATIONS_ENABLED, payload: isEnabled });
}

export const keepPushChoice = contained(function* ({
  payload: isEnabled,
}: AppAction<'FB_SET_PUSH_NOTIFICATIONS_ENABLED'>) {
  yield* call(pushChoice.write, isEnabled);
});

/** Asks for the permission again where it was refused. */
export const requestNotificationPermission = reportedAs('Notifications/Request Permission', function* () {
  if ((yield* call(push.permission)) === 'denied') yield* call(push.askPermission);
});

/** Takes messages and taps on them for as long as the app runs. */
export const initNotificationListeners = reportedAs('Notifications/Initializing Listeners', function* () {
  let permission = yield* call(push.permission);
  if (permission !== 'granted') permission = yield* call(push.askPermission);
  // Forked, because the watcher loops for good: called directly, it would keep the line below from
  // ever running. Old messages expire with or without the permission.
  if (permission === 'granted') yield* fork(contained(watchNotificationEvents));
  yield* expireStoredNotifications();
});

/**
 * A tap may hold the watcher up for the whole first run. The growing buffer keeps what arrives
 * meanwhile; a channel without one would drop it.
 */
const notificationListener = () => eventChannel<PushEvent>(push.listen, buffers.expanding());

function* watchNotificationEvents() {
  const events = yield* call(notificationListener);
  try {
    while (true) yield* takeEvent(yield* take(events));
  } finally {
    // Reached when the watcher is cancelled or fails. Closing the channel also ends the
    // subscription to the device's events.
    events.close();
  }
}

/** A message that fails doesn't keep the next one away. */
const takeEvent = contained(function* (event: PushEvent) {
  // Contained on its own, so that a tap is still followed when its message couldn't be stored.
  yield* contained(insertNotification)(event);
  if (event.userInteraction) yield* handleNotificationTap({ payload: { notificationEvent: event } });
  else if (!push.isShownInFront) showBanner(event);
});

function showBanner(event: PushEvent): void {
  // Built like the list's entry: a message with a text but no title gets 'Quilvara', one with
  // nothing to read gives no record and so no banner. Joined parts begin with a space, which is
  // why the body is trimmed.
  const { title, message = '' } = notificationRecord(event) ?? {};
  if (!title) return;
  LocalNotificationRefHolder.getLocalNotificationRef()?.show({
    appIconSource: 'logo_quilvara_qr',
    appTitle: 'Quilvara',
    timeText: translate('notification_time_now'),
    title,
    body: message.trim(),
    slideOutTime: 4000,
    notificationData: event,
  });
}

export const getFcmToken = reportedAs('Notifications/Get Token', function* () {
  // Both are asked for at the same time. Only a refusal keeps the token out of the store; a
  // permission not yet decided doesn't.
  const { permission, token } = yield* all({ permission: call(push.permission), token: call(push.token) });
  if (permission !== 'denied' && token) yield* put({ type: actionTypes.FB_SET_FCM_TOKEN, payload: token });
});

/** Lets the airline tell this phone about a booking. The booking went well, whatever becomes of this. */
export const sendFcmToken = contained(function* ({ payload: pnrReferenceId }: AppAction<'FB_SEND_FCM_TOKEN'>) {
  const { defaultLanguage } = yield* slice('initial');
  const { fcmToken, pushNotificationsEnabled } = yield* slice('firebase');
  if (!pushNotificationsEnabled || !fcmToken) return;
  yield* call(apiService.cmInsertFCMToken, fcmToken, pnrReferenceId, defaultLanguage);
});
