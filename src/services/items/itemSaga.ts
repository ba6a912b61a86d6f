import { call, type SagaGenerator } from 'typed-redux-saga';
import { apiService } from '../../gateway/apiService';
import { UnreadableAnswer } from '../../gateway/GatewayError';
import type { SsrBasketItem } from '../../gateway/serviceRecords';
import { actionTypes } from '../../store/actionTypes';
import { appConstants } from '../../store/appConstants';
import { callContext } from '../../store/callContext';
import { put } from '../../store/put';
import { select } from '../../store/select';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { newest } from '../../store/watch';
import { setEntry } from '../../trip/flights/setEntry';
import { generatePriceDetailDataWithSpecialRequest } from '../../trip/prices/bookingPrices';
import { failSave, showAnswer } from '../flow/heldServicesSaga';
import { addBasket, deleteFromBasket } from '../flow/localBasket';
import { passengerSegmentKey } from '../flow/segmentPassenger';
import type { SaveResult } from '../flow/serviceGroups';
import type { SsrActionType } from '../flow/ssrActions';
import { updateSsrListWithCms } from '../flow/unitLists';
import type { ItemLoad, ItemPress, UnitEdit } from './itemCreators';
import { type ItemKind, itemKinds } from './itemKinds';
import { chosenUnit, showRequests, unitChanges, withoutUnpaidUnit } from './itemUnits';

const watch = (kind: ItemKind) =>
  function* () {
    const { load, select: open, add, remove, save } = itemKinds[kind];
    yield* newest(load, loadFlight(kind));
    yield* newest(open, openItem(kind));
    yield* newest(add, editUnits(kind, 'add'));
    yield* newest(remove, editUnits(kind, 'remove'));
    yield* newest(save, saveItems(kind));
  };

/** A bundle includes the free meals, and no others. */
const groupFor = (kind: ItemKind, actionType?: SsrActionType): ItemKind | 'CATERING_FREE' =>
  kind === 'CATERING' && actionType === appConstants.MANAGE_BUNDLE_ACTION ? 'CATERING_FREE' : kind;

/** Asks what a flight offers. What was chosen there before stays. */
const loadFlight = (kind: ItemKind) =>
  underLoader(function* ({ payload: { segmentId, key: place, actionType } }: { payload: ItemLoad }) {
    const opened = (yield* slice('ssr')).generatedRoute;
    const { key, conversationToken, currency, language } = yield* callContext('ssr');
    const ask = apiService.getSsrSeperately;
    const answer = yield* call(ask, key, conversationToken, currency, language, groupFor(kind, actionType));
    if ('error' in answer) throw new UnreadableAnswer();
    const offers = answer.findLast((offer) => offer.segmentId === segmentId)?.availSsrs ?? [];

    // Another booking's services may have been opened meanwhile
    if ((yield* slice('ssr')).generatedRoute === opened) {
      const { flag, lists, setLists } = itemKinds[kind];
      const { cmsSsrData } = yield* slice('initial');
      const entry = offers.length
        ? { [flag]: true, availSsrList: updateSsrListWithCms(offers, cmsSsrData[kind]) }
        : { [flag]: false };
      yield* put({ type: setLists, payload: setEntry(yield* select(lists), Number(place), entry) });
      yield* showUnits(kind);
    }
  });

/** Passengers and offers show the requests: what the booking holds, with what was added and taken back on the phone. */
function* showUnits(kind: ItemKind) {
  const { lists, setLists } = itemKinds[kind];
  const shown = showRequests({ ...(yield* slice('ssr')), lists: yield* select(lists) });
  yield* put({ type: setLists, payload: shown.lists });
  yield* put({ type: actionTypes.SSR_SET_PASSENGER_BY_SEGMENT, payload: shown.passengerBySegment });
}

const openItem = (kind: ItemKind) =>
  function* ({ payload: { navigation, ...params } }: { payload: ItemPress }) {
    yield* call(() => navigation.navigate(itemKinds[kind].sheet, params));
  };

