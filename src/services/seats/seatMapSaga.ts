import { all, call, type SagaGenerator, spawn } from 'typed-redux-saga';
import { showHideMainInfoModal } from '../../app/initialActions';
import { seatless } from '../../checkin/heldBookingSaga';
import { apiService } from '../../gateway/apiService';
import type { SpecialRequestMap } from '../../gateway/bookingRecord';
import { UnreadableAnswer } from '../../gateway/GatewayError';
import { logFailure } from '../../platform/logFailure';
import { actionTypes } from '../../store/actionTypes';
import { appConstants } from '../../store/appConstants';
import { callContext } from '../../store/callContext';
import { orAsGuest } from '../../store/orAsGuest';
import { put } from '../../store/put';
import { screenRoutes } from '../../store/screenRoutes';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { first, newest } from '../../store/watch';
import { translate } from '../../texts/localization';
import { setEntry } from '../../trip/flights/setEntry';
import {
  generatePriceDetailDataWithSeat,
  generatePriceDetailDataWithSpecialRequest,
} from '../../trip/prices/bookingPrices';
import { bookedSeat, generateSeatMapRequest, type SeatChoice, withHeldSeat } from '../flow/bookedSeats';
import { failSave, readBooking, seatEverybody, showAnswer } from '../flow/heldServicesSaga';
import type { SegmentPassenger } from '../flow/segmentPassenger';
import type { SaveResult } from '../flow/serviceGroups';
import type { SsrActionType } from '../flow/ssrActions';
import { moveTo, proposedSeat, seatChanges, seatsToPay, withoutSeat } from './seatChoice';
import {
  addExpectedSeatToSpecialRequests,
  type CheckinSeats,
  checkAllSeatSelectedForPassengers,
  generateSeatMapWithMultipleResponse,
  type SeatMapSection,
  seatLegend,
} from './seatMap';
import type { SeatEdit, SeatPress } from './seatMapActions';

const { CHECKIN_ACTION, MANAGE_ACTION, SSR_GROUP_NAMES } = appConstants;

type Flight = { segmentId: string; key: string | number; actionType?: SsrActionType };

const getSeatMapWorker = underLoader(({ payload }: { payload: Flight }) => loadSeatMap(payload));

/** Asks for a flight's map and puts the passengers on it. What was chosen meanwhile stays. */
function* loadSeatMap({ segmentId, key, actionType }: Flight) {
  const segmentIndex = Number(key);
  const opened = (yield* slice('ssr')).generatedRoute;
  const { key: gatewayKey, conversationToken, currency } = yield* callContext('ssr');
  const answer = yield* call(apiService.getSeatMap, gatewayKey, conversationToken, segmentId, currency);
  if ('error' in answer) throw new Error(`No seat map of ${segmentId}`);
  if (actionType === MANAGE_ACTION) yield* applyExpectedSeat();

  const { passengerBySegment, specialRequests, generatedRoute } = yield* slice('ssr');
  // Another booking's services were opened meanwhile
  if (generatedRoute !== opened) return;
  const { seatMapList } = yield* slice('seatmap');
  const passengers = passengerBySegment[segmentIndex] ?? [];
  // Later, a seat that's missing was given back by the traveller
  const seated = seatMapList[segmentIndex]
    ? passengers
    : passengers.map((passenger) => withHeldSeat(passenger, segmentId, specialRequests));

  const taken = actionType === CHECKIN_ACTION ? yield* seatsOfCheckedIn() : [];
  const content = (yield* slice('initial')).cmsSsrData[SSR_GROUP_NAMES.SEAT];
  const { seatMap, passengerBySegmentList } = generateSeatMapWithMultipleResponse(
    answer,
    setEntry(passengerBySegment, segmentIndex, seated),
    segmentIndex,
    { segmentId, specialRequests, actionType, taken },
    content,
  );
  const legend = seatLegend(answer.seatGroups, actionType, content);
  yield* put({ type: actionTypes.SEAT_INFO_MODAL_SEATS, payload: legend });
  yield* put({ type: actionTypes.SSR_SET_PASSENGER_BY_SEGMENT, payload: passengerBySegmentList });
  yield* put({ type: actionTypes.SEAT_MAP_SET_LIST, payload: setEntry(seatMapList, segmentIndex, seatMap) });
}

/** Companions who have checked in before sit without a service on the booking. */
function* seatsOfCheckedIn() {
  const { passengers } = yield* slice('checkin');
  return passengers.flatMap(({ isChecked, seatInfo = [] }) => (isChecked ? seatInfo.map((one) => one.seatNumber) : []));
}

/** After a refusal, the seats that others have taken show as such. Without an answer the maps stay as they are. */
function* refreshSeatMaps(actionType?: SsrActionType) {
  const { segmentList } = yield* slice('ssr');
  const { seatMapList } = yield* slice('seatmap');
  for (const [key, { id: segmentId }] of segmentList.entries()) {
    if (!seatMapList[key]) continue;
    try {
      yield* loadSeatMap({ segmentId, key, actionType });
    } catch (failure) {
      logFailure(failure);
      return;
    }
  }
}

