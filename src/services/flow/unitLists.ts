import type { SpecialRequestItem, SpecialRequestMap } from '../../gateway/bookingRecord';
import type { SsrContent, SsrContentItem } from '../../gateway/contentRecords';
import type { SsrItem } from '../../gateway/serviceRecords';
import { cloneObject } from '../../store/cloneObject';
import {
  type PassengerSsrEntry,
  passengerSegmentKey,
  type SegmentPassenger,
  type ShownSsrItem,
  unitsOf,
  withUnits,
} from './segmentPassenger';

type Coded = { code: string };

/** By flight a copy of the passengers, who choose on each flight apart */
export const generatePassengerBySegment = (
  passengers: SegmentPassenger[],
  segments: readonly unknown[],
): SegmentPassenger[][] => segments.map(() => cloneObject(passengers));

/** The lists of these services hold nothing then. Whoever has no list gets none. */
export const deleteSsrFromPassengerListSsr = (
  passengers: readonly SegmentPassenger[],
  items: readonly Coded[],
): SegmentPassenger[] =>
  passengers.map((passenger) =>
    items.reduce<SegmentPassenger>(
      (rest, { code }) => (unitsOf(rest, code)?.length ? withUnits(rest, code, []) : rest),
      passenger,
    ),
  );

/** Adds what the booking holds of the offered services on this flight, one entry a unit. */
export const updateSsrListWithSpecialRequest = (
  offered: readonly (Coded & { quantityPerPass?: number })[],
  specialRequests: SpecialRequestMap,
  segmentId: string,
  passengers: readonly SegmentPassenger[],
): SegmentPassenger[] =>
  passengers.map((passenger) => {
    let filled = passenger;
    for (const booked of specialRequests[passengerSegmentKey(passenger, segmentId)] ?? []) {
      const offer = offered.find(({ code }) => code === booked.code);
      if (!offer) continue;
      const { quantityPerPass } = offer;
      const units = bookedUnits(booked).map((unit) => ({ ...unit, segmentId, quantityPerPass }));
      filled = withUnits(filled, booked.code, [...(unitsOf(filled, booked.code) ?? []), ...units]);
    }
    return filled;
  });

/** A booked number is that many units; a bag is one, whatever it weighs. */
export const bookedQuantity = ({ selectedValue }: Pick<SpecialRequestItem, 'selectedValue'>): number =>
  typeof selectedValue === 'number' ? selectedValue : 1;

function bookedUnits(booked: SpecialRequestItem): PassengerSsrEntry[] {
  const { segmentId, code, explanation, isBundle, free, needPayment, selectedValue } = booked;
  const unit = {
    specialRequests: true,
    segmentId,
    ssrCode: code,
    explanation,
    isBundle,
    free,
    selectedValue: typeof selectedValue === 'number' ? 1 : selectedValue,
    needPayment,
  };
  return Array.from({ length: bookedQuantity(booked) }, () => unit);
}

/** The offers with the units that these passengers have. One that nobody has keeps its count. */
export const updateSsrListWithPassenger = (
  passengers: readonly SegmentPassenger[],
  items: readonly ShownSsrItem[],
): ShownSsrItem[] =>
  items.map((item) => {
    const units = passengers.reduce((sum, passenger) => sum + (unitsOf(passenger, item.code)?.length ?? 0), 0);
    return units > 0 ? { ...item, count: (item.count ?? 0) + units } : item;
  });

type ContentGroup = SsrContent[string];

/** The offers with the texts and pictures of the content service, which are found under their codes */
export const updateSsrListWithCms = <Item extends { code: string } | { policyCode: string }>(
  items: readonly Item[],
  content?: ContentGroup,
): (Item & Partial<ShownTexts>)[] =>
  items.map((item) => {
    const texts = content?.ssrContentList?.['policyCode' in item ? item.policyCode : item.code];
    return texts ? { ...item, ...shownTexts(texts) } : item;
  });

type ShownTexts = Omit<ShownSsrItem, keyof SsrItem | 'count'>;

const textFields = {
  ssrText: 'title',
  short_title: 'short_title',
  small_image: 'small_image',
  image: 'image',
  name: 'main_description',
  description: 'sub_description',
  ssrDetail: 'details',
} satisfies Record<keyof SsrContentItem, keyof ShownTexts>;

const shownTexts = (texts: SsrContentItem): Partial<ShownTexts> =>
  Object.fromEntries(
    Object.entries(textFields).flatMap(([field, shown]) => {
      const text = texts[field as keyof SsrContentItem];
      return text ? [[shown, text]] : [];
    }),
  );

/** Only what is still to be paid can be given back. */
export const checkSsrDeletable = (units: readonly Pick<PassengerSsrEntry, 'free' | 'needPayment'>[]): boolean =>
  units.some(({ free, needPayment }) => !free && needPayment);
