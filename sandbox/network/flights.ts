import type { AvailabilityFlight } from '../../src/gateway/availabilityRecords.ts';
import type { BookingFlight, Segment } from '../../src/gateway/bookingRecord.ts';
import {
  addDays,
  type Day,
  dayOf,
  gatewayTime,
  HOUR,
  MINUTE,
  minutesOf,
  startOfDay,
  type WallTime,
  weekday,
} from '../calendar.ts';
import { wrongField } from '../desk/Refusal.ts';
import type { Airport, Family, Route, World } from './World.ts';

/** One flight of one day. Times are those on the walls of its airports. */
export type Leg = {
  /** "QV401-20250503" */
  id: string;
  number: number;
  day: Day;
  from: string;
  to: string;
  departs: WallTime;
  arrives: WallTime;
  minutes: number;
  stops: { port: string; arrives: WallTime; departs: WallTime }[];
  /** The day's last one where there are several */
  last: boolean;
  route: Route;
};

/** One leg, or two with a change between them */
export type Journey = readonly [Leg, ...Leg[]];

const TURNAROUND = 60;
const CONNECTION = { shortest: HOUR, longest: 7 * HOUR };

export function airportOf(world: World, code: string): Airport {
  const airport = world.airports.find((one) => one.code === code);
  if (!airport) throw new Error(`There is no airport ${code}`);
  return airport;
}

/** Refuses unknown airports by the names of their fields. */
export function checkAirports({ airports }: World, ports: Record<string, string>): void {
  for (const [field, code] of Object.entries(ports)) {
    if (!airports.some((one) => one.code === code)) throw wrongField(field, `There is no airport ${code}`);
  }
}

/** It stays within one country. */
export const isDomestic = (world: World, { from, to }: Leg): boolean =>
  airportOf(world, from).country === airportOf(world, to).country;

/** When it really leaves, in milliseconds since 1970 */
export const departure = (world: World, leg: Leg): number => leg.departs - airportOf(world, leg.from).zone * HOUR;

/** When it really lands, in milliseconds since 1970 */
export const arrival = (world: World, leg: Leg): number => departure(world, leg) + leg.minutes * MINUTE;

/** All flights that leave on a day, or those between two airports */
export function legsOn(world: World, day: Day, between?: { from: string; to: string }): Leg[] {
  return world.routes.flatMap((route) => {
    const ways = [
      { from: route.from, to: route.to, back: false },
      { from: route.to, to: route.from, back: true },
    ];
    return ways
      .filter((way) => !between || (way.from === between.from && way.to === between.to))
      .flatMap(({ back }) => route.leaves.map((_, index) => legOf(world, route, day, index, back)))
      .filter((leg) => leg !== undefined);
  });
}

/** A flight back may leave on the day after its flight out; the day is always that of its own departure. */
function legOf(world: World, route: Route, day: Day, index: number, back: boolean): Leg | undefined {
  const [from, to] = back ? [route.to, route.from] : [route.from, route.to];
  const zone = (code: string) => airportOf(world, code).zone * 60;
  const out = minutesOf(route.leaves[index]);
  const start = back ? out + route.minutes + TURNAROUND + zone(route.to) - zone(route.from) : out;
  const dayOut = addDays(day, -Math.floor(start / (24 * 60)));
  if (route.weekdays && !route.weekdays.includes(weekday(dayOut))) return undefined;

  const number = route.firstNumber + 2 * index + (back ? 1 : 0);
  const departs = startOfDay(dayOut) + start * MINUTE;
  const arrives = departs + (route.minutes + zone(to) - zone(from)) * MINUTE;
  const stops = [];
  if (route.stop) {
    const { port, after, minutes } = route.stop;
    const flown = back ? route.minutes - after - minutes : after;
    const landed = departs + (flown + zone(port) - zone(from)) * MINUTE;
    stops.push({ port, arrives: landed, departs: landed + minutes * MINUTE });
  }
  return {
    id: `QV${number}-${day.replaceAll('-', '')}`,
    number,
    day,
    from,
    to,
    departs,
    arrives,
    minutes: route.minutes,
    stops,
    last: route.leaves.length > 1 && index === route.leaves.length - 1,
    route,
  };
}

/** All ways from one airport to the other that begin on the day */
export function journeysOn(world: World, from: string, to: string, day: Day): Journey[] {
  const direct = legsOn(world, day, { from, to }).map((leg): Journey => [leg]);
  const joined = connectionsOf(world)
    .filter((one) => one.from === from && one.to === to)
    .flatMap(({ via }) =>
      legsOn(world, day, { from, to: via }).flatMap((first) => {
        const next = [dayOf(first.arrives), addDays(dayOf(first.arrives), 1)].flatMap((later) =>
          legsOn(world, later, { from: via, to }),
        );
        return next
          .filter(({ departs }) => {
            const wait = departs - first.arrives;
            return wait >= CONNECTION.shortest && wait <= CONNECTION.longest;
          })
          .map((second): Journey => [first, second]);
      }),
    );
  return [...direct, ...joined].sort((a, b) => a[0].departs - b[0].departs);
}

/** Every way leads back as well. */
const connectionsOf = (world: World) =>
  world.connections.flatMap((one) => [one, { from: one.to, via: one.via, to: one.from }]);

/** From each airport to those that it can be left for */
export const reachable = (world: World): Map<string, string[]> => {
  const pairs = [
    ...world.routes.flatMap(({ from, to }) => [
      { from, to },
      { from: to, to: from },
    ]),
    ...connectionsOf(world),
  ];
  return new Map(
    world.airports.map(({ code }) => [code, pairs.filter(({ from }) => from === code).map(({ to }) => to)]),
  );
};

/** What every call tells of a flight */
export const legRecord = (leg: Leg) => ({
  depPort: leg.from,
  arrPort: leg.to,
  depDateTime: gatewayTime(leg.departs),
  arrDateTime: gatewayTime(leg.arrives),
  airline: 'QV',
  flightNumber: String(leg.number),
  aircraft: { type: leg.route.km < 700 ? 'AT7' : 'A320' },
});

const stopRecord = ({ port, arrives, departs }: Leg['stops'][number]) => ({
  port,
  arrDateTime: gatewayTime(arrives),
  depDateTime: gatewayTime(departs),
});

/** A booked flight */
export const segmentRecord = (world: World, leg: Leg, family: Family): Segment => ({
  ...legRecord(leg),
  id: leg.id,
  stopLocationList: leg.stops.map((stop) => ({
    ...stopRecord(stop),
    depPort: stop.port,
    layoverDuration: (stop.departs - stop.arrives) / 1000,
  })),
  segmentCodes: { fareGroup: family },
  domestic: isDomestic(world, leg),
});

const journeyRecord = <T>(world: World, journey: Journey, recordOf: (leg: Leg) => T) => {
  const [first, last] = [journey[0], journey.at(-1) ?? journey[0]];
  return {
    depPort: first.from,
    arrPort: last.to,
    depDateTime: gatewayTime(first.departs),
    arrDateTime: gatewayTime(last.arrives),
    flightDuration: (arrival(world, last) - departure(world, first)) / 1000,
    segments: journey.map(recordOf),
  };
};

export const flightRecord = (world: World, journey: Journey, family: Family): BookingFlight =>
  journeyRecord(world, journey, (leg) => segmentRecord(world, leg, family));

/** The same on offer, which says less */
export const offeredFlight = (world: World, journey: Journey): AvailabilityFlight =>
  journeyRecord(world, journey, (leg) => ({ ...legRecord(leg), stopLocationList: leg.stops.map(stopRecord) }));
