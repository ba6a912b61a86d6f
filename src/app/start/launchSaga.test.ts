/*
 * Checks what a start asks the airline for, in which order, how long it waits, and what it shows
 * when answers fail, come late or are malformed. testStart covers the language step with its texts
 * and notices; launch() then passes the version gate, gets content and reference data and opens
 * the first screen. An answer queued with airline.next has to be in place before the step that
 * asks for it. Starts within a test share the device, so a later one shows what an earlier one has
 * kept. asked() empties the log as it reads it, which bounds each check to the calls since the
 * last look.
 */
import { AppState } from 'react-native';
import { take } from 'typed-redux-saga';
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { startSandbox } from '../../../sandbox/startSandbox';
import { apiService } from '../../gateway/apiService';
import { setClock } from '../../platform/clock';
import { emptyDevice } from '../../platform/emptyDevice';
import { files } from '../../platform/files';
import { secureStore } from '../../platform/secureStore';
import { MEMBER_TOKEN } from '../../platform/storage';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { navigationRef } from '../../store/navigationRef';
import { currentLanguage, translate } from '../../texts/localization';
import { getInitialServices } from '../initialActions';
import { testStart } from './testStart';

const airline = await startSandbox();
afterAll(airline.stop);

const speak = (...languages: string[]) => vi.stubGlobal('navigator', { languages });

beforeEach(() => {
  airline.reset({ now: '2030-05-06T14:05' });
  setClock(airline.time);
  emptyDevice();
  speak('en-US');
});

/**
 * The calls behind the contentKinds, which a start skips while a kind's stamp is unchanged and its
 * copy is there.
 */
const contents = ['getCampaigns', 'getPortNamesByLang', 'getBundleData', 'getSsr', 'getWebviewContent'] as const;
/**
 * The reference data. They go by the clock hour instead of stamps, and are asked for even when the
 * content service is down.
 */
const definitions = ['getParameters', 'getPorts', 'getPortMatrix'] as const;

/** The texts of the other language follow by themselves, and would otherwise take an answer meant for the next test. */
const allTextsCame = () =>
  vi.waitUntil(async () => (await files.readText('en.json')) && (await files.readText('fr.json')), { interval: 5 });

/** What was asked since the last look */
function asked(): string[] {
  const calls = airline.log().map(({ call }) => call);
  airline.clearLog();
  return calls;
}

test('the first start fetches each thing once, and side by side what nothing waits for', async () => {
  // The app has no German, so the next language of the device, French, is taken.
  speak('de-DE', 'fr-FR', 'en-US');
  // Holding the English texts back shows that testStart doesn't wait for the other language:
  // en.json is still missing when the French texts are already in use.
  airline.next({ call: 'getCMSTranslations', match: 'mobile/en', delay: 300 });
  const app = await testStart();
  expect([app.initial().defaultLanguage, currentLanguage(), translate('search_round_trip')]).toEqual([
    'fr',
    'fr',
    'ALLER-RETOUR',
  ]);
  expect(await files.readText('en.json')).toBeNull();
  await allTextsCame();
  // One call for the changes, then one for the texts of each language.
  expect(asked()).toEqual(['getApiChangesTime', 'getCMSTranslations', 'getCMSTranslations']);

  // With a second's delay on each of these eight, calls made one after another could not all be
  // open at once.
  for (const call of [...contents, ...definitions]) airline.next({ call, delay: 1000 });
  const launched = app.launch();
  // Ten are the version, the changes, five contents and three definitions.
  await vi.waitUntil(() => airline.log().length === 10, { interval: 5 });
  // The first two are answered while the other eight have no status yet, so those eight are under
  // way together.
  expect(airline.log().map(({ status }) => status)).toEqual([200, 200, ...Array(8)]);
  const [version, changes, ...others] = asked();
  // The version gate comes before the question for changes, and both before the rest. The eight
  // are sorted because their order among themselves doesn't matter.
  expect([version, changes, others.sort()]).toEqual([
    'getVersion',
    'getApiChangesTime',
    [...contents, ...definitions].sort(),
  ]);

  await launched;
  expect(app.visited).toEqual(['ConfigNavigator']);
  const { portMatrix, ports, cmsWebviewContent, configData } = app.initial();
  // Sorted and named by the content service's French names; Algiers has none there
  expect(portMatrix.map(({ cityName }) => cityName)).toEqual(
    'Algiers Djerba Francfort Istanbul Lyon Monastir Paris Rome Tunis Épinal'.split(' '),
  );
  expect(ports).toHaveLength(10);
  expect(cmsWebviewContent.travelInformation).toHaveLength(2);
  expect(configData.CURRENCY).toEqual(['EUR', 'TND', 'USD']);
});

