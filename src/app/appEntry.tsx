import { NavigationContainer } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { push } from '../platform/push';
import { splashScreen } from '../platform/splashScreen';
import { actionTypes } from '../store/actionTypes';
import { createAppStore } from '../store/createAppStore';
import { AppRoot } from './AppRoot';
import { navigationRef } from './navigationRef';

splashScreen.keep();

/** Lives as long as the process, with all workflows listening, also where the app is started without a screen. */
const store = createAppStore();

push
  .register(
    (remoteMessageFromBack) =>
      // The system may end the process as soon as this completes
      new Promise((onRecorded) => {
        store.dispatch({ type: actionTypes.FB_INSERT_NOTIFICATION, remoteMessageFromBack, onRecorded });
      }),
  )
  .catch(() => {});

/** The app under the name by which the system starts it */
export const appName = 'QuilvaMobile';

/** `isHeadless` comes from the system when it starts the app for a message alone. */
export const App = ({ isHeadless = false }: { isHeadless?: boolean }) =>
  isHeadless ? null : (
    <Provider store={store}>
      <View style={styles.screen}>
        <NavigationContainer ref={navigationRef} documentTitle={{ enabled: false }}>
          <AppRoot />
        </NavigationContainer>
      </View>
    </Provider>
  );

const styles = StyleSheet.create({ screen: { flex: 1 } });
