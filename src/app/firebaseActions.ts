import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';
import type { DeepLinkParams, SharedBooking } from './messages/sharedLink';

/** Learns the device's address for messages, where the traveller allows them. */
export const firebaseGetFCMToken = (): AppAction => ({ type: actionTypes.FB_GET_FCM_TOKEN });

export const initializeNotificationListeners = (): AppAction => ({ type: actionTypes.FB_INIT_LISTENERS });

/** Whether the airline may tell this phone about bookings. It counts for later starts too. */
export const firebaseSetPushNotificationsEnabled = (payload: boolean): AppAction => ({
  type: actionTypes.FB_SET_PUSH_NOTIFICATIONS_ENABLED,
  payload,
});

export const firebaseClearNotificationsFromDevice = (): AppAction => ({
  type: actionTypes.FB_CLEAR_NOTIFICATIONS_DATA,
});

/** The traveller has pressed a message that the app showed. */
export const firebaseHandleNotificationUserInteraction = (notificationEvent: unknown): AppAction => ({
  type: actionTypes.FB_HANDLE_NOTIFICATION_USER_INTERACTION,
  payload: { notificationEvent },
});

/** Leaves a search for the form to fill in when it's opened. */
export const firebaseSetDeepLinkParams = (payload: DeepLinkParams): AppAction => ({
  type: actionTypes.FB_SET_DEEP_LINK_PARAMS,
  payload,
});

export const firebaseEmitClickEvent = (eventKey: string): AppAction => ({
  type: actionTypes.FB_ANALYTICS_EMIT_CLICK_EVENT,
  payload: { eventKey },
});

/** Offers a link to the flights that were just chosen. */
export const shareDynamicLink = (booking: SharedBooking): AppAction => ({
  type: actionTypes.SHARE_DYNAMIC_LINKS,
  payload: { booking },
});
