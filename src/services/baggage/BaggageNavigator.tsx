import { screenRoutes } from '../../store/screenRoutes';
import { createStack } from '../../ui/page/createStack';
import { ServiceTabsScreen } from '../flow/ServiceTabsScreen';
import type { ServiceScreenParams } from '../flow/useServiceParams';
import { BaggagePage } from './BaggagePage';

export type BaggageRoutes = { BaggageScreen: ServiceScreenParams | undefined };

const Stack = createStack<BaggageRoutes>();

export const BaggageNavigator = () => (
  <Stack.Navigator>
    <Stack.Screen name={screenRoutes.BAGGAGE_SCREEN} component={BaggageScreen} />
  </Stack.Navigator>
);

const BaggageScreen = () => <ServiceTabsScreen group="BAG" renderPage={(route) => <BaggagePage route={route} />} />;
