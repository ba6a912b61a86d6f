import { all, call, delay, join, race, type SagaGenerator, spawn, take } from 'typed-redux-saga';
import { apiService } from '../../gateway/apiService';
import type { ExtraCharges } from '../../gateway/availabilityRecords';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { callContext } from '../../store/callContext';
import { contained } from '../../store/contained';
import type { Navigation } from '../../store/navigationRef';
import { orAsGuest } from '../../store/orAsGuest';
import { put } from '../../store/put';
import { screenRoutes } from '../../store/screenRoutes';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { chosenFare } from '../../trip/flights/chosenFlight';
import { setEntry } from '../../trip/flights/setEntry';
import { changeShownFlight, updateSelectedRow } from '../../trip/flights/shownFlight';
import { updateJourneyListWithBundleCMS } from '../bundles/bundleTexts';
import { preparePreInfo } from '../review/preInformationSaga';
import { tellLostFlight } from '../search/searchFlightsSaga';
import { generateExtraChargesRequest } from './bookingRequests';
import { citiesOf } from './legs';

/** A flight at one of its fares: with bundles to choose from, these come next. */
export function* selectFlight({ payload: { index, fareTypeIndex, navigation } }: AppAction<'BK_FLIGHT_SELECTED'>) {
  const { screenIndex: leg, tripType, scrollerLoading, ...booking } = yield* slice('booking');
  // A second press in a row, or one on a flight that has just gone
  if (!navigation.isFocused() || scrollerLoading[leg]) return;

  const { cmsBundleData } = yield* slice('initial');
  const flights = setEntry(booking.flightSelectionIndexList, leg, index);
  const unmarked = updateSelectedRow(booking.journeyList, booking.flightSelectionIndexList, leg);
  const isMarked = leg > 0 || tripType === 'ONE_WAY';
  const { updatedJourneyListWithBundleCMS: journeyList, hasPackagesField } = updateJourneyListWithBundleCMS(
    changeShownFlight(unmarked, leg, index, (option) => ({ ...option, selected: isMarked })),
    leg,
    cmsBundleData,
    fareTypeIndex,
    flights,
  );
  yield* put({ type: actionTypes.BK_SET_FLIGHT_SELECTION_INDEX, payload: flights });
  yield* put({
    type: actionTypes.BK_UPDATE_FARE_INDEX_LIST,
    payload: setEntry(booking.fareIndexList, leg, fareTypeIndex),
  });
  yield* put({ type: actionTypes.BK_SET_JOURNEY_LIST, payload: journeyList });

  const { journeys, currentIndex } = journeyList[leg];
  if (journeys[currentIndex].showBundleSelection && hasPackagesField) {
    const fareType = fareTypeIndex === 0 ? 'Promo' : 'Regular';
    navigation.navigate(screenRoutes.BUNDLE_SCREEN, {
      ...citiesOf({ tripType, screenIndex: leg }, yield* slice('port')),
      fareType,
    });
    return;
  }
  yield* put({ type: actionTypes.BK_UPDATE_BUNDLE_INDEX_LIST, payload: setEntry(booking.bundleIndexList, leg, 0) });
  if (yield* isLastLeg()) yield* behindLoader(() => showChoice(navigation));
  else yield* put({ type: actionTypes.BK_SHOW_NEXT_FLIGHT_SELECTION_SCREEN, payload: navigation });
}

/** Milliseconds until a closing screen is out of the way of the next one */
const CLOSING = 500;

export function* selectBundle({ payload: { index, navigation } }: AppAction<'BK_BUNDLE_SELECTED'>) {
  // The traveller has just gone back
  if (!navigation.isFocused()) return;
  const { screenIndex: leg, ...booking } = yield* slice('booking');
  yield* put({ type: actionTypes.BK_UPDATE_BUNDLE_INDEX_LIST, payload: setEntry(booking.bundleIndexList, leg, index) });
  navigation.pop();
  // Another day was pressed while the bundles were opening
  if (!chosenFare(booking, leg)) {
    yield* tellLostFlight();
    return;
  }
  yield* behindLoader(function* () {
    if (yield* isLastLeg()) {
      yield* showChoice(navigation, CLOSING);
    } else {
      yield* delay(CLOSING);
      yield* put({ type: actionTypes.BK_SHOW_NEXT_FLIGHT_SELECTION_SCREEN, payload: navigation });
    }
  });
}

/** Back from the bundles: the flight has to be chosen again. */
export function* closeBundleScreen({ payload: { navigation } }: AppAction<'BK_HANDLE_BUNDLE_SCREEN_CLOSE'>) {
  // A bundle has just been selected
  if (!navigation.isFocused()) return;
  const { screenIndex: leg, journeyList, fareIndexList, flightSelectionIndexList } = yield* slice('booking');
  yield* put({
    type: actionTypes.BK_SET_JOURNEY_LIST,
    payload: updateSelectedRow(journeyList, flightSelectionIndexList, leg),
  });
  yield* put({ type: actionTypes.PAY_SHOW_PAYMENT_FOOTER, payload: false });
  yield* put({
    type: actionTypes.BK_HANDLE_BUNDLE_SCREEN_CLOSE_UPDATE_LIST,
    payload: {
      fareIndexList: setEntry(fareIndexList, leg, -1),
      flightSelectionIndexList: setEntry(flightSelectionIndexList, leg, -1),
    },
  });
  navigation.pop();
}

