import dayjs from 'dayjs';
import { memo, type RefObject, startTransition, useCallback, useRef, useState } from 'react';
import { FlatList, type FlatListInstance } from 'react-native';
import { now } from '../../platform/clock';
import { useNewest } from '../../ui/debounce';
import { CalendarMonth, type MonthLook } from './CalendarMonth';
import {
  chooseDay,
  type DateSelection,
  getMonthsList,
  readDay,
  type ViewabilityReport,
  viewableItemsChanged,
} from './calendarMonthUtils';

type Props = Partial<MonthLook> & {
  numberOfMonths?: number;
  /** A day of the first month, "YYYY-MM-DD"; this month without one */
  startingMonth?: string;
  /** How many months are built at first */
  initialListSize?: number;
  /** Twelve names in place of the locale's, if there are any */
  monthNames?: string[];
  monthHeight?: number;
  // What is chosen when the calendar opens, "YYYY-MM-DD". From then on it's the calendar's own.
  startDate?: string | null;
  endDate?: string | null;
  onChange: (selection: DateSelection) => void;
  /** Scrolls the list from outside */
  calendarListRef?: RefObject<FlatListInstance | null>;
  /** Told when other months are seen */
  viewableItemsChanged?: (report: ViewabilityReport) => void;
};

type Choice = { startDate: Date | null; endDate?: Date | null };

/** The months, with the chosen days and where to open */
function openCalendar({
  startingMonth,
  numberOfMonths = 12,
  initialListSize = 2,
  locale = 'en',
  monthNames = [],
  minDate,
  ...props
}: Props) {
  const starting = readDay(startingMonth) ?? now();
  const start = readDay(props.startDate);
  const first = readDay(minDate);
  // A day that has passed since it was chosen would otherwise come back as the start of a new range
  const isKept = start && (!first || start >= first) && start <= dayjs(starting).add(numberOfMonths, 'month').toDate();
  const selection: Choice = isKept
    ? { startDate: start, endDate: readDay(props.endDate) }
    : { startDate: null, endDate: null };
  const months = getMonthsList(starting, numberOfMonths, initialListSize + 1, selection.startDate, locale, monthNames);
  const opensAt = months.findIndex(
    ({ year, monthNumber }) =>
      year === selection.startDate?.getFullYear() && monthNumber === selection.startDate.getMonth(),
  );
  return { months, selection, opensAt: Math.max(0, opensAt) };
}

/** Months one below the other, in which a day or a range of days is chosen */
export const CalendarMonthList = memo(function CalendarMonthList(props: Props) {
  const { initialListSize = 2, monthHeight = 350 } = props;
  const [opened] = useState(() => openCalendar(props));
  const [months, setMonths] = useState(opened.months);
  const [selection, setSelection] = useState(opened.selection);
  const newest = useNewest({ ...props, selection });

  const pressDay = useCallback(
    (day: Date) => {
      const { onChange, disableRange = false } = newest.current;
      const chosen = chooseDay(newest.current.selection, day, disableRange);
      onChange(chosen);
      setSelection((current) => ({ ...current, ...chosen }));
    },
    [newest],
  );

  const seen = useRef({ first: 0, last: 0 });
  const followScroll = useCallback(
    (report: ViewabilityReport) => {
      if (!viewableItemsChanged(seen.current.first, seen.current.last, report)) return;
      newest.current.viewableItemsChanged?.(report);
      const first = report.viewableItems[0].index ?? 0;
      const last = report.viewableItems.at(-1)?.index ?? seen.current.last;
      seen.current = { first, last };
      // Scrolling goes on while the next months are drawn
      startTransition(() =>
        setMonths((current) =>
          current.map((month, position) => {
            const isVisible = position >= first - 1 && position <= last + 2;
            return month.isVisible === isVisible ? month : { ...month, isVisible };
          }),
        ),
      );
    },
    [newest],
  );

  return (
    <FlatList
      ref={props.calendarListRef}
      data={months}
      extraData={selection}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <CalendarMonth
          month={item}
          height={monthHeight}
          onPress={pressDay}
          startDate={selection.startDate}
          endDate={selection.endDate}
          theme={props.theme ?? plain}
          showWeekdays={props.showWeekdays ?? true}
          showMonthTitle={props.showMonthTitle ?? true}
          locale={props.locale ?? 'en'}
          dayNames={props.dayNames ?? none}
          firstDayMonday={props.firstDayMonday ?? false}
          disableRange={props.disableRange ?? false}
          minDate={props.minDate}
          maxDate={props.maxDate}
          renderDayContent={props.renderDayContent}
          extraData={props.extraData}
        />
      )}
      getItemLayout={(_, index) => ({ length: monthHeight, offset: monthHeight * index, index })}
      initialScrollIndex={opened.opensAt}
      initialNumToRender={initialListSize}
      onViewableItemsChanged={followScroll}
      viewabilityConfig={viewability}
      removeClippedSubviews={false}
      showsVerticalScrollIndicator={false}
    />
  );
});

// The same ones each time, so that months aren't drawn again for them
const plain = {};
const none: string[] = [];

const viewability = { itemVisiblePercentThreshold: 10, minimumViewTime: 300 };
