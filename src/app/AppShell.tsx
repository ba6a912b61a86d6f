import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { Provider } from 'react-redux';
import { files } from '../platform/files';
import { logFailure } from '../platform/logFailure';
import { navigationRef } from '../store/navigationRef';
import { AppRoot } from './AppRoot';
import { appStore } from './appStore';

// Once in each process: a scan may outlive its screen
files.removeLeftovers().catch(logFailure);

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
