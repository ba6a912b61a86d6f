import { screenRoutes } from '../../store/screenRoutes';
import { sheetOptions } from '../../ui/overlays/SheetScreen';
import { createStack } from '../../ui/page/createStack';
import type { ServiceScreenParams } from '../flow/useServiceParams';
import { SeatMapPassengerScreen } from './SeatMapPassengerScreen';
import { SeatScreen } from './SeatScreen';
import type { SeatPress } from './seatMapActions';

export type SeatRoutes = {
  SeatScreen: ServiceScreenParams | undefined;
  SeatMapPassengerScreen: Omit<SeatPress, 'navigation'>;
};

const Stack = createStack<SeatRoutes>();

export const SeatNavigator = () => (
  <Stack.Navigator>
    <Stack.Screen name={screenRoutes.SEAT_SELECTION_SCREEN} component={SeatScreen} />
    <Stack.Screen name={screenRoutes.SEAT_PASSENGER_SCREEN} component={SeatMapPassengerScreen} options={sheetOptions} />
  </Stack.Navigator>
);
