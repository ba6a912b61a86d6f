import dayjs from 'dayjs';
import { all, call, delay, type FixedTask, join, race, type SagaGenerator, spawn, take } from 'typed-redux-saga';
import { apiService } from '../../gateway/apiService';
import type { Currency, GatewayParameters, Port, PortMatrixEntry } from '../../gateway/contentRecords';
import { now } from '../../platform/clock';
import { logFailure } from '../../platform/logFailure';
import { isList, isRecord, storage } from '../../platform/storage';
import { actionTypes } from '../../store/actionTypes';
import { appConstants } from '../../store/appConstants';
import { contained } from '../../store/contained';
import { patiently } from '../../store/patiently';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { isBeforeDate, readDate } from '../../ui/dateUtils';
import { modifyPortMatrix, modifyPorts } from './airports';
import { offerChoices } from './offerChoices';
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
function readable<Found extends Definitions>(found: Found, ownCurrency: Currency): Found {
  const { parameters, portMatrix } = found;
  const { values, defaultCurrency } = parameters.currencies;
  const currencies = {
    values: values.filter(isCurrency),
    defaultCurrency: isCurrency(defaultCurrency) ? defaultCurrency : ownCurrency,
  };
  return {
    ...found,
    parameters: { ...parameters, currencies },
    portMatrix: portMatrix.filter(({ port, arrPorts }) => typeof port === 'string' && isList(arrPorts)),
  };
}

const fetchDefinitions = contained(function* () {
  const { x_key } = yield* slice('initial');
  const definitions: unknown = yield* all({
    parameters: call(apiService.getParameters, x_key),
    ports: call(apiService.getPorts, x_key),
    portMatrix: call(apiService.getPortMatrix, x_key),
  });
  return areDefinitions(definitions) ? definitions : undefined;
});

const keep = (definitions: Definitions) => cache.write({ ...definitions, savedDate: thisHour() }).catch(logFailure);

/** Those of this hour. Where the gateway doesn't answer soon, older ones are better than an app without airports. */
export function* loadDefinitions(): SagaGenerator<Definitions | undefined> {
  const kept = yield* call(cache.read);
  const found = kept && isFresh(kept.savedDate) ? kept : ((yield* fetchSoon()) ?? kept);
  return found && readable(found, (yield* slice('initial')).defaultCurrency);
}

function* fetchSoon() {
  const fetching = yield* patiently(fetchDefinitions);
  if (fetching.isRunning()) yield* spawn(takeLate, fetching);
  return fetching.result();
}

/** They wait for the next start, unless this one is the first: it has nothing to choose from until they're there. */
function* takeLate(fetching: FixedTask<Definitions | undefined>) {
  const late = yield* join(fetching);
  if (!late) return;
  const { defaultCurrency, configData, cmsPortNames } = yield* slice('initial');
  const definitions = readable(late, defaultCurrency);
  if (configData.CURRENCY?.length) {
    yield* call(keep, yield* underOurNames(definitions));
    return;
  }
  // Asked for at the same time, the airports' names come a moment sooner or later
  if (!cmsPortNames.length) yield* race([take(actionTypes.SET_CMS_PORT_NAMES), delay(1000)]);
  yield* showDefinitions(definitions);
  yield* offerChoices();
}

/** The airports under the names that the content service has for them */
function* underOurNames({ parameters, ...definitions }: Definitions) {
  const { cmsPortNames } = yield* slice('initial');
  const ports = modifyPorts(definitions.ports, cmsPortNames);
  return { parameters, ports, portMatrix: modifyPortMatrix(definitions.portMatrix, ports) };
}

/** Shows what the gateway has defined. */
export function* showDefinitions(definitions: Definitions | Cache) {
  const { initialAgeLimits } = yield* slice('initial');
  const { parameters, ports, portMatrix } = yield* underOurNames(definitions);
  const { defaultCurrency, values } = parameters.currencies;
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
