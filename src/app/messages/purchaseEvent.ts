import { appConstants } from '../../store/appConstants';

/** What statistics learn of a booking */
export type PurchasedFlights = {
  flights?: { depPort: string; arrPort: string }[];
  specialRequests?: Record<string, { code: string }[]>;
};

/** "TUN - CDG | CDG - TUN" */
export const getRoutesFromFlightData = ({ flights = [] }: PurchasedFlights): string =>
  flights.map(({ depPort, arrPort }) => `${depPort} - ${arrPort}`).join(' | ');

/** Every booked service once for each traveller and flight. The fare bundle is none. */
export const getSubProductsFromFlightData = ({ specialRequests = {} }: PurchasedFlights) =>
  Object.entries(specialRequests)
    .flatMap(([key, services]) => (key ? services : []))
    .filter(({ code }) => code !== appConstants.SSR_GROUP_NAMES.BNDL)
    .map(({ code }) => ({ item_name: code, item_category: 'Additional Service' }));