// An answer that can be read but doesn't say OK holds the start, even an empty record, whose
// updateType becomes an empty text. Where no usable answer comes, be it an error, a cut connection
// or a web page, the gate counts as passed, so a bad network locks nobody out.
test.each([
  ['an offer to update', { body: { status: 'SHOULD_UPDATE' } }, 'SHOULD_UPDATE'],
  ['a version that is too old', { body: { status: 'MUST_UPDATE' } }, 'MUST_UPDATE'],
  ['no status', { body: {} }, ''],
  ['a failure', { status: 500 }, 'OK'],
  ['silence', { cut: 'before' as const }, 'OK'],
  ["a network's sign-in page", { body: '<!doctype html>' }, 'OK'],
])('%s at the version gate', async (_, answer, updateType) => {
  const app = await testStart();
  airline.next({ call: 'getVersion', ...answer });
  await app.launch();
  const isPassed = updateType === 'OK';
  // While the start is held, the landing screen keeps its loader behind the notice, and no screen
  // has been opened.
  expect(app.initial()).toMatchObject({ updateType, isVersionCheckModalOpen: !isPassed, appLaunchLoading: !isPassed });
  expect(app.visited).toEqual(isPassed ? ['ConfigNavigator'] : []);
  if (isPassed) return;

  // "Later" takes up the held start where it stopped: the type becomes OK, the notice closes and
  // the first-run screen follows.
  await app.pressLater();
  expect(app.initial()).toMatchObject({ updateType: 'OK', isVersionCheckModalOpen: false, appLaunchLoading: false });
  expect(app.visited).toEqual(['ConfigNavigator']);
});

test('a version’s late refusal shows over whatever is open, once a payment is over', async () => {
  const app = await testStart();
  // The test settles this answer by hand, after the start has gone on without it.
  const answer = Promise.withResolvers<{ status: string }>();
  vi.spyOn(apiService, 'getVersion').mockReturnValueOnce(answer.promise);
  vi.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  const route = vi.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ name: 'Landing', key: '' });
  // Just setTimeout is faked, to let the five seconds of patience pass at once. The real timers
  // must be back before the test waits for the route to be looked at.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const launched = app.launch();
  await vi.advanceTimersByTimeAsync(5000);
  vi.useRealTimers();
  await launched;
  answer.resolve({ status: 'SHOULD_UPDATE' });
  await new Promise((done) => setTimeout(done, 100));
  // The answer is in, but the current route is still given as Landing, so the notice stays closed.
  expect([app.visited, app.initial().isVersionCheckModalOpen]).toEqual([['ConfigNavigator'], false]);
  for (const name of ['CheckinPaymentWebview', 'CheckinResult']) {
    route.mockClear().mockReturnValue({ name, key: '' });
    // The count begins at zero with mockClear, so the route has been looked at three times under
    // this name before the notice is checked. A fixed wait could end without a single look.
    await vi.waitUntil(() => route.mock.calls.length > 2);
    expect(app.initial().isVersionCheckModalOpen).toBe(false);
  }
  route.mockReturnValue({ name: 'HomeScreen', key: '' });
  await vi.waitUntil(() => app.initial().isVersionCheckModalOpen);
  // The loader stays off, unlike at a gate that holds the start: this one was over long ago.
  expect(app.initial()).toMatchObject({ updateType: 'SHOULD_UPDATE', appLaunchLoading: false });
});

test('an airline that answers nothing holds a start up for five seconds in all', async () => {
  const first = await testStart();
  await first.launch();
  // Enough for restoreChoices: the finished flag and two positions. Without an airport, that step
  // is left out. The second start thus goes for the sign-in instead of the first-run screen.
  const choice = { configLanguageIndex: 0, configCurrencyIndex: 0, configIsContinueClicked: true };
  localStorage.setItem('initialConfigDataPayload', JSON.stringify(choice));
  // With a token on the device, the sign-in has a member to ask for, which adds one more call that
  // stays silent.
  await secureStore.set(MEMBER_TOKEN, 'tok-1');
  // An hour on, from 14:05 to 15:05, the kept reference data are out of date, so getParameters is
  // asked for again.
  airline.clock({ add: 3600 });
  for (const call of ['getApiChangesTime', 'getVersion', 'getMemberInformations', 'getParameters'] as const)
    airline.next({ call, delay: -1 });

  // The clock that the test reads is faked together with the timers, so the time measured is the
  // time that the timeouts have used up.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'performance'] });
  const opened = performance.now();
  const app = await testStart();
  await app.launch();
  const waited = performance.now() - opened;
  vi.useRealTimers();
  // The ten airports come from the outdated copy, which serves when nothing newer arrives in time.
  expect([app.visited, app.initial().ports.length]).toEqual([['MainDrawerNavigation'], 10]);
  expect(waited).toBeGreaterThan(4900);
  // The silent calls share one patience of five seconds. The changes and the version are waited
  // for one after the other, so five seconds for each would already make ten.
  expect(waited).toBeLessThan(5500);
  // Asked all the same: late answers count
  await vi.waitUntil(() => airline.log('getMemberInformations').length);
});

