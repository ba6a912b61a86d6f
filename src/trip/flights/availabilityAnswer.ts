import type {
  AvailabilityDay,
  AvailabilityResponse,
  Fare,
  FarePackage,
  FlightOption,
} from '../../gateway/availabilityRecords';
import type { Money, Segment } from '../../gateway/bookingRecord';
import { readAs } from '../../gateway/readAs';
import { isList } from '../../platform/storage';
import { translate } from '../../texts/localization';
import { displayDateForSearchScreen } from '../../ui/dateUtils';
import type { Journey, JourneyList, OfferedFlight } from './journeyList';

/** The strips with the flights of an answer. Days that it doesn't name stay as they are. */
export function updateJourneyListWithResponse(
  journeyList: JourneyList,
  answer: AvailabilityResponse,
  isChange = false,
): JourneyList {
  // Else an answer of which nothing has come through would read as days without flights
  if (!Array.isArray(answer)) throw new Error('The answer has no days');
  return journeyList.map((strip, leg) => {
    const answered = new Map(answer[leg]?.dates.map((day) => [day.date, day]));
    const journeys = strip.journeys.map((journey) => {
      const day = answered.get(displayDateForSearchScreen(journey.date));
      return day ? withFlights(journey, day, isChange) : journey;
    });
    return { ...strip, journeys };
  });
}

// The gateway leaves out lists that have nothing in them
function withFlights(journey: Journey, day: Partial<AvailabilityDay>, isChange: boolean): Journey {
  const { journeys = [], displayContainers = [], packageNames = [] } = day;
  return {
    ...journey,
    info: captionOf(day),
    data: journeys.filter(canBeChosen).map((option) => withFamilies(option, displayContainers, isChange)),
    showBundleSelection: packageNames.length > 1,
    displayContainers,
  };
}

/** An odd flight drops out alone: nobody chooses one without knowing where and when it leaves and lands. */
const canBeChosen = ({ flights }: Partial<FlightOption>): boolean =>
  isFilled(flights) &&
  flights.every((flight) => isTold(flight) && isFilled(flight.segments) && flight.segments.every(isTold));

const isFilled = <T>(list: T[] | undefined): list is T[] => isList(list) && list.length > 0;

const isTold = ({ depPort, arrPort, depDateTime, arrDateTime }: Partial<Segment>): boolean =>
  [depPort, arrPort].every((port) => port && typeof port === 'string') &&
  [depDateTime, arrDateTime].every((time) => /^\d\d\.\d\d\.\d{4} \d\d:\d\d/.test(`${time}`));

/** Nobody can book a fare without a reference, or say what it costs without its amounts. A change's price is asked for later. */
const canBeSold = (
  { referenceId, lowestPrice, priceOverview, priceDetails }: Partial<Fare>,
  isChange: boolean,
): boolean =>
  Boolean(referenceId) &&
  Number.isFinite(lowestPrice?.value) &&
  (isChange ||
    (Number.isFinite(priceOverview?.totalAmount?.[0]?.value) &&
      isFilled(priceDetails) &&
      priceDetails.every(({ baseFare }) => Number.isFinite(baseFare?.value))));

/** A bundle is ordered by its id. It may come without a price, but with none that isn't a number. */
const withBundles = ({ packages, ...fare }: Fare): Fare =>
  isList<FarePackage>(packages)
    ? { ...fare, packages: packages.filter(({ id, value = 0 }) => id && Number.isFinite(value)) }
    : fare;

function captionOf({ lowestPrice, journeys }: Partial<AvailabilityDay>): Journey['info'] {
  if (lowestPrice) {
    const readable = readAs({ value: 0, currency: '' }, lowestPrice) as Partial<Money> | undefined;
    const { value = '', currency = '' } = readable ?? {};
    return { label: value === '' ? '' : `${value} ${currency}`, priceLabel: `${value}`, currencyLabel: currency };
  }
  const reason = journeys && translate(journeys.length ? 'select_no_seats' : 'select_no_flight');
  return { label: reason ?? '', priceLabel: '', currencyLabel: '' };
}

function withFamilies(
  option: Omit<FlightOption, 'fares'> & Partial<FlightOption>,
  families: string[],
  isChange: boolean,
): OfferedFlight {
  const fares = isList<Fare>(option.fares)
    ? option.fares.filter((fare) => canBeSold(fare, isChange)).map(withBundles)
    : [];
  const fareTypes = families.map(
    (displayContainer) => fares.findLast((fare) => fare.displayContainer === displayContainer) ?? { displayContainer },
  );
  return { ...option, fares, fareTypes };
}
