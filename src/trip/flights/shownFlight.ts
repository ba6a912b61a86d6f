import type { FlightChoice } from './chosenFlight';
import type { JourneyList, OfferedFlight } from './journeyList';
import { setEntry } from './setEntry';

/** The strips with something else about a flight of the leg's shown day. Without such a flight they stay the same. */
export function changeShownFlight(
  journeyList: JourneyList,
  leg: number,
  position: number,
  change: (option: OfferedFlight) => OfferedFlight,
): JourneyList {
  const strip = journeyList[leg];
  const day = strip?.journeys[strip.currentIndex];
  const option = day?.data?.[position];
  if (!day?.data || !option) return journeyList;
  const data = setEntry(day.data, position, change(option));
  const journeys = setEntry(strip.journeys, strip.currentIndex, { ...day, data });
  return setEntry(journeyList, leg, { ...strip, journeys });
}

/** Takes the mark off the leg's chosen row. */
export const updateSelectedRow = (
  journeyList: JourneyList,
  flightSelectionIndexList: FlightChoice['flightSelectionIndexList'],
  leg: number,
): JourneyList =>
  changeShownFlight(journeyList, leg, flightSelectionIndexList[leg], (option) => ({ ...option, selected: false }));
