import { sliceReducer } from '../store/sliceReducer';
import type { NotificationRecord } from './messages/notificationRecords';
import type { DeepLinkParams } from './messages/sharedLink';

export type FirebaseState = {
  /** By which the airline reaches this phone; empty until it's known */
  fcmToken: string;
  /** The traveller wants to be told about bookings */
  pushNotificationsEnabled: boolean;
  /** Newest first */
  notifications: NotificationRecord[];
  /** Waits for the search form, which empties it */
  deepLinkParams: DeepLinkParams;
  /** Shares the flights that were chosen last; empty until it's made */
  dynamicLink: string;
};

const initialState: FirebaseState = {
  fcmToken: '',
  pushNotificationsEnabled: true,
  notifications: [],
  deepLinkParams: {},
  dynamicLink: '',
};

export const firebaseReducer = sliceReducer(initialState, {
  FB_SET_DEEP_LINK_PARAMS: 'deepLinkParams',
  FB_SET_FCM_TOKEN: 'fcmToken',
  FB_SET_PUSH_NOTIFICATIONS_ENABLED: 'pushNotificationsEnabled',
  FB_SET_NOTIFICATIONS_DATA: 'notifications',
  SET_DYNAMIC_LINK: ['dynamicLink'],
  // The link before shared other flights
  BK_SET_PRE_INFO_FLIGHT_LIST: () => ({ dynamicLink: '' }),
});
