/*
 * Builds the map of bookings, by reference, from the entries of namedBookings. For each one `open`
 * settles the route and finds the journeys, prices them through priceLines, and then adds
 * passengers, services and check-in, which refer to the first leg by its id. It needs just the
 * airline's world and clock, so it can run before the airline's other parts exist.
 */
import type { BookingPassenger } from '../../src/gateway/bookingRecord.ts';
import type { Airline } from '../Airline.ts';
import { addDays, addYears, gatewayDay, HOUR, MINUTE, minutesOf, startOfDay } from '../calendar.ts';
import { filedPassport } from '../checkin/documents.ts';
import { journeysOn } from '../network/flights.ts';
import { bookedService } from '../services/catalogue.ts';
import { type Booking, serviceKey } from './Booking.ts';
import { type NamedBooking, namedBookings, type Person } from './namedBookings.ts';
import { priceLines } from './priceLines.ts';

/** The bookings that are there from the start. Their seats are gone from what the flights have left. */
export const openBookings = (airline: Pick<Airline, 'world' | 'clock'>): Map<string, Booking> =>
  new Map(namedBookings.map((named, index) => [named.reference, open(airline, named, index)]));

function open({ world, clock }: Pick<Airline, 'world' | 'clock'>, named: NamedBooking, index: number): Booking {
  const { adults, child, infant, days, euros = days.map(() => 120), eurosToday, held, bundle } = named;
  // Read once, so that flights, birthdays and deadlines count from the same day.
  const today = clock.today();
  // A world that doesn't know the airports has a first route of its own
  const known = (named.route ?? ['TUN', 'CDG']).every((port) => world.airports.some(({ code }) => code === port));
  // One unknown airport is enough to drop the entry's whole route.
  const [from, to] = known ? (named.route ?? ['TUN', 'CDG']) : [world.routes[0].from, world.routes[0].to];
  const journeys = days.map((day, place) => {
    // The first journey found is taken. There must be one on each day, as the legs are read
    // further down. At place 1 the airports are swapped for the way back.
    const [legs] = journeysOn(world, place ? to : from, place ? from : to, addDays(today, day));
    return { legs, family: 'PROMO' as const, bundle: bundle && { id: bundle.id, name: bundle.name } };
  });

  const travellers = { ADLT: adults.length, CHLD: child ? 1 : 0, INFT: infant ? 1 : 0 };
  // Used for the fares as booked and again for today's. `held` leaves every line unpaid.
  const charges = (fares: readonly number[]) =>
    priceLines(
      world,
      'EUR',
      travellers,
      fares.map((fare) => ({ euros: fare, bundle })),
    ).map((line) => ({ line, paid: !held }));

  // The infant belongs to the second adult, so an entry with an infant needs two. The ages are 30,
  // 31 and so on for adults, 7 for a child and 300 days for an infant.
  const passengers: BookingPassenger[] = [
    ...adults.map((adult, place) => ({
      ...passenger('ADLT', String(place + 1), adult, addYears(today, -30 - place)),
      hasInfant: Boolean(infant) && place === 1,
    })),
    ...(child ? [passenger('CHLD', String(adults.length + 1), child, addYears(today, -7))] : []),
    ...(infant ? [{ ...passenger('INFT', '2INFT', infant, addDays(today, -300)), parentId: '2' }] : []),
  ];
  const [[surname, givenName]] = adults;
  // Starts at 60000001, apart from the 70000001 of createBooking. A new entry in the middle of the
  // list shifts the numbers after it.
  const pushReference = String(60_000_001 + index);
  const { counterOnly, notEligible, done = {}, passports = [] } = named.checkin ?? {};

  // `created` is noon ten days before today, or before the first flight if that lies in the past:
  // an entry with day -20 was made on day -30. Seats in `done` are filed under passenger and leg
  // together, passports under the passenger alone.
  return {
    reference: named.reference,
    pushReference,
    created: startOfDay(addDays(today, Math.min(...days, 0) - 10)) + 12 * HOUR,
    heldUntil: held && startOfDay(addDays(today, held[0])) + minutesOf(held[1]) * MINUTE,
    cancelled: false,
    currency: 'EUR',
    journeys,
    passengers: named.terse
      ? passengers.map(({ id, passengerType, givenName, surname }) => ({ id, passengerType, givenName, surname }))
      : passengers,
    contacts: named.terse
      ? []
      : [
          {
            givenName,
            surname,
            country: 'TN',
            email: `${givenName.toLowerCase()}@travellers.example`,
            phoneNumber: { countryCode: '+216', areaCode: '20', number: '123456' },
          },
        ],
    charges: charges(euros),
    chargesToday: eurosToday && charges(eurosToday),
    services:
      named.services?.((code, passengerId, choice) =>
        bookedService(world, 'EUR', code, { passengerId, segmentId: journeys[0].legs[0].id }, choice),
      ) ?? [],
    membershipId: named.membershipId,
    exceptions: named.exceptions,
    terse: named.terse,
    checkin: {
      counterOnly,
      notEligible,
      done: Object.fromEntries(
        Object.entries(done).map(([id, seat]) => [serviceKey(id, journeys[0].legs[0].id), seat]),
      ),
      proposed: {},
      documents: Object.fromEntries(
        passports.map((id) => [id, [filedPassport(clock, { pushReference, passengers }, id)]]),
      ),
    },
  };
}

/**
 * Writes the birthday in the gateway's form, the one that checkAge reads back.
 */
const passenger = (
  passengerType: BookingPassenger['passengerType'],
  id: string,
  [surname, givenName, gender, country]: Person,
  born: string,
): BookingPassenger => ({ id, passengerType, givenName, surname, birthDate: gatewayDay(born), gender, country });
