/*
 * Plays whole starts of the app against the sandbox airline and checks what the traveller's
 * choices do to the starts that follow. What one start leaves in localStorage is what the next one
 * reads, while the store and the navigation belong to a single start. The sagas write to the
 * device after a dispatch has returned, so the tests wait for the stored selection, a reload or a
 * new screen before they go on. Between tests the airline, its clock and the device are set back.
 */
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { startSandbox } from '../../../sandbox/startSandbox';
import { setClock } from '../../platform/clock';
import { emptyDevice } from '../../platform/emptyDevice';
import { actionTypes } from '../../store/actionTypes';
import { setPort } from '../../trip/ports/portActions';
import { initialConfigSetOption, initialSwitchDefaultCurrency, initialSwitchDefaultLanguage } from '../initialActions';
import { testStart } from './testStart';

const airline = await startSandbox();
afterAll(airline.stop);

/**
 * Counts the reloads that a switch of the language asks for. Nothing starts again by itself here,
 * so a test that has seen one makes the next start with launched().
 */
const restart = vi.fn();
vi.stubGlobal('location', { reload: restart });

beforeEach(() => {
  airline.reset({ now: '2030-05-06T14:05' });
  setClock(airline.time);
  emptyDevice();
  restart.mockClear();
  // The device speaks French while the choices below take English, so Continue has a language to
  // switch to. A test that wants no switch sets its own navigator before the start.
  vi.stubGlobal('navigator', { languages: ['fr-FR'] });
});

type App = Awaited<ReturnType<typeof testStart>>;

/**
 * testStart goes through the language step, launch() through the version gate up to the first
 * screen. A test that has to act between the two, such as the one with "Later", calls them itself.
 */
async function launched(): Promise<App> {
  const app = await testStart();
  await app.launch();
  return app;
}

/** The choices as the device keeps them */
const selection = () => JSON.parse(localStorage.getItem('initialConfigDataPayload') ?? 'null');

/** As the airport picker does it */
const chooseAirport = ({ store, initial }: App, code: string) =>
  store.dispatch(setPort(initial().portMatrix.find(({ port }) => port === code) ?? {}, 'departure', 'CONFIG'));

/**
 * A choice is a position in the offered list: 0 is English here, and EUR in the currencies' order
 * EUR, TND, USD.
 */
const inEnglish = ({ store }: App) => store.dispatch(initialConfigSetOption(0, 'LANGUAGE'));
const inEuros = ({ store }: App) => store.dispatch(initialConfigSetOption(0, 'CURRENCY'));
const fromTunis = (app: App) => chooseAirport(app, 'TUN');

/**
 * A finished first run without Continue. Choosing English sets just the guest's language, so the
 * next start is still in French and a later switch to English is a real one. The selection is
 * written after the last choice, here the airport, hence the wait.
 */
async function configured(): Promise<App> {
  const app = await launched();
  for (const choose of [inEuros, inEnglish, fromTunis]) choose(app);
  await vi.waitUntil(selection, { interval: 5 });
  return app;
}

test('the first run ends with the third choice, and is never asked for again', async () => {
  const app = await launched();
  // The airport comes first and the language last. A position below 0 counts as not chosen, so the
  // status stays false until the third choice fills the last gap.
  const canContinue = [fromTunis, inEuros, inEnglish].map((choose) => {
    choose(app);
    return app.initial().configValidationStatus;
  });
  expect(canContinue).toEqual([false, false, true]);
  expect(app.store.getState().payment.selectedCurrency).toBe('EUR');
  expect(app.initial().defaultLanguage).toBe('fr');

  app.store.dispatch({ type: actionTypes.INITIAL_CONFIG_CONTINUE_CLICKED, payload: { navigation: app.navigation } });
  await vi.waitUntil(() => restart.mock.calls.length);
  airline.clearLog();

  const next = await launched();
  expect(next.visited).toEqual(['GuestNavigator']);
  expect(next.initial()).toMatchObject({ defaultLanguage: 'en', defaultCurrency: { code: 'EUR' } });
  // The English name: the switch threw the French content away, so this start had to fetch it
  // again.
  expect(next.initial().portMatrix.map(({ cityName }) => cityName)).toContain('Frankfurt');
  const { configDefaultDepPort, showPortList } = next.store.getState().port;
  expect(configDefaultDepPort[0].cityName).toBe('Tunis');
  expect('departure' in showPortList && showPortList.departure[0][0].data).toHaveLength(1);
  // The first start had loaded the texts of both languages, so the one after the switch finds the
  // English ones on the device.
  expect(airline.log('getCMSTranslations')).toEqual([]);
  expect([restart.mock.calls.length, app.visited]).toEqual([1, ['ConfigNavigator']]);
});

