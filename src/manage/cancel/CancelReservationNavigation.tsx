import { screenRoutes } from '../../store/screenRoutes';
import { createStack } from '../../ui/page/createStack';
import { CancelReservationInfoScreen } from './CancelReservationInfoScreen';
import { CancelReservationResultScreen } from './CancelReservationResultScreen';

export type CancelReservationRoutes = {
  CancelReservationInfoScreen: undefined;
  CancelReservationResultScreen: undefined;
};

const Stack = createStack<CancelReservationRoutes>();

/** What is given up, and that it's done */
export const CancelReservationNavigation = () => (
  <Stack.Navigator>
    <Stack.Screen name={screenRoutes.CANCEL_RESERVATION_INFO_SCREEN} component={CancelReservationInfoScreen} />
    <Stack.Screen name={screenRoutes.CANCEL_RESERVATION_RESULT_SCREEN} component={CancelReservationResultScreen} />
  </Stack.Navigator>
);
