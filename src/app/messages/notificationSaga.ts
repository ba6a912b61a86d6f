import { call } from 'typed-redux-saga';
import { type PushMessage, push } from '../../platform/push';
import { isList, isRecord, storage } from '../../platform/storage';
import { actionTypes } from '../../store/actionTypes';
import { put } from '../../store/put';
import { reportedAs } from '../../store/reportedAs';
import { underLoader } from '../../store/underLoader';
import {
  checkIfNotificationAlreadyExist,
  type NotificationRecord,
  notificationRecord,
  updateNotificationStorageAccordingToTimeStamp,
} from './notificationRecords';

const kept = storage.record('notificationsFromStorage', isList<NotificationRecord>);

/**
 * Changes the list and shows it. Messages may come from several sides at once: the device's storage takes one change
 * after the other, each from what the last one has left. To be called, not stepped through: broken off, whoever steps
 * through a `finally` like this one would go on after it.
 */
function* changeNotifications(change: (list: NotificationRecord[]) => NotificationRecord[]) {
  let payload: NotificationRecord[] | undefined;
  try {
    yield* call(kept.change, (list: NotificationRecord[] = []) => {
      // An odd one costs nobody the others
      const readable = list.filter(isRecord<NotificationRecord>);
      payload = change(readable);
      return payload === readable ? undefined : payload;
    });
  } finally {
    // Also where the device is full
    if (payload) yield* put({ type: actionTypes.FB_SET_NOTIFICATIONS_DATA, payload });
  }
}

/** Puts a message on top of the list, unless it's there already. */
export function* insertNotification(message: PushMessage) {
  const record = notificationRecord(message);
  if (!record) return;
  yield* call(changeNotifications, (list: NotificationRecord[]) =>
    checkIfNotificationAlreadyExist(record, list) ? list : [record, ...list],
  );
}

export const expireStoredNotifications = reportedAs('Notifications/Update Local State', function* () {
  if (yield* call(kept.read)) yield* call(changeNotifications, updateNotificationStorageAccordingToTimeStamp);
});

export const syncDeliveredNotifications = reportedAs('Notifications/Getting Delivered Notifications', function* () {
  yield* takeOver(yield* call(push.delivered));
});

/** From the system's list into the app's. What arrives meanwhile stays there for the next time. */
const takeOver = reportedAs(
  'Notifications/Getting Delivered Notifications (Listener)',
  function* (delivered: PushMessage[]) {
    for (const message of delivered) yield* insertNotification(message);
    yield* call(push.dismiss, delivered);
  },
);

export const clearNotifications = reportedAs(
  'Notifications/Clear Notification State',
  underLoader(function* () {
    yield* call(kept.remove);
    yield* put({ type: actionTypes.FB_SET_NOTIFICATIONS_DATA, payload: [] });
    yield* call(push.dismissAll);
  }),
);
