import type { AvailabilityFlight, Fare, FarePackage, FlightOption } from '../../gateway/availabilityRecords';
import type { BookedPackage } from '../../gateway/bookingRecord';
import type { TimetableFlight } from '../../gateway/flightRecords';

/** The strips of days on which flights are chosen, one a leg */
export type JourneyList = {
  journeys: Journey[];
  /** The day whose flights are shown */
  currentIndex: number;
}[];

/** A day of a strip. One that no answer has covered has only its date. */
export type Journey = {
  /** "YYYY-MM-DD" */
  date: string;
  focused?: true;
  info?: { label: string; priceLabel: string; currencyLabel: string };
  data?: OfferedFlight[];
  /** In the timetable: what flies, whatever it costs */
  flights?: TimetableFlight[];
  /** There are bundles to choose from */
  showBundleSelection?: boolean;
  displayContainers?: string[];
};

/** A flight on offer, with a place for each of the day's fare families, filled where the flight has a fare in it */
export type OfferedFlight = Omit<FlightOption, 'fares'> & {
  fares: OfferedFare[];
  fareTypes: (Pick<Fare, 'displayContainer'> & Partial<OfferedFare>)[];
  /** Chosen on its leg */
  selected?: boolean;
};

export type OfferedFare = Omit<Fare, 'packages'> & { packages?: OfferedBundle[] };

/** A bundle, with its texts once they're looked up */
export type OfferedBundle = FarePackage & BookedPackage;

/** What was chosen, by leg, as it's shown before and after the booking */
export type PreInfoFlights = {
  flights: AvailabilityFlight[];
  /** Without a bundle, one whose id and name are empty */
  packages: BookedPackage[];
  /** Fare families */
  segmentCodes: string[];
};
