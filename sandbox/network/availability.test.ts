/*
 * Checks what the sandbox offers for sale: flights, fares and seats by day, refused searches,
 * extra charges and a month's cheapest fares. The tests go over HTTP to one running sandbox that
 * is set back to the morning of 1 May 2025 before each of them; some then move the clock or switch
 * to the plain world. Prices and seats follow from the flight and the day, which is why they can
 * be written out as literals. Most answers are squeezed into short lines by `told` before they are
 * compared.
 */
import { afterAll, beforeEach, expect, test } from 'vitest';
import { askAirline } from '../askAirline.ts';
import { startSandbox } from '../startSandbox.ts';

const airline = await startSandbox();
const ask = askAirline(airline.url);
afterAll(airline.stop);
beforeEach(() => airline.reset({ now: '2025-05-01T08:00:00Z' }));

type Leg = [from: string, to: string, date: string];

/**
 * Builds a search for one adult that is valid by itself. Two legs make it a round trip; `more` is
 * spread last, so it can replace any field, even the trip type, or add one that doesn't exist.
 */
const search = (legs: Leg[], more = {}) =>
  ask('POST /availability', {
    body: {
      tripType: legs.length > 1 ? 'ROUND_TRIP' : 'ONE_WAY',
      adultCount: 1,
      childCount: 0,
      infantCount: 0,
      currency: 'EUR',
      isReissue: false,
      dateOffset: 0,
      cabinClass: 'ECONOMY',
      flightRequestList: legs.map(([depPort, arrPort, date]) => ({ depPort, arrPort, date })),
      ...more,
    },
  });

// Of each flight its number, its hours, then family, price and seats of its fares
type Option = {
  flights: [{ depDateTime: string; arrDateTime: string; segments: { flightNumber: string }[] }];
  fares: { displayContainer: string; lowestPrice: { value: number }; remainingSeats: number }[];
};
/**
 * Gives lines such as '401 07:10–09:45 REGULAR 235 (4)': number, local hours, then family, price
 * and seats left for each fare. Characters 11 to 16 of '05.05.2025 14:10:00' are '14:10'.
 * Connecting flights are joined, as in '102+501', and a flight with nothing to sell ends after its
 * hours.
 */
const told = ({ flights: [flight], fares }: Option) =>
  [
    flight.segments.map(({ flightNumber }) => flightNumber).join('+'),
    `${flight.depDateTime.slice(11, 16)}–${flight.arrDateTime.slice(11, 16)}`,
    ...fares.map((fare) => `${fare.displayContainer} ${fare.lowestPrice.value} (${fare.remainingSeats})`),
  ].join(' ');

const wrong = (field: string) => ({ message: '{0} should be set properly. Please check and try again', args: [field] });

// Fares are compared in the order in which they are answered, so a swap of PROMO and REGULAR fails
// too. The group of 3 adults and 1 child needs 4 seats, its 3 infants none: flights with 1 and 3
// seats left stay in the list without fares, while the one with 5 sells at the same price as for
// one adult. The last case flies on other days, so it gets an empty list and not a refusal.
test.each<[string, Leg, object, string[]]>([
  [
    'the day decides about prices, seats and order',
    ['TUN', 'CDG', '03.05.2025'],
    {},
    [
      '401 07:10–09:45 REGULAR 235 (4) PROMO 168 (4)',
      '403 13:40–16:15 REGULAR 185 (6) PROMO 132 (6)',
      '405 19:20–21:55 REGULAR 218 (8) PROMO 156 (8)',
    ],
  ],
  [
    'sold out, nearly sold out, plenty',
    ['TUN', 'CDG', '20.05.2025'],
    {},
    [
      '401 07:10–09:45 REGULAR 185 (1)',
      '403 13:40–16:15 PROMO 156 (3) REGULAR 218 (3)',
      '405 19:20–21:55 PROMO 120 (5) REGULAR 168 (5)',
    ],
  ],
  [
    'a group needs seats for adults and children',
    ['TUN', 'CDG', '20.05.2025'],
    { adultCount: 3, childCount: 1, infantCount: 3 },
    ['401 07:10–09:45', '403 13:40–16:15', '405 19:20–21:55 PROMO 120 (5) REGULAR 168 (5)'],
  ],
  [
    'a change in Tunis costs a tenth less',
    ['DJE', 'FRA', '05.05.2025'],
    {},
    ['102+501 08:55–14:20 PROMO 187 (6) REGULAR 262 (6)'],
  ],
  [
    'an airport with a clock of its own',
    ['IST', 'TUN', '05.05.2025'],
    {},
    ['802 20:40–21:20 PROMO 156 (7) REGULAR 218 (7)'],
  ],
  [
    'another currency',
    ['TUN', 'DJE', '06.05.2025'],
    { currency: 'TND' },
    ['101 07:00–07:55 PROMO 183.6 (7) REGULAR 258.4 (7)', '103 20:30–21:25 PROMO 214.2 (9) REGULAR 299.2 (9)'],
  ],
  ['a day without a flight', ['TUN', 'EPL', '05.05.2025'], {}, []],
])('%s', async (_, leg, more, flights) => {
  // With a dateOffset of 0 and a single leg, the first date of the first leg is the whole answer.
  const { data } = await search([leg], more);
  expect(data[0].dates[0].journeys.map(told)).toEqual(flights);
});

