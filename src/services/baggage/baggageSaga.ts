import { call } from 'typed-redux-saga';
import { showHideMainInfoModal } from '../../app/initialActions';
import { apiService } from '../../gateway/apiService';
import type { SoftFailure } from '../../gateway/call';
import { hasEndedToken, hasSessionEnded, isRefusal, UnreadableAnswer } from '../../gateway/GatewayError';
import type { SsrModifyBody } from '../../gateway/serviceRecords';
import { logFailure } from '../../platform/logFailure';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { appConstants } from '../../store/appConstants';
import { callContext } from '../../store/callContext';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { first, newest, takingTurns } from '../../store/watch';
import { translate } from '../../texts/localization';
import { setEntry } from '../../trip/flights/setEntry';
import { returnToBooking, showAnswer } from '../flow/heldServicesSaga';
import {
  isPassengerHasAvailableBaggage,
  updatePassengerBySegmentWithAvailableBaggages,
  updatePassengerWithAvailableBaggage,
  updatePassengerWithHandBag,
  withBookedBags,
} from './baggageUtils';

const { SSR_GROUP_NAMES } = appConstants;

function* getBaggageWorker({ payload: { segmentId, key } }: AppAction<'GET_BAGGAGE'>) {
  const { passengerBySegment } = yield* slice('ssr');
  if (!isPassengerHasAvailableBaggage(passengerBySegment, Number(key))) yield* askForBaggage(segmentId);
}

const askForBaggage = underLoader(function* (segmentId: string) {
  const failure = yield* loadBaggage(segmentId);
  if (failure) throw failure;
});

/**
 * What the passengers can buy on a flight, besides what they have. Without an answer about the weight it gives the
 * failure, and the flight is asked for again later. The bag for the cabin just isn't offered then.
 */
function* loadBaggage(segmentId: string) {
  const { key, conversationToken, memberToken, currency, language } = yield* callContext('ssr');
  const { OBAG } = SSR_GROUP_NAMES;
  const [fares, offers] = yield* call(() =>
    Promise.allSettled([
      apiService.getBaggageBySegment(key, segmentId, conversationToken, memberToken, currency, language),
      apiService.getSsrSeperately(key, conversationToken, currency, language, OBAG),
    ]),
  );
  const { passengerBySegment, specialRequests, segmentList } = yield* slice('ssr');
  const index = segmentList.findIndex(({ id }) => id === segmentId);
  const { baggageList } = yield* slice('baggage');
  const offered = listOf(offers);
  const known = listOf(fares);
  const list = offered?.find((offer) => offer.segmentId === segmentId)?.availSsrs ?? [];
  const state = { CBAG: { available: Boolean(offered), list }, XBAG: { available: Boolean(known) } };
  const booked = withBookedBags(passengerBySegment[index] ?? [], specialRequests, segmentId);
  const passengers = known ? updatePassengerWithAvailableBaggage(booked, known) : booked;
  yield* put({ type: actionTypes.BAGGAGE_SET_LIST, payload: setEntry(baggageList, index, state) });
  yield* put({
    type: actionTypes.SSR_SET_PASSENGER_BY_SEGMENT,
    payload: setEntry(passengerBySegment, index, passengers),
  });
  return fares.status === 'rejected' ? fares.reason : undefined;
}

const listOf = <Item>(answer: PromiseSettledResult<Item[] | SoftFailure>): Item[] | undefined =>
  answer.status === 'fulfilled' && Array.isArray(answer.value) ? answer.value : undefined;

/** The weights alone, without the bag for the cabin */
const getAvailableBaggageWorker = underLoader(function* ({
  payload: { segmentId, key: place },
}: AppAction<'BAGGAGE_GET_AVAIL_BAGGAGE_BY_SEGMENT_ID'>) {
  const { key, conversationToken, memberToken, currency, language } = yield* callContext('ssr');
  const ask = apiService.getBaggageBySegment;
  const fares = yield* call(ask, key, segmentId, conversationToken, memberToken, currency, language);
  if ('error' in fares) throw new UnreadableAnswer();
  const { passengerBySegment } = yield* slice('ssr');
  const payload = updatePassengerBySegmentWithAvailableBaggages(passengerBySegment, fares, Number(place));
  yield* put({ type: actionTypes.SSR_SET_PASSENGER_BY_SEGMENT, payload });
});

