import type { AvailabilityFlight, ReissueBody } from '../../gateway/availabilityRecords';
import type { BookingRecord, Money } from '../../gateway/bookingRecord';
import type { JourneyList, OfferedFare, OfferedFlight } from '../../trip/flights/journeyList';
import { changeShownFlight } from '../../trip/flights/shownFlight';
import type { ChangeableFlight } from '../manageBookingSlice';

/** Puts a flight at this fare in the place of a journey, or of a single flight. */
export const generateChangeFlightBody = (
  item: ChangeableFlight,
  { referenceId }: Pick<OfferedFare, 'referenceId'>,
  purpose: ReissueBody['purpose'],
): ReissueBody => ({
  removedSegments: ('segments' in item ? item.segments : [item]).map(({ id }) => id),
  newSegments: [{ fareReferenceId: referenceId, packageId: '' }],
  purpose,
});

/** The chosen flight as the changed booking has it: a journey, or a flight of one */
export function findNewFlight(
  { flights }: Pick<BookingRecord, 'flights'>,
  chosen: AvailabilityFlight,
): ChangeableFlight | undefined {
  // Searches may tell the time without its seconds
  const minute = chosen.depDateTime.slice(0, 16);
  const isChosen = ({ depPort, arrPort, depDateTime }: ChangeableFlight) =>
    depPort === chosen.depPort && arrPort === chosen.arrPort && depDateTime.startsWith(minute);
  return flights.find(isChosen) ?? flights.flatMap(({ segments }) => segments).find(isChosen);
}

type Price = { amount: Money; isRefund: boolean };

/** What a change costs or gives back. An answer that names neither is about one that does nothing of both. */
export function priceOfChange(
  { priceOverview, refundPriceOverview }: Pick<BookingRecord, 'priceOverview' | 'refundPriceOverview'>,
  currency: string,
): Price {
  const total = priceOverview && amountIn(priceOverview.totalAmount);
  const refund = refundPriceOverview && amountIn(refundPriceOverview.refundableAmount);
  if (total && total.value > 0) return { amount: total, isRefund: false };
  if (refund) return { amount: refund, isRefund: true };
  return { amount: total ?? { value: 0, currency }, isRefund: Boolean(total && total.value < 0) };
}

/** One that can't be read isn't nothing. */
function amountIn(amounts: Money[] | undefined): Money {
  const amount = amounts?.[0];
  if (typeof amount?.currency !== 'string' || !Number.isFinite(amount.value))
    throw new Error('The change comes without its price');
  return amount;
}

/**
 * Gives the chosen flight a fare in every place of the day's families: where it isn't sold in one, that of a neighbour.
 * For whoever reads fares by their place; `chosenFare` goes by the family.
 */
export const checkForFareExistance = (journeyList: JourneyList, [position]: readonly number[]): JourneyList =>
  changeShownFlight(journeyList, 0, position, (option) => ({ ...option, fares: fillFares(option) }));

function fillFares({ fares, fareTypes }: OfferedFlight): OfferedFare[] {
  const filled = [...fares];
  const isSold = (place: number) => Boolean(filled[place] && fareTypes[place]?.referenceId);
  fareTypes.forEach(({ referenceId }, place) => {
    if (referenceId) return;
    if (isSold(place + 1)) filled[place] = filled[place + 1];
    else if (isSold(place - 1)) filled[place] = filled[place - 1];
    else if (filled[place]) filled[place + 1] = filled[place];
  });
  return filled;
}
