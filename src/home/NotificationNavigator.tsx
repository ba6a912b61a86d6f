/*
 * Joins the message list and the detail page in one stack and declares the params that pass
 * between them.
 */
import { screenRoutes } from '../store/screenRoutes';
import { createStack, leftBySwipe } from '../ui/page/createStack';
import { NotificationDetailScreen } from './NotificationDetailScreen';
import { NotificationScreen } from './NotificationScreen';

/**
 * Both screens import this with import type, which is erased on compiling, so no import cycle
 * arises at run time although this module imports them.
 */
export type NotificationRoutes = {
  NotificationScreen: undefined;
  NotificationDetailScreen: {
    notificationTitle: string;
    notificationMessage?: string;
    /**
     * Required but nullable: the caller has to say outright that there is no picture.
     */
    notificationImage: string | null;
    receiveDate: string;
  };
};

const Stack = createStack<NotificationRoutes>();

/** The airline's messages, and each of them in full */
export const NotificationNavigator = () => (
  <Stack.Navigator>
    <Stack.Screen name={screenRoutes.NOTIFICATION_SCREEN} component={NotificationScreen} />
    <Stack.Screen
      name={screenRoutes.NOTIFICATION_DETAIL_SCREEN}
      component={NotificationDetailScreen}
      options={leftBySwipe}
    />
  </Stack.Navigator>
);
