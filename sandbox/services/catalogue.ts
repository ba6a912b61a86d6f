import type { SpecialRequestItem } from '../../src/gateway/bookingRecord.ts';
import type { Booking } from '../bookings/Booking.ts';
import { airportOf, isDomestic, type Leg } from '../network/flights.ts';
import { price } from '../network/money.ts';
import type { World } from '../network/World.ts';

export type Service = {
  code: string;
  /** Where the app offers it */
  type: 'SEAT' | 'CATERING' | 'BAG' | 'OBAG' | 'VIP' | 'SPEQ' | 'PET' | 'OTH';
  explanation: string;
  /** Missing: it costs nothing, or what it costs depends on the choice */
  euros?: number;
  free?: boolean;
  /** Most for one traveller on one leg */
  most: number;
  /** Missing: on every leg */
  on?: (world: World, leg: Leg) => boolean;
};

const abroad = (world: World, leg: Leg) => !isDomestic(world, leg);

export const services: Service[] = [
  { code: 'SEAT', type: 'SEAT', explanation: 'SEAT', most: 1 },
  { code: 'WFHM', type: 'CATERING', explanation: 'FISH MEAL', euros: 8, most: 2 },
  { code: 'VGML', type: 'CATERING', explanation: 'VEGETARIAN MEAL', euros: 10, most: 2 },
  { code: 'CHML', type: 'CATERING', explanation: 'CHILD MEAL', euros: 12.5, most: 2 },
  { code: 'YCBR', type: 'CATERING', explanation: 'BRIK AND SALAD', free: true, most: 1 },
  { code: 'XBAG', type: 'BAG', explanation: 'XBAG', most: 1 },
  { code: 'CBAG', type: 'OBAG', explanation: 'CBAG', euros: 12, most: 1 },
  { code: 'LNGE', type: 'VIP', explanation: 'BUSINESS LOUNGE', euros: 25, most: 3, on: abroad },
  { code: 'ELIT', type: 'VIP', explanation: 'PERSONAL WELCOME', euros: 60, most: 1, on: abroad },
  { code: 'BIKE', type: 'SPEQ', explanation: 'BICYCLE', euros: 40, most: 1 },
  { code: 'GOLF', type: 'SPEQ', explanation: 'GOLF EQUIPMENT', euros: 35, most: 1 },
  {
    code: 'PETC',
    type: 'PET',
    explanation: 'PET IN CABIN',
    euros: 50,
    most: 1,
    on: (world, leg) => airportOf(world, leg.to).country !== 'DE',
  },
  { code: 'WCHR', type: 'OTH', explanation: 'WCHR', free: true, most: 1 },
  { code: 'WCHS', type: 'OTH', explanation: 'WCHS', free: true, most: 1 },
  { code: 'WCHC', type: 'OTH', explanation: 'WCHC', free: true, most: 1 },
  { code: 'BLND', type: 'OTH', explanation: 'BLND', free: true, most: 1 },
  { code: 'DEAF', type: 'OTH', explanation: 'DEAF', free: true, most: 1, on: abroad },
];

/** A COMFORT bundle gives each traveller these on each leg, a standard seat and the welcome meal. */
export const bundleHolds = ({ journeys }: Pick<Booking, 'journeys'>, segmentId: string, code: string): boolean =>
  (code === 'SEAT' || code === 'YCBR') &&
  journeys.some(({ legs, bundle }) => bundle?.name.includes('COMFORT') && legs.some(({ id }) => id === segmentId));

/** What a passenger holds on a leg. `euros` and `value` are set where the choice decides them. */
export function bookedService(
  world: World,
  currency: string,
  code: string,
  place: { passengerId: string; segmentId: string },
  choice: { euros?: number; value?: number | string; paid?: boolean; isBundle?: boolean } = {},
): SpecialRequestItem {
  const service = services.find((one) => one.code === code);
  if (!service) throw new Error(`There is no service ${code}`);
  const { type, explanation } = service;
  const { value = 1, paid = false, isBundle = false } = choice;
  const euros = isBundle ? undefined : (choice.euros ?? service.euros);
  return {
    code,
    group: type,
    explanation: typeof value === 'string' ? value : explanation,
    ...place,
    selectedValue: value,
    ...(euros && { price: price(world, euros, currency) }),
    // Neither free nor to pay: that would be paid, and fixed
    free: !euros,
    isBundle,
    needPayment: Boolean(euros) && !paid,
  };
}