// toEqual refuses keys that aren't listed, so an id on the flight would make this fail.
test('a flight on offer has no id yet, and says where and when it lands on the way', async () => {
  const { data } = await search([['MIR', 'FRA', '05.05.2025']]);
  // Shared by the flight and its one segment, since both run from the first airport to the last.
  const way = {
    depPort: 'MIR',
    arrPort: 'FRA',
    depDateTime: '05.05.2025 14:10:00',
    arrDateTime: '05.05.2025 18:00:00',
  };
  const stop = { port: 'LYS', arrDateTime: '05.05.2025 15:55:00', depDateTime: '05.05.2025 16:40:00' };
  const number = { airline: 'QV', flightNumber: '511', aircraft: { type: 'A320' } };
  // Landing on the way doesn't split the flight: 511 stays one segment, and the 45 minutes in LYS
  // are told in its stop list. The duration is in seconds: 14:10 to 18:00 is 230 minutes, or
  // 13,800.
  expect(data[0].dates[0].journeys[0].flights).toEqual([
    { ...way, flightDuration: 230 * 60, segments: [{ ...way, ...number, stopLocationList: [stop] }] },
  ]);
});

// Each case departs from a valid search in one respect. Yesterday is 30 April, as the clock stands
// at 1 May; 6 adults and 4 children make 10 travellers, one above the limit; 2 infants meet the
// single adult of the default search. A route nobody flies is refused here, unlike a known route
// on a day without a flight.
test.each<[string, Leg[], object, object]>([
  [
    'a route that nobody flies',
    [['TUN', 'MIR', '03.05.2025']],
    {},
    { message: 'There is no flight between {0} - {1}.', args: ['TUN', 'MIR'] },
  ],
  ['yesterday', [['TUN', 'CDG', '30.04.2025']], {}, { message: 'Departure date can not be in past', args: [] }],
  [
    'more infants than laps',
    [['TUN', 'CDG', '03.05.2025']],
    { infantCount: 2 },
    { message: 'Infants can not be more than adults', args: [] },
  ],
  [
    'ten travellers',
    [['TUN', 'CDG', '03.05.2025']],
    { adultCount: 6, childCount: 4 },
    { message: 'You are not allowed to make request for more than {0} passengers', args: [9] },
  ],
  [
    'a round trip without a way back',
    [['TUN', 'CDG', '03.05.2025']],
    { tripType: 'ROUND_TRIP' },
    { message: 'Please set 2 Origin Destination Informations for Round trip', args: [] },
  ],
  ['a misspelt field', [['TUN', 'CDG', '03.05.2025']], { adultsCount: 1 }, wrong('adultsCount')],
  ['a day of another form', [['TUN', 'CDG', '2025-05-03']], {}, wrong('date')],
  ['an unknown airport', [['TUN', 'XXX', '03.05.2025']], {}, wrong('arrPort')],
  ['an unknown currency', [['TUN', 'CDG', '03.05.2025']], { currency: 'eur' }, wrong('currency')],
])('refuses %s', async (_, legs, more, detail) => {
  expect(await search(legs, more)).toMatchObject({ status: 400, data: { source: 'ERRRES', detail } });
});

test('what has left is gone, and an hour before departure nothing is sold', async () => {
  // 12:00 UTC is 13:00 in Tunis. Flight 401 left at 07:10 and is gone from the list; 403 leaves in
  // 40 minutes and is shown without fares; 405 still sells.
  airline.clock({ now: '2025-05-01T12:00:00Z' });
  const { data } = await search([['TUN', 'CDG', '01.05.2025']]);
  expect(data[0].dates[0].journeys.map(told)).toEqual([
    '403 13:40–16:15',
    '405 19:20–21:55 REGULAR 185 (6) PROMO 132 (6)',
  ]);
});

test('answers the days around the asked one, none before today, with what sells a day', async () => {
  const { data } = await search(
    [
      ['TUN', 'FCO', '02.05.2025'],
      ['FCO', 'TUN', '09.05.2025'],
    ],
    { dateOffset: 2 },
  );
  const days = data.map(({ dates }: { dates: { date: string }[] }) =>
    dates.map(({ date }) => date.slice(0, 2)).join(' '),
  );
  // Two days either side of 2 May would start at 30 April, which lies before today, so four days
  // are left. The way back has all five.
  expect(days).toEqual(['01 02 03 04', '07 08 09 10 11']);
  // Index 1 is 2 May, the asked day, because the list starts at 1 May.
  expect(data[0].dates[1]).toMatchObject({
    lowestPrice: { value: 111, currency: 'EUR' },
    packageNames: ['MW_ZERO_BASE_PACKAGE'],
    displayContainers: ['PROMO', 'REGULAR'],
  });
});

