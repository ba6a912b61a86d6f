import { createDrawerNavigator, type DrawerContentComponentProps, useDrawerStatus } from '@react-navigation/drawer';
import type { NavigatorScreenParams } from '@react-navigation/native';
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SideDrawerContent } from '../home/SideDrawerContent';
import type { Navigation } from '../store/navigationRef';
import { screenRoutes } from '../store/screenRoutes';
import { useNewest } from '../ui/debounce';
import { Guarded, NotDrawn } from '../ui/page/Guarded';
import { customColors, flexHelper } from '../ui/styleUtils';
import { type MainAppRoutes, MainAppStackNavigator } from './MainAppStackNavigator';

/** What the menu's rows and the workflows that they start navigate with: to any route of the main stack. */
export type MenuNavigation = {
  /** Opens the screen and closes the menu. */
  navigate: Navigation['navigate'];
  closeDrawer: () => void;
};

export type DrawerRoutes = { MainAppStackNavigator: NavigatorScreenParams<MainAppRoutes> | undefined };

const Drawer = createDrawerNavigator<DrawerRoutes>();

/** The home screen and all errands, with the menu beside them. Only a screen's call opens the menu. */
export const MainDrawerNavigation = () => (
  <Drawer.Navigator
    drawerContent={(props) => <Menu {...props} />}
    screenOptions={{
      headerShown: false,
      drawerType: 'front',
      swipeEdgeWidth: 0,
      drawerStyle: styles.menu,
      // The menu leaves nothing of the screen to press: while it slides in, a second press would close it again
      overlayStyle: styles.gone,
    }}
  >
    <Drawer.Screen name={screenRoutes.MAIN_APP_STACK_NAVIGATOR} component={MainAppStackNavigator} />
  </Drawer.Navigator>
);

function Menu({ navigation }: DrawerContentComponentProps) {
  const isOpen = useDrawerStatus() === 'open';
  const isOpenNow = useNewest(isOpen);
  const throughMainStack = useMemo<MenuNavigation>(
    () => ({
      navigate(route, ...[params]) {
        // Rows answer late, lists even later: by then another press may have led away
        if (!isOpenNow.current) return;
        navigation.navigate(screenRoutes.MAIN_APP_STACK_NAVIGATOR, { screen: route, params });
        navigation.closeDrawer();
      },
      closeDrawer: () => navigation.closeDrawer(),
    }),
    [navigation, isOpenNow],
  );
  // Closed, it stands beside the screen, where a screen reader and the keyboard would still find it.
  const [isAway, setIsAway] = useState(true);
  useEffect(() => {
    const slidden = setTimeout(() => setIsAway(!isOpen), 500);
    return () => clearTimeout(slidden);
  }, [isOpen]);
  return (
    <View aria-hidden={!isOpen} style={isAway && !isOpen ? styles.gone : flexHelper.flex}>
      <Guarded instead={(tryAgain) => <NotDrawn tryAgain={tryAgain} onBack={throughMainStack.closeDrawer} />}>
        <SideDrawerContent navigation={throughMainStack} />
      </Guarded>
    </View>
  );
}

const styles = StyleSheet.create({
  gone: { display: 'none' },
  menu: {
    width: '100%',
    backgroundColor: customColors.white,
    borderTopRightRadius: 0,
    borderBottomRightRadius: 0,
  },
});
