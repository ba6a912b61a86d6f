/**
 * Every action creator under its own name. A name that two modules export fails the type check. The set is whole: some
 * are called by no screen so far, and are meant to stay.
 */

export * from '../app/firebaseActions';
export * from '../app/initialActions';
export * from '../booking/bookingActions';
export * from '../booking/passengers/passengerActions';
export * from '../checkin/checkinActions';
export * from '../checkin/documents/apisActions';
export * from '../flightinfo/offices/pointsOfSaleActions';
export * from '../flightinfo/status/flightStatusActions';
export * from '../flightinfo/timetable/timetableActions';
export * from '../loyalty/loyaltyActions';
export * from '../manage/manageBookingActions';
export * from '../services/baggage/baggageActions';
export * from '../services/flow/ssrActions';
export * from '../services/items/itemActions';
export * from '../services/seats/seatMapActions';
export * from '../trip/dates/datePickerActions';
export * from '../trip/payment/paymentActions';
export * from '../trip/ports/portActions';
export * from '../trip/prices/summaryActions';
