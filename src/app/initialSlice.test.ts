import { expect, test } from 'vitest';
import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';
import { initialReducer } from './initialSlice';

const start = initialReducer(undefined, { type: '' });
const after = (action: AppAction) => initialReducer(start, action);

test('reference data bring the age limits under a name of their own', () => {
  const lists = { ports: [], portMatrix: [], currencyList: [], tripTypeList: [], languageList: [] };
  const ageLimits = { ADLT: { DOMESTIC: { min: 16, max: 99 } } };
  const defaultCurrency = { code: 'EUR' };
  expect(
    after({
      type: actionTypes.INITIAL_SET_INITIAL_DATA,
      payload: { ...lists, defaultCurrency, ageLimits },
    }),
  ).toEqual({ ...start, defaultCurrency, initialAgeLimits: ageLimits });
});

test('the first-run choices leave the airport to the airport lists', () => {
  const choices = {
    configLanguageIndex: 0,
    configCurrencyIndex: 2,
    configMeasurementUnitIndex: 1,
    configValidationStatus: true,
    configIsContinueClicked: false,
  };
  const payload = { ...choices, configDefaultAirport: { port: 'TUN', arrPorts: [] } };
  expect(after({ type: actionTypes.INITIAL_SET_CONFIG_ITEM_INDEX, payload })).toEqual({ ...start, ...choices });
});
