import type { BookingPassenger, BookingRecord, Segment, SpecialRequestMap } from '../../gateway/bookingRecord';
import { appConstants } from '../../store/appConstants';
import { INSURED_COUNTRY } from '../insurance/insuranceRules';
import type { SsrQuantityList } from './ssrSlice';

const { SSR_GROUP_NAMES, SSR_TYPES_FOR_NAVIGATOR: HUB, PASSENGER_TYPES } = appConstants;

const hubGroups: Partial<Record<string, string>> = {
  SPEQ: HUB.SPEQ,
  INSURANCE: HUB.INSU,
  CATERING: HUB.CATERING,
  BAG: HUB.BAG,
  OBAG: HUB.BAG,
  VIP: HUB.VIP,
  PET: HUB.PET,
  SEAT: HUB.SEAT,
};

/** Where the hub shows a service of this group; nowhere: undefined */
export const getSsrGroupName = (group: string): string | undefined => hubGroups[group];

/** How many of a hub's group the booking holds on one flight */
export function quantityOn(list: SsrQuantityList, group: string, segmentId: string): number {
  const onSegment = list[group]?.[segmentId];
  return typeof onSegment === 'object' ? onSegment.quantity : 0;
}

/** What the booking holds, as the hub counts it: an item once, however many units it has */
export function calculateSsrQuantity(
  segments: readonly Pick<Segment, 'id'>[],
  specialRequests: SpecialRequestMap,
  insuranceResponse: Pick<BookingRecord, 'insurance'>,
  passengers: readonly Pick<BookingPassenger, 'country' | 'passengerType'>[],
): SsrQuantityList {
  const list: SsrQuantityList = {};
  for (const { id } of segments) {
    const keys = Object.keys(specialRequests).filter((key) => key.split('_')[1] === id);
    for (const { group, code, isBundle } of keys.flatMap((key) => specialRequests[key] ?? [])) {
      const hubGroup = getSsrGroupName(group);
      // The allowance that comes with a fare is no excess
      const isAllowance = code === SSR_GROUP_NAMES.XBAG && (group !== SSR_GROUP_NAMES.BAG || isBundle);
      if (!hubGroup || isAllowance) continue;
      list[hubGroup] = {
        ...list[hubGroup],
        totalQuantity: (list[hubGroup]?.totalQuantity ?? 0) + 1,
        [id]: { quantity: quantityOn(list, hubGroup, id) + 1 },
      };
    }
  }
  if (insuranceResponse.insurance) {
    const insured = passengers.filter(
      ({ country, passengerType }) => country === INSURED_COUNTRY && passengerType !== PASSENGER_TYPES.INFT,
    );
    const booked = list[HUB.INSU];
    const totalQuantity = (booked?.totalQuantity ?? 0) + insured.length;
    list[HUB.INSU] = insured.length > 0 ? { ...booked, totalQuantity } : { ...booked };
  }
  return list;
}
