import { type ComponentType, useEffect, useState } from 'react';
import { logFailure } from '../platform/logFailure';
import { push } from '../platform/push';
import { splashScreen } from '../platform/splashScreen';
import { OpeningFilm } from './start/OpeningFilm';

splashScreen.keep();

push
  .register(async (remoteMessageFromBack) => {
    const { appStore } = await import('./appStore');
    // The system may end the process as soon as this completes
    await new Promise<void>((onRecorded) => {
      appStore.dispatch({ type: 'FB_INSERT_NOTIFICATION', remoteMessageFromBack, onRecorded });
    });
  })
  .catch(logFailure);

/** The app under the name by which the system starts it */
export const appName = 'QuilvaMobile';

/** `isHeadless` comes from the system when it starts the app for a message alone. */
export const App = ({ isHeadless = false }: { isHeadless?: boolean }) =>
  isHeadless ? null : (
    <OpeningFilm>
      <Rest />
    </OpeningFilm>
  );

/** Loads while the film plays. A browser that's cut off tries again for as long as the traveller waits. */
function Rest() {
  const [Shell, show] = useState<ComponentType>();
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const load = () =>
      import('./AppShell').then(
        ({ AppShell }) => show(() => AppShell),
        (failure) => {
          timer = setTimeout(load, 2000);
          // It may also be a mistake in the code
          if (__DEV__) throw failure;
        },
      );
    timer = setTimeout(load, 150);
    return () => clearTimeout(timer);
  }, []);
  return Shell && <Shell />;
}
