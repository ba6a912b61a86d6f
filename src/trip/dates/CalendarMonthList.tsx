import dayjs from 'dayjs';
import { memo, type RefObject, startTransition, useCallback, useRef, useState } from 'react';
import { FlatList, type FlatListInstance } from 'react-native';
import { now } from '../../platform/clock';
import { useNewest } from '../../ui/debounce';
import { CalendarMonth, type MonthLook } from './CalendarMonth';
import {
  type CalendarMonthEntry,
  chooseDay,
  type DateSelection,
  getMonthsList,
  readDay,
  type ViewabilityReport,
  viewableItemsChanged,
} from './calendarMonthUtils';

type Opening = {
  numberOfMonths: number;
  /** A day of the first month, "YYYY-MM-DD"; this month without one */
  startingMonth?: string;
  /** How many months are built at first */
  initialListSize: number;
  /** Twelve names in place of the locale's, if there are any */
  monthNames: string[];
  // What is chosen when the calendar opens, "YYYY-MM-DD". From then on it's the calendar's own.
  startDate?: string | null;
  endDate?: string | null;
} & Pick<MonthLook, 'locale' | 'minDate'>;

type Props = Partial<Opening & MonthLook> & {
  monthHeight?: number;
  onChange: (selection: DateSelection) => void;
  /** Scrolls the list from outside */
  calendarListRef?: RefObject<FlatListInstance | null>;
  /** Told when other months are seen */
  viewableItemsChanged?: (report: ViewabilityReport) => void;
};

type Choice = { startDate: Date | null; endDate?: Date | null };

/** The months, what is chosen in them, and the one to begin with */
function openCalendar(opening: Opening): { months: CalendarMonthEntry[]; selection: Choice; position: number } {
  const { numberOfMonths, initialListSize, locale, monthNames } = opening;
  const starting = readDay(opening.startingMonth) ?? now();
  const start = readDay(opening.startDate);
  const first = readDay(opening.minDate);
  // A day that has passed since it was chosen would otherwise come back as the start of a new range
  const isKept = start && (!first || start >= first) && start <= dayjs(starting).add(numberOfMonths, 'month').toDate();
  const selection = isKept ? { startDate: start, endDate: readDay(opening.endDate) } : { startDate: null };
  const { startDate } = selection;
  const months = getMonthsList(starting, numberOfMonths, initialListSize + 1, startDate, locale, monthNames);
  const position = months.findIndex(
    ({ year, monthNumber }) => year === startDate?.getFullYear() && monthNumber === startDate.getMonth(),
  );
  return { months, selection, position: Math.max(0, position) };
}

// The same ones each time, so that months aren't drawn again for them
const plain = {};
const none: string[] = [];

const viewability = { itemVisiblePercentThreshold: 10, minimumViewTime: 300 };

/** Months one below the other, in which a day or a range of days is chosen */
export const CalendarMonthList = memo(function CalendarMonthList({
  numberOfMonths = 12,
  startingMonth,
  initialListSize = 2,
  monthNames = none,
  startDate,
  endDate,
  monthHeight = 350,
  onChange,
  calendarListRef,
  viewableItemsChanged: onOtherMonths,
  theme = plain,
  showWeekdays = true,
  showMonthTitle = true,
  locale = 'en',
  dayNames = none,
  firstDayMonday = false,
  disableRange = false,
  ...look
}: Props) {
  const [opened] = useState(() =>
    openCalendar({
      numberOfMonths,
      startingMonth,
      initialListSize,
      monthNames,
      startDate,
      endDate,
      locale,
      minDate: look.minDate,
    }),
  );
  const [months, setMonths] = useState(opened.months);
  const [selection, setSelection] = useState(opened.selection);
  const newest = useNewest({ selection, disableRange, onChange, onOtherMonths });

  const pressDay = useCallback(
    (day: Date) => {
      const chosen = chooseDay(newest.current.selection, day, newest.current.disableRange);
      newest.current.onChange(chosen);
      setSelection((current) => ({ ...current, ...chosen }));
    },
    [newest],
  );

  const seen = useRef({ first: 0, last: 0 });
  const followScroll = useCallback(
    (report: ViewabilityReport) => {
      if (!viewableItemsChanged(seen.current.first, seen.current.last, report)) return;
      newest.current.onOtherMonths?.(report);
      const first = report.viewableItems[0].index ?? 0;
      const last = report.viewableItems.at(-1)?.index ?? seen.current.last;
      seen.current = { first, last };
      // Scrolling goes on while the next months are drawn
      startTransition(() => setMonths((current) => drawMonths(current, first - 1, last + 2)));
    },
    [newest],
  );

  return (
    <FlatList
      ref={calendarListRef}
      data={months}
      extraData={selection}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <CalendarMonth
          {...look}
          {...{ theme, showWeekdays, showMonthTitle, locale, dayNames, firstDayMonday, disableRange }}
          {...selection}
          month={item}
          height={monthHeight}
          onPress={pressDay}
        />
      )}
      getItemLayout={(_, index) => ({ length: monthHeight, offset: monthHeight * index, index })}
      initialScrollIndex={opened.position}
      initialNumToRender={initialListSize}
      onViewableItemsChanged={followScroll}
      viewabilityConfig={viewability}
      removeClippedSubviews={false}
      showsVerticalScrollIndicator={false}
    />
  );
});

/** The months from one to the other with their days, all others by name */
const drawMonths = (months: CalendarMonthEntry[], from: number, to: number): CalendarMonthEntry[] =>
  months.map((month, position) => {
    const isVisible = position >= from && position <= to;
    return month.isVisible === isVisible ? month : { ...month, isVisible };
  });
