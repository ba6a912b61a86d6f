import { takeEvery } from 'typed-redux-saga';
import type { PushMessage } from '../platform/push';
import { actionTypes } from '../store/actionTypes';
import { contained } from '../store/contained';
import { newest } from '../store/watch';
import { refreshFlow } from './flows/refreshFlowSaga';
import { analyticsWatcher } from './messages/analyticsSaga';
import { directionLinkListener, openShareDialog } from './messages/linkSaga';
import { clearNotifications, insertNotification, syncDeliveredNotifications } from './messages/notificationSaga';
import { handleNotificationTap } from './messages/notificationTapSaga';
import {
  getFcmToken,
  initNotificationListeners,
  keepPushChoice,
  requestNotificationPermission,
  restorePushChoice,
  sendFcmToken,
} from './messages/pushSaga';

export { directionLinkListener, initNotificationListeners, requestNotificationPermission, restorePushChoice };

type Recording = { type: string; remoteMessageFromBack: PushMessage; onRecorded?: () => void };

function* recordFromBack({ remoteMessageFromBack, onRecorded }: Recording) {
  yield* contained(insertNotification)(remoteMessageFromBack);
  onRecorded?.();
}

/** The airline's messages, the links that lead into the app and out of it, and what statistics learn */
export function* firebaseWatcher() {
  yield* newest(actionTypes.FB_INIT_LISTENERS, initNotificationListeners);
  // None cancels another
  yield* takeEvery(actionTypes.FB_INSERT_NOTIFICATION, recordFromBack);
  yield* newest(actionTypes.FB_GET_DELIVERED_NOTIFICATION, syncDeliveredNotifications);
  yield* newest(actionTypes.FB_CLEAR_NOTIFICATIONS_DATA, clearNotifications);
  yield* newest(actionTypes.FB_HANDLE_NOTIFICATION_USER_INTERACTION, handleNotificationTap);
  yield* newest(actionTypes.INITIAL_RETURN_TO_FLOW, refreshFlow);
  yield* newest(actionTypes.FB_GET_FCM_TOKEN, getFcmToken);
  yield* newest(actionTypes.FB_SEND_FCM_TOKEN, sendFcmToken);
  yield* newest(actionTypes.FB_SET_PUSH_NOTIFICATIONS_ENABLED, keepPushChoice);
  yield* newest(actionTypes.SHARE_DYNAMIC_LINKS, openShareDialog);
  yield* analyticsWatcher();
}
