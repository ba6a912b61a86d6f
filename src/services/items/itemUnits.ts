import type { Segment, SpecialRequestItem, SpecialRequestMap } from '../../gateway/bookingRecord';
import type { SsrBasketItem, SsrItem } from '../../gateway/serviceRecords';
import { passengerSegmentKey, type SegmentPassenger, unitsOf } from '../flow/segmentPassenger';
import {
  bookedQuantity,
  checkSsrDeletable,
  deleteSsrFromPassengerListSsr,
  updateSsrListWithPassenger,
  updateSsrListWithSpecialRequest,
} from '../flow/unitLists';
import type { SsrGroupLists } from './itemSlices';

/** A unit chosen on the phone, as the booking will name it */
export function chosenUnit(item: SsrItem, passengerId: string, segmentId: string): SpecialRequestItem {
  const { code, group, explanation, free, isBundle, price } = item;
  return {
    code,
    group,
    explanation,
    free,
    isBundle,
    passengerId,
    segmentId,
    selectedValue: 1,
    needPayment: item.needPayment || (!free && !isBundle && (price?.value ?? 0) > 0),
    ...(price && { price }),
  };
}

/** Takes back what was added last of this service and is still to be paid. What's free or paid stays. */
export function withoutUnpaidUnit(requests: readonly SpecialRequestItem[], code: string): SpecialRequestItem[] {
  const last = requests.findLastIndex((item) => item.code === code && checkSsrDeletable([item]));
  return requests.flatMap((item, index) => {
    if (index !== last) return item;
    const units = bookedQuantity(item) - 1;
    return units > 0 ? { ...item, selectedValue: units } : [];
  });
}

type Choice = {
  lists: SsrGroupLists;
  passengerBySegment: readonly SegmentPassenger[][];
  segmentList: readonly Pick<Segment, 'id'>[];
  specialRequests: SpecialRequestMap;
};

/** The units that the passengers have of each offer, and the offers with their counts, both as the requests say */
export function showRequests({ lists, passengerBySegment, segmentList, specialRequests }: Choice) {
  const passengers = passengerBySegment.map((onFlight, index) => {
    const offers = lists[index]?.availSsrList;
    if (!offers) return onFlight;
    const emptied = deleteSsrFromPassengerListSsr(onFlight, offers);
    return updateSsrListWithSpecialRequest(offers, specialRequests, segmentList[index].id, emptied);
  });
  const counted = lists.map((list, index) => {
    if (!list?.availSsrList) return list;
    const uncounted = list.availSsrList.map((item) => (item.count ? { ...item, count: 0 } : item));
    return { ...list, availSsrList: updateSsrListWithPassenger(passengers[index] ?? [], uncounted) };
  });
  return { passengerBySegment: passengers, lists: counted };
}

/** What the booking has too much of, and what it lacks: a line for each unit */
export function unitChanges({ lists, passengerBySegment, segmentList, specialRequests: booked }: Choice) {
  const removed: SsrBasketItem[] = [];
  const added: SsrBasketItem[] = [];
  for (const [index, { id: segmentId }] of segmentList.entries()) {
    for (const { code, explanation } of lists[index]?.availSsrList ?? []) {
      for (const passenger of passengerBySegment[index] ?? []) {
        const units = unitsOf(passenger, code);
        // Without a list nothing is known of what they want
        if (!units) continue;
        const line = { segmentId, passengerId: passenger.id, ssrCode: code, explanation, quantity: 1 };
        const missing = units.length - bookedUnits(booked[passengerSegmentKey(passenger, segmentId)], code);
        (missing < 0 ? removed : added).push(...Array.from({ length: Math.abs(missing) }, () => line));
      }
    }
  }
  return { removed, added };
}

const bookedUnits = (items: readonly SpecialRequestItem[] = [], code: string): number =>
  items.reduce((sum, item) => (item.code === code ? sum + bookedQuantity(item) : sum), 0);