test('extra charges are told for the fares of the conversation alone, one a leg', async () => {
  const round = await search([
    ['TUN', 'CDG', '03.05.2025'],
    ['CDG', 'TUN', '06.05.2025'],
  ]);
  // Takes the first fare of the first journey for each leg, so `out` and `back` come in the order
  // of the legs.
  const [out, back] = round.data.map(
    (leg: { dates: [{ journeys: [Option & { fares: [{ referenceId: string }] }] }] }) =>
      leg.dates[0].journeys[0].fares[0].referenceId,
  );
  // A search of its own, with a conversation token that doesn't belong to `out` or `back`.
  const other = await search([['TUN', 'CDG', '03.05.2025']]);
  const charges = (answer: typeof round, body: string[]) =>
    ask('POST /extraCharges', { body, conversation: answer.headers.get('x-conversation-token') ?? '' });

  // Both fares together give one total, not one for each leg.
  expect((await charges(round, [out, back])).data).toEqual([
    { totalAmount: { value: 5, currency: 'EUR', redeemedMiles: 0 } },
  ]);
  // One fare missing, both in the wrong order, and a fare from a different conversation: each must
  // be refused, although `out` and `back` exist.
  for (const [answer, fares] of [
    [round, [out]],
    [round, [back, out]],
    [other, [out]],
  ] as const) {
    expect((await charges(answer, [...fares])).data.detail.message).toMatch(/^Expired Request Parameters/);
  }
});

test('a month of fares has one best day, and nothing to sell before today', async () => {
  // Moves today to the middle of the month, so that days before, on and after it are covered by
  // one answer.
  airline.clock({ now: '2025-05-15T08:00:00Z' });
  const { data } = await ask('POST /cheapestFlights', {
    body: {
      tripType: 'ONE_WAY',
      adultCount: 1,
      currency: 'EUR',
      cabinClass: 'ECONOMY',
      flightRequestList: [{ depPort: 'TUN', arrPort: 'LYS', date: '20.05.2025' }],
    },
  });
  type Day = { depDate: string; price: { value: number }; best: boolean; noFlight: boolean };
  const days: Day[] = data[0].fares;
  // The answer covers the whole of May, whichever day of it was asked for.
  expect(days).toHaveLength(31);
  // 1 to 14 May lie before today. They stay in the list, marked as without a flight and with no
  // price.
  expect(days.slice(0, 14).every(({ price, noFlight }) => noFlight && !price.value)).toBe(true);
  // It has left, it's Friday, or it's sold out
  expect(
    days
      .filter(({ noFlight }) => noFlight)
      .map(({ depDate }) => depDate.slice(0, 2))
      .slice(14),
  ).toEqual(['15', '16', '23', '29', '30']);
  // Comparing the filtered list proves that exactly one day is marked, not just that 19 May is.
  expect(days.filter(({ best }) => best)).toEqual([
    { depDate: '19.05.2025', price: { value: 110, currency: 'EUR' }, best: true, noFlight: false },
  ]);
});

test('the plain world has the same round prices and names every day', async () => {
  // At 20:00 UTC it is still 1 May, so the asked day counts as today and the day before it is left
  // out. That is why the way out has two entries and the way back three.
  airline.reset({ world: 'plain', now: '2025-05-01T20:00:00Z' });
  const { data } = await search(
    [
      ['AAA', 'BBB', '01.05.2025'],
      ['BBB', 'AAA', '08.05.2025'],
    ],
    { dateOffset: 1, currency: 'TND' },
  );
  type Named = { referenceId: string; lowestPrice: { value: number }; packages?: { id: string }[] };
  // Joins reference, price and package ids of each day's first fare. Where an answer has no
  // packages, the default empty list adds nothing, as on the way back.
  const fares = data.map(({ dates }: { dates: { journeys: [{ fares: [Named] }] }[] }) =>
    dates.map(
      ({
        journeys: [
          {
            fares: [{ referenceId, lowestPrice, packages = [] }],
          },
        ],
      }) => [referenceId, lowestPrice.value, ...packages.map(({ id }) => id)].join(' '),
    ),
  );
  // The asked day has the bare name, and its neighbours carry their date as well: OUT-1 is 1 May,
  // OUT-1-20250502 the day after. The price doesn't change from day to day.
  expect(fares).toEqual([
    ['OUT-1 120 P0 P15', 'OUT-1-20250502 120 P0 P15'],
    ['RET-1-20250507 100', 'RET-1 100', 'RET-1-20250509 100'],
  ]);
});
