import dayjs from 'dayjs';
import equal from 'fast-deep-equal';
import type { Task } from 'redux-saga';
import { all, call, cancel, delay, fork, race, type SagaGenerator, take } from 'typed-redux-saga';
import type { PricedCampaign, UnpricedCampaign } from '../../app/initialSlice';
import { apiService } from '../../gateway/apiService';
import type { CheapestFlightsResponse } from '../../gateway/availabilityRecords';
import type { CampaignItem, Currency } from '../../gateway/contentRecords';
import { now } from '../../platform/clock';
import { fetchPicture } from '../../platform/fetchPicture';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { contained } from '../../store/contained';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { whileLoading } from '../../store/whileLoading';
import { translate } from '../../texts/localization';
import { generateCheapestFlightsRequest } from '../../trip/flights/availabilityRequests';
import { readDate, rewriteDate } from '../../ui/dateUtils';
import { chooseRoute } from './chooseRoute';
import { searchFlights } from './searchFlightsSaga';

const MOST_CAMPAIGNS = 5;

const unpriced = (): UnpricedCampaign => ({
  id: 0,
  country: '',
  from: 'TUN',
  image: 'img_tunis',
  title: translate('hardcoded_campaign_title'),
});

/** Which campaigns are priced, from where and in what */
type Question = { reachable: CampaignItem[]; from: string; currency: Currency };

const HOUR = 60 * 60 * 1000;

/**
 * At the start, the traveller's airport and the home screen ask for the same prices one after the other, and the home
 * screen asks each time it shows. Who asks anew gets what is on its way or has just been found; another question takes
 * the place of the last one.
 */
export function* bestPriceWatcher() {
  let last: { question: Question; task: Task; time: number } | undefined;
  while (true) {
    yield* take(actionTypes.BK_GET_BEST_PRICES);
    const question = yield* campaignsInReach();
    if (!question) continue;
    const time = now().getTime();
    const isSame = last && equal(last.question, question) && time - last.time < HOUR;
    if (isSame && (last?.task.isRunning() || last?.task.result())) continue;
    if (last) yield* cancel(last.task);
    last = { question, task: yield* fork(getBestPrices, question), time };
  }
}

/** The first of those to which the traveller can fly from their own airport */
const campaignsInReach = contained(function* (): SagaGenerator<Question> {
  const { configDefaultDepPort } = yield* slice('port');
  const { cmsCampaignData, portMatrix, defaultCurrency: currency } = yield* slice('initial');
  const from = configDefaultDepPort[0]?.port ?? '';
  const places = portMatrix.find(({ port }) => port === from)?.arrPorts ?? [];
  const reachable = cmsCampaignData.filter(({ to }) => places.some(({ port }) => port === to)).slice(0, MOST_CAMPAIGNS);
  return { reachable, from, currency };
});

const markPrices = (isLoading: boolean): AppAction => ({
  type: actionTypes.SET_BEST_PRICE_LOADING,
  payload: isLoading,
});

/**
 * Shows the airline's campaigns with what they cost from the traveller's own airport, or one picture without a price.
 * Tells whether the airline has answered.
 */
const getBestPrices = contained(
  whileLoading(markPrices, function* (question: Question) {
    const answer = question.reachable.length > 0 ? yield* priceCampaigns(question) : [];
    const priced = answer ?? [];
    if (priced.length > 0) yield* awaitPicture(priced[0]);
    yield* put({
      type: actionTypes.SET_BEST_PRICE_CAMPAIGN,
      payload: { isBestPriceActive: priced.length > 0, bestPriceList: priced.length > 0 ? priced : [unpriced()] },
    });
    return answer !== undefined;
  }),
);

/** The first card comes with its picture, unless that takes long. */
const awaitPicture = contained(function* ({ image }: PricedCampaign) {
  yield* race([call(fetchPicture, image), delay(1000)]);
});

const priceCampaigns = contained(function* ({ reachable, ...trip }: Question) {
  const priced = yield* all(reachable.map((campaign) => call(priceCampaign, campaign, trip)));
  return priced.flatMap((campaign) => campaign ?? []);
});

/** Nothing, where no day has a price */
function* priceCampaign(campaign: CampaignItem, { from, currency }: Omit<Question, 'reachable'>) {
  const { x_key } = yield* slice('initial');
  const today = dayjs(now()).startOf('day');
  const trip = {
    tripType: 'ONE_WAY' as const,
    adultCount: 1,
    cabinClass: 'ECONOMY',
    departureDateList: [today.format('YYYY-MM-DD')],
    returnDateList: [],
  };
  const ports = { depPortList: [{ port: from }], arrPortList: [{ port: campaign.to }] };
  const body = generateCheapestFlightsRequest(trip, ports, currency.code);
  if (!body) return undefined;
  const { data } = yield* call(apiService.getCheapestFlights, x_key, body);
  const best = cheapestFrom(today, data);
  if (!best) return undefined;
  const { depDate: depStartDate, price } = best;
  return { ...campaign, from, lowestPrice: { value: price.value, currency }, depStartDate } satisfies PricedCampaign;
}

/** The cheapest day that can still be flown. Of equal ones, the first. */
const cheapestFrom = (today: dayjs.Dayjs, [leg]: CheapestFlightsResponse) =>
  leg?.fares
    .filter((day) => day?.price?.value > 0 && !day.noFlight)
    .filter(({ depDate }) => !readDate(depDate, 'DD.MM.YYYY').isBefore(today))
    .reduce<CheapestFlightsResponse[number]['fares'][number] | undefined>(
      (best, fare) => (best && best.price.value <= fare.price.value ? best : fare),
      undefined,
    );

/** From a campaign straight to its cheapest day's flights */
export function* searchFromBestPrice({ payload: { item, navigation } }: AppAction<'BK_HANDLE_BEST_PRICE_SELECTED'>) {
  const { portMatrix } = yield* slice('initial');
  const departure = portMatrix.find(({ port }) => port === item.from);
  yield* put({ type: actionTypes.BK_SET_TRIPTYPE, payload: 'ONE_WAY' });
  yield* put({
    type: actionTypes.BK_SET_DEP_AND_RET_DATE_LIST,
    payload: { departureDateList: [rewriteDate(item.depStartDate, 'DD.MM.YYYY', 'YYYY-MM-DD')], returnDateList: [] },
  });
  yield* chooseRoute(departure, item.to);
  yield* searchFlights({ payload: { type: 'create', navigation } });
}
