/*
 * Decides whether insurance is offered, which policy is cheapest and how a policy code maps back
 * to an offer, without side effects. The saga asks for a qualifying passenger first, then builds
 * its request from the best code and the passengers. The booked code then becomes an index and a
 * price, where -1 means nothing is chosen.
 */
import type { BookingPassenger } from '../../gateway/bookingRecord';
import type { InsurancePolicy, InsuranceRequestBody } from '../../gateway/serviceRecords';
import { appConstants } from '../../store/appConstants';
import type { SelectedInsurance } from '../flow/ssrSlice';

const { ADLT, INFT } = appConstants.PASSENGER_TYPES;

/** Insurance is sold to those who live there. */
export const INSURED_COUNTRY = 'KZ';

/**
 * One passenger from KZ is enough for the whole booking; an empty list gives false.
 */
export const checkPassengerHaveInsurance = (passengers: readonly Pick<BookingPassenger, 'country'>[]): boolean =>
  passengers.some(({ country }) => country === INSURED_COUNTRY);

/** The offer with the lowest price for an adult; the empty text: none has such a price */
export function findBestPriceForInsurance(offers: readonly InsurancePolicy[]): string {
  const adults = offers.flatMap(({ policyCode, prices }) =>
    prices.flatMap(({ passengerType, price }) => (passengerType === ADLT ? { policyCode, value: price.value } : [])),
  );
  // Only a strictly lower price replaces the best, so adult prices of 14, 7 and 7 give the second
  // offer. Starting from adults[0] lets an empty list end as undefined, where reduce without a
  // start would throw.
  return adults.reduce((best, next) => (next.value < best.value ? next : best), adults[0])?.policyCode ?? '';
}

export const generatePassengerForInsurance = (
  passengers: readonly BookingPassenger[],
): InsuranceRequestBody['passengers'] =>
  passengers
    .filter(({ passengerType }) => passengerType !== INFT)
    .map(({ id, passengerIIN }) => ({ passengerId: id, passengerIIN }));

export function getSelectedInsurancePrice({ prices, policyCode }: InsurancePolicy): SelectedInsurance | undefined {
  const priceItem = prices.findLast(({ passengerType }) => passengerType === ADLT);
  return priceItem && { priceItem, policyCode };
}

export function generateInsuranceListWithSelectedPolicy(policyCode: string, offers: readonly InsurancePolicy[]) {
  // A code that isn't among the offers gives -1 and an empty item, which clears an earlier choice.
  const selectedIndex = offers.findLastIndex((offer) => offer.policyCode === policyCode);
  const selectedItem: SelectedInsurance =
    (selectedIndex !== -1 && getSelectedInsurancePrice(offers[selectedIndex])) || {};
  return { selectedIndex, selectedItem };
}

/**
 * Sets the mark on every copy, so an earlier one goes; an index of -1 leaves none marked.
 */
export const updateSelectedInsuranceItem = <Offer extends InsurancePolicy>(
  offers: readonly Offer[],
  index: number,
) => ({
  updatedInsuranceList: offers.map((offer, place) => ({ ...offer, selected: place === index })),
});
