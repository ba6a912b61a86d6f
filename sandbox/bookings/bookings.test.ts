/*
 * Checks how the airline keeps bookings: what they cost, which seats they hold, who finds them and
 * when they end. Raw HTTP requests go out through askAirline, and the answers are compared with
 * the airline's own state. The helpers build on each other: a search yields a conversation and its
 * fares, choice picks from them, and booked sends the pick. The reset before each test is why
 * references start at Q00001 again.
 */
import { afterAll, beforeEach, describe, expect, test } from 'vitest';
import { askAirline } from '../askAirline.ts';
import { startSandbox } from '../startSandbox.ts';

const airline = await startSandbox();
const ask = askAirline(airline.url);
afterAll(airline.stop);
beforeEach(() => airline.reset({ now: '2025-05-01T08:00:00Z' }));

type Fare = { referenceId: string; displayContainer: string; remainingSeats: number; packages?: { id: string }[] };

/** Looks for flights there, and back when there's a second day. */
async function search(days: string[], more = {}) {
  // The party is two adults, a child and an infant by default. It takes three seats, since infants
  // sit on a lap; the 3 in the seat counts below comes from here.
  const { data, headers } = await ask('POST /availability', {
    body: {
      tripType: days.length > 1 ? 'ROUND_TRIP' : 'ONE_WAY',
      adultCount: 2,
      childCount: 1,
      infantCount: 1,
      currency: 'EUR',
      isReissue: false,
      dateOffset: 0,
      cabinClass: 'ECONOMY',
      flightRequestList: days.map((date, index) => ({
        depPort: index ? 'CDG' : 'TUN',
        arrPort: index ? 'TUN' : 'CDG',
        date,
      })),
      ...more,
    },
  });
  // With dateOffset 0 there is one day for each leg, so fares is read as leg, then flight, then
  // fare: fares[1][0] holds the fares of the first flight back.
  const legs: { dates: [{ journeys: { fares: Fare[] }[] }] }[] = data;
  return {
    conversation: headers.get('x-conversation-token') ?? '',
    fares: legs.map(({ dates: [day] }) => day.journeys.map(({ fares }) => fares)),
  };
}

/** The nth flight of each leg, as PROMO with the popular bundle */
const choice = ({ fares }: Awaited<ReturnType<typeof search>>, flight = 0) =>
  fares.map((options) => {
    const fare = options[flight].find(({ displayContainer }) => displayContainer === 'PROMO');
    return { fareReferenceId: fare?.referenceId, packageId: fare?.packages?.[1].id ?? '' };
  });

/**
 * Counts by searching again for one adult, and gives one number for each flight of the day. A
 * flight without fares gives undefined.
 */
const seatsLeft = async (day: string) =>
  (await search([day], { adultCount: 1, childCount: 0, infantCount: 0 })).fares[0].map(
    ([fare]) => fare?.remainingSeats,
  );

