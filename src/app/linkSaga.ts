import { buffers, eventChannel } from 'redux-saga';
import { call, take } from 'typed-redux-saga';
import { bkCancelReservation } from '../booking/search/cancelReservationSaga';
import { apiService } from '../gateway/apiService';
import { DOMAIN_URI_PREFIX } from '../gateway/serviceConfig';
import { links } from '../platform/links';
import { share } from '../platform/share';
import { actionTypes } from '../store/actionTypes';
import { contained } from '../store/contained';
import { put } from '../store/put';
import { slice } from '../store/slice';
import { currentScreen, openFlightSearch } from './deepNavigation';
import { screenRoutes } from './screenRoutes';
import {
  combineParamsWithBase,
  generateFlightNumberForShareLink,
  parserDirectionLink,
  type SharedBooking,
  searchOfLink,
} from './sharedLink';

const directionLinkHelper = () => eventChannel<string>(links.listen, buffers.expanding());

/** Takes the links that open the app for as long as it runs. */
export function* directionLinkListener() {
  const addresses = yield* call(directionLinkHelper);
  try {
    while (true) yield* followLink(yield* take(addresses));
  } finally {
    addresses.close();
  }
}

/** Leads to the search that a link holds. One that holds none gives up no booking. */
const followLink = contained(function* (address: string) {
  const isShort = address.startsWith(`${DOMAIN_URI_PREFIX}/`);
  const link = parserDirectionLink(isShort ? yield* call(apiService.followShortLink, address) : address);
  if (!link) return;
  const screen = yield* currentScreen();
  // Who leaves the payment page never learns whether the payment went through
  if (screen?.includes('PaymentWeb')) return;
  // There, the booking is paid or held: it's no longer the app's to cancel
  if (screen === screenRoutes.PAYMENT_RESULT_SCREEN)
    yield* put({ type: actionTypes.BK_SET_CONVERSATION_TOKEN, payload: 0 });

  const { portMatrix } = yield* slice('initial');
  const { x_conversation_token } = yield* slice('booking');
  const search = searchOfLink(link, portMatrix);
  if (!search && x_conversation_token) return;
  if (search) {
    yield* bkCancelReservation();
    yield* put({ type: actionTypes.BK_SET_PASSENGER_COUNT, payload: search.counts });
    yield* put({ type: actionTypes.FB_SET_DEEP_LINK_PARAMS, payload: search.params });
  }
  // The first run's questions come first; the search waits
  if (screen === screenRoutes.CONFIG_SCREEN) return;
  yield* call(openFlightSearch);
  yield* call(links.followed);
});

/** A short link to the flights that a booking holds */
export async function createDynamicLink(
  booking: SharedBooking,
  language: string,
  currency: string,
  flightNumbers: string,
): Promise<string> {
  const link = combineParamsWithBase(booking, language, currency, flightNumbers);
  return (await apiService.shortenLink({ link })).shortLink;
}

/** Offers the link to other apps. Where none was made yet, it makes one. */
export const openShareDialog = contained(function* ({ payload: { booking } }: { payload: { booking: SharedBooking } }) {
  const { dynamicLink } = yield* slice('firebase');
  const { defaultLanguage } = yield* slice('initial');
  const { selectedCurrency } = yield* slice('payment');
  const flightNumbers = generateFlightNumberForShareLink(booking.preInfoFlightList);
  const link =
    dynamicLink || (yield* call(createDynamicLink, booking, defaultLanguage, selectedCurrency, flightNumbers));
  yield* call(share, link);
});
