import { buffers, eventChannel } from 'redux-saga';
import { call, take } from 'typed-redux-saga';
import { cancelAllReservations } from '../../booking/search/cancelReservationSaga';
import { apiService } from '../../gateway/apiService';
import { DOMAIN_URI_PREFIX } from '../../gateway/serviceConfig';
import { links } from '../../platform/links';
import { share } from '../../platform/share';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { callContext } from '../../store/callContext';
import { contained } from '../../store/contained';
import { put } from '../../store/put';
import { select } from '../../store/select';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import {
  currentScreen,
  isBusy,
  isFirstRun,
  isPaying,
  openFlightSearch,
  openFlightSearchAbove,
} from '../flows/deepNavigation';
import { bookingsInProgress } from '../flows/flowsBeneath';
import { isErrandOpen } from '../flows/openScreens';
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

const isShort = (address: string): boolean => address.startsWith(`${DOMAIN_URI_PREFIX}/`);

/** Leads to the search that a link holds. */
const followLink = contained(function* (address: string) {
  // Other addresses open the app, too
  if (!isShort(address) && !parserDirectionLink(address)) return;
  if (isPaying(yield* currentScreen())) {
    // Nor does it open when the app starts itself afresh
    yield* call(links.followed);
    return;
  }

  const isBookingOnly = !isErrandOpen() && !(yield* select(isBusy));
  // Nothing is begun meanwhile that the search would then throw away
  const mayOpen = yield* underLoader(takeSearch)(address, isBookingOnly);
  // The first run's questions come first: the search waits until the traveller opens the form
  if (!mayOpen || isFirstRun()) return;
  if (isBookingOnly) yield* call(openFlightSearch);
  else yield* openFlightSearchAbove();
  yield* call(links.followed);
});

/**
 * Keeps a link's search for the form, and tells whether that may open. It takes the place of a booking, and opens above
 * all other errands. A link without a search opens nothing over either.
 */
const takeSearch = contained(function* (address: string, isBookingOnly: boolean) {
  const link = parserDirectionLink(isShort(address) ? yield* call(apiService.followShortLink, address) : address);
  if (!link) return false;
  const { portMatrix } = yield* slice('initial');
  const search = searchOfLink(link, portMatrix);
  if (!search && (!isBookingOnly || isFirstRun() || (yield* bookingsInProgress()).length > 0)) {
    // Nor later, when the app starts itself afresh
    yield* call(links.followed);
    return false;
  }
  // Nothing of an earlier search stays in the form
  if (isBookingOnly) yield* cancelAllReservations();
  if (search) yield* put({ type: actionTypes.FB_SET_DEEP_LINK_PARAMS, payload: search });
  return true;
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
export const openShareDialog = contained(function* ({ payload: { booking } }: AppAction<'SHARE_DYNAMIC_LINKS'>) {
  const { dynamicLink } = yield* slice('firebase');
  if (dynamicLink) {
    yield* call(share, dynamicLink);
    return;
  }
  const link = yield* underLoader(makeLink)(booking);
  if (link) yield* call(share, link);
});

/** The link to the flights that were chosen last, if the service answers */
export const makeLink = contained(function* (booking: SharedBooking) {
  const { language, currency } = yield* callContext();
  const flightNumbers = generateFlightNumberForShareLink(booking.preInfoFlightList);
  return yield* call(createDynamicLink, booking, language, currency, flightNumbers);
});