/**
 * Adds the seats that check-in has given to the booking's services. Nothing changes if the booking can't be read, and
 * flights that aren't open for check-in add none.
 */
export function* applyExpectedSeat() {
  const { segmentList } = yield* slice('ssr');
  const { key, currency, language } = yield* callContext();
  try {
    const conversationToken = yield* openConversation();
    const seated = yield* all(
      segmentList.map(({ id }) =>
        call(apiService.getCheckinAvailablePassengersSafely, key, id, conversationToken, currency, language),
      ),
    );
    yield* mergeCheckinSeats(seated);
  } catch (failure) {
    logFailure(failure);
    // They show as free, and the airline refuses them
  }
}

const openConversation = orAsGuest(function* () {
  const { bookingId, passengers } = yield* slice('ssr');
  const { key, memberToken, currency, language } = yield* callContext();
  const body = { bookingId, surname: passengers[0]?.surname ?? '', recalculate: false };
  const read = apiService.getBookingByPnrAndSurname;
  return (yield* call(read, key, body, memberToken, currency, language)).conversationToken;
});

/** The passengers keep them, too: the airline's next answer about services doesn't name them. */
function* mergeCheckinSeats(seated: CheckinSeats[]) {
  const { specialRequests, passengerBySegment, segmentList } = yield* slice('ssr');
  const merged = segmentList.reduce(
    (requests, { id }, index) => addExpectedSeatToSpecialRequests(requests, id, seated[index]),
    specialRequests,
  );
  const payload = passengerBySegment.map((passengers, index) =>
    passengers.map((passenger) => {
      const given = bookedSeat(merged, passenger, segmentList[index].id);
      const isBooked = bookedSeat(specialRequests, passenger, segmentList[index].id);
      return given && !isBooked ? { ...passenger, seatInfo: [{ seatNumber: given.seatNumber }] } : passenger;
    }),
  );
  yield* put({ type: actionTypes.SSR_SET_PASSENGER_BY_SEGMENT, payload });
  yield* put({ type: actionTypes.SSR_SET_SPECIAL_REQUESTS, payload: merged });
}

function* seatHandleSelectionWorker({ payload: { navigation, ...params } }: { payload: SeatPress }) {
  yield* call(() => navigation.navigate(screenRoutes.SEAT_PASSENGER_SCREEN, params));
}

/** Nobody else's seat is touched: the map follows from who has chosen what. */
type Edit = (passenger: SegmentPassenger, edit: SeatEdit, flight: EditedFlight) => SegmentPassenger;

type EditedFlight = {
  passengers: SegmentPassenger[];
  sections?: SeatMapSection[];
  specialRequests: SpecialRequestMap;
  segmentId: string;
};

const editSeat = (edit: Edit) =>
  function* ({ payload: seatEdit }: { payload: SeatEdit }) {
    const { passengerIndex, segmentIndex } = seatEdit;
    const { passengerBySegment, specialRequests, segmentList } = yield* slice('ssr');
    const { seatMapList } = yield* slice('seatmap');
    const passengers = passengerBySegment[segmentIndex] ?? [];
    const passenger = passengers[passengerIndex];
    if (!passenger) return;
    const segmentId = segmentList[segmentIndex].id;
    const edited = edit(passenger, seatEdit, {
      passengers,
      sections: seatMapList[segmentIndex],
      specialRequests,
      segmentId,
    });
    if (edited === passenger) return;
    const payload = setEntry(passengerBySegment, segmentIndex, setEntry(passengers, passengerIndex, edited));
    const { priceDetailModalDataForSimpleDisplay: prices, totalAmount } = yield* slice('payment');
    const seats = seatsToPay(payload, segmentList, specialRequests);
    const { newPriceBody, newTotalAmount } = generatePriceDetailDataWithSeat(prices, seats, totalAmount);
    yield* put({ type: actionTypes.PAY_SET_PRICE_DETAIL_MODAL_DATA_FOR_SIMPLE_DISPLAY, payload: newPriceBody });
    yield* put({ type: actionTypes.PAY_SET_TOTAL_AMOUNT, payload: newTotalAmount });
    yield* put({ type: actionTypes.SSR_SET_PASSENGER_BY_SEGMENT, payload });
    yield* seatEverybody();
  };

/** A second press, for another passenger, may come before the first one has acted. */
const seatOn: Edit = (passenger, { seat, section, index, cellIndex }, { passengers, specialRequests, segmentId }) => {
  const isTaken = passengers.some(
    ({ id, selectedSeat }) => id !== passenger.id && selectedSeat?.seatNumber === seat.seatNumber,
  );
  const position = { sectionIndex: section, rowIndex: index, cellIndex };
  return isTaken ? passenger : moveTo(passenger, seat, position, bookedSeat(specialRequests, passenger, segmentId));
};

const seatAddBasketWorker = editSeat(seatOn);
const seatChangeItemWorker = editSeat(seatOn);
const seatDeleteItemWorker = editSeat(withoutSeat);
const seatGetExpectedBackWorker = editSeat((passenger, _, { passengers, sections }) => {
  const selectedSeat = proposedSeat(passengers, passenger, sections);
  return selectedSeat ? { ...passenger, selectedSeat } : passenger;
});

