/*
 * Checks flight status and timetable answers over HTTP against one running sandbox that all tests
 * share. Before each test the sandbox is reset to the same moment, so the expected statuses follow
 * from a fixed clock and not from the day on which the tests run. The status helper fills in a
 * valid access key unless a test passes its own.
 */
import { afterAll, beforeEach, expect, test } from 'vitest';
import type { FlightStatusItem } from '../../src/gateway/flightRecords.ts';
import { settings } from '../../src/platform/settings.ts';
import { askAirline } from '../askAirline.ts';
import { startSandbox } from '../startSandbox.ts';

const airline = await startSandbox();
const ask = askAirline(airline.url);
afterAll(airline.stop);
beforeEach(() => airline.reset({ now: '2030-05-06T13:05:00Z' }));

const { flightStatus, gatewayDefault } = settings.keys;
const status = (query: string, key = flightStatus) =>
  ask(`GET /API/flight/${key}/?${query}`, { headers: { 'X-Key': gatewayDefault } });
const days = 'startdate=05-05-2030&enddate=07-05-2030';

test('the clock tells whether a flight has landed, flies, is late or still to come', async () => {
  const { data } = await status('startdate=06-05-2030&enddate=06-05-2030');
  const flights: FlightStatusItem[] = data.result;
  const told = ['QV401', 'QV403', 'QV405', 'QV406', 'QV602'].map((number) => {
    const flight = flights.find(({ flightNumber }) => flightNumber === number);
    return `${number} ${flight?.flightStatus} ${flight?.updDepDateTimeLt.slice(11)}`;
  });
  // At 13:05 UTC it is 14:05 on the walls in Tunis. QV401 left at 07:10 and has landed; QV403 left
  // at 13:40 and flies for 155 minutes, so it is in the air. QV406 is still to come but delayed,
  // hence RET and not PRG. The cancelled QV602 keeps its planned time.
  expect(told).toEqual(['QV401 ARR 07:10', 'QV403 VOL 13:40', 'QV405 PRG 19:20', 'QV406 RET 23:40', 'QV602 ANN 13:30']);
  expect(flights.find(({ flightNumber }) => flightNumber === 'QV406')).toEqual({
    flightNumber: 'QV406',
    flightStatus: 'RET',
    updDepDateTimeLt: '2030-05-06 23:40',
    updArrDateTimeLt: '2030-05-07 02:15',
    updDepDateTimeUtc: '2030-05-06 22:40',
    updArrDateTimeUtc: '2030-05-07 01:15',
    depAirport: 'CDG',
    arrAirport: 'TUN',
    flightTime: 155,
    distance: 1490,
    averageSpeed: 577,
  });
  const leave = flights.map(({ updDepDateTimeUtc }) => updDepDateTimeUtc);
  // Times written year first sort as text in the order of time, so a plain sort is enough to
  // compare with.
  expect(leave).toEqual([...leave].sort());
});

test('a number or a route narrows the flights of the days asked for', async () => {
  const flights = async (query: string) =>
    (await status(query)).data.result.map(
      ({ flightNumber, updDepDateTimeLt }: FlightStatusItem) => `${flightNumber} ${updDepDateTimeLt.slice(8, 10)}`,
    );
  expect(await flights(`flightnumber=QV401&${days}`)).toEqual(['QV401 05', 'QV401 06', 'QV401 07']);
  // The number must match as a whole; the beginning of one finds nothing and isn't an error.
  expect(await flights(`flightnumber=QV40&${days}`)).toEqual([]);
  expect(await flights('depairport=CDG&arrairport=TUN&startdate=06-05-2030&enddate=06-05-2030')).toEqual([
    'QV402 06',
    'QV404 06',
    'QV406 06',
  ]);
});

// The args name the field at fault. Only the first row brings a key; in the others it is
// undefined, so the helper's default applies and the query itself gets refused.
test.each([
  ['another access key', days, 401, [], 'DE1'],
  ['a day of another form', 'startdate=05.05.2030&enddate=07-05-2030', 400, ['startdate']],
  ['a day that no calendar has', 'startdate=05-05-2030&enddate=31-06-2030', 400, ['enddate']],
  ['half a route', `depairport=TUN&${days}`, 400, ['arrairport']],
  ['an unknown airport', `depairport=TUN&arrairport=XXX&${days}`, 400, ['arrairport']],
])('%s is refused', async (_, query, code, args, key?: string) => {
  const answer = await status(query, key);
  expect([answer.status, answer.data.detail.args]).toEqual([code, args]);
});

test('the timetable lists a day’s flights of one direction', async () => {
  const schedule = async (date: string, depPort: string, arrPort: string) =>
    (await ask('POST /flight/schedule', { body: { date, depPort, arrPort } })).data;
  expect((await schedule('10.05.2030', 'TUN', 'CDG')).map(Object.values)).toEqual([
    ['QV401', '10.05.2030 07:10', '10.05.2030 09:45'],
    ['QV403', '10.05.2030 13:40', '10.05.2030 16:15'],
    ['QV405', '10.05.2030 19:20', '10.05.2030 21:55'],
  ]);
  // A Friday
  expect(await schedule('10.05.2030', 'TUN', 'LYS')).toEqual([]);

  // Changes world and clock in the middle of the test; the reset before each test doesn't carry
  // this over to the next.
  airline.reset({ world: 'plain', now: '2024-03-01T09:00:00Z' });
  expect(await schedule('25.03.2024', 'BBB', 'AAA')).toEqual([
    { flightNumber: 'QV102', depDateTime: '25.03.2024 13:00', arrDateTime: '25.03.2024 15:00' },
  ]);
});
