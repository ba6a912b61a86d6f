import type { Fare, FarePackage, FlightOption } from '../../gateway/availabilityRecords';
import type { JourneyList, OfferedFlight } from './journeyList';

/** Flights on offer, for tests: a fare for one adult, a flight with its fares, and the strip of a single day. */

type Bundle = Pick<FarePackage, 'name' | 'value'>;

export const fareOf = (displayContainer: string, value: number, bundles?: Bundle[], currency = 'EUR'): Fare => ({
  referenceId: `${displayContainer}-${value}`,
  displayContainer,
  lowestPrice: { value, currency },
  remainingSeats: 9,
  priceDetails: [
    {
      passengerType: 'ADLT',
      quantity: 1,
      baseFare: { value, currency },
      surchargeTotal: { value: 0, currency },
      taxTotal: { value: 0, currency },
    },
  ],
  priceOverview: { totalAmount: [{ value, currency }] },
  packages: bundles?.map((bundle) => ({ ...bundle, id: bundle.name, currency })),
});

/** The day's families: PROMO, then LIGHT */
export function flightOf(flightNumber: string, fares: Fare[], depDateTime = '03.05.2025 10:00'): OfferedFlight {
  const place = { depPort: 'AAA', arrPort: 'BBB', depDateTime, arrDateTime: '03.05.2025 23:00' };
  const segment = {
    ...place,
    airline: 'QV',
    flightNumber,
    aircraft: { type: 'A320' },
    stopLocationList: [],
  };
  const option: FlightOption = { flights: [{ ...place, flightDuration: 7200, segments: [segment] }], fares };
  const fareTypes = ['PROMO', 'LIGHT'].map(
    (displayContainer) => fares.find((fare) => fare.displayContainer === displayContainer) ?? { displayContainer },
  );
  return { ...option, fareTypes };
}

export const stripOf = (data: OfferedFlight[]): JourneyList[number] => ({
  journeys: [{ date: '2025-05-03', focused: true, data }],
  currentIndex: 0,
});
