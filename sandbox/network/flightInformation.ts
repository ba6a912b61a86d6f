/*
 * Answers two services: the timetable between two airports, and the status of flights by date,
 * number or route. The three status calls differ only in the query they accept and in how they
 * pick a day's legs; statusOfDays does the rest, from checking the key to sorting the result.
 * Status isn't stored but worked out from the clock, the delay and the cancellation at the moment
 * of asking.
 */
import type { FlightStatusItem, TimetableFlight } from '../../src/gateway/flightRecords.ts';
import { settings } from '../../src/platform/settings.ts';
import { addDays, type Day, gatewayTime, MINUTE, readGatewayDay } from '../calendar.ts';
import type { Visit } from '../desk/Call.ts';
import { notForUs, wrongField } from '../desk/Refusal.ts';
import { day, filled, record, type Shape } from '../desk/shapes.ts';
import { arrival, checkAirports, departure, type Leg, legsOn } from './flights.ts';
import type { World } from './World.ts';

/** What both services call a flight */
const nameOf = ({ number }: Leg) => `QV${number}`;

const scheduleBody = record({ date: day, depPort: filled, arrPort: filled });

/** What is planned between two airports, whatever comes of it */
export function flightSchedule({ airline: { world }, read }: Visit): TimetableFlight[] {
  const { date, depPort, arrPort } = read(scheduleBody);
  // Wall times can be compared here because all these legs leave from the same airport. The slice
  // cuts the seconds off.
  return legsBetween(world, date, { depPort, arrPort })
    .sort((a, b) => a.departs - b.departs)
    .map((leg) => ({
      flightNumber: nameOf(leg),
      depDateTime: gatewayTime(leg.departs).slice(0, -3),
      arrDateTime: gatewayTime(leg.arrives).slice(0, -3),
    }));
}

/**
 * The keys of ports are the caller's own field names, so that a refusal names the right one. Their
 * order matters: departure first, arrival second.
 */
function legsBetween(world: World, date: Day, ports: Record<string, string>): Leg[] {
  checkAirports(world, ports);
  const [from, to] = Object.values(ports);
  return legsOn(world, date, { from, to });
}

/** "DD-MM-YYYY" */
const statusDay: Shape<Day> = (value, field) => {
  // The pattern refuses other forms, such as 05.05.2030, before the dashes become the dots that
  // readGatewayDay takes. A day like 31-06-2030 fits the pattern and is refused by the reading.
  const read = /^\d\d-\d\d-\d{4}$/.test(String(value)) && readGatewayDay(String(value).replaceAll('-', '.'));
  if (!read) throw wrongField(field, `${field} must be a day as DD-MM-YYYY, not ${JSON.stringify(value)}`);
  return read;
};

const days = { startdate: statusDay, enddate: statusDay };
const dateQuery = record(days);
const numberQuery = record({ flightnumber: filled, ...days });
const routeQuery = record({ depairport: filled, arrairport: filled, ...days });

export const statusByDate = (visit: Visit) =>
  statusOfDays(visit, dateQuery, (date) => legsOn(visit.airline.world, date));

export const statusByNumber = (visit: Visit) =>
  statusOfDays(visit, numberQuery, (date, { flightnumber }) =>
    legsOn(visit.airline.world, date).filter((leg) => nameOf(leg) === flightnumber),
  );

export const statusByRoute = (visit: Visit) =>
  statusOfDays(visit, routeQuery, (date, { depairport, arrairport }) =>
    legsBetween(visit.airline.world, date, { depairport, arrairport }),
  );

/** Both days included; flights in the order in which they leave */
function statusOfDays<Q extends { startdate: Day; enddate: Day }>(
  { airline: { world, clock }, path, query }: Visit,
  shape: Shape<Q>,
  legsOf: (date: Day, query: Q) => Leg[],
): { result: FlightStatusItem[] } {
  // Comes before the query is read, so a wrong key gets 401 even when the query is wrong as well.
  if (path.key !== settings.keys.flightStatus) throw notForUs(401, 'ERR010', 'The access key in the path is wrong');
  const asked = shape(Object.fromEntries(query), 'query');
  const legs: Leg[] = [];
  // An end before the start runs no round and gives an empty result, not a refusal.
  for (let date = asked.startdate; date <= asked.enddate; date = addDays(date, 1)) legs.push(...legsOf(date, asked));
  return {
    result: legs
      .map((leg) => statusOf(world, leg, clock.now()))
      .sort((a, b) => a.updDepDateTimeUtc.localeCompare(b.updDepDateTimeUtc)),
  };
}

function statusOf(world: World, leg: Leg, now: number): FlightStatusItem {
  const cancelled = world.cancelled(leg);
  const delay = cancelled ? 0 : world.delay(leg) * MINUTE;
  // Real moments, to be compared with the clock; the local times below start from the leg's wall
  // times instead. The delay moves departure and landing alike, so the flight time stays as
  // planned.
  const [leaves, lands] = [departure(world, leg) + delay, arrival(world, leg) + delay];

  // Landing is tested first, since a landed flight has also left. With a delay of 20 minutes, a
  // flight planned for 12:00 is RET until 12:20 and VOL from then on.
  const progress = () => {
    if (now >= lands) return 'ARR';
    if (now >= leaves) return 'VOL';
    return delay ? 'RET' : 'PRG';
  };
  return {
    flightNumber: nameOf(leg),
    flightStatus: cancelled ? 'ANN' : progress(),
    updDepDateTimeLt: minuteOf(leg.departs + delay),
    updArrDateTimeLt: minuteOf(leg.arrives + delay),
    updDepDateTimeUtc: minuteOf(leaves),
    updArrDateTimeUtc: minuteOf(lands),
    depAirport: leg.from,
    arrAirport: leg.to,
    flightTime: leg.minutes,
    distance: leg.route.km,
    averageSpeed: Math.round((leg.route.km * 60) / leg.minutes),
  };
}

/** "YYYY-MM-DD HH:mm" */
const minuteOf = (time: number): string => new Date(time).toISOString().slice(0, 16).replace('T', ' ');
