import type { NavigatorScreenParams } from '@react-navigation/native';
import { memo, useEffect } from 'react';
import { useStore } from 'react-redux';
import type { AppAction } from '../store/appAction';
import type { RootState } from '../store/rootReducer';
import { screenRoutes } from '../store/screenRoutes';
import { createStack, guardedScreen } from '../ui/page/createStack';
import { customColors } from '../ui/styleUtils';
import { FlowView } from './flows/FlowView';
import { returnTo } from './flows/flowsBeneath';
import { lazyScreen } from './lazyScreen';
import type { MainRoutes } from './MainNavigation';
import { Landing } from './start/Landing';

const MainNavigation = lazyScreen(async () => (await import('./MainNavigation')).MainNavigation, customColors.mainBlue);

export type RootRoutes = {
  Landing: undefined;
  MainNavigation: NavigatorScreenParams<MainRoutes>;
};

const Stack = createStack<RootRoutes>();

export const RootStack = memo(function RootStack() {
  const store = useStore<RootState, AppAction>();
  // While the first screen plays its video, the next ones get ready. Safari can't say when it's idle.
  useEffect(() => {
    const timer = setTimeout(MainNavigation.preload, 300);
    return () => clearTimeout(timer);
  }, []);
  return (
    <Stack.Navigator screenOptions={{ animation: 'fade' }}>
      <Stack.Screen name={screenRoutes.LANDING_SCREEN} component={Landing} />
      <Stack.Screen
        name={screenRoutes.MAIN_NAVIGATION}
        component={MainNavigation}
        layout={({ route, children }) => <FlowView place={route.key}>{guardedScreen({ children })}</FlowView>}
        // Comes after the last actions of what was open above, and before the first ones of what shows again
        listeners={({ route }) => ({ focus: () => returnTo(route.key, store) })}
      />
    </Stack.Navigator>
  );
});
