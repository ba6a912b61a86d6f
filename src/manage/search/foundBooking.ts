import { call } from 'typed-redux-saga';
import { apiService } from '../../gateway/apiService';
import { UnreadableAnswer } from '../../gateway/GatewayError';
import { callContext } from '../../store/callContext';
import { orAsGuest } from '../../store/orAsGuest';
import { slice } from '../../store/slice';
import { useBookingCurrency } from '../../trip/payment/useBookingCurrency';

/** The booking that was found, as its conversation holds it. After what was paid or changed, nobody hears of a failure. */
export const readFoundBooking = orAsGuest(function* () {
  const { key, conversationToken, memberToken, currency, language } = yield* callContext('manageBooking');
  const booking = yield* call(apiService.getBooking, key, conversationToken, memberToken, currency, language);
  // It would take the flights from a result that shows them already
  if (!booking.flights?.length) throw new UnreadableAnswer();
  return booking;
});

/** The same at today's price, in its own currency */
export function* priceFoundBooking() {
  const { bookingId, surname, retrieveData } = yield* slice('manageBooking');
  yield* useBookingCurrency(retrieveData);
  const { key, conversationToken, memberToken, currency, language } = yield* callContext('manageBooking');
  const body = { bookingId: bookingId.toUpperCase(), surname: surname.toUpperCase(), recalculate: true };
  const { getBookingByPnrAndSurname: read } = apiService;
  const { data } = yield* call(read, key, body, memberToken, currency, language, conversationToken);
  if (!data.flights?.length) throw new UnreadableAnswer();
  // A booking that owed nothing may have named none before
  yield* useBookingCurrency(data);
  return data;
}
