/*
 * Turns store actions whose type begins with FB_ANALYTICS_ into calls of analytics.logEvent. The
 * table gives each such type a function of the payload and the whole state, which answers with a
 * name and perhaps parameters, or with something falsy when there is nothing to tell. The watcher
 * goes through the table's keys, so an entry there is all that a new event needs to be heard.
 */
import { call } from 'typed-redux-saga';
import { analytics } from '../../platform/analytics';
import type { AppAction } from '../../store/appAction';
import { contained } from '../../store/contained';
import type { RootState } from '../../store/rootReducer';
import { select } from '../../store/select';
import { newest } from '../../store/watch';
import { getRoutesFromFlightData, getSubProductsFromFlightData } from './purchaseEvent';

type Event = [name: string, parameters?: Record<string, unknown>];

/**
 * The table is mapped over this union, so an action type with this prefix but no entry there
 * doesn't compile.
 */
type Told = Extract<AppAction['type'], `FB_ANALYTICS_${string}`>;

/** What an action tells the airline's statistics, if anything */
const events: { [Type in Told]: (payload: AppAction<Type>['payload'], state: RootState) => Event | undefined } = {
  // The payload brings only the flights. Amount and currency are read from the state when the
  // event is handled, so payment must still hold them by then.
  FB_ANALYTICS_EMIT_PURCHASE_EVENT: ({ flightData }, { payment, initial }) => [
    'purchase',
    {
      value: payment.totalAmount,
      items: getSubProductsFromFlightData(flightData),
      currency: payment.selectedCurrency || initial.defaultCurrency.code,
      item_list_name: getRoutesFromFlightData(flightData),
    },
  ],
  // Without a membershipId the && hands on the falsy value itself, and nothing is logged.
  FB_ANALYTICS_EMIT_LOGIN_EVENT: ({ membershipId }) => membershipId && ['login', { method: membershipId.value }],
  FB_ANALYTICS_EMIT_SIGN_UP_EVENT: ({ membershipId }) => membershipId && ['sign_up', { method: membershipId.value }],
  FB_ANALYTICS_EMIT_CHANGE_FLIGHT_EVENT: () => ['change_flight_success'],
  FB_ANALYTICS_EMIT_CANCEL_FLIGHT_EVENT: () => ['cancel_flight_success'],
  FB_ANALYTICS_EMIT_CHECKIN_SUCCESS_EVENT: () => ['checkin_success'],
  FB_ANALYTICS_EMIT_BOOKING_ROUTE_SELECTION_EVENT: ({ route }) => ['booking_route_selection', { route }],
  FB_ANALYTICS_EMIT_BOOKING_DATE_SELECTION_EVENT: ({ date }) => ['booking_date_selection', { date }],
  FB_ANALYTICS_EMIT_AVAILABILITY_FARE_SELECTION_EVENT: ({ fareType }) => ['availability_fare_selection', { fareType }],
  FB_ANALYTICS_EMIT_AVAILABILITY_BUNDLE_SELECTION_EVENT: ({ bundleType }) => [
    'availability_bundle_selection',
    { bundleType },
  ],
  FB_ANALYTICS_EMIT_CLICK_EVENT: ({ eventKey }) => (eventKey ? [eventKey] : undefined),
};

/** Whether events arrive, the traveller never notices. */
const tell = <Type extends Told>(type: Type) =>
  newest(
    type,
    contained(function* ({ payload }: AppAction<Type>) {
      const event = events[type](payload, yield* select((state) => state));
      // An event without parameters is a tuple of one, so logEvent then gets the name alone.
      if (event) yield* call(analytics.logEvent, ...event);
    }),
  );

export function* analyticsWatcher() {
  for (const type of Object.keys(events)) yield* tell(type as Told);
}
