import type { FlightStatusItem } from '../../gateway/flightRecords';
import { isList, isRecord } from '../../platform/storage';
import { appConstants } from '../../store/appConstants';
import type { TextKey } from '../../texts/enTranslations';
import { translate } from '../../texts/localization';
import { readDate, today } from '../../ui/dateUtils';

/** A flight that can be listed: its day is known, and perhaps nothing else. */
export type ListedFlight = Partial<FlightStatusItem> & Pick<FlightStatusItem, 'updDepDateTimeLt'>;

/** A day of the strip */
export type FlightStatusDateItem = {
  /** "DD-MM-YYYY" */
  DateNumeric: string;
  /** "Today". A strip that midnight has overtaken has a day without a name. */
  WeekDay?: string;
  index: number;
  focused: boolean;
};

const texts = ['flightNumber', 'flightStatus', 'updArrDateTimeLt', 'depAirport', 'arrAirport'] as const;
const utcTimes = ['updDepDateTimeUtc', 'updArrDateTimeUtc'] as const;
const measures = ['flightTime', 'distance', 'averageSpeed'] as const;

const isListed = (entry: unknown): entry is ListedFlight =>
  isRecord<FlightStatusItem>(entry) &&
  /^\d{4}-\d\d-\d\d \d\d:\d\d/.test(entry.updDepDateTimeLt) &&
  [...texts, ...utcTimes].every((field) => typeof (entry[field] ?? '') === 'string') &&
  measures.every((field) => typeof entry[field] !== 'object');

/** The flights in an answer's list. An odd one drops out alone. */
export function flightsIn(result: unknown): ListedFlight[] {
  if (!isList(result)) throw new Error('The answer holds no list of flights');
  return result.filter(isListed);
}

/**
 * The strip from one "DD-MM-YYYY" to another, and the flights of each of its days by the clock of the airport that they
 * leave from. The day that was chosen on the previous strip stays chosen; if it's no longer there, or none was, it's today.
 */
export function separateFSDataByDate(
  flights: readonly ListedFlight[],
  startDate: string,
  endDate: string,
  selectedIndex: number | 'INITIAL_NUMBER',
  previousStrip: readonly FlightStatusDateItem[],
): { newFlightStatusList: ListedFlight[][]; newScrollableData: FlightStatusDateItem[] } {
  const [first, last] = [startDate, endDate].map((day) => readDate(day, 'DD-MM-YYYY'));
  const days = Array.from({ length: last.diff(first, 'day') + 1 }, (_, index) => first.add(index, 'day'));
  const dates = days.map((day) => day.format('DD-MM-YYYY'));

  const now = today('DD-MM-YYYY');
  const names: Record<string, TextKey> = {
    [appConstants.FLIGHT_SEARCH_START_DATE]: 'fs_date_yesterday',
    [now]: 'fs_date_today',
    [appConstants.FLIGHT_SEARCH_END_DATE]: 'fs_date_tomorrow',
  };
  const kept = selectedIndex === 'INITIAL_NUMBER' ? undefined : previousStrip[selectedIndex]?.DateNumeric;
  const chosen = kept && dates.includes(kept) ? kept : now;
  return {
    newFlightStatusList: days.map((day) =>
      flights.filter(({ updDepDateTimeLt }) => updDepDateTimeLt.startsWith(day.format('YYYY-MM-DD'))),
    ),
    newScrollableData: dates.map((date, index) => ({
      DateNumeric: date,
      WeekDay: names[date] && translate(names[date]),
      index,
      focused: date === chosen,
    })),
  };
}
