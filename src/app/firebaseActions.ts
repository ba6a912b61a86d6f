import type { PushMessage } from '../platform/push';
import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';
import type { PurchasedFlights } from './messages/purchaseEvent';
import type { DeepLinkParams, SharedBooking } from './messages/sharedLink';

export type FirebasePayloads = {
  FB_INIT_LISTENERS: undefined;
  FB_GET_FCM_TOKEN: undefined;
  /** The booking whose messages this device gets */
  FB_SEND_FCM_TOKEN: string;
  FB_GET_DELIVERED_NOTIFICATION: undefined;
  FB_CLEAR_NOTIFICATIONS_DATA: undefined;
  FB_HANDLE_NOTIFICATION_USER_INTERACTION: { notificationEvent?: Partial<PushMessage> };
  SHARE_DYNAMIC_LINKS: { booking: SharedBooking };
  FB_ANALYTICS_EMIT_PURCHASE_EVENT: { flightData: PurchasedFlights };
  FB_ANALYTICS_EMIT_LOGIN_EVENT: { membershipId?: { value: string } };
  FB_ANALYTICS_EMIT_SIGN_UP_EVENT: { membershipId?: { value: string } };
  FB_ANALYTICS_EMIT_CHANGE_FLIGHT_EVENT: undefined;
  FB_ANALYTICS_EMIT_CANCEL_FLIGHT_EVENT: undefined;
  FB_ANALYTICS_EMIT_CHECKIN_SUCCESS_EVENT: undefined;
  FB_ANALYTICS_EMIT_BOOKING_ROUTE_SELECTION_EVENT: { route: string };
  FB_ANALYTICS_EMIT_BOOKING_DATE_SELECTION_EVENT: { date: string };
  FB_ANALYTICS_EMIT_AVAILABILITY_FARE_SELECTION_EVENT: { fareType: string };
  FB_ANALYTICS_EMIT_AVAILABILITY_BUNDLE_SELECTION_EVENT: { bundleType: string };
  FB_ANALYTICS_EMIT_CLICK_EVENT: { eventKey: string };
};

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
export const firebaseHandleNotificationUserInteraction = (notificationEvent?: Partial<PushMessage>): AppAction => ({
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