/** One unit more or less for a passenger. The booking learns of it when the traveller leaves the items. */
const editUnits = (kind: ItemKind, edit: 'add' | 'remove') =>
  function* ({ payload }: { payload: UnitEdit }) {
    const { item: field, basket, setBasket } = itemKinds[kind];
    const place = Number(payload.segmentIndex);
    const { passengerBySegment, segmentList, specialRequests } = yield* slice('ssr');
    const item = payload[field];
    const segment = segmentList[place];
    const passenger = passengerBySegment[place]?.[payload.passengerIndex];
    if (!item || !segment || !passenger) return;

    const key = passengerSegmentKey(passenger, segment.id);
    const former = specialRequests[key] ?? [];
    const chosen =
      edit === 'add' ? [...former, chosenUnit(item, passenger.id, segment.id)] : withoutUnpaidUnit(former, item.code);
    const requests = { ...specialRequests, [key]: chosen };
    const { priceDetailModalDataForSimpleDisplay: prices } = yield* slice('payment');
    const { newPriceBody, totalAmount } = generatePriceDetailDataWithSpecialRequest(prices, requests);
    yield* put({ type: actionTypes.PAY_SET_PRICE_DETAIL_MODAL_DATA_FOR_SIMPLE_DISPLAY, payload: newPriceBody });
    yield* put({ type: actionTypes.PAY_SET_TOTAL_AMOUNT, payload: totalAmount });
    yield* put({ type: actionTypes.SSR_SET_SPECIAL_REQUESTS, payload: requests });

    const { count: _, ...offer } = item;
    const editBasket = edit === 'add' ? addBasket : deleteFromBasket;
    yield* put({ type: setBasket, payload: editBasket(passenger, offer, yield* select(basket), segment) });
    yield* showUnits(kind);
  };

/** Brings the choice into the booking: first gives back, then adds. */
const saveItems = (kind: ItemKind) =>
  underLoader(function* (): SagaGenerator<SaveResult> {
    const lists = yield* select(itemKinds[kind].lists);
    // Whoever never saw an offer has chosen nothing
    if (!lists.some((list) => list?.availSsrList)) return;
    try {
      const { removed, added } = unitChanges({ ...(yield* slice('ssr')), lists, specialRequests: yield* readBooked() });
      yield* changeUnits('deleteBatchSsr', removed);
      yield* changeUnits('addBatchSsr', added);
      if (removed.length || added.length) yield* showUnits(kind);
    } catch (failure) {
      const failed = yield* failSave(failure);
      yield* showUnits(kind);
      return failed;
    }
  });

/** What the booking holds now: the answer to an earlier save may have been lost. */
export function* readBooked() {
  const { key, conversationToken, memberToken, currency, language } = yield* callContext('ssr');
  const booking = yield* call(apiService.getBooking, key, conversationToken, memberToken, currency, language);
  // Anything else would read as a booking without services, and all of them would be bought again
  if (!booking.bookingId) throw new UnreadableAnswer();
  yield* put({ type: actionTypes.SSR_SET_BOOKING_ID, payload: booking.bookingId });
  return booking.specialRequests ?? {};
}

function* changeUnits(change: 'addBatchSsr' | 'deleteBatchSsr', lines: SsrBasketItem[]) {
  if (!lines.length) return;
  const { key, conversationToken, memberToken, currency, language } = yield* callContext('ssr');
  yield* showAnswer(yield* call(apiService[change], key, conversationToken, lines, memberToken, currency, language));
}

export const callCateringWatcher = watch('CATERING');
export const callVipServiceWatcher = watch('VIP');
export const callSpeqServiceWatcher = watch('SPEQ');
export const callPetServiceWatcher = watch('PET');

export const cateringCallAddBatch = saveItems('CATERING');
export const vipCallAddBatch = saveItems('VIP');
export const speqCallAddBatch = saveItems('SPEQ');
export const petCallAddBatch = saveItems('PET');
