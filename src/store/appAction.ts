import type { FirebasePayloads } from '../app/firebaseActions';
import type { InitialPayloads } from '../app/initialActions';
import type { BookingPayloads } from '../booking/bookingActions';
import type { PassengerPayloads } from '../booking/passengers/passengerActions';
import type { CheckinPayloads } from '../checkin/checkinActions';
import type { ApisPayloads } from '../checkin/documents/apisActions';
import type { PointsOfSalePayloads } from '../flightinfo/offices/pointsOfSaleActions';
import type { FlightStatusPayloads } from '../flightinfo/status/flightStatusActions';
import type { TimetablePayloads } from '../flightinfo/timetable/timetableActions';
import type { LoyaltyPayloads } from '../loyalty/loyaltyActions';
import type { ManageBookingPayloads } from '../manage/manageBookingActions';
import type { PushMessage } from '../platform/push';
import type { BaggagePayloads } from '../services/baggage/baggageActions';
import type { SsrPayloads } from '../services/flow/ssrActions';
import type { ItemPayloads } from '../services/items/itemCreators';
import type { SeatMapPayloads } from '../services/seats/seatMapActions';
import type { DatePickerPayloads } from '../trip/dates/datePickerActions';
import type { PaymentPayloads } from '../trip/payment/paymentActions';
import type { PortPayloads } from '../trip/ports/portActions';
import type { SummaryPayloads } from '../trip/prices/summaryActions';
import type { ActionType } from './actionTypes';
import type { ErrorPayloads } from './errorSaga';
import type { Slices } from './rootReducer';
import type { PayloadsOf } from './sliceReducer';

/**
 * What the workflows' actions carry. A new one takes a line in its feature's table, which stands before the creators:
 * `CI_PERFORM_CHECKIN: Navigation;`, or `undefined` if it carries nothing. What a slice stores is typed by the slice.
 * Creators, `put`, `newest` and `first` know it from here; a handler takes `AppAction<'CI_PERFORM_CHECKIN'>`.
 */
interface Handled
  extends ApisPayloads,
    BaggagePayloads,
    BookingPayloads,
    CheckinPayloads,
    DatePickerPayloads,
    ErrorPayloads,
    FirebasePayloads,
    FlightStatusPayloads,
    InitialPayloads,
    ItemPayloads,
    LoyaltyPayloads,
    ManageBookingPayloads,
    PassengerPayloads,
    PaymentPayloads,
    PointsOfSalePayloads,
    PortPayloads,
    SeatMapPayloads,
    SsrPayloads,
    SummaryPayloads,
    TimetablePayloads {}

type AllOf<Union> = (Union extends unknown ? (each: Union) => void : never) extends (all: infer All) => void
  ? All
  : never;

/** Refuses a key that is no action's type. */
type Known<Table extends { [Type in Exclude<keyof Table, ActionType>]: never }> = Table;

type Payloads = AllOf<{ [Key in keyof Slices]: PayloadsOf<Slices[Key]> }[keyof Slices]> & Known<Handled>;

/** An action that a slice answers without reading it carries nothing, unless a table says what. */
type PayloadOf<Type extends keyof Payloads> = Type extends keyof Handled
  ? Payloads[Type]
  : unknown extends Payloads[Type]
    ? undefined
    : Payloads[Type];

type Carrying<Type, Payload> = undefined extends Payload
  ? { type: Type; payload?: Payload }
  : { type: Type; payload: Payload };

type Actions = { [Type in keyof Payloads]: Carrying<Type, PayloadOf<Type>> } & {
  /** A push message that arrived while no screen was shown comes outside the payload. */
  FB_INSERT_NOTIFICATION: {
    type: 'FB_INSERT_NOTIFICATION';
    remoteMessageFromBack: PushMessage;
    onRecorded?: () => void;
  };
};

/** What is dispatched, or with a type, the action of this type: `AppAction<'BK_FLIGHT_SELECTED'>`. */
export type AppAction<Type extends keyof Actions = keyof Actions> = Actions[Type];
