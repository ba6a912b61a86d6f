import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { Provider } from 'react-redux';
import { navigationRef } from '../store/navigationRef';
import { AppRoot } from './AppRoot';
import { appStore } from './appStore';

/** The film shows through, until the first screen after it brings the usual one. */
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: 'transparent' } };

/** All of the app that the opening film does without */
export const AppShell = () => (
  <Provider store={appStore}>
    <NavigationContainer ref={navigationRef} theme={theme} documentTitle={{ enabled: false }}>
      <AppRoot />
    </NavigationContainer>
  </Provider>
);
