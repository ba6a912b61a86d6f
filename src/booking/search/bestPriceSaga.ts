import dayjs from 'dayjs';
import { all, call, delay } from 'typed-redux-saga';
import type { PricedCampaign, UnpricedCampaign } from '../../app/initialSlice';
import { apiService } from '../../gateway/apiService';
import type { CheapestFlightsResponse } from '../../gateway/availabilityRecords';
import type { CampaignItem } from '../../gateway/contentRecords';
import { now } from '../../platform/clock';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { contained } from '../../store/contained';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { translate } from '../../texts/localization';
import { generateCheapestFlightsRequest } from '../../trip/flights/availabilityRequests';
import { readDate, rewriteDate } from '../../ui/dateUtils';
import { chooseRoute } from './chooseRoute';
import { searchFlights } from './searchFlightsSaga';

const MOST_CAMPAIGNS = 5;

/** At the start, the traveller's airport and the home screen ask one right after the other. Only the later one's calls go out. */
const SECOND_THOUGHT = 300;

const unpriced = (): UnpricedCampaign => ({
  id: 0,
  country: '',
  from: 'TUN',
  image: 'img_tunis',
  title: translate('hardcoded_campaign_title'),
});

/** Shows the airline's campaigns with what they cost from the traveller's own airport, or one picture without a price. */
export function* getBestPrices() {
  yield* put({ type: actionTypes.SET_BEST_PRICE_LOADING, payload: true });
  const priced = (yield* priceCampaigns()) ?? [];
  yield* put({
    type: actionTypes.SET_BEST_PRICE_CAMPAIGN,
    payload: { isBestPriceActive: priced.length > 0, bestPriceList: priced.length > 0 ? priced : [unpriced()] },
  });
  yield* put({ type: actionTypes.SET_BEST_PRICE_LOADING, payload: false });
}

const priceCampaigns = contained(function* () {
  const { configDefaultDepPort } = yield* slice('port');
  const { cmsCampaignData, portMatrix } = yield* slice('initial');
  const from = configDefaultDepPort[0]?.port;
  const places = portMatrix.find(({ port }) => port === from)?.arrPorts ?? [];
  if (!from) return [];
  const reachable = cmsCampaignData.filter(({ to }) => places.some(({ port }) => port === to)).slice(0, MOST_CAMPAIGNS);
  if (!reachable.length) return [];
  yield* delay(SECOND_THOUGHT);
  const priced = yield* all(reachable.map((campaign) => call(priceCampaign, campaign, from)));
  return priced.flatMap((campaign) => campaign ?? []);
});

/** Nothing, where no day has a price */
function* priceCampaign(campaign: CampaignItem, from: string) {
  const { x_key, defaultCurrency: currency } = yield* slice('initial');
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
    .filter(({ noFlight, price }) => !noFlight && price.value > 0)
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
