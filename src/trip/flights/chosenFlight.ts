import type { AvailabilityFlight, Fare } from '../../gateway/availabilityRecords';
import type { JourneyList, OfferedBundle, OfferedFare, OfferedFlight } from './journeyList';

/** What is chosen, by leg; -1 or no entry: nothing yet */
export type ChosenPositions = {
  flightSelectionIndexList: number[];
  fareIndexList: number[];
  bundleIndexList: number[];
};

/** What is on offer and what is chosen of it, as the booking slice holds it. Price, bundles and booking all read it here. */
export type FlightChoice = ChosenPositions & { journeyList: JourneyList };

const shownFlights = (journeyList: JourneyList, leg: number): OfferedFlight[] =>
  journeyList[leg]?.journeys[journeyList[leg].currentIndex]?.data ?? [];

export const chosenFlight = (choice: FlightChoice, leg: number): OfferedFlight | undefined =>
  shownFlights(choice.journeyList, leg)[choice.flightSelectionIndexList[leg]];

/** The chosen flight's fare in the chosen family. A flight with a single fare has no other to choose. */
export function chosenFare(choice: FlightChoice, leg: number): OfferedFare | undefined {
  const option = chosenFlight(choice, leg);
  const family = option?.fareTypes[choice.fareIndexList[leg]]?.displayContainer;
  return option?.fares.length === 1 ? option.fares[0] : option?.fares.findLast(inFamily(family));
}

export const chosenPackage = (choice: FlightChoice, leg: number): OfferedBundle | undefined =>
  chosenFare(choice, leg)?.packages?.[choice.bundleIndexList[leg]];

/**
 * The same choice among the flights of a newer answer, which may list them differently. -1 throughout: the leg has to be
 * chosen again, since its flight isn't on offer any more at that fare and with that bundle.
 */
export function findChoiceAgain(choice: FlightChoice, journeyList: JourneyList): ChosenPositions {
  const legs = journeyList.map((_, leg) => findLegAgain(choice, journeyList, leg));
  return {
    flightSelectionIndexList: legs.map(({ flight }) => flight),
    fareIndexList: legs.map(({ fare }) => fare),
    bundleIndexList: legs.map(({ bundle }) => bundle),
  };
}

const NOTHING = { flight: -1, fare: -1, bundle: -1 };

function findLegAgain(choice: FlightChoice, journeyList: JourneyList, leg: number) {
  const option = chosenFlight(choice, leg);
  const family = chosenFare(choice, leg)?.displayContainer;
  const bundleName = chosenPackage(choice, leg)?.name;
  if (!option || !family) return NOTHING;

  const options = shownFlights(journeyList, leg);
  const flight = options.findIndex(({ flights }) => isSameFlight(flights[0], option.flights[0]));
  const fare = options[flight]?.fares.findLast(inFamily(family));
  const bundles = fare?.packages ?? [];
  const bundle = bundles.findIndex(({ name }) => name === bundleName);
  // A fare with bundles can't be booked without one
  if (!fare || (bundles.length ? bundle < 0 : bundleName !== undefined)) return NOTHING;
  return { flight, fare: options[flight].fareTypes.findIndex(inFamily(family)), bundle };
}

const inFamily = (family: string | undefined) => (fare: Pick<Fare, 'displayContainer'>) =>
  fare.displayContainer === family;

const flightNumbers = ({ segments }: AvailabilityFlight) =>
  segments.map(({ airline, flightNumber }) => `${airline} ${flightNumber}`).join();

const isSameFlight = (one: AvailabilityFlight, other: AvailabilityFlight) =>
  one.depDateTime === other.depDateTime && flightNumbers(one) === flightNumbers(other);
