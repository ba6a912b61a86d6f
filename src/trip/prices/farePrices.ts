import type { ExtraCharges } from '../../gateway/availabilityRecords';
import { chosenFare, chosenPackage, type FlightChoice } from '../flights/chosenFlight';
import { airlineTotal } from './airlineTotal';
import { addUp } from './money';

/** What the travellers of one type pay together */
export type PassengerTypePrice = {
  baseFare: number;
  surcharge: number;
  tax: number;
  quantity: number;
  currency: string;
};

type PassengerTypePrices = { adult?: PassengerTypePrice; child?: PassengerTypePrice; infant?: PassengerTypePrice };

/** The price of a new booking while its flights are being chosen */
export type PriceDetailData = PassengerTypePrices & {
  /** Missing: no bundle was chosen from */
  bundlePrice?: { price: number; currency: string };
  extraCharges: ExtraCharges;
  /** For all travellers, on all legs */
  ticketTotalPrice: number;
};

const types = { ADLT: 'adult', CHLD: 'child', INFT: 'infant' } as const;

const chosenFares = (choice: FlightChoice) => choice.journeyList.flatMap((_, leg) => chosenFare(choice, leg) ?? []);

/** By leg what the travellers of each type pay; a leg without a chosen flight is left out. */
export function calculatePriceArrayForEachSegmentEachPassengerType(choice: FlightChoice) {
  const fares = chosenFares(choice);
  const allPriceInfo = fares.map(({ priceDetails = [] }) => {
    const prices: PassengerTypePrices = {};
    for (const { passengerType, quantity, baseFare, surchargeTotal, taxTotal } of priceDetails) {
      prices[types[passengerType]] = {
        baseFare: addUp(baseFare.value * quantity),
        surcharge: addUp((surchargeTotal?.value ?? 0) * quantity),
        tax: addUp((taxTotal?.value ?? 0) * quantity),
        quantity,
        currency: baseFare.currency,
      };
    }
    return prices;
  });
  const ticketTotalPrice = addUp(...fares.map(airlineTotal));
  return { allPriceInfo, ticketTotalPrice };
}

/** The same for all legs together */
export function generatePriceShowArrayForModal(allPriceInfo: readonly PassengerTypePrices[]): PassengerTypePrices {
  const rows: PassengerTypePrices = {};
  for (const prices of allPriceInfo) {
    for (const type of Object.values(types)) {
      const price = prices[type];
      const sum = rows[type];
      if (price)
        rows[type] = {
          ...price,
          baseFare: addUp(sum?.baseFare ?? 0, price.baseFare),
          surcharge: addUp(sum?.surcharge ?? 0, price.surcharge),
          tax: addUp(sum?.tax ?? 0, price.tax),
        };
    }
  }
  return rows;
}

/** The chosen bundles, for everybody with a seat */
export function calculateBundlePrice(choice: FlightChoice, passengerCount: number, defaultCurrency: string) {
  const bundles = choice.journeyList.map((_, leg) => chosenPackage(choice, leg));
  return {
    price: addUp(addUp(...bundles.map((bundle) => bundle?.value ?? 0)) * passengerCount),
    currency: bundles.at(-1)?.currency ?? defaultCurrency,
  };
}

export const calculateTotalAmount = ({ ticketTotalPrice, extraCharges, bundlePrice }: PriceDetailData): number =>
  addUp(ticketTotalPrice, extraCharges.totalAmount.value, bundlePrice?.price ?? 0);
