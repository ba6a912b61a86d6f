import { recordsIn } from '../../gateway/callResults';
import type { FlightStatusItem } from '../../gateway/flightRecords';
import type { Sample } from '../../gateway/readAs';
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

const shown: Sample<FlightStatusItem> = {
  flightNumber: '',
  flightStatus: '',
  updDepDateTimeLt: '',
  updArrDateTimeLt: '',
  updDepDateTimeUtc: '',
  updArrDateTimeUtc: '',
  depAirport: '',
  arrAirport: '',
  flightTime: 0,
  distance: 0,
  averageSpeed: 0,
};

/** The flights in an answer's list. One whose day nobody knows drops out alone. */
export const flightsIn = (result: unknown): ListedFlight[] =>
  recordsIn<ListedFlight>(result, shown).filter(({ updDepDateTimeLt }) =>
    /^\d{4}-\d\d-\d\d \d\d:\d\d/.test(updDepDateTimeLt),
  );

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