describe('a new booking', () => {
  test('costs what was shown, holds its seats, and is the same when it is sent twice', async () => {
    const before = await seatsLeft('06.05.2025');
    const found = await search(['06.05.2025', '09.05.2025']);
    const body = choice(found);
    // The total below comes to 888.1: 552 for the adults, 184.5 + 30 for the child, 24.6 + 2 for
    // the infant, 90 for bundles and 5 once. The child's 30 is 144 - 129 and 132 - 117, the part
    // that isn't reduced; the 90 is 15 for three seats on two flights.
    const { data } = await ask('POST /booking/create', { body, conversation: found.conversation });

    // Adults 144 and 132, child 75 % and infant 10 % of what isn't surcharge or tax, 15 a seat for each bundle, 5
    expect(data).toMatchObject({
      bookingId: 'Q00001',
      needPayment: true,
      priceOverview: {
        totalAmount: [{ value: 2 * 276 + (129 + 117) * 0.75 + 30 + (129 + 117) * 0.1 + 2 + 90 + 5, currency: 'EUR' }],
      },
      ticketTimeLimit: '04.05.2025 18:00:00',
    });
    const bundle = { name: 'PROMO COMFORT MEDIUM' };
    expect(airline.state().bookings.Q00001).toMatchObject({ packages: [bundle, bundle] });
    // Repeating the request must return the first booking. The seat count after it shows 3 fewer,
    // not 6, so the repeat sold nothing.
    expect((await ask('POST /booking/create', { body, conversation: found.conversation })).data).toEqual(data);
    expect(await seatsLeft('06.05.2025')).toEqual([(before[0] ?? 0) - 3, before[1], before[2]]);
  });

  test('gives way to another choice in the same conversation, and its seats are free again', async () => {
    const before = await seatsLeft('06.05.2025');
    const found = await search(['06.05.2025']);
    const create = (flight: number) =>
      ask('POST /booking/create', { body: choice(found, flight), conversation: found.conversation });
    await create(0);
    expect((await create(1)).data.bookingId).toBe('Q00002');
    expect(await seatsLeft('06.05.2025')).toEqual([before[0], (before[1] ?? 0) - 3, before[2]]);
    expect(airline.state().bookings.Q00001.status).toBe('CANCELLED');
  });

  test('stays what the conversation has booked, whatever else is looked at there', async () => {
    const found = await search(['06.05.2025']);
    const { conversation } = found;
    const create = async (flight: number) =>
      (await ask('POST /booking/create', { body: choice(found, flight), conversation })).data.bookingId;
    await create(0);
    const body = { bookingId: 'ABC123', surname: 'DOE', recalculate: false };
    await ask('POST /booking/retrieve', { body, conversation });
    // Choosing the first flight again still gives Q00001, although ABC123 was looked up in
    // between. The other choice then replaces Q00001 and leaves ABC123 alone. The calls must run
    // in this order, which the awaits inside the array ensure.
    expect([await create(0), await create(1)]).toEqual(['Q00001', 'Q00002']);
    const { ABC123, Q00001 } = airline.state().bookings;
    expect([ABC123.status, Q00001.status]).toEqual(['RESERVED', 'CANCELLED']);
  });

  test('is refused when the way back begins before the way there has ended', async () => {
    const found = await search(['06.05.2025', '06.05.2025']);
    const [[, late], [early]] = found.fares;
    const body = [late[0], early[0]].map(({ referenceId, packages }) => ({
      fareReferenceId: referenceId,
      packageId: packages?.[0].id ?? '',
    }));
    expect(messageOf(await ask('POST /booking/create', { body, conversation: found.conversation }))).toMatch(
      /^Flight departure date can not be before/,
    );
  });

  test('is refused when somebody was quicker, or when the search is another one', async () => {
    // Both searches are done before anybody books, so both are offered the flight. It must have
    // room for one party of three but not for two, or the second request would go through.
    const [ours, theirs] = [await search(['20.05.2025']), await search(['20.05.2025'])];
    const create = (found: typeof ours, conversation = found.conversation) =>
      ask('POST /booking/create', { body: choice(found, 1), conversation });
    expect((await create(theirs)).status).toBe(200);
    expect(messageOf(await create(ours))).toBe('Requested class is closed to sale');
    expect(messageOf(await create(ours, theirs.conversation))).toMatch(/^Expired Request Parameters/);
  });

  test('is cancelled when it isn’t paid in time: close to departure, that’s two hours', async () => {
    const days = ['05.05.2025', '06.05.2025'];
    const before = await Promise.all(days.map(seatsLeft));
    // Each booking gets a conversation of its own; in a shared one the second would cancel the
    // first.
    const made = [await booked(days.slice(0, 1)), await booked(days.slice(1))];
    expect(made.map(({ data }) => data.ticketTimeLimit)).toEqual(['01.05.2025 11:00:00', '04.05.2025 18:00:00']);
    const statuses = () => made.map(({ data }) => airline.state().bookings[data.bookingId].status);
    // The two hours run from 08:00 to 10:00 UTC. The limit reads 11:00 because it is written in
    // local time, one hour ahead, so 09:59 and 10:01 UTC lie just on either side.
    airline.clock({ now: '2025-05-01T09:59:00Z' });
    expect(statuses()).toEqual(['RESERVED', 'RESERVED']);
    airline.clock({ now: '2025-05-01T10:01:00Z' });
    expect(statuses()).toEqual(['CANCELLED', 'RESERVED']);
    airline.clock({ now: '2025-05-04T18:30:00Z' });
    expect(statuses()).toEqual(['CANCELLED', 'CANCELLED']);
    // Who has paid for the flight doesn't lose it for a bag
    expect(airline.state().bookings.OWE222.status).toBe('TICKETED');
    expect(await Promise.all(days.map(seatsLeft))).toEqual(before);
  });
});

