import type { BundleContent } from '../../gateway/contentRecords';
import { chosenFare, chosenFlight, chosenPackage, type FlightChoice } from '../../trip/flights/chosenFlight';
import type { PreInfoFlights } from '../../trip/flights/journeyList';
import { withBundleTexts } from '../bundles/bundleTexts';

/**
 * What is chosen, as it's shown before the booking. Bundles get their texts here: the strips may have been filled anew
 * since the bundle was chosen.
 */
export function createFlightsForInfoScreen(choice: FlightChoice, texts: BundleContent): PreInfoFlights {
  const legs = choice.journeyList.map((_, leg) => {
    const family = chosenFare(choice, leg)?.displayContainer;
    const bundle = chosenPackage(choice, leg);
    return {
      flight: chosenFlight(choice, leg)?.flights[0],
      family,
      bundle: bundle && family ? withBundleTexts(bundle, family, texts) : { id: '', name: '' },
    };
  });
  return {
    flights: legs.flatMap(({ flight }) => flight ?? []),
    packages: legs.map(({ bundle }) => bundle),
    segmentCodes: legs.flatMap(({ family }) => family ?? []),
  };
}