/** Brings the chosen seats into the booking: first gives back, then takes. */
export function* seatMapCallAddBatch(_doesGoBack?: boolean): SagaGenerator<SaveResult> {
  return yield* saveSeats(false);
}

/** The same at check-in, which then goes on with the passengers as they're seated. */
export function* seatMapCallAddBatchForCheckin(
  _doesGoBack?: boolean,
  checkAllSeatSelected?: boolean,
): SagaGenerator<SaveResult> {
  const { passengerBySegment } = yield* slice('ssr');
  if (checkAllSeatSelected && !checkAllSeatSelectedForPassengers(passengerBySegment)) {
    yield* put(showHideMainInfoModal(translate('checkin_seat_select_a_seat'), true, 'error'));
    return { error: true };
  }
  return yield* saveSeats(true);
}

function* saveSeats(atCheckin: boolean): SagaGenerator<SaveResult> {
  const { passengerBySegment, segmentList, specialRequests } = yield* slice('ssr');
  const { seatMapList } = yield* slice('seatmap');
  const { removed, added } = seatChanges({ passengerBySegment, segmentList, specialRequests, seatMapList }, atCheckin);
  const result = removed.length || added.length ? yield* exchangeSeats(removed, added, atCheckin) : undefined;
  // After a failed save, too: the booking was read again, and may hold the seats all the same
  if (atCheckin) yield* handToCheckin();
  return result;
}

const exchangeSeats = underLoader(function* (
  removed: SeatChoice[],
  added: SeatChoice[],
  atCheckin: boolean,
): SagaGenerator<SaveResult> {
  try {
    yield* changeSeats('deleteBatchSsr', removed);
    yield* changeSeats('addBatchSsr', added);
    // The answers about seats don't tell the price. At check-in, a booking that says nothing of a payment owes none.
    const booking = yield* readBooking();
    yield* showAnswer(atCheckin ? { ...booking, needPayment: booking.needPayment === true } : booking);
  } catch (failure) {
    const failed = yield* failSave(failure);
    yield* spawn(refreshSeatMaps, atCheckin ? CHECKIN_ACTION : undefined);
    return failed;
  }
});

function* changeSeats(change: 'addBatchSsr' | 'deleteBatchSsr', seats: SeatChoice[]) {
  if (!seats.length) return;
  const { key, conversationToken, memberToken, currency, language } = yield* callContext('ssr');
  const body = generateSeatMapRequest(seats);
  const send = apiService[change];
  const booking = yield* call(send, key, conversationToken, body, memberToken, currency, language);
  const { specialRequests = {} } = booking;
  // Nobody knows then whether they're booked
  if (change === 'addBatchSsr' && !Object.values(specialRequests).flat().length) throw new UnreadableAnswer();
  // Stands, whatever fails after it, and costs what its services do
  const { prices: former } = (yield* slice('ssr')).heldServices;
  const { newPriceBody: prices, totalAmount } = generatePriceDetailDataWithSpecialRequest(former, specialRequests);
  yield* put({ type: actionTypes.SSR_SET_HELD_SERVICES, payload: { specialRequests, prices, totalAmount } });
}

function* handToCheckin() {
  const { passengerBySegment, specialRequests } = yield* slice('ssr');
  yield* put({ type: actionTypes.CI_SET_SPECIAL_REQUESTS, payload: specialRequests });
  const [seated = []] = passengerBySegment;
  const { passengers } = yield* slice('checkin');
  const payload = passengers.map((passenger) => {
    const known = seated.find(({ id }) => id === passenger.id);
    // Whoever has given a seat back has none there, either. Travel documents stay: the services don't know them.
    const { selectedSeat: before, ...traveller } = passenger;
    if (known) return { ...traveller, ...known };
    // Nobody holds the seat that was proposed to whoever is left out
    const isTaken = seated.some(({ selectedSeat }) => selectedSeat?.seatNumber === before?.seatNumber);
    return before?.expectedSeat && isTaken ? seatless(passenger) : passenger;
  });
  yield* put({ type: actionTypes.CI_UPDATE_PASSENGERS, payload });
}

export function* seatMapWatcher() {
  yield* newest(actionTypes.GET_SEAT_MAP, getSeatMapWorker);
  yield* newest(actionTypes.SEAT_HANDLE_SELECTION, seatHandleSelectionWorker);
  yield* newest(actionTypes.SEAT_ADD_BASKET, seatAddBasketWorker);
  yield* newest(actionTypes.SEAT_DELETE_ITEM, seatDeleteItemWorker);
  yield* newest(actionTypes.SEAT_CHANGE_ITEM, seatChangeItemWorker);
  yield* newest(actionTypes.SEAT_GET_EXPECTED_BACK, seatGetExpectedBackWorker);
  yield* first(actionTypes.SEAT_ADD_BASKET_TO_SERVER, () => seatMapCallAddBatch());
  yield* first(actionTypes.SEAT_ADD_BASKET_TO_SERVER_FOR_CHECKIN, () => seatMapCallAddBatchForCheckin());
}
