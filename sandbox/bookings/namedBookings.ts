/*
 * Lists bookings as plain data, with days counted from today so that a flight stays as near or as
 * far whenever the program runs. `open` in openBookings.ts turns each entry into a full booking
 * and fills in what is left out, such as 120 euros for each journey. `services` is a function
 * because a service needs the id of a leg, which is known only once the journeys have been found.
 * The order of the list counts, too: an entry's position goes into its pushReference.
 */
import type { SpecialRequestItem } from '../../src/gateway/bookingRecord.ts';
import type { Exceptions } from './actions.ts';
import type { Booking } from './Booking.ts';

/** Surname, given name, gender, country */
export type Person = readonly [string, string, 'M' | 'F', string];

/** Books a service for a passenger on the first leg. */
export type Book = (
  code: string,
  passengerId: string,
  choice?: { euros?: number; value?: number | string; paid?: boolean },
) => SpecialRequestItem;

/** Where nothing else is said, two adults have paid for TUN–CDG. */
export type NamedBooking = {
  /**
   * Key of the map of bookings, so a duplicate would replace the entry before it. Q with digits
   * alone would be counted by createBooking when it numbers new bookings.
   */
  reference: string;
  /** Of the flights out and back, from today */
  days: readonly number[];
  /**
   * The second of `days` flies it the other way round. If the world lacks either airport, its own
   * first route is taken instead.
   */
  route?: readonly [from: string, to: string];
  /**
   * Their order gives the ids, from 1. The first adult is also the booking's contact.
   */
  adults: readonly Person[];
  /**
   * Gets the id after the last adult: 3 where there are two.
   */
  child?: Person;
  /** Sits with the second adult */
  infant?: Person;
  /** An adult's fare of each journey, and what it would be today */
  euros?: readonly number[];
  /**
   * Needs one fare for each of `days`, like `euros`, because only the fares listed are priced.
   * Left out, the booking has no charges of today.
   */
  eurosToday?: readonly number[];
  /** Not paid yet: days from today, and the time until which it's held */
  held?: readonly [days: number, clock: string];
  /**
   * Goes with every journey, and is charged for each of them.
   */
  bundle?: { id: string; name: string; euros: number };
  services?: (book: Book) => SpecialRequestItem[];
  membershipId?: string;
  exceptions?: Exceptions;
  /**
   * Leaves the passengers with id, type and names, and the booking without a contact.
   */
  terse?: boolean;
  checkin?: Pick<Booking['checkin'], 'counterOnly' | 'notEligible'> & {
    /** Their seats on the first leg, by passenger */
    done?: Record<string, string>;
    /** Passengers whose passport is on file */
    passports?: string[];
  };
};

const doe: Person[] = [
  ['DOE', 'JOHN', 'M', 'GB'],
  ['DOE', 'JANE', 'F', 'GB'],
];
const martin: Person[] = [
  ['MARTIN', 'PAUL', 'M', 'FR'],
  ['MARTIN', 'CLAIRE', 'F', 'FR'],
];
const lopez: Person[] = [
  ['LOPEZ', 'CARLOS', 'M', 'ES'],
  ['LOPEZ', 'MARIA', 'F', 'ES'],
];
/**
 * `as const` keeps child and infant as tuples; as plain string arrays they wouldn't fit Person.
 * Spread into an entry, they become passengers 1, 2, 3 and 2INFT.
 */
const lopezFamily = {
  adults: lopez,
  child: ['LOPEZ', 'LUCIA', 'F', 'ES'],
  infant: ['LOPEZ', 'LEO', 'M', 'ES'],
} as const;
const doeFamily = { adults: doe, child: ['DOE', 'EMILY', 'F', 'GB'], infant: ['DOE', 'OLIVER', 'M', 'GB'] } as const;
const amina: Person[] = [['MANSOUR', 'AMINA', 'F', 'TN']];

/**
 * ABC123 is held until 18:30 three days from today, so its charges are unpaid. In AB12C3 an
 * adult's fares come to 117.75 euros as booked and 122.75 today.
 */
export const namedBookings: NamedBooking[] = [
  { reference: 'ABC123', days: [30], adults: doe, euros: [120], held: [3, '18:30'] },
  {
    reference: 'AB12C3',
    days: [40, 47],
    adults: martin,
    euros: [60, 57.75],
    eurosToday: [62.5, 60.25],
    held: [14, '18:00'],
  },

  // For managing a booking
  {
    reference: 'MNG111',
    days: [30, 37],
    ...lopezFamily,
    services: (book) => [book('LNGE', '1', { euros: 75, value: 3, paid: true })],
    exceptions: {
      changeFlight: { changeableData: { depPort: true, arrPort: true, depDate: true } },
      manageBundle: true,
      checkin: { available: true },
    },
  },
  {
    reference: 'SEG222',
    days: [30],
    adults: lopez,
    route: ['DJE', 'FRA'],
    exceptions: { changeFlight: { segmentBased: true } },
  },
  {
    reference: 'FIX333',
    days: [30],
    adults: lopez,
    exceptions: { changeFlight: { changeableData: { depPort: false, arrPort: false, depDate: false } } },
  },
  {
    reference: 'GRP444',
    days: [30],
    adults: lopez,
    exceptions: {
      cancelReservation: false,
      secured: {
        changeFlight: {
          available: false,
          segmentBased: false,
          flights: [],
          changeableData: { depPort: false, arrPort: false, depDate: false },
        },
        cancelReservation: true,
      },
    },
  },
  { reference: 'NIL555', days: [30], adults: lopez, terse: true },
  {
    reference: 'BUN666',
    days: [30],
    adults: lopez,
    bundle: { id: 'PKG PROMO COMFORT MEDIUM', name: 'PROMO COMFORT MEDIUM', euros: 15 },
  },

  // For check-in
  { reference: 'CHK111', days: [1, 8], ...lopezFamily },
  {
    reference: 'OWE222',
    days: [1, 8],
    ...doeFamily,
    // Without `held` the fares count as paid. Of the services, WFHM alone is marked so.
    services: (book) => [
      book('SEAT', '1', { euros: 20, value: '12A' }),
      book('XBAG', '1', { euros: 28, value: '20KG' }),
      book('WFHM', '1', { paid: true }),
    ],
  },
  {
    reference: 'ALG333',
    days: [1],
    route: ['TUN', 'ALG'],
    adults: [
      ['MARTIN', 'PAUL', 'M', 'FR'],
      ['ŞAHİN', 'AYŞE', 'F', 'TR'],
      ['SCHNEIDER', 'ANNA', 'F', 'DE'],
      ['BENALI', 'YACINE', 'M', 'DZ'],
    ],
    child: ['MARTIN', 'LÉA', 'F', 'FR'],
    checkin: { passports: ['3'] },
  },
  { reference: 'DSK444', days: [1], adults: lopez, checkin: { counterOnly: true } },
  { reference: 'ADT555', days: [1], adults: [...lopez, ['LOPEZ', 'ROSA', 'F', 'ES']], infant: lopezFamily.infant },
  {
    reference: 'MIX666',
    days: [1],
    adults: [...doe, ['DOE', 'JACK', 'M', 'GB']],
    checkin: { notEligible: ['1'], done: { 2: '22D' } },
  },

  // A member's tickets
  { reference: 'AMI111', days: [-20], adults: amina, membershipId: '1000234567' },
  { reference: 'AMI222', days: [25, 32], adults: amina, membershipId: '1000234567' },
  { reference: 'AMI333', days: [50], adults: amina, route: ['DJE', 'FRA'], membershipId: '1000234567' },
];
