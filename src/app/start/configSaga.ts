import { all, call } from 'typed-redux-saga';
import type { Currency } from '../../gateway/contentRecords';
import { autoLoggedIn } from '../../loyalty/access/signInSaga';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { appConstants } from '../../store/appConstants';
import { contained } from '../../store/contained';
import type { Navigation } from '../../store/navigationRef';
import { put } from '../../store/put';
import { screenRoutes } from '../../store/screenRoutes';
import { slice } from '../../store/slice';
import type { ConfigSelection } from '../initialSlice';
import { configRecords, getIndexOfStoredCurrency, validateConfig } from './configChoices';
import { switchDefaultLanguage } from './languageSaga';
import { offerChoices } from './offerChoices';
import { keepDefaultCurrency } from './referenceDataSaga';

const { CONFIG_TYPES, PORT_SELECTION_TYPE, SCREEN_TYPES } = appConstants;
const { offer, selection, currencies, languages } = configRecords;

/** Leaves the landing screen: for the sign-in with the choices of an earlier run, else for the first-run screen. */
export function* decideStartupRoute(navigation: Navigation) {
  if (yield* restoreChoices()) {
    // Not raised but awaited: the landing screen shows its loader until it's left
    yield* call(autoLoggedIn, { payload: navigation });
    return;
  }
  yield* offerChoices();
  navigation.replace(screenRoutes.MAIN_NAVIGATION, { screen: screenRoutes.CONFIG_NAVIGATOR });
}

/** Tells whether there were finished ones. */
const restoreChoices = contained(function* () {
  const { offered, chosen, currencyList, languageList } = yield* all({
    offered: call(offer.read),
    chosen: call(selection.read),
    currencyList: call(currencies.read),
    languageList: call(languages.read),
  });
  if (!offered || !chosen?.configIsContinueClicked) return false;
  const currency = currencyList?.[chosen.configCurrencyIndex];
  const language = languageList?.[chosen.configLanguageIndex]?.code.toLowerCase();
  yield* put({ type: actionTypes.INITIAL_SET_CONFIG_DATA, payload: offered });
  yield* put({ type: actionTypes.INITIAL_SET_CONFIG_ITEM_INDEX, payload: chosen });
  if (currency) yield* applyCurrency(currency);
  if (language) yield* put({ type: actionTypes.INITIAL_SET_GUEST_SELECTED_LANGUAGE, payload: language });

  const airport = chosen.configDefaultAirport;
  if (airport) {
    // Its name and where it leads may have changed
    const { portMatrix } = yield* slice('initial');
    const item = portMatrix.find(({ port }) => port === airport.port) ?? airport;
    const payload = { item, type: PORT_SELECTION_TYPE.DEPARTURE, navigation: null, screen: SCREEN_TYPES.CONFIG };
    yield* put({ type: actionTypes.SET_PORTS, payload });
  }
  return true;
});

/** Prices are shown and asked for in it from now on. */
function* applyCurrency(currency: Currency) {
  yield* put({ type: actionTypes.INITIAL_SET_CURRENCY, payload: currency });
  yield* put({ type: actionTypes.PAY_SWITCH_CURRENCY, payload: currency.code });
}

/** Takes one choice. With the last one they count for all later starts, whether or not Continue follows. */
export const initialConfigSetOption = contained(function* ({
  payload: { index, type },
}: {
  payload: { index: number; type: keyof typeof CONFIG_TYPES };
}) {
  const { currencyList, languageList, configLanguageIndex, configCurrencyIndex, configMeasurementUnitIndex } =
    yield* slice('initial');
  const positions = { configLanguageIndex, configCurrencyIndex, configMeasurementUnitIndex };
  if (type === CONFIG_TYPES.LANGUAGE) {
    positions.configLanguageIndex = index;
    const payload = languageList[index].code.toLowerCase();
    yield* put({ type: actionTypes.INITIAL_SET_GUEST_SELECTED_LANGUAGE, payload });
  } else if (type === CONFIG_TYPES.CURRENCY) {
    positions.configCurrencyIndex = index;
    yield* applyCurrency(currencyList[index]);
  } else {
    // Nobody is asked for the unit: the airport brings it along, and so shows that it was chosen
    positions.configMeasurementUnitIndex = index;
  }

  const isComplete = validateConfig(...Object.values(positions));
  const { configDefaultDepPort } = yield* slice('port');
  const chosen: ConfigSelection = {
    ...positions,
    configValidationStatus: isComplete,
    configIsContinueClicked: isComplete,
    configDefaultAirport: isComplete ? configDefaultDepPort[0] : null,
  };
  yield* put({ type: actionTypes.INITIAL_SET_CONFIG_ITEM_INDEX, payload: chosen });
  if (isComplete) yield* call(selection.write, chosen);
});

/** A device that is full asks again at the next start, but lets the traveller in. */
const keepChoices = contained(function* () {
  const { currencyList, languageList } = yield* slice('initial');
  yield* call(selection.change, (chosen?: ConfigSelection) => chosen && { ...chosen, configIsContinueClicked: true });
  yield* call(currencies.write, currencyList);
  yield* call(languages.write, languageList);
});

/** Ends the first run. */
export function* configContinueClicked({ payload: { navigation } }: AppAction<'INITIAL_CONFIG_CONTINUE_CLICKED'>) {
  yield* keepChoices();
  const { guestSelectedLanguage } = yield* slice('initial');
  // In another language the app starts again, and then finds the way by itself
  const restarts = yield* switchDefaultLanguage({ payload: guestSelectedLanguage });
  if (!restarts) yield* put({ type: actionTypes.LY_AUTO_LOGGED_IN, payload: navigation });
}

export const switchDefaultCurrency = contained(function* ({
  payload: currency,
}: AppAction<'INITIAL_SWITCH_DEFAULT_CURRENCY'>) {
  const offered = (yield* call(currencies.read)) ?? [];
  const initial = yield* slice('initial');
  if (currency.code === initial.defaultCurrency.code) return;
  const configCurrencyIndex = getIndexOfStoredCurrency(offered, currency, offered.length);

  // From here on nothing waits: a second press ends this run, and finds the currency switched already
  yield* applyCurrency(currency);
  // In the slice too: the next choice of an airport stores its positions
  yield* put({ type: actionTypes.INITIAL_SET_CONFIG_ITEM_INDEX, payload: { ...initial, configCurrencyIndex } });
  // Under the settings, the home screen still shows fares in the old one
  yield* put({ type: actionTypes.BK_GET_BEST_PRICES });
  yield* all([
    call(currencies.write, Object.assign([...offered], { [configCurrencyIndex]: currency })),
    call(selection.change, (chosen?: ConfigSelection) => chosen && { ...chosen, configCurrencyIndex }),
    call(keepDefaultCurrency, currency),
  ]);
});
