import { records } from './callResults';
import type { BoardingPassRecord, CheckinPassenger, CheckinSegment } from './checkinRecords';
import type { GatewayResponse } from './GatewayError';
import { readAs, type Sample } from './readAs';

/** What check-in answers is kept, or goes back to the airline, as it came, but for the texts that all screens draw. */
const withTexts =
  <Item extends object>(texts: Partial<Sample<Item>>) =>
  (response: GatewayResponse<Item[]>): Item[] =>
    records<Item>()(response).map((entry) => readAs(texts, entry) as Item);

export const checkinPassengers = withTexts<CheckinPassenger>({ givenName: '', surname: '' });

export const checkinFlights = withTexts<CheckinSegment>({
  depPort: '',
  arrPort: '',
  depDateTime: '',
  airline: '',
  flightNumber: '',
});

export const boardingPasses = withTexts<BoardingPassRecord>({ passengerName: '', bookingId: '', seatName: '' });
