import dayjs from 'dayjs';
import { all, call, delay, race, type SagaGenerator } from 'typed-redux-saga';
import { apiService } from '../../gateway/apiService';
import type { Currency, GatewayParameters, Port, PortMatrixEntry } from '../../gateway/contentRecords';
import { serviceConfig } from '../../gateway/serviceConfig';
import { now } from '../../platform/clock';
import { isList, isRecord, storage } from '../../platform/storage';
import { actionTypes } from '../../store/actionTypes';
import { contained } from '../../store/contained';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { isBeforeDate, readDate } from '../../ui/dateUtils';
import { appConstants } from '../appConstants';
import { modifyPortMatrix, modifyPorts } from './airports';
import { generateAgeLimits, languageList, modifyCurrencyList, modifyTripTypeList } from './referenceData';

/** What the gateway says about airports, routes, currencies and ages */
type Definitions = { parameters: GatewayParameters; ports: Port[]; portMatrix: PortMatrixEntry[] };

const areDefinitions = (value: unknown): value is Definitions =>
  isRecord<Definitions>(value) &&
  isList(value.parameters?.currencies?.values) &&
  isList(value.ports) &&
  isList(value.portMatrix);

/** `savedDate` names the hour: "DD.MM.YYYY.HH" */
type Cache = Definitions & { savedDate: string };

const cache = storage.record(
  'initialCacheData',
  (value): value is Cache => areDefinitions(value) && 'savedDate' in value && typeof value.savedDate === 'string',
);

const HOUR = 'DD.MM.YYYY.HH';
const thisHour = () => dayjs(now()).format(HOUR);

function isFresh(savedDate: string): boolean {
  const { cacheTime, timeType } = appConstants.cache;
  const end = readDate(savedDate, HOUR).add(cacheTime, timeType).format(HOUR);
  // A clock that has been set back would keep them fresh for years
  return !isBeforeDate(thisHour(), savedDate) && isBeforeDate(thisHour(), end);
}

const isCurrency = (value: unknown) => isRecord<Currency>(value) && typeof value.code === 'string';

/** Without what nobody could choose. Where no default currency is named, the app's own one stays. */
function readable({ parameters, ports, portMatrix }: Definitions, ownCurrency: Currency): Definitions {
  const { values, defaultCurrency } = parameters.currencies;
  const currencies = {
    values: values.filter(isCurrency),
    defaultCurrency: isCurrency(defaultCurrency) ? defaultCurrency : ownCurrency,
  };
  return {
    parameters: { ...parameters, currencies },
    ports,
    portMatrix: portMatrix.filter(({ port, arrPorts }) => typeof port === 'string' && isList(arrPorts)),
  };
}

const fetchDefinitions = contained(function* () {
  const { x_key, defaultCurrency } = yield* slice('initial');
  const definitions: unknown = yield* all({
    parameters: call(apiService.getParameters, x_key),
    ports: call(apiService.getPorts, x_key),
    portMatrix: call(apiService.getPortMatrix, x_key),
  });
  return areDefinitions(definitions) ? readable(definitions, defaultCurrency) : undefined;
});

const keep = (definitions: Definitions) => cache.write({ ...definitions, savedDate: thisHour() }).catch(() => {});

/** Milliseconds that the start waits for the gateway where it can do without */
export const PATIENCE = 5000;

/** Those of this hour. Where the gateway doesn't answer soon, older ones are better than an app without airports. */
export function* loadDefinitions(): SagaGenerator<Definitions | undefined> {
  const kept = yield* call(cache.read);
  if (kept && isFresh(kept.savedDate)) return kept;
  const patience = kept ? PATIENCE : serviceConfig.service.serviceTimeout;
  const { fetched } = yield* race({ fetched: call(fetchDefinitions), isOver: delay(patience) });
  return fetched ?? kept;
}

/** Shows what the gateway has defined, with the airports under the names that the content service has for them. */
export function* showDefinitions(definitions: Definitions | Cache) {
  const { cmsPortNames, initialAgeLimits } = yield* slice('initial');
  const { parameters } = definitions;
  const { defaultCurrency, values } = parameters.currencies;
  const ports = modifyPorts(definitions.ports, cmsPortNames);
  const portMatrix = modifyPortMatrix(definitions.portMatrix, ports);
  yield* put({
    type: actionTypes.INITIAL_SET_INITIAL_DATA,
    payload: {
      ports,
      portMatrix,
      currencyList: modifyCurrencyList(values),
      defaultCurrency,
      tripTypeList: modifyTripTypeList(['ONE_WAY', 'ROUND_TRIP']),
      languageList,
      ageLimits: generateAgeLimits(parameters.ageLimits, initialAgeLimits),
    },
  });
  yield* put({ type: actionTypes.PAY_SWITCH_CURRENCY, payload: defaultCurrency.code });
  yield* put({ type: actionTypes.SHOW_PORT_LIST_OPERATIONS, payload: { needUpdate: true } });
  // Under these names, for a start that finds no content service
  if (!('savedDate' in definitions)) yield* call(keep, { parameters, ports, portMatrix });
}

export function* initialCacheManagement() {
  const definitions = yield* loadDefinitions();
  if (definitions) yield* showDefinitions(definitions);
}

/** The currency that the next start begins with */
export const keepDefaultCurrency = (defaultCurrency: Currency): Promise<void> =>
  cache.change(
    (kept) =>
      kept && {
        ...kept,
        parameters: { ...kept.parameters, currencies: { ...kept.parameters.currencies, defaultCurrency } },
      },
  );
