import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { App, appName } from './src/app/appEntry';

// A development build shows the kit's gallery at /?gallery. Released builds leave it out.
if (__DEV__ && globalThis.location?.search.startsWith('?gallery'))
  import('./src/ui/gallery/Gallery').then(({ Gallery }) => registerRootComponent(Gallery));
else {
  AppRegistry.registerComponent(appName, () => App);
  // Expo's own shells ask for another name
  registerRootComponent(App);
}