/** Books the first flight of each day for two adults, a child and an infant. */
async function booked(days: string[]) {
  const found = await search(days);
  const { conversation } = found;
  const { data } = await ask('POST /booking/create', { body: choice(found), conversation });
  return { data, conversation };
}

/**
 * Reads the message of a refusal. A booking has no detail, so an unexpected success throws here
 * and fails the test.
 */
const messageOf = ({ data }: Awaited<ReturnType<typeof ask>>): string => data.detail.message;

describe('passengers and contact', () => {
  const person = { givenName: 'Amal', surname: 'Ben Ali', gender: 'F', hasInfant: false };
  const adult = { ...person, id: '1', passengerType: 'ADLT' };
  const parent = { ...person, id: '2', passengerType: 'ADLT', hasInfant: true };
  // Just old enough: the child turns two on 06.05.2025, the day of departure. Born a day later, it
  // is refused below.
  const child = { ...person, id: '3', passengerType: 'CHLD', birthDate: '06.05.2023' };
  // Just young enough: the infant turns two on 10.05.2025, the day after the flight back. Its id
  // is that of its adult followed by INFT, here 2 and INFT.
  const infant = {
    id: '2INFT',
    parentId: '2',
    passengerType: 'INFT',
    givenName: 'Lina',
    surname: 'Ben Ali',
    birthDate: '10.05.2023',
  };
  const contact = {
    givenName: 'Amal',
    surname: 'Ben Ali',
    email: 'amal@travellers.example',
    phoneNumber: { countryCode: '216', areaCode: '20', number: '123456' },
    shareMarketInd: false,
  };

  // Books there and back first, because ages are measured against both days, 6 and 9 May.
  const send = async (passengers: object[], contacts: object[] = [contact]) => {
    const { conversation } = await booked(['06.05.2025', '09.05.2025']);
    return ask('POST /booking/passengers', { body: { passengers, contacts }, conversation });
  };

  test('are kept, and any of the surnames finds the booking', async () => {
    const passengers = [adult, parent, child, infant];
    const { data } = await send(passengers);
    expect(airline.state().bookings.Q00001).toMatchObject({ passengers, contacts: [contact] });
    // Found although case and accent differ from Ben Ali, the name that was sent.
    const again = await ask('POST /booking/retrieve', {
      body: { bookingId: 'Q00001', surname: 'BEN ÀLI', recalculate: false },
    });
    expect(again.data).toMatchObject({ ...data, passengers });
  });

  const unset = '{0} should be set properly. Please check and try again';
  // A row with undefined for the contacts falls back to the valid contact, so it is refused for
  // its passengers alone. The dates sit at the edge of a limit: born 09.05.2023, an infant turns
  // two on the day of the flight back; born 30.04.2025, it is six days old at departure.
  test.each<[string, object[], object[] | undefined, string]>([
    ['a child too few', [adult, parent, infant], undefined, unset],
    [
      'an infant whose id doesn’t follow its adult',
      [adult, parent, child, { ...infant, id: '1INFT' }],
      undefined,
      unset,
    ],
    ['an adult who should have the infant', [adult, { ...parent, hasInfant: false }, child, infant], undefined, unset],
    [
      'an infant that turns two before the way back',
      [adult, parent, child, { ...infant, birthDate: '09.05.2023' }],
      undefined,
      'Infants birthdate is not correct. Please check and try again',
    ],
    [
      'an infant younger than a week',
      [adult, parent, child, { ...infant, birthDate: '30.04.2025' }],
      undefined,
      'Infants birthdate is not correct. Please check and try again',
    ],
    [
      'a child that turns two after departure',
      [adult, parent, { ...child, birthDate: '07.05.2023' }, infant],
      undefined,
      "Child's age must be between 2-12",
    ],
    [
      'a child that turns twelve on the way',
      [adult, parent, { ...child, birthDate: '09.05.2013' }, infant],
      undefined,
      "Child's age must be between 2-12",
    ],
    [
      'a dial code with a plus',
      [adult, parent, child, infant],
      [{ ...contact, phoneNumber: { countryCode: '+216', areaCode: '20', number: '123456' } }],
      'Invalid phone number. Please check and try again',
    ],
    ['a field that no booking knows', [{ ...adult, title: 'MRS' }, parent, child, infant], undefined, unset],
  ])('refuse %s', async (_, passengers, contacts, message) => {
    expect(messageOf(await send(passengers, contacts))).toBe(message);
  });
});

