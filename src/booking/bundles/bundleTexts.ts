import type { BundleContent } from '../../gateway/contentRecords';
import { chosenFare, type FlightChoice } from '../../trip/flights/chosenFlight';
import type { JourneyList, OfferedBundle, OfferedFare } from '../../trip/flights/journeyList';
import { changeShownFlight } from '../../trip/flights/shownFlight';

/** Their services depend on the fare family. */
const bundlesByFamily = ['KZKZ', 'RUKZ', 'KZRU'];

/** The bundle with its title and services. One that the texts don't know stays as it is. */
export function withBundleTexts(bundle: OfferedBundle, family: string, texts: BundleContent): OfferedBundle {
  const known = texts[bundle.name];
  if (!known) return bundle;
  const services = bundlesByFamily.includes(bundle.name) ? texts[`${family}_${bundle.name}`] : known;
  return { ...bundle, bundleTitle: known.bundleName, bundleSsrList: services?.bundleSsrList };
}

/** Names the chosen fare's bundles in the strips, and says whether it has any. */
export function updateJourneyListWithBundleCMS(
  journeyList: JourneyList,
  leg: number,
  texts: BundleContent,
  fareTypeIndex: number,
  flightSelectionIndexList: FlightChoice['flightSelectionIndexList'],
) {
  const fareIndexList = journeyList.map(() => fareTypeIndex);
  const choice = { journeyList, flightSelectionIndexList, fareIndexList, bundleIndexList: [] };
  const fare = chosenFare(choice, leg);
  if (!fare) throw new Error(`No fare is chosen for leg ${leg}`);

  const packages = fare.packages?.map((bundle) => withBundleTexts(bundle, fare.displayContainer, texts));
  const named: OfferedFare = { ...fare, packages };
  const updatedJourneyListWithBundleCMS = changeShownFlight(
    journeyList,
    leg,
    flightSelectionIndexList[leg],
    ({ fares, fareTypes, ...option }) => ({
      ...option,
      fares: fares.map((each) => (each === fare ? named : each)),
      fareTypes: fareTypes.map((each) => (each === fare ? named : each)),
    }),
  );
  return { updatedJourneyListWithBundleCMS, hasPackagesField: Boolean(packages?.length) };
}
