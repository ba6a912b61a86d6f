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

/** The list without all that equals this value, field by field */
export const arrayRemove = <Item>(list: readonly Item[], value: Item): Item[] =>
  list.filter((item) => !equal(item, value));

/** Without all units of this item that the passenger has on the flight */
export const deleteFromBasket = (
  passenger: { id: string },
  ssr: SsrItem,
  basket: readonly LocalBasketEntry[],
  segment: Segment,
): LocalBasketEntry[] => arrayRemove(basket, { passengerId: passenger.id, ssr, segment });
