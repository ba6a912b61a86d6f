import equal from 'fast-deep-equal';
import type { Segment } from '../../gateway/bookingRecord';
import type { SsrItem } from '../../gateway/serviceRecords';

/** One unit chosen on the phone */
export type LocalBasketEntry = { passengerId: string; ssr: SsrItem; segment: Segment };

export const addBasket = (
  passenger: { id: string },
  ssr: SsrItem,
  basket: readonly LocalBasketEntry[],
  segment: Segment,
): LocalBasketEntry[] => [...basket, { passengerId: passenger.id, ssr, segment }];

/** Without all units of this item that the passenger has on the flight */
export const deleteFromBasket = (
  passenger: { id: string },
  ssr: SsrItem,
  basket: readonly LocalBasketEntry[],
  segment: Segment,
): LocalBasketEntry[] => basket.filter((entry) => !equal(entry, { passengerId: passenger.id, ssr, segment }));
