import { call, select } from 'typed-redux-saga';
import type { BookingRecord } from '../../gateway/bookingRecord';
import { analytics } from '../../platform/analytics';
import { type ActionType, actionTypes } from '../../store/actionTypes';
import { contained } from '../../store/contained';
import type { RootState } from '../../store/rootReducer';
import { newest } from '../../store/watch';
import { getRoutesFromFlightData, getSubProductsFromFlightData } from './purchaseEvent';

type Event = [name: string, parameters?: Record<string, unknown>];

// biome-ignore lint/suspicious/noExplicitAny: each action has its own payload
type Row = [type: ActionType, eventOf: (payload: any, state: RootState) => Event | undefined];

type Purchase = { flightData: Pick<BookingRecord, 'flights' | 'specialRequests'> };
type Member = { membershipId?: { value: string } };

/** What an action tells the airline's statistics, if anything */
const events: Row[] = [
  [
    actionTypes.FB_ANALYTICS_EMIT_PURCHASE_EVENT,
    ({ flightData }: Purchase, { payment, initial }) => [
      'purchase',
      {
        value: payment.totalAmount,
        items: getSubProductsFromFlightData(flightData),
        currency: payment.selectedCurrency || initial.defaultCurrency.code,
        item_list_name: getRoutesFromFlightData(flightData),
      },
    ],
  ],
  [
    actionTypes.FB_ANALYTICS_EMIT_LOGIN_EVENT,
    ({ membershipId }: Member) => membershipId && ['login', { method: membershipId.value }],
  ],
  [
    actionTypes.FB_ANALYTICS_EMIT_SIGN_UP_EVENT,
    ({ membershipId }: Member) => membershipId && ['sign_up', { method: membershipId.value }],
  ],
  [actionTypes.FB_ANALYTICS_EMIT_CHANGE_FLIGHT_EVENT, () => ['change_flight_success']],
  [actionTypes.FB_ANALYTICS_EMIT_CANCEL_FLIGHT_EVENT, () => ['cancel_flight_success']],
  [actionTypes.FB_ANALYTICS_EMIT_CHECKIN_SUCCESS_EVENT, () => ['checkin_success']],
  [actionTypes.FB_ANALYTICS_EMIT_BOOKING_ROUTE_SELECTION_EVENT, ({ route }) => ['booking_route_selection', { route }]],
  [actionTypes.FB_ANALYTICS_EMIT_BOOKING_DATE_SELECTION_EVENT, ({ date }) => ['booking_date_selection', { date }]],
  [
    actionTypes.FB_ANALYTICS_EMIT_AVAILABILITY_FARE_SELECTION_EVENT,
    ({ fareType }) => ['availability_fare_selection', { fareType }],
  ],
  [
    actionTypes.FB_ANALYTICS_EMIT_AVAILABILITY_BUNDLE_SELECTION_EVENT,
    ({ bundleType }) => ['availability_bundle_selection', { bundleType }],
  ],
  [
    actionTypes.FB_ANALYTICS_EMIT_CLICK_EVENT,
    ({ eventKey }) => (eventKey && typeof eventKey === 'string' ? [eventKey] : undefined),
  ],
];

/** Whether events arrive, the traveller never notices. */
export function* analyticsWatcher() {
  for (const [type, eventOf] of events)
    yield* newest(
      type,
      contained(function* ({ payload }: { payload: unknown }) {
        const event = eventOf(payload, yield* select((state: RootState) => state));
        if (event) yield* call(analytics.logEvent, ...event);
      }),
    );
}
