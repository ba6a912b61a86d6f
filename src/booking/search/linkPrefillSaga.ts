import { call } from 'typed-redux-saga';
import { links } from '../../platform/links';
import { actionTypes } from '../../store/actionTypes';
import { put } from '../../store/put';
import { reportedAs } from '../../store/reportedAs';
import { slice } from '../../store/slice';
import { setDate } from '../../trip/dates/dateSaga';
import { bkCancelReservation } from './cancelReservationSaga';
import { chooseRoute } from './chooseRoute';
import { readWish } from './readWish';

/** Fills the form with what a link or a notification has left, once. Where that can't be flown, the form begins anew. */
export const populateFromDeepLink = reportedAs('Booking/Update from deepLinking', function* () {
  const { deepLinkParams } = yield* slice('firebase');
  if (Object.keys(deepLinkParams).length === 0) return;
  yield* put({ type: actionTypes.FB_SET_DEEP_LINK_PARAMS, payload: {} });
  // It may have waited through the first run
  yield* call(links.followed);

  const { portMatrix } = yield* slice('initial');
  const wish = readWish(deepLinkParams, portMatrix);
  if (!wish) {
    // What has become outdated on its way costs nobody a booking
    if (!(yield* slice('booking')).x_conversation_token) yield* bkCancelReservation();
    return;
  }

  const { counts } = deepLinkParams;
  if (counts) yield* put({ type: actionTypes.BK_SET_PASSENGER_COUNT, payload: counts });
  yield* chooseRoute(wish.departure, wish.to);
  yield* put({ type: actionTypes.BK_SET_PASSENGER_SELECTION_VISIBILITY, payload: false });
  const { tripType: flightType, date } = wish;
  yield* setDate({ payload: { date, flightType, type: 'external', screen: 'BOOKING' } });
});