test('a first start without patience for a slow airline offers the choices as soon as they come', async () => {
  speak('fr-FR');
  // The silent version call uses up the patience, so nothing is left for the half second that the
  // airports and their names take.
  airline.next({ call: 'getVersion', delay: -1 });
  for (const call of ['getPorts', 'getPortNamesByLang'] as const) airline.next({ call, delay: 500 });
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'performance'] });
  const app = await testStart();
  await app.launch();
  vi.useRealTimers();
  expect([app.visited, app.initial().configData.CURRENCY]).toEqual([['ConfigNavigator'], []]);
  await vi.waitUntil(() => app.initial().configData.CURRENCY?.length, { timeout: 3000 });
  expect(app.initial().portMatrix.map(({ cityName }) => cityName)).toContain('Francfort');
  // The late answer is the one that fills the choices: the airports were asked for once, not
  // again.
  expect([airline.log('getPorts').length, app.initial().loading]).toEqual([1, false]);
});

test('under maintenance nothing is asked but the notice', async () => {
  airline.content({ maintenance: { status: true, content: { label: ['Back at', '18:00'] } } });
  const app = await testStart();
  await app.launch();
  expect(asked()).toEqual(['getApiChangesTime']);
  // The default language is still empty because languageOperations leaves that step and the texts
  // out under maintenance. It lets the app launch all the same, and the notice is what the
  // traveller sees.
  expect(app.initial()).toMatchObject({
    maintenance: { content: { label: ['Back at', '18:00'] } },
    defaultLanguage: '',
  });
  expect(app.visited).toEqual([]);
});

test('what could not be fetched is tried again at the next start, and nothing else', async () => {
  // Three ways to get nothing usable: an error status, a cut connection, and a page of text where
  // a record is expected. The texts are those of the other language, which load in the background.
  airline.next({ call: 'getCMSTranslations', match: 'mobile/fr', status: 500 });
  airline.next({ call: 'getCampaigns', cut: 'before' });
  airline.next({ call: 'getSsr', body: '<!doctype html>' });
  await (await testStart()).launch();
  asked();

  const second = await testStart();
  await second.launch();
  // The kinds that came have their new stamp and a copy, so they are skipped. The failed ones got
  // no stamp and are asked for again. Reference data are missing here because the clock hour is
  // the same.
  expect(asked()).toEqual([
    'getApiChangesTime',
    'getCMSTranslations',
    'getVersion',
    'getApiChangesTime',
    'getCampaigns',
    'getSsr',
  ]);
  expect(second.initial().cmsCampaignData).toHaveLength(8);

  // A changed kind that fails keeps its older copy, and is asked for once more
  const [first, ...others] = airline.airline().content.campaigns.en;
  airline.content({ campaigns: { en: [{ ...first, title: 'Sea' }, ...others] } });
  airline.next({ call: 'getCampaigns', status: 500 });
  const third = await testStart();
  await third.launch();
  expect(third.initial().cmsCampaignData[0].title).toBe('Djerba');
  // The failed fetch left the old stamp in place, so this start sees the campaigns as changed once
  // more.
  const fourth = await testStart();
  await fourth.launch();
  expect(fourth.initial().cmsCampaignData[0].title).toBe('Sea');
});

test('without the content service the app starts in its own texts, and fetches the others once it is back', async () => {
  speak('fr-FR');
  airline.next({ call: 'getApiChangesTime', status: 500 });
  const app = await testStart();
  expect([currentLanguage(), app.initial().checkinAvailable]).toEqual(['fr', true]);
  await app.launch();
  // Without an answer about changes the service counts as inactive: the content calls are left out
  // and the changes aren't asked for a second time, while the version and the reference data still
  // are.
  expect(asked()).toEqual(['getApiChangesTime', 'getVersion', ...definitions]);

  airline.content({ translations: { fr: { search_from: 'AU DÉPART DE' } } });
  await testStart();
  // No wait is needed for the French file: testStart gives the texts of the app's own language
  // time to arrive.
  expect(await files.readText('fr.json')).toContain('AU DÉPART DE');
  await allTextsCame();
});

