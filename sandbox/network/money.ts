import type { Money } from '../../src/gateway/bookingRecord.ts';
import type { World } from './World.ts';

/** Every price is kept in euros. Cents that don't exist are rounded away here, so that sums add up. */
export const price = (world: World, euros: number, currency: string): Money => ({
  value: Math.round(euros * world.currencies[currency] * 100) / 100,
  currency,
});

export const sum = (values: number[]): number => Math.round(values.reduce((all, value) => all + value, 0) * 100) / 100;