describe('cancelling', () => {
  test('tells first for whom, then frees the seats once', async () => {
    const before = await seatsLeft('31.05.2025');
    const { headers } = await ask('POST /booking/manageBooking', {
      body: { bookingId: 'MNG111', surname: 'lopez', recalculate: false },
    });
    const cancel = (purpose: string) =>
      ask('POST /booking/cancel', { body: { purpose }, conversation: headers.get('x-conversation-token') ?? '' });
    expect((await cancel('CALCULATE')).data).toMatchObject({ passengers: [{}, {}, {}, {}] });
    // The second PERSIST is answered like the first but must not free the seats again: the count
    // below rises by 3, not 6.
    expect([(await cancel('PERSIST')).data, (await cancel('PERSIST')).data]).toEqual([{}, {}]);
    expect(await seatsLeft('31.05.2025')).toEqual([(before[0] ?? 0) + 3, before[1], before[2]]);
    expect(messageOf(await cancel('CALCULATE'))).toBe('Canceled PNR');
  });

  test('does nothing in a conversation that never booked', async () => {
    const { conversation } = await search(['06.05.2025']);
    // The conversation exists from the search but holds no booking, and the answer is the same
    // empty success as for a real cancellation.
    expect(await ask('POST /booking/cancel', { body: { purpose: 'PERSIST' }, conversation })).toMatchObject({
      status: 200,
      data: {},
    });
  });
});

describe('finding a booking', () => {
  test.each([
    ['ABC123', 'doe', 245, 245],
    ['AB12C3', 'Martin', 240.5, 250.5],
    ['OWE222', 'DOE', 48, 48],
    ['ALG333', 'Sahin', 0, 0],
  ])('%s of %s owes %d, at today’s prices %d', async (bookingId, surname, held, today) => {
    // Each booking is priced twice: false for the prices of the day it was booked, true for
    // today's. AB12C3 is the one where they differ, 240.5 against 250.5.
    for (const [recalculate, owed] of [
      [false, held],
      [true, today],
    ]) {
      const { data } = await ask('POST /booking/retrieve', { body: { bookingId, surname, recalculate } });
      expect(data).toMatchObject({
        needPayment: owed !== 0,
        priceOverview: { totalAmount: [{ value: owed, currency: 'EUR' }] },
      });
    }
  });

  test('goes on in the conversation it comes with; managing always opens one', async () => {
    const found = { bookingId: 'GRP444', surname: 'LOPEZ', recalculate: false };
    const tokens = [];
    for (const [request, conversation] of [
      ['retrieve', undefined],
      ['retrieve', 'c1'],
      ['manageBooking', undefined],
    ]) {
      const answer = await ask(`POST /booking/${request}`, { body: found, conversation });
      tokens.push(answer.headers.get('x-conversation-token'));
    }
    expect(tokens).toEqual(['c1', 'c1', 'c2']);
  });

  test('a stranger finds nothing', async () => {
    const body = { bookingId: 'ABC123', surname: 'LOPEZ', recalculate: false };
    // The same miss looks different on the two paths: retrieving gives 404, managing gives 200
    // with no flights, so there the status alone doesn't tell.
    expect(await ask('POST /booking/retrieve', { body })).toMatchObject({ status: 404, data: { error: 'ERR013' } });
    expect(await ask('POST /booking/manageBooking', { body })).toMatchObject({ status: 200, data: { flights: [] } });
  });
});

test('a plain world has the same bookings on its own route', async () => {
  airline.reset({ world: 'plain' });
  const { ABC123, SEG222 } = airline.state().bookings;
  expect([ABC123, SEG222].map(({ flights: [{ depPort, arrPort }] }) => depPort + arrPort)).toEqual([
    'AAABBB',
    'AAABBB',
  ]);
  // The same 245 that ABC123 owes in the usual world, although the route is another.
  expect(ABC123.priceOverview?.totalAmount[0].value).toBe(245);
});