test('Continue in the language that the app has goes straight on', async () => {
  vi.stubGlobal('navigator', { languages: ['en-US'] });
  const app = await configured();
  app.store.dispatch({ type: actionTypes.INITIAL_CONFIG_CONTINUE_CLICKED, payload: { navigation: app.navigation } });
  // For the language that the app already has, switchDefaultLanguage returns false, and Continue
  // raises the sign-in action itself, which opens the second screen.
  await vi.waitUntil(() => app.visited.length === 2);
  expect([app.visited, restart.mock.calls]).toEqual([['ConfigNavigator', 'GuestNavigator'], []]);
});

test('a device that keeps nothing still lets the traveller in', async () => {
  // Writes to localStorage fail from here on. configured() would wait in vain for the stored
  // selection, so the choices are made by hand.
  localStorage.setItem = () => {
    throw new Error('full');
  };
  const app = await launched();
  for (const choose of [inEuros, inEnglish, fromTunis]) choose(app);
  app.store.dispatch({ type: actionTypes.INITIAL_CONFIG_CONTINUE_CLICKED, payload: { navigation: app.navigation } });
  await vi.waitUntil(() => app.visited.length === 2);
  // Storing the language fails before the slice gets it. No restart is reported, and the app goes
  // on in French although English was chosen.
  expect([app.visited, app.initial().defaultLanguage]).toEqual([['ConfigNavigator', 'GuestNavigator'], 'fr']);
});

test('choices made after "Later" count at the next start too', async () => {
  const app = await testStart();
  airline.next({ call: 'getVersion', body: { status: 'SHOULD_UPDATE' } });
  await app.launch();
  await app.pressLater();
  // Nobody presses Continue: the last choice itself stores configIsContinueClicked as true, which
  // is what the next start looks for.
  for (const choose of [inEuros, inEnglish, fromTunis]) choose(app);
  await vi.waitUntil(selection);
  expect((await launched()).visited).toEqual(['GuestNavigator']);
});

// Versions are compared as text, so 1.2 passes in both forms and 1.0 is among the compatible ones;
// 1.1 or an unreadable value empties the storage, choices included. A language list that can't be
// parsed is skipped, but [{}] can be: its entry 0 has no code to put in lower case, so restoring
// fails and the choices are offered again.
test.each([
  ['cacheVersion', '"1.2"', 'GuestNavigator'],
  ['cacheVersion', '1.2', 'GuestNavigator'],
  ['cacheVersion', '"1.0"', 'GuestNavigator'],
  ['cacheVersion', '"1.1"', 'ConfigNavigator'],
  ['cacheVersion', '{"1', 'ConfigNavigator'],
  ['initialConfigData', '{"LANGUAGE', 'ConfigNavigator'],
  ['initialConfigDataPayload', 'null', 'ConfigNavigator'],
  ['initialConfigLanguageList', '[null, {}, 1', 'GuestNavigator'],
  ['initialConfigLanguageList', '[{}]', 'ConfigNavigator'],
  ['initialCacheData', '{"savedDate":', 'GuestNavigator'],
  ['changesTimestamp', '"', 'GuestNavigator'],
])('with %s found as %s, the start leads to the %s', async (key, text, screen) => {
  await configured();
  localStorage.setItem(key, text);
  const next = await launched();
  expect(next.visited).toEqual([screen]);
  expect(next.initial().configData.CURRENCY).toEqual(['EUR', 'TND', 'USD']);
  // Both ways through checkCacheVersion end with the current version, written as text.
  expect(JSON.parse(localStorage.getItem('cacheVersion') ?? '')).toBe('1.2');
});

