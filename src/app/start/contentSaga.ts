import { all, call } from 'typed-redux-saga';
import { apiService } from '../../gateway/apiService';
import { otherwise } from '../../gateway/call';
import type { BundleContent, CampaignItem, ChangeTimes, Port, SsrContent } from '../../gateway/contentRecords';
import { isList, isRecord, type StorageKey, storage } from '../../platform/storage';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { contained } from '../../store/contained';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import type { WebviewContent } from '../initialSlice';
import { askForChanges, type ContentStamp, fetchedTimes, isCmsLatest } from './changeTimes';
import { separateWebviewContent } from './separateWebviewContent';

type Kind<Content> = {
  /** Asks for this kind alone */
  action: AppAction['type'];
  stamp: ContentStamp;
  /** Where the device keeps its copy */
  key: StorageKey;
  isExpected: (answer: unknown) => answer is Content;
  ask: (language: string) => Promise<unknown>;
  show: (content: Content) => AppAction;
};

function contentKind<Content>({ action, stamp, key, isExpected, ask, show }: Kind<Content>) {
  const copy = storage.record(key, isExpected);

  /** Tells whether there was one. */
  function* showCopy() {
    const content = yield* call(copy.read);
    if (content) yield* put(show(content));
    return content !== undefined;
  }

  /** Tells whether the device now has the newest. Without an answer, the copy must do. */
  const fetch = contained(function* () {
    const { defaultLanguage, apiChangesServiceActivity } = yield* slice('initial');
    if (!apiChangesServiceActivity) return false;
    const content = yield* call(otherwise(ask, undefined), defaultLanguage);
    if (!isExpected(content)) {
      yield* showCopy();
      return false;
    }
    yield* put(show(content));
    yield* call(copy.write, content);
    return true;
  });

  return { action, stamp, key, showCopy, fetch };
}

export const contentKinds = [
  contentKind({
    action: actionTypes.CMS_FETCH_CAMPAIGN,
    stamp: 'campaign',
    key: 'campaign',
    isExpected: isList<CampaignItem>,
    ask: apiService.getCampaigns,
    show: (payload) => ({ type: actionTypes.SET_CMS_CAMPAIGN, payload }),
  }),
  contentKind({
    action: actionTypes.CMS_FETCH_PORT_NAMES,
    stamp: 'port_names',
    key: 'portNames',
    isExpected: isList<Port>,
    ask: apiService.getPortNamesByLang,
    show: (payload) => ({ type: actionTypes.SET_CMS_PORT_NAMES, payload }),
  }),
  contentKind({
    action: actionTypes.CMS_FETCH_BUNDLE,
    stamp: 'bundle',
    key: 'bundle',
    isExpected: isRecord<BundleContent>,
    ask: apiService.getBundleData,
    show: (payload) => ({ type: actionTypes.SET_CMS_BUNDLE, payload }),
  }),
  contentKind({
    action: actionTypes.CMS_FETCH_SSR,
    stamp: 'ssr',
    key: 'ssr',
    isExpected: isRecord<SsrContent>,
    ask: apiService.getSsr,
    show: (payload) => ({ type: actionTypes.SET_CMS_SSR, payload }),
  }),
  contentKind({
    action: actionTypes.CMS_FETCH_WEBVIEW_CONTENT,
    stamp: 'page',
    key: 'webviewContent',
    isExpected: isRecord<WebviewContent>,
    ask: async (language) => separateWebviewContent(await apiService.getWebviewContent(language)),
    show: (payload) => ({ type: actionTypes.SET_CMS_WEBVIEW_CONTENT, payload }),
  }),
];

/** For a switch of the language */
export const forgetContent = (): Promise<void> => storage.remove(...contentKinds.map(({ key }) => key));

/** Shows all content: what hasn't changed from the device, the rest from the content service, side by side. */
export const refreshContent = contained(function* (changes?: ChangeTimes) {
  const { defaultLanguage, apiChangesServiceActivity } = yield* slice('initial');
  if (!apiChangesServiceActivity) return;
  const known = yield* call(fetchedTimes.read);
  // Without a choice of their own, the traveller may have changed the device's language
  if (known?.language && known.language !== defaultLanguage) yield* call(forgetContent);

  const fetched = yield* all(
    contentKinds.map(({ stamp, showCopy, fetch }) =>
      call(function* () {
        // The start may have no patience for the newest one
        const hasCopy = yield* showCopy();
        const isLatest = changes && isCmsLatest(changes, known, defaultLanguage, stamp);
        return isLatest && hasCopy ? false : yield* fetch();
      }),
    ),
  );
  if (!changes) return;
  const stamps = contentKinds.filter((_, index) => fetched[index]).map(({ stamp }) => [stamp, changes[stamp]]);
  // What couldn't be fetched keeps its old stamp, so that the next start tries again
  yield* call(fetchedTimes.change, (old?: ChangeTimes) => ({
    ...old,
    ...Object.fromEntries(stamps),
    language: defaultLanguage,
  }));
});

export function* fetchCmsData() {
  yield* refreshContent(yield* call(askForChanges));
}
