import { isList, isRecord, withoutNull } from '../platform/storage';
import type { Money } from './bookingRecord';
import { asItCame, records } from './callResults';
import { type GatewayResponse, UnreadableAnswer } from './GatewayError';
import type {
  BaggageOption,
  InsurancePolicy,
  PassengerBaggageFare,
  SeatGroup,
  SeatMapCabin,
  SeatMapColumn,
  SeatMapPart,
  SeatMapResponse,
  SeatMapRow,
  SeatMapSeat,
  SsrAvailability,
  SsrItem,
} from './serviceRecords';

/**
 * The forms in which offers of services complete. What nobody could order drops out alone, and a price that says no
 * amount is missing. What travellers hold comes with their booking, and nothing here touches it.
 */

const listed = <Item extends object>(list: unknown): Item[] => (isList(list) ? list.filter(isRecord<Item>) : []);

const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';
const isNumber = (value: unknown): value is number => Number.isFinite(value);
const text = (value: unknown): string => (isText(value) ? value : '');

const whole = (price?: Money): Money | undefined =>
  isNumber(price?.value) ? { ...price, currency: text(price.currency) } : undefined;

const priced = <Item extends { price?: Money }>(item: Item): Item => ({ ...item, price: whole(item.price) });

const services = (list: unknown): SsrItem[] =>
  listed<SsrItem>(list)
    .filter(({ code }) => isText(code))
    .map((item) => ({
      ...priced(item),
      explanation: typeof item.explanation === 'string' ? item.explanation : undefined,
      quantityPerPass: isNumber(item.quantityPerPass) ? item.quantityPerPass : 1,
    }));

export const serviceOffers = (response: GatewayResponse<SsrAvailability[]>): SsrAvailability[] =>
  records<SsrAvailability>()(response).map((offer) => ({
    ...offer,
    availSsrs: services(offer.availSsrs),
    bundleSsrs: services(offer.bundleSsrs),
  }));

/** A place without a seat. One that's unreadable stays one, too, since the others count from it. */
const gap: SeatMapSeat = { seatNumber: '', type: '', sellCode: '', status: '', exitSeat: false, inftAllow: false };

const cell = (seat: unknown): SeatMapSeat =>
  isRecord<SeatMapSeat>(seat) && (seat.type !== 'SEAT' || isText(seat.seatNumber))
    ? priced({ ...withoutNull(seat), price: seat.price })
    : gap;

const rows = (list: unknown): SeatMapRow[] =>
  listed<SeatMapRow>(list)
    .filter(({ number }) => isNumber(number))
    .map((row) => ({ ...row, seats: isList(row.seats) ? row.seats.map(cell) : [] }));

/** All letters or none: one that's missing would move the others over the wrong seats. */
const columns = (list: unknown): SeatMapColumn[] =>
  isList<SeatMapColumn | null>(list) && list.every((column) => isNumber(column?.number))
    ? listed<SeatMapColumn>(list).map((column) => ({ ...column, label: text(column.label) }))
    : [];

export function seatMap(response: GatewayResponse<SeatMapResponse>): SeatMapResponse {
  const { parts, cabins, seatGroups } = asItCame(response);
  if (!isList(parts) || !isList(cabins)) throw new UnreadableAnswer();
  return {
    parts: listed<SeatMapPart>(parts).map((part) => ({ ...part, columns: columns(part.columns) })),
    cabins: listed<SeatMapCabin>(cabins).map((cabin) => ({ ...cabin, rows: rows(cabin.rows) })),
    seatGroups: listed<SeatGroup>(seatGroups)
      .filter(({ sellCode }) => isText(sellCode))
      .map(priced),
  };
}

export const baggageFares = (response: GatewayResponse<PassengerBaggageFare[]>): PassengerBaggageFare[] =>
  records<PassengerBaggageFare>()(response).map(({ passengerId, availableBaggages: steps }) => ({
    passengerId,
    availableBaggages:
      steps &&
      listed<BaggageOption>(steps)
        .filter(({ weight }) => isNumber(weight))
        .map(priced),
  }));

/** They're sold at the price for an adult. */
export const insurances = (response: GatewayResponse<InsurancePolicy[]>): InsurancePolicy[] =>
  records<InsurancePolicy>()(response)
    .filter(({ policyCode }) => isText(policyCode))
    .map((policy) => ({
      ...policy,
      description: text(policy.description),
      prices: listed<InsurancePolicy['prices'][number]>(policy.prices).filter(({ price }) => whole(price)),
    }))
    .filter(({ prices }) => prices.some(({ passengerType }) => passengerType === 'ADLT'));
