import { screenRoutes } from '../../store/screenRoutes';
import { createStack } from '../../ui/page/createStack';
import { SsrNavigation } from './SsrNavigation';
import {
  BaggageNavigator,
  CateringNavigator,
  PetNavigator,
  SeatNavigator,
  SpeqNavigator,
  VipNavigator,
} from './serviceStacks';
import type { ServiceScreenParams } from './useServiceParams';

export type SsrRoutes = {
  SsrNavigation: ServiceScreenParams | undefined;
  NavigatorCateringScreen: object | undefined;
  NavigatorSpeqScreen: object | undefined;
  NavigatorSeatScreen: object | undefined;
  NavigatorVipScreen: object | undefined;
  NavigatorPetScreen: object | undefined;
  NavigatorBaggageScreen: object | undefined;
};

const Stack = createStack<SsrRoutes>();

/** The hub of the services, and the groups that it opens */
export const SsrNavigator = () => (
  <Stack.Navigator>
    <Stack.Screen name={screenRoutes.NAVIGATOR_SCREEN} component={SsrNavigation} />
    <Stack.Screen name={screenRoutes.NAV_CATERING_SCREEN} component={CateringNavigator} />
    <Stack.Screen name={screenRoutes.NAV_SPEQ_SCREEN} component={SpeqNavigator} />
    <Stack.Screen name={screenRoutes.NAV_SEAT_SCREEN} component={SeatNavigator} />
    <Stack.Screen name={screenRoutes.NAV_VIP_SCREEN} component={VipNavigator} />
    <Stack.Screen name={screenRoutes.NAV_PET_SCREEN} component={PetNavigator} />
    <Stack.Screen name={screenRoutes.NAV_BAG_SCREEN} component={BaggageNavigator} />
  </Stack.Navigator>
);