test('an incomplete change record closes nothing, and texts that the service lacks are the own ones', async () => {
  // An empty record is still an answer, so the service counts as active. Only an explicit false
  // closes check-in or booking management; a missing field leaves them open.
  airline.next({ call: 'getApiChangesTime', body: {} });
  // The app's own language is asked for first, so this answer goes to English. A null or an empty
  // text doesn't replace the built-in one.
  airline.next({ call: 'getCMSTranslations', body: { search_to: 'TOWARDS', search_from: null, search_dep_date: '' } });
  const app = await testStart();
  expect(app.initial()).toMatchObject({
    defaultLanguage: 'en',
    checkinAvailable: true,
    manageAvailable: true,
    iosStoreLink: '',
  });
  expect([translate('search_to'), translate('search_from'), translate('search_dep_date')]).toEqual([
    'TOWARDS',
    'FROM',
    'DEPARTURE',
  ]);
  await allTextsCame();
});

test('airports keep their names in the language of the app while the content service is down', async () => {
  speak('fr-FR');
  await (await testStart()).launch();
  // Content isn't refreshed in this start, so the French names can only be those that the device
  // kept from the first one.
  airline.next({ call: 'getApiChangesTime', cut: 'before' });
  const app = await testStart();
  await app.launch();
  expect(app.initial().portMatrix.map(({ cityName }) => cityName)).toContain('Francfort');
});

test('a device in another language than before gets its content in that one', async () => {
  await (await testStart()).launch();
  // Nothing has changed at the airline between the two starts, so the stamps are equal. The
  // language kept beside them is what gives the English copies away and has them fetched anew.
  speak('fr-FR');
  const app = await testStart();
  await app.launch();
  expect(app.initial().portMatrix.map(({ cityName }) => cityName)).toContain('Francfort');
});

test('reference data serve for the clock hour, and longer when the gateway is down', async () => {
  const start = async (time: string) => {
    airline.clock({ now: `2030-05-06T${time}` });
    const app = await testStart();
    // Empties the log of what testStart asked, so that isAsked speaks for launch() alone.
    asked();
    await app.launch();
    return { isAsked: asked().includes('getPorts'), ports: app.initial().ports.length };
  };
  expect(await start('14:05')).toEqual({ isAsked: true, ports: 10 });
  // It's the hour that counts, not the age: 54 minutes later the copy still serves, while one
  // minute after that, at 15:00, it doesn't.
  expect(await start('14:59')).toEqual({ isAsked: false, ports: 10 });
  airline.next({ call: 'getPortMatrix', status: 500 });
  expect(await start('15:00')).toEqual({ isAsked: true, ports: 10 });
  // The failure at 15:00 left the old copy with its old hour, so a minute later the data are asked
  // for again. This time they come, and 15:02 is served from the device.
  expect(await start('15:01')).toEqual({ isAsked: true, ports: 10 });
  expect(await start('15:02')).toEqual({ isAsked: false, ports: 10 });
  // A clock that was wrong when they were saved
  expect(await start('09:00')).toEqual({ isAsked: true, ports: 10 });
});

