import { type ComponentProps, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomText } from '../../ui/CustomText';
import { customColors, flexHelper } from '../../ui/styleUtils';
import { CalendarDay, type CalendarTheme } from './CalendarDay';
import { type CalendarMonthEntry, getDaysOfMonth, readDay } from './calendarMonthUtils';
import { getDayNames } from './calendarUtils';

/** How all months of a calendar are drawn */
export type MonthLook = {
  theme: CalendarTheme;
  showWeekdays: boolean;
  showMonthTitle: boolean;
  locale: string;
  /** In place of the locale's, if there are any */
  dayNames: string[];
  firstDayMonday: boolean;
  /** Only one day can be chosen */
  disableRange: boolean;
  // The first and the last day that can be chosen, "YYYY-MM-DD"
  minDate?: string | null;
  maxDate?: string | null;
  /** Draws the months again when it changes */
  extraData?: unknown;
} & Pick<ComponentProps<typeof CalendarDay>, 'renderDayContent'>;

type Props = MonthLook & {
  month: CalendarMonthEntry;
  height: number;
  onPress: (date: Date) => void;
  // What is chosen
  startDate?: Date | null;
  endDate?: Date | null;
};

/** A month with its days; one that is far from being seen, by its name alone */
export const CalendarMonth = memo(function CalendarMonth(props: Props) {
  const { month, height, theme } = props;
  if (!month.isVisible) {
    return (
      <View style={[styles.empty, { height }, theme.emptyMonthContainerStyle]}>
        <CustomText label={month.name} fontSize={25} fontWeight="light" style={theme.emptyMonthTextStyle} />
      </View>
    );
  }
  return (
    <View style={{ height }}>
      {props.showMonthTitle && <MonthTitle name={month.name} theme={theme} />}
      {props.showWeekdays && <Weekdays {...props} />}
      <Weeks {...props} />
    </View>
  );
});

const MonthTitle = memo(({ name, theme }: { name: string; theme: CalendarTheme }) => (
  <CustomText label={name} accessibilityRole="header" style={[styles.title, theme.monthTitleTextStyle]} />
));

function Weekdays({ dayNames, locale, firstDayMonday, theme }: Props) {
  const names = dayNames.length ? dayNames : getDayNames(locale, firstDayMonday);
  return (
    // Each day says its weekday itself
    <View aria-hidden style={[styles.weekdays, theme.weekColumnsContainerStyle]}>
      {names.map((name) => (
        <View key={name} style={[styles.weekday, theme.weekColumnStyle]}>
          <CustomText label={name.charAt(0)} style={theme.weekColumnTextStyle} />
        </View>
      ))}
    </View>
  );
}

function Weeks({ month, startDate, endDate, onPress, theme, renderDayContent, ...look }: Props) {
  const days = getDaysOfMonth(
    month.monthNumber,
    month.year,
    startDate,
    endDate,
    readDay(look.minDate),
    readDay(look.maxDate),
    look.disableRange,
    look.firstDayMonday,
  );
  return Array.from({ length: days.length / 7 }, (_, week) => days.slice(7 * week, 7 * week + 7)).map((week) => (
    <View key={week[0].id} style={flexHelper.directionRow}>
      {week.map((day) => (
        <CalendarDay key={day.id} item={day} onPress={onPress} theme={theme} renderDayContent={renderDayContent} />
      ))}
    </View>
  ));
}

const styles = StyleSheet.create({
  empty: { alignItems: 'center', justifyContent: 'center' },
  title: { textAlign: 'center', marginVertical: 10 },
  weekdays: { flexDirection: 'row', borderBottomWidth: 1, borderColor: customColors.placeholder },
  weekday: { flex: 1, alignItems: 'center' },
});
