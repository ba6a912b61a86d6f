import { registerRootComponent } from 'expo';
import { lazy } from 'react';
import { AppRegistry } from 'react-native';
import { App, appName } from './src/app/appEntry';

// A development build shows the gallery at /?gallery. Released builds leave it out.
if (__DEV__ && globalThis.location?.search.startsWith('?gallery'))
  registerRootComponent(lazy(() => import('./src/app/AppGallery').then(({ AppGallery }) => ({ default: AppGallery }))));
else {
  AppRegistry.registerComponent(appName, () => App);
  // Expo's own shells ask for another name
  registerRootComponent(App);
}
