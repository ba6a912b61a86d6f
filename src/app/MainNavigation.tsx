import { DefaultTheme, type NavigatorScreenParams, ThemeProvider } from '@react-navigation/native';
import { ConfigNavigator } from '../home/welcome/ConfigNavigator';
import { GuestNavigator, type GuestRoutes } from '../home/welcome/GuestNavigator';
import { KeyboardProvider } from '../platform/keyboard';
import { screenRoutes } from '../store/screenRoutes';
import { useActions } from '../store/useStore';
import { PriceDetailModal } from '../trip/prices/PriceDetailModal';
import { createStack } from '../ui/page/createStack';
import { type DrawerRoutes, MainDrawerNavigation } from './MainDrawerNavigation';

export type MainRoutes = {
  ConfigNavigator: undefined;
  GuestNavigator: NavigatorScreenParams<GuestRoutes> | undefined;
  MainDrawerNavigation: NavigatorScreenParams<DrawerRoutes> | undefined;
};

const Stack = createStack<MainRoutes>();

/** Everything after the landing screen. Whoever opens it names the route. Each has the price of its own booking. */
export function MainNavigation() {
  const { setOnLoadingDone } = useActions();
  return (
    <ThemeProvider value={DefaultTheme}>
      <KeyboardProvider>
        <Stack.Navigator>
          <Stack.Screen name={screenRoutes.CONFIG_NAVIGATOR} component={ConfigNavigator} />
          <Stack.Screen name={screenRoutes.GUEST_NAVIGATOR} component={GuestNavigator} />
          <Stack.Screen name={screenRoutes.MAIN_DRAWER_NAVIGATION_SCREEN} component={MainDrawerNavigation} />
        </Stack.Navigator>
        <PriceDetailModal onModalHide={setOnLoadingDone} />
      </KeyboardProvider>
    </ThemeProvider>
  );
}
