import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screenRoutes } from '../store/screenRoutes';
import { NotificationDetailScreen } from './NotificationDetailScreen';
import { NotificationScreen } from './NotificationScreen';

export type NotificationRoutes = {
  NotificationScreen: undefined;
  NotificationDetailScreen: {
    notificationTitle: string;
    notificationMessage?: string;
    notificationImage: string | null;
    receiveDate: string;
  };
};

const Stack = createNativeStackNavigator<NotificationRoutes>();

/** The airline's messages, and each of them in full */
export const NotificationNavigator = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen name={screenRoutes.NOTIFICATION_SCREEN} component={NotificationScreen} />
    <Stack.Screen name={screenRoutes.NOTIFICATION_DETAIL_SCREEN} component={NotificationDetailScreen} />
  </Stack.Navigator>
);
