import type { BookingRecord } from './bookingRecord';

const reference = ['bookingId', 'pnrReferenceId'] as const;
const price = ['needPayment', 'priceOverview', 'priceDetails'] as const;
const services = ['specialRequests', ...price] as const;

/**
 * The parts of a booking that each call answers. None tells all of it, and what an airline sends beyond these may be
 * missing tomorrow: whoever needs another part asks a call that has it.
 */
export const bookingParts = {
  createBooking: [...reference, 'ticketTimeLimit', 'bookingCreateDate', 'flights', 'passengers', ...services],
  modifyBooking: [...price, 'insurance'],
  getBooking: [...reference, 'flights', 'passengers', 'contacts', 'specialRequests'],
  getBookingByPnrAndSurname: [...reference, 'flights', 'passengers', ...services, 'packages', 'insurance'],
  getManageBooking: [
    ...reference,
    'needPayment',
    'priceOverview',
    'ticketTimeLimit',
    'flights',
    'passengers',
    'contacts',
    'specialRequests',
    'manageBookingActions',
  ],
  reissuePnr: ['bookingId', 'flights', 'priceOverview', 'refundPriceOverview'],
  cancelBooking: ['passengers'],
  modifySsr: services,
  deleteSsr: services,
  // A batch of seats has no price
  addBatchSsr: services,
  deleteBatchSsr: services,
  postInsurance: [...services, 'insurance'],
} as const satisfies Record<string, readonly (keyof BookingRecord)[]>;

export type BookingAnswer<Call extends keyof typeof bookingParts> = Pick<
  BookingRecord,
  (typeof bookingParts)[Call][number]
>;

export type BookingPrice = Pick<BookingRecord, (typeof price)[number]>;

/** The one answer that tells both what is booked and what is owed */
export type PricedBooking = BookingAnswer<'getBookingByPnrAndSurname'>;