test('a switched currency holds, whatever is chosen or offered later', async () => {
  await configured();
  const app = await launched();
  // Nothing but the choices is left of what was stored
  localStorage.removeItem('initialCacheData');
  app.store.dispatch(initialSwitchDefaultCurrency({ code: 'USD' }));
  await vi.waitUntil(() => selection().configCurrencyIndex === 2);
  // Choosing an airport stores the whole selection from the slice. Had the switch changed just the
  // device's record, this would bring back position 0, EUR.
  chooseAirport(app, 'DJE');
  await vi.waitUntil(() => selection().configDefaultAirport.port === 'DJE');

  // A new currency stands first in the newer list, and is none of those that were offered in the first run
  const values = { 0: { code: 'CHF' }, 1: { code: 'EUR' }, 2: { code: 'TND' }, 3: { code: 'USD' } };
  // Position 2 is TND in this list but USD in the one kept from the first run. The stored position
  // is looked up in the kept list, so USD is restored.
  airline.next({ call: 'getParameters', patch: { currencies: { values } } });
  const next = await launched();
  expect(next.initial()).toMatchObject({ defaultCurrency: { code: 'USD' }, currencyList: { length: 4 } });
  // The kept list has three entries and no CHF, so the fallback position 3 is taken and the
  // currency is appended there.
  next.store.dispatch(initialSwitchDefaultCurrency({ code: 'CHF' }));
  await vi.waitUntil(() => selection().configCurrencyIndex === 3);

  const last = await launched();
  expect(last.initial().defaultCurrency.code).toBe('CHF');
  expect(last.store.getState().payment.selectedCurrency).toBe('CHF');
});

test('a second press on a language or a currency takes nothing back', async () => {
  await configured();
  const app = await launched();
  // Both presses are dispatched before the first one's read of the device is through. The second
  // ends that run, finds the old currency still set and does the whole switch itself.
  for (const _ of 'ab') app.store.dispatch(initialSwitchDefaultCurrency({ code: 'USD' }));
  await vi.waitUntil(() => selection().configCurrencyIndex === 2);
  chooseAirport(app, 'DJE');
  await vi.waitUntil(() => selection().configDefaultAirport.port === 'DJE');
  expect(selection().configCurrencyIndex).toBe(2);

  // Were the language set in the slice before the device is written, the second press would find
  // it in use and return, with the first run already ended and no restart.
  for (const _ of 'ab') app.store.dispatch(initialSwitchDefaultLanguage({ code: 'EN', name: 'English' }));
  await vi.waitUntil(() => restart.mock.calls.length);
  expect((await launched()).initial()).toMatchObject({ defaultLanguage: 'en', defaultCurrency: { code: 'USD' } });
});

test('another language restarts the app with new content; the same one does nothing', async () => {
  await configured();
  const app = await launched();
  // French is in use at this point, so this dispatch returns early; the single restart counted at
  // the end belongs to the English one.
  app.store.dispatch(initialSwitchDefaultLanguage({ code: 'FR', name: 'French' }));
  app.store.dispatch(initialSwitchDefaultLanguage({ code: 'EN', name: 'English' }));
  await vi.waitUntil(() => restart.mock.calls.length);
  airline.clearLog();
  expect((await launched()).initial().defaultLanguage).toBe('en');
  expect(airline.log('getCampaigns').map(({ path }) => path)).toEqual(['/web/api/campaigns/en']);
  expect(restart).toHaveBeenCalledTimes(1);
});
