import { hide, preventAutoHideAsync, setOptions } from 'expo-splash-screen';

/** The system's own splash: it stands until the app's first screen takes over. The browser has none. */
export const splashScreen = {
  keep(): void {
    setOptions({ fade: true, duration: 300 });
    preventAutoHideAsync().catch(() => {});
  },
  hide: (): void => hide(),
};
