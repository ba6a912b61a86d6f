import { all, call } from 'typed-redux-saga';
import { apiService } from '../../gateway/apiService';
import { generateSegmentListWithAvailSsr } from '../../services/flow/segmentLists';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { appConstants } from '../../store/appConstants';
import { callContext } from '../../store/callContext';
import { put } from '../../store/put';
import { screenRoutes } from '../../store/screenRoutes';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { newest } from '../../store/watch';
import { buildSummaryPassengers } from '../../trip/travellers/buildSummaryPassengers';
import { priceFoundBooking, readFoundBooking } from '../search/foundBooking';
import { handToServices } from '../services/addServicesSaga';

/** The free seats that a fare's bundle holds, flight by flight. Nothing in the app opens this yet but its action. */
export function* bundleWatcher() {
  yield* newest(actionTypes.MBK_NAVIGATE_MANAGE_BUNDLE, openBundle);
  yield* newest(actionTypes.MBK_MANAGE_BUNDLE, loadBundle);
  yield* newest(actionTypes.MBK_MANAGE_BUNDLE_FLIGHT_SELECTION, openSeats);
}

function* openBundle({ payload: { navigation } }: AppAction<'MBK_NAVIGATE_MANAGE_BUNDLE'>) {
  yield* put({ type: actionTypes.MBK_RESET_MANAGE_BUNDLE_LIST });
  // What was chosen in another booking may name no flight of this one
  yield* put({ type: actionTypes.MBK_SET_BUNDLE_SELECTED_FLIGHT_INDEX, payload: -1 });
  navigation.navigate(screenRoutes.MANAGE_BUNDLE_NAVIGATION);
}

/** How much of the bundle is chosen, each time the flights show */
const loadBundle = underLoader(function* () {
  const { booking, offers } = yield* all({ booking: call(priceFoundBooking), offers: call(readOffers) });
  const { flights, specialRequests = {}, passengers } = booking;
  const segmentList = generateSegmentListWithAvailSsr(flights, specialRequests, offers, passengers);
  yield* handToServices(booking, segmentList);
  yield* put({ type: actionTypes.MBK_SET_MANAGE_BUNDLE_SEGMENT_LIST, payload: { segmentList } });
  // The booking's details list the chosen seats, too
  yield* put({
    type: actionTypes.MBK_SET_PASSENGERLIST_WITH_SSR_DATA,
    payload: buildSummaryPassengers(booking, segmentList, passengers),
  });
});

function* readOffers() {
  const { key, conversationToken, currency, language } = yield* callContext('manageBooking');
  return yield* call(apiService.getSsrs, key, conversationToken, false, currency, language);
}

/** From the chosen flight to its seats */
const openSeats = underLoader(function* ({ payload: navigation }: AppAction<'MBK_MANAGE_BUNDLE_FLIGHT_SELECTION'>) {
  const { manageBundleSegmentList, manageBundleSelectedFlightIndex } = yield* slice('manageBooking');
  const segment = manageBundleSegmentList[manageBundleSelectedFlightIndex];
  if (!segment) return;
  yield* handToServices(yield* readFoundBooking(), [segment]);
  const { MANAGE_BUNDLE_ACTION: actionType } = appConstants;
  yield* put({ type: actionTypes.SSR_GET_AVAILABLE_SSR, payload: { navigation, actionType } });
});