test('an odd record among the airports, names, ages, currencies or campaigns costs nobody the others', async () => {
  airline.next({ call: 'getPortNamesByLang', patch: { 0: null, 1: { cityName: 7 } } });
  airline.next({ call: 'getCampaigns', patch: { 0: null } });
  airline.next({ call: 'getPorts', patch: { 0: null } });
  airline.next({ call: 'getPortMatrix', patch: { 0: { arrPorts: null } } });
  const ageLimits = { 0: { limits: { 0: null } }, 1: { limits: { 0: { min: null } } }, 2: null };
  const currencies = { defaultCurrency: null, values: { 0: { code: null } } };
  airline.next({ call: 'getParameters', patch: { ageLimits, currencies } });
  const first = await testStart();
  // The age limits before any answer has come. Each of the patched limits is unusable, so these
  // must still hold afterwards.
  const usual = first.initial().initialAgeLimits;
  await first.launch();
  // Stored by an earlier version
  for (const key of ['portNames', 'campaign', 'initialCacheData']) {
    const text = localStorage.getItem(key) ?? '';
    // Puts a null in front of the first entry: of the whole list for names and campaigns, and of
    // the lists under ports and portMatrix in the cached record. The second start is in the same
    // hour and reads these copies, so it tests the reading as the first tested the answers.
    localStorage.setItem(key, text.replace(/^\[|(?<="(ports|portMatrix)":)\[/g, '[null,'));
  }
  const second = await testStart();
  await second.launch();
  for (const { initial } of [first, second]) {
    // One odd record is lost from each, no more: ten airports become nine in both lists, and eight
    // campaigns become seven.
    expect([initial().portMatrix.length, initial().ports.length, initial().cmsCampaignData.length]).toEqual([9, 9, 7]);
    expect(initial().initialAgeLimits).toEqual(usual);
    // The currency without a code drops out of the choices, three becoming two, and a null default
    // leaves TND.
    expect([initial().defaultCurrency.code, initial().configData.CURRENCY]).toEqual(['TND', ['EUR', 'TND']]);
  }
});

test('messages are asked for whenever the app comes to the front, and a refusal of new ones is remembered', async () => {
  localStorage.setItem('pushNotification', 'false');
  // Records the listeners for the app's state, so that the test can call them itself.
  const turn = vi.spyOn(AppState, 'addEventListener');
  const seen: AppAction[] = [];
  const { launch } = await testStart(function* () {
    const types = [actionTypes.FB_GET_DELIVERED_NOTIFICATION, actionTypes.FB_SET_PUSH_NOTIFICATIONS_ENABLED];
    while (true) seen.push(yield* take(types));
  });
  await launch();
  // Going to the background adds nothing to what was seen; coming back to the front adds the
  // second question for messages.
  for (const state of ['background', 'active'] as const) for (const [, change] of turn.mock.calls) change(state);
  expect(seen).toEqual([
    { type: 'FB_GET_DELIVERED_NOTIFICATION' },
    { type: 'FB_SET_PUSH_NOTIFICATIONS_ENABLED', payload: false },
    { type: 'FB_GET_DELIVERED_NOTIFICATION' },
  ]);
});

test('a first start without reference data can be tried again', async () => {
  airline.next({ call: 'getApiChangesTime', cut: 'before' });
  for (const call of definitions) airline.next({ call, cut: 'before' });
  const app = await testStart();
  await app.launch();
  // The first-run screen opens even with nothing to choose from, and it's from there that the
  // traveller can try again.
  expect([app.visited, app.initial().configData.CURRENCY]).toEqual([['ConfigNavigator'], []]);

  // It fails at once, and yet the traveller sees that it was tried
  vi.spyOn(apiService, 'getApiChangesTime').mockRejectedValueOnce(new Error('Network Error'));
  for (const call of ['getParameters', 'getPorts', 'getPortMatrix'] as const)
    vi.spyOn(apiService, call).mockRejectedValueOnce(new Error('Network Error'));
  const pressed = Date.now();
  app.store.dispatch(getInitialServices());
  // The loader has to be seen on before it's seen off; waiting just for its end could succeed
  // before the new try has begun.
  await vi.waitUntil(() => app.initial().loading);
  await vi.waitUntil(() => !app.initial().loading);
  // The calls are rejected without any delay, so the half second comes from the loader being held
  // on.
  expect(Date.now() - pressed).toBeGreaterThan(500);

  app.store.dispatch(getInitialServices());
  await vi.waitUntil(() => app.initial().configData.CURRENCY?.length === 3);
  // The content service was down at the start. A new try asks for the changes too, and so brings
  // the content along with the reference data.
  expect(app.initial().cmsCampaignData).toHaveLength(8);
  await vi.waitUntil(() => !app.initial().loading);
});

test('the airline can have everything thrown away that it can send again', async () => {
  await (await testStart()).launch();
  asked();
  localStorage.setItem('boardingPassList', '[]');
  await secureStore.set(MEMBER_TOKEN, 'tok-1');
  airline.content({ cache: true });
  const app = await testStart();
  // Unlike a change of the cache version, this clearing spares no stamps, so the texts of both
  // languages are fetched again although their files are there.
  await vi.waitUntil(() => airline.log('getCMSTranslations').length === 2);
  expect(await secureStore.get(MEMBER_TOKEN)).toBeNull();
  // The boarding passes outlast the clearing, which has taken the member's token.
  expect(localStorage.getItem('boardingPassList')).toBe('[]');
  await app.launch();
  expect(app.initial().cmsCampaignData).toHaveLength(8);
});
