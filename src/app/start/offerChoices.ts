import { call } from 'typed-redux-saga';
import { actionTypes } from '../../store/actionTypes';
import { contained } from '../../store/contained';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { configRecords, generateConfigData } from './configChoices';

const { offer, selection, currencies, languages } = configRecords;

/** Lays the choices before a first-time traveller. */
export const offerChoices = contained(function* () {
  const { currencyList, languageList } = yield* slice('initial');
  const offered = generateConfigData(currencyList, languageList);
  yield* put({ type: actionTypes.INITIAL_SET_CONFIG_DATA, payload: offered });
  // What was chosen from other lists would mean something else now
  yield* call(selection.remove);
  yield* call(offer.write, offered);
  yield* call(currencies.write, currencyList);
  yield* call(languages.write, languageList);
});