/** The next leg's flights, of which none is chosen any more */
export function* showNextFlightSelectionScreen({
  payload: navigation,
}: AppAction<'BK_SHOW_NEXT_FLIGHT_SELECTION_SCREEN'>) {
  const { screenIndex, tripType, journeyList, flightSelectionIndexList } = yield* slice('booking');
  const leg = screenIndex + 1;
  yield* put({
    type: actionTypes.BK_SET_JOURNEY_LIST,
    payload: updateSelectedRow(journeyList, flightSelectionIndexList, leg),
  });
  yield* put({
    type: actionTypes.BK_SET_FLIGHT_SELECTION_INDEX,
    payload: setEntry(flightSelectionIndexList, leg, -1),
  });
  yield* put({ type: actionTypes.PAY_SHOW_PAYMENT_FOOTER, payload: false });
  yield* put({
    type: actionTypes.BK_SET_SELECT_TYPE_AND_SCREEN_INDEX,
    payload: { selectionType: tripType === 'ROUND_TRIP' ? 'arr' : 'dep', screenIndex: leg },
  });
  // `navigate` would stay on this leg's screen, which has the same name
  const params = citiesOf({ tripType, screenIndex: leg }, yield* slice('port'));
  navigation.push(screenRoutes.SELECT_FLIGHT_SCREEN, params);
}

/** A leg's flights have left the screen: the leg before it is chosen again. */
export function* handleSelectScreenBackPress() {
  const { screenIndex, tripType, pnrReferenceId } = yield* slice('booking');
  // They also leave when the booking is made, which is about all legs
  if (pnrReferenceId) return;
  if (screenIndex > 0) {
    yield* put({ type: actionTypes.BK_UPDATE_SCREEN_INDEX, payload: screenIndex - 1 });
    yield* put({ type: actionTypes.PAY_SHOW_PAYMENT_FOOTER, payload: false });
  }
  if (tripType === 'ROUND_TRIP') yield* put({ type: actionTypes.BK_SET_SELECTION_TYPE, payload: 'dep' });
}

export function* handleSelectScreenContinue({
  payload: navigation,
}: AppAction<'BK_HANDLE_CONTINUE_BUTTON_FOR_SELECT_SCREEN'>) {
  yield* put({ type: actionTypes.BK_RESERVATION_BOOKING_CREATE, payload: navigation });
}

/** Milliseconds. These charges are small, and everybody waits for them. */
const CHARGES_PATIENCE = 5000;

/**
 * What the airline takes besides the fares. Where that can't be found out in time, the flights are shown without it. An
 * answer that comes late still puts their price right.
 */
export function* getExtraCharges() {
  const { flightSelectionIndexList: chosen } = yield* slice('booking');
  const asked = yield* spawn(askExtraCharges);
  const { isLate, charges } = yield* race({ charges: join(asked), isLate: delay(CHARGES_PATIENCE) });
  yield* priceChoice(charges);
  yield* put({ type: actionTypes.PAY_SHOW_PAYMENT_FOOTER, payload: true });
  if (!isLate) return;
  yield* spawn(function* () {
    const lateCharges = yield* join(asked);
    const { flightSelectionIndexList, pnrReferenceId } = yield* slice('booking');
    // A booking has a price of its own
    if (lateCharges && flightSelectionIndexList === chosen && !pnrReferenceId) yield* priceChoice(lateCharges);
  });
}

const priceChoice = (totalAmount: ExtraCharges['totalAmount'] = { currency: '', value: 0, redeemedMiles: 0 }) =>
  put({ type: actionTypes.PAY_SET_SELECTED_FLIGHT_PRICES, payload: { extraChargesResponse: { totalAmount } } });

const askExtraCharges = contained(
  orAsGuest(function* () {
    const { key, conversationToken, memberToken, currency, language } = yield* callContext('booking');
    const fares = generateExtraChargesRequest(yield* slice('booking'));
    const { getAvailabilityExtraCharges } = apiService;
    const [charges] = yield* call(
      getAvailabilityExtraCharges,
      key,
      conversationToken,
      fares,
      memberToken,
      currency,
      language,
    );
    return charges.totalAmount;
  }),
);

/** All that is chosen, with its price. A screen may still have to close. */
function* showChoice(navigation: Navigation, closing = 0) {
  yield* all([call(getExtraCharges), call(preparePreInfo), delay(closing)]);
  navigation.navigate(screenRoutes.PRE_INFORMATION_SCREEN);
}

/** Who leaves the flights meanwhile, or has pressed another day or flight right after, isn't led on any more. */
function* behindLoader(step: () => SagaGenerator<void>) {
  yield* race([
    call(underLoader(step)),
    take([
      actionTypes.BK_HANDLE_BACK_PRESS_FOR_SELECT_SCREEN,
      actionTypes.BK_FLIGHT_SEARCH,
      actionTypes.BK_CALENDAR_VIEW_SELECT_DATE,
      actionTypes.BK_FLIGHT_SELECTED,
    ]),
  ]);
}

function* isLastLeg() {
  const { screenIndex, journeyList } = yield* slice('booking');
  return screenIndex + 1 === journeyList.length;
}