/** The bag for the cabin alone */
const getHandBagWorker = underLoader(function* ({ payload: { key: place } }: AppAction<'GET_HAND_BAG'>) {
  const { key, conversationToken, currency, language } = yield* callContext('ssr');
  const offers = yield* call(
    apiService.getSsrSeperately,
    key,
    conversationToken,
    currency,
    language,
    SSR_GROUP_NAMES.OBAG,
  );
  if ('error' in offers) throw new UnreadableAnswer();
  const { passengerBySegment } = yield* slice('ssr');
  const passengers = updatePassengerWithHandBag(passengerBySegment[Number(place)] ?? []);
  const payload = setEntry(passengerBySegment, Number(place), passengers);
  yield* put({ type: actionTypes.SSR_SET_PASSENGER_BY_SEGMENT, payload });
});

type Change = AppAction<'HAND_BAG_MODIFY_SSR'>['payload'];

function* baggageModifySsrWorker({ payload }: AppAction<'BAGGAGE_MODIFY_SSR'>) {
  yield* changeAndTell(SSR_GROUP_NAMES.XBAG, payload, payload.selectedWeight);
}

function* handBagModifySsrWorker({ payload }: AppAction<'HAND_BAG_MODIFY_SSR'>) {
  yield* changeAndTell(SSR_GROUP_NAMES.CBAG, payload, 1);
}

/** What was refused may have been sold out meanwhile, or be more than one passenger may take. */
function* changeAndTell(code: string, change: Change, quantity: number) {
  const isRefused = yield* changeBag(code, change, quantity);
  if (isRefused) yield* put(showHideMainInfoModal(translate('ssr_choose_again'), true, 'error'));
}

/** The booking holds each bag from the moment of the press. Tells whether the airline has refused it. */
const changeBag = underLoader(function* (code: string, change: Change, quantity: number) {
  const { passengerIndex, type, segmentId } = change;
  const { passengerBySegment, segmentList } = yield* slice('ssr');
  const passenger = passengerBySegment[segmentList.findIndex(({ id }) => id === segmentId)]?.[passengerIndex];
  if (!passenger) return false;
  const body: SsrModifyBody = { segmentId, passengerId: passenger.id, ssrCode: code, quantity, explanation: code };
  const { key, conversationToken, memberToken, currency, language } = yield* callContext('ssr');
  const send = type === 'ADD' ? apiService.modifySsr : apiService.deleteSsr;
  try {
    const answer = yield* call(send, key, conversationToken, body, memberToken, currency, language);
    if ('error' in answer) throw new UnreadableAnswer();
    yield* showAnswer(answer);
    yield* showBookedBags();
    return false;
  } catch (failure) {
    logFailure(failure);
    yield* returnToBooking();
    yield* showBookedBags();
    if (!isRefusal(failure) || hasSessionEnded(failure) || hasEndedToken(failure)) throw failure;
    yield* loadBaggage(segmentId);
    return true;
  }
});

function* showBookedBags() {
  const { passengerBySegment, segmentList, specialRequests } = yield* slice('ssr');
  const payload = passengerBySegment.map((passengers, index) =>
    withBookedBags(passengers, specialRequests, segmentList[index].id),
  );
  yield* put({ type: actionTypes.SSR_SET_PASSENGER_BY_SEGMENT, payload });
}

export function* baggageWatcher() {
  yield* newest(actionTypes.GET_BAGGAGE, getBaggageWorker);
  yield* newest(actionTypes.BAGGAGE_GET_AVAIL_BAGGAGE_BY_SEGMENT_ID, getAvailableBaggageWorker);
  yield* newest(actionTypes.GET_HAND_BAG, getHandBagWorker);
  // Every answer tells the price of the whole booking: the last one has to hold both kinds
  const inTurn = takingTurns();
  // A second press would buy a second bag
  yield* first(actionTypes.BAGGAGE_MODIFY_SSR, inTurn(baggageModifySsrWorker));
  yield* first(actionTypes.HAND_BAG_MODIFY_SSR, inTurn(handBagModifySsrWorker));
}
