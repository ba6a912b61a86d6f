import { call } from 'typed-redux-saga';
import type { ChangeTimes } from '../../gateway/contentRecords';
import { restartApp } from '../../platform/restartApp';
import { storage } from '../../platform/storage';
import { actionTypes } from '../../store/actionTypes';
import { contained } from '../../store/contained';
import { patiently, renewPatience } from '../../store/patiently';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { appLanguages, isAppLanguage } from '../../texts/appLanguages';
import { decideLangFromDevice } from '../../texts/languages';
import { setDateLanguage } from '../../ui/dateUtils';
import type { Language } from '../initialSlice';
import { startStorageAfresh } from './cacheVersion';
import { changesInTime } from './changeTimes';
import { forgetContent } from './contentSaga';
import { installTranslations, loadTranslations } from './translations';

/** The one that the traveller has switched to */
const chosenLanguage = storage.text('langFromStorage');

/** The first step of all: decides the language and installs its texts. Whatever fails on the way, the app opens. */
export function* languageOperations() {
  renewPatience();
  const chosen = (yield* call(chosenLanguage.read))?.toLowerCase() ?? '';
  const language = isAppLanguage(chosen) ? chosen : decideLangFromDevice();
  // The phone's own boarding passes can be read while the airline is asked
  const kept = yield* call(loadTranslations, language);
  setDateLanguage(language);
  installTranslations(language, kept);
  yield* put({ type: actionTypes.CI_BOARDING_PASS_OPERATIONS });

  const changes = yield* changesInTime();
  yield* showNotices(changes);
  if (changes?.cache) yield* call(startStorageAfresh);

  // Under maintenance there's one notice to read, which brings its own text
  const isOpen = !changes?.maintenance?.status;
  if (isOpen) {
    yield* put({ type: actionTypes.INITIAL_SET_DEFAULT_LANGUAGE, payload: language });
    const loading = yield* patiently(() => call(loadTranslations, language, changes));
    // Late ones are kept for the next start
    installTranslations(language, loading.isRunning() ? kept : loading.result());
  }
  yield* put({ type: actionTypes.INITIAL_SET_APP_CAN_LAUNCH, payload: true });

  // Nobody waits for the other language, but whoever switches to it finds it there
  const others = changes && isOpen ? appLanguages.filter((other) => other !== language) : [];
  for (const other of others) yield* call(loadTranslations, other, changes);
}

/** What the airline has closed, and what it wants to say. Where it doesn't answer, all is open. */
function* showNotices(changes?: ChangeTimes) {
  const { checkinAvailable, manageAvailable, maintenance, announcement, storeLink } = changes ?? {};
  yield* put({ type: actionTypes.INITIAL_SET_API_CHANGES_SERVICE_ACTIVITY, payload: changes !== undefined });
  yield* put({
    type: actionTypes.INITIAL_SET_MBK_CHECK_IN_AVAILABILITY,
    payload: { checkinAvailable: checkinAvailable !== false, manageAvailable: manageAvailable !== false },
  });
  yield* put({
    type: actionTypes.INITIAL_SET_ANNOUNCEMENT_MAINTENANCE_STORE_LINKS,
    payload: {
      maintenance,
      announcement,
      iosStoreLink: storeLink?.ios ?? '',
      androidStoreLink: storeLink?.android ?? '',
    },
  });
}

/** Restarts the app in another language. Tells whether it does. */
export const switchDefaultLanguage = contained(function* ({ payload }: { payload: Language | string }) {
  const language = (typeof payload === 'string' ? payload : payload.code).toLowerCase();
  const { defaultLanguage } = yield* slice('initial');
  if (!isAppLanguage(language) || language === defaultLanguage) return false;
  yield* call(chosenLanguage.write, language);
  yield* call(forgetContent);
  // Only now: a second press ends this run, and must not find the language switched already
  yield* put({ type: actionTypes.INITIAL_SET_DEFAULT_LANGUAGE, payload: language });
  yield* call(restartApp);
  return true;
});
