import { appConstants } from '../../app/appConstants';
import type { DeepLinkParams } from '../../app/messages/sharedLink';
import { actionTypes } from '../../store/actionTypes';
import { put } from '../../store/put';
import { reportedAs } from '../../store/reportedAs';
import { slice } from '../../store/slice';
import { readDate } from '../../ui/dateUtils';
import { setDate } from '../dates/dateSaga';
import { bkCancelReservation } from './cancelReservationSaga';
import { checkIfDatesValid } from './checkIfDatesValid';
import { chooseRoute } from './chooseRoute';

const { TARGET_FLOW_TYPES, TRIP_TYPES, DEEP_LINK_TRIP_TYPES } = appConstants;

/** Links and notifications have words of their own. */
const tripTypes = new Map<string | undefined, 'ONE_WAY' | 'ROUND_TRIP'>([
  [DEEP_LINK_TRIP_TYPES.ONE_WAY, 'ONE_WAY'],
  [DEEP_LINK_TRIP_TYPES.ROUND_TRIP, 'ROUND_TRIP'],
  [TRIP_TYPES.ONE_WAY, 'ONE_WAY'],
  [TRIP_TYPES.ROUND_TRIP, 'ROUND_TRIP'],
]);

/** Fills the form with what a link or a notification has left, once. Where that can't be flown, the form begins anew. */
export const populateFromDeepLink = reportedAs('Booking/Update from deepLinking', function* () {
  const { deepLinkParams } = yield* slice('firebase');
  if (Object.keys(deepLinkParams).length === 0) return;
  yield* put({ type: actionTypes.FB_SET_DEEP_LINK_PARAMS, payload: {} });

  const wish = readWish(deepLinkParams);
  const { portMatrix } = yield* slice('initial');
  const departure = portMatrix.find(({ port }) => port === wish?.from);
  if (!wish || !departure?.arrPorts.some(({ port }) => port === wish.to)) {
    yield* bkCancelReservation();
    return;
  }

  yield* chooseRoute(departure, wish.to);
  yield* put({ type: actionTypes.BK_SET_PASSENGER_SELECTION_VISIBILITY, payload: false });
  const { tripType: flightType, date } = wish;
  yield* setDate({ payload: { date, flightType, type: 'external', screen: 'BOOKING' } });
});

/** Nothing, unless it's a whole search whose days are still to come */
function readWish({ targetflow, firstparam, secondparam, thirdparam, fourthparam, fifthparam }: DeepLinkParams) {
  const tripType = tripTypes.get(firstparam);
  const isComplete = targetflow === TARGET_FLOW_TYPES.BOOKING && secondparam && thirdparam && fourthparam;
  if (!tripType || !isComplete || (tripType === 'ONE_WAY') === Boolean(fifthparam)) return undefined;
  if (!checkIfDatesValid(fourthparam, fifthparam)) return undefined;
  const isBackFirst = fifthparam && readDate(fifthparam, 'DD-MM-YYYY').isBefore(readDate(fourthparam, 'DD-MM-YYYY'));
  if (isBackFirst) return undefined;
  return { tripType, from: secondparam, to: thirdparam, date: { startDate: fourthparam, endDate: fifthparam } };
}
