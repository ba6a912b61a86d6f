import { Platform } from 'react-native';
import { all, call, delay, fork, join, spawn, take } from 'typed-redux-saga';
import { watchForBarcodes } from '../../checkin/passes/boardingPassSaga';
import { apiService } from '../../gateway/apiService';
import type { ChangeTimes } from '../../gateway/contentRecords';
import { appVersion } from '../../platform/appVersion';
import { logFailure } from '../../platform/logFailure';
import { isRecord } from '../../platform/storage';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { contained } from '../../store/contained';
import { patiently, renewPatience } from '../../store/patiently';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import {
  directionLinkListener,
  initNotificationListeners,
  requestNotificationPermission,
  restorePushChoice,
} from '../firebaseSaga';
import { currentScreen, showsPayment } from '../flows/deepNavigation';
import { closeVersionCheck } from '../initialActions';
import { appStateChangeListener } from '../messages/appStateChangeListener';
import { checkCacheVersion } from './cacheVersion';
import { changesInTime } from './changeTimes';
import { decideStartupRoute } from './configSaga';
import { refreshContent } from './contentSaga';
import { offerChoices } from './offerChoices';
import { loadDefinitions, showDefinitions } from './referenceDataSaga';

/** Leads from the landing screen into the app. The listeners that it starts live as long as this run. */
export function* appLaunchOperations({ payload: navigation }: AppAction<'INITIAL_APP_LAUNCH_OPERATIONS'>) {
  const { maintenance } = yield* slice('initial');
  if (maintenance?.status) return;
  yield* put({ type: actionTypes.INITIAL_SHOW_HIDE_APP_LAUNCH_LOADING, payload: true });
  yield* fork(contained(watchForBarcodes));
  // The traveller has to update, or to say "Later"
  if (!(yield* checkAppVersion())) return;

  yield* fork(contained(watchAppState));
  // Links that come while the first screen loads wait for the next one
  yield* fork(contained(directionLinkListener));
  yield* all([call(loadAll), call(contained(requestNotificationPermission))]);
  yield* decideStartupRoute(navigation);
  yield* fork(contained(initNotificationListeners));
  yield* put({ type: actionTypes.INITIAL_SHOW_HIDE_APP_LAUNCH_LOADING, payload: false });
}

/** "Later": the app opens as it is. Messages and links wait for the next start. */
export function* continueAfterLater({ payload: navigation }: AppAction<'INITIAL_PRESSED_LATER'>) {
  yield* put(closeVersionCheck());
  renewPatience();
  yield* loadAll();
  yield* decideStartupRoute(navigation);
  yield* put({ type: actionTypes.INITIAL_SHOW_HIDE_APP_LAUNCH_LOADING, payload: false });
}

const askForVersion = (xKey: string): Promise<unknown> =>
  apiService.getVersion(xKey, Platform.OS === 'ios' ? 'ios' : 'android', appVersion).catch(logFailure);

/**
 * Tells whether this version of the app may go on. Where the airline doesn't say so soon, it may. Its later word then
 * shows over whatever is open.
 */
export function* checkAppVersion() {
  const { x_key } = yield* slice('initial');
  const asked = yield* patiently(() => call(askForVersion, x_key));
  if (!asked.isRunning()) return yield* judgeVersion(asked.result());
  yield* spawn(function* () {
    const answer = yield* join(asked);
    // The landing screen's own "Later" would open the app a second time
    while (showsPayment(yield* currentScreen())) yield* delay(500);
    yield* judgeVersion(answer);
  });
  return true;
}

function* judgeVersion(answer: unknown) {
  // A network's sign-in page isn't the airline's word
  const updateType = isRecord<{ status?: string }>(answer) ? (answer.status ?? '') : 'OK';
  const isPassed = updateType === 'OK';
  yield* put({
    type: actionTypes.INITIAL_SET_VERSION_CHECK,
    payload: { isVersionCheckModalOpen: !isPassed, updateType },
  });
  return isPassed;
}

/** Asks for the messages that came while nobody looked: now, and each time the app comes to the front. */
function* watchAppState() {
  const states = yield* call(appStateChangeListener);
  try {
    yield* put({ type: actionTypes.FB_GET_DELIVERED_NOTIFICATION });
    while (true)
      if ((yield* take(states)) === 'active') yield* put({ type: actionTypes.FB_GET_DELIVERED_NOTIFICATION });
  } finally {
    states.close();
  }
}

/** What the app can show from its first screen on. Without some of it, it opens all the same. */
const loadAll = contained(function* () {
  yield* call(checkCacheVersion);
  yield* restorePushChoice();
  const { apiChangesServiceActivity } = yield* slice('initial');
  yield* loadData(apiChangesServiceActivity ? yield* changesInTime() : undefined);
});

/** Content and reference data come side by side, and are put together when all are in. */
function* loadData(changes?: ChangeTimes) {
  const content = () => refreshContent(changes);
  const { definitions } = yield* all({ definitions: call(loadDefinitions), content: call(patiently, content) });
  if (definitions) yield* showDefinitions(definitions);
}

/** Milliseconds for which a new try can be seen, though it may fail at once */
const VISIBLE_TRY = 600;

/** For a first start that found no network: asks again for what can be chosen. */
export const getInitialServices = underLoader(function* () {
  yield* all([call(loadChoices), delay(VISIBLE_TRY)]);
});

function* loadChoices() {
  renewPatience();
  const changes = yield* changesInTime();
  yield* put({ type: actionTypes.INITIAL_SET_API_CHANGES_SERVICE_ACTIVITY, payload: changes !== undefined });
  yield* loadData(changes);
  yield* offerChoices();
}
