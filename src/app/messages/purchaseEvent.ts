import type { BookingRecord } from '../../gateway/bookingRecord';
import { appConstants } from '../appConstants';

/** "TUN - CDG | CDG - TUN" */
export const getRoutesFromFlightData = ({ flights = [] }: Partial<Pick<BookingRecord, 'flights'>>): string =>
  flights.map(({ depPort, arrPort }) => `${depPort} - ${arrPort}`).join(' | ');

/** Every booked service once for each traveller and flight. The fare bundle is none. */
export const getSubProductsFromFlightData = ({ specialRequests = {} }: Pick<BookingRecord, 'specialRequests'>) =>
  Object.entries(specialRequests)
    .flatMap(([key, services]) => (key ? services : []))
    .filter(({ code }) => code !== appConstants.SSR_GROUP_NAMES.BNDL)
    .map(({ code }) => ({ item_name: code, item_category: 'Additional Service' }));
