/*
 * Lists the calls for definitions, flight offers and flight information, pairing each name, method
 * and path with the function that answers it. The definitions are built here from the world of the
 * visit's airline, so the currencies, airports and routes the app gets come from one place. The
 * other answers come from imported handlers. Where several calls share a method and path, a `when`
 * condition on the body or the query tells them apart.
 */
import type { GatewayParameters, Port, PortMatrixEntry } from '../../src/gateway/contentRecords.ts';
import { searchChange } from '../bookings/reissue.ts';
import { conversationCall, gatewayCall, serviceCall, type Visit } from '../desk/Call.ts';
import { oneOf } from '../desk/shapes.ts';
import { ageLimits } from './ageLimits.ts';
import { cheapestFlights, extraCharges, searchFlights } from './availability.ts';
import { countryNames } from './countries.ts';
import { flightSchedule, statusByDate, statusByNumber, statusByRoute } from './flightInformation.ts';
import { reachable } from './flights.ts';

/**
 * Age limits are the same for both sectors only if `ageLimits` says so: each passenger type gets
 * one entry per sector. Titles, cabin and trip types are fixed, whatever the world.
 */
function parameters({ airline: { world } }: Visit): GatewayParameters {
  const limit = (sector: 'DOMESTIC' | 'INTERNATIONAL', { min, max }: { min: number; max: number }) => ({
    sector,
    min: { age: min },
    max: { age: max },
  });
  return {
    currencies: {
      defaultCurrency: { code: world.currency },
      values: Object.keys(world.currencies).map((code) => ({ code })),
    },
    ageLimits: (['ADLT', 'CHLD', 'INFT'] as const).map((passengerType) => ({
      passengerType,
      limits: [
        limit('DOMESTIC', ageLimits[passengerType].DOMESTIC),
        limit('INTERNATIONAL', ageLimits[passengerType].INTERNATIONAL),
      ],
    })),
    nameTitles: ['MR', 'MRS', 'MS'],
    cabinClasses: ['ECONOMY'],
    tripTypes: ['ONE_WAY', 'ROUND_TRIP'],
  };
}

/**
 * City and country follow the visit's language, while the airport's own name is the same in each.
 */
const ports = ({ airline: { world }, language }: Visit): Port[] =>
  world.airports.map(({ code, name, city, country }) => ({
    code,
    portName: name,
    cityName: city[language],
    countryName: countryNames[country][language],
    country,
  }));

const portMatrix = ({ airline: { world } }: Visit): PortMatrixEntry[] =>
  [...reachable(world)].map(([port, others]) => ({ port, arrPorts: others.map((other) => ({ port: other })) }));

/**
 * The platform is checked before anything is answered. The version in the path plays no part in
 * the result.
 */
function version({ airline: { content }, path }: Visit) {
  oneOf('android', 'ios')(path.platform, 'platform');
  return content.version;
}

/**
 * Only the presence of the parameter counts, so `?flightnumber=` with an empty value matches too.
 */
const asksFor =
  (name: string) =>
  ({ query }: { query: URLSearchParams }) =>
    query.has(name);

/**
 * `Object` turns null or undefined into an empty object, so a request without a body gives false
 * instead of throwing. The text 'true' doesn't count.
 */
const isReissue = ({ body }: { body: unknown }) => Object(body).isReissue === true;

/**
 * In each group with a shared path, the call without a condition stands last, behind the more
 * particular ones.
 */
export const networkCalls = [
  gatewayCall('getVersion', 'GET', '/version/{platform}/{version}', version),
  gatewayCall('getParameters', 'GET', '/definitions/parameters', parameters),
  gatewayCall('getPorts', 'GET', '/definitions/ports', ports),
  gatewayCall('getPortMatrix', 'GET', '/definitions/portMatrix', portMatrix),
  conversationCall('getManageBookingAvailability', 'POST', '/availability', searchChange, { when: isReissue }),
  gatewayCall('getAvailability', 'POST', '/availability', searchFlights),
  conversationCall('getAvailabilityExtraCharges', 'POST', '/extraCharges', extraCharges),
  gatewayCall('getCheapestFlights', 'POST', '/cheapestFlights', cheapestFlights),
  gatewayCall('ttFlightSchedule', 'POST', '/flight/schedule', flightSchedule),
  serviceCall('getExternalFlightByFlightNumber', 'GET', '/API/flight/{key}/', statusByNumber, {
    when: asksFor('flightnumber'),
  }),
  serviceCall('getExternalFlightByRoute', 'GET', '/API/flight/{key}/', statusByRoute, { when: asksFor('depairport') }),
  serviceCall('getExternalFlightByDate', 'GET', '/API/flight/{key}/', statusByDate),
];
