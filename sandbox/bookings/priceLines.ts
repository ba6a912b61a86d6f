/*
 * Prices the flights and bundles of a booking for all its travellers, as lines that the callers
 * mark as paid or not.
 */
import type { Money, PriceItem } from '../../src/gateway/bookingRecord.ts';
import { EXTRA_CHARGES, PASSENGER_TYPES, seatsNeeded, share, type Travellers } from '../network/fares.ts';
import { price, sum } from '../network/money.ts';
import type { World } from '../network/World.ts';

/** What a booking costs: one line for all flights, one for each bundle that isn't free. `euros` is an adult's fare. */
export function priceLines(
  world: World,
  currency: string,
  travellers: Travellers,
  journeys: { euros: number; bundle?: { euros: number } }[],
): PriceItem[] {
  const money = (values: number[]): Money => ({ value: sum(values), currency });
  // Adds up one part of the fare over journeys and passenger types. Each share is priced in the
  // currency first, then multiplied by the travellers of that type.
  const total = (part: 'base' | 'surcharge' | 'tax') =>
    money(
      journeys.flatMap(({ euros }) =>
        PASSENGER_TYPES.map((type) => travellers[type] * price(world, share(euros, type)[part], currency).value),
      ),
    );
  // The extra charges go in once, however many journeys or travellers there are.
  const flights: PriceItem = {
    isSsr: false,
    baseFare: total('base'),
    taxTotal: total('tax'),
    surchargeTotal: total('surcharge'),
    feeTotal: price(world, EXTRA_CHARGES, currency),
  };
  // Charged by seats needed: for two seats, a bundle of 15 euros costs twice its price.
  const bundles = journeys
    .filter(({ bundle }) => bundle?.euros)
    .map(
      ({ bundle }): PriceItem => ({
        isSsr: true,
        ssr: { code: 'BNDL' },
        totalAmount: money([seatsNeeded(travellers) * price(world, bundle?.euros ?? 0, currency).value]),
      }),
    );
  return [flights, ...bundles];
}
