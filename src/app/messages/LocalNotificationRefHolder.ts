import type { Banner } from './NotificationBanner';

/** The banner of the app that is running, for workflows: there's none before the first screen and without one. */
export const LocalNotificationRefHolder = {
  localNotificationRef: null as Banner | null,

  setLocalNotificationRef(ref: Banner | null): void {
    LocalNotificationRefHolder.localNotificationRef = ref;
  },

  getLocalNotificationRef: (): Banner | null => LocalNotificationRefHolder.localNotificationRef,
};
