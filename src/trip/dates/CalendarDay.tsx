import dayjs from 'dayjs';
import { memo, type ReactNode } from 'react';
import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { leading, useDebounced } from '../../ui/debounce';
import { redrawOnChange } from '../../ui/redrawOnChange';
import { customColors } from '../../ui/styleUtils';
import type { CalendarDayCell } from './calendarMonthUtils';

/** Changes of the calendar's look. Later ones win: a day that is today and chosen has both. */
export type CalendarTheme = {
  monthTitleTextStyle?: TextStyle;
  emptyMonthContainerStyle?: ViewStyle;
  emptyMonthTextStyle?: TextStyle;
  weekColumnsContainerStyle?: ViewStyle;
  weekColumnStyle?: ViewStyle;
  weekColumnTextStyle?: TextStyle;
  dayContainerStyle?: ViewStyle;
  dayTextStyle?: TextStyle;
  todayContainerStyle?: ViewStyle;
  todayTextStyle?: TextStyle;
  activeDayContainerStyle?: ViewStyle;
  activeDayTextStyle?: TextStyle;
  startDateContainerStyle?: ViewStyle;
  endDateContainerStyle?: ViewStyle;
  nonTouchableDayContainerStyle?: ViewStyle;
  nonTouchableDayTextStyle?: TextStyle;
  nonTouchableLastMonthDayTextStyle?: TextStyle;
  dayOutOfRangeContainerStyle?: ViewStyle;
  dayOutOfRangeTextStyle?: TextStyle;
};

type Props = {
  item: CalendarDayCell;
  onPress: (date: Date) => void;
  theme: CalendarTheme;
  /** Draws the inside of a day that can be chosen */
  renderDayContent?: (item: CalendarDayCell) => ReactNode;
};

export const CalendarDay = (props: Props) => (props.item.isVisible ? <OpenDay {...props} /> : <ClosedDay {...props} />);

const OpenDay = redrawOnChange(function OpenDay({ item, onPress, theme, renderDayContent }: Props) {
  const { date, isToday, isActive, isStartDate, isEndDate } = item;
  // A double press is one: the second would make it the day of the return, too
  const press = useDebounced(leading, () => requestAnimationFrame(() => onPress(date)), 400);
  return (
    <Button
      accessibilityLabel={dayjs(date).format('dddd D MMMM YYYY')}
      aria-selected={isActive}
      onPress={press}
      style={[
        styles.day,
        theme.dayContainerStyle,
        isToday && !isActive && theme.todayContainerStyle,
        isActive && [styles.chosen, theme.activeDayContainerStyle],
        isStartDate && [styles.start, theme.startDateContainerStyle],
        isEndDate && [styles.end, theme.endDateContainerStyle],
      ]}
    >
      {renderDayContent ? (
        renderDayContent(item)
      ) : (
        <CustomText
          label={date.getDate()}
          {...(isToday && { fontSize: 10, fontWeight: 'light' })}
          style={[
            { color: isToday ? '#95284B' : isActive ? customColors.white : customColors.black },
            theme.dayTextStyle,
            isActive && theme.activeDayTextStyle,
            isToday && theme.todayTextStyle,
          ]}
        />
      )}
    </Button>
  );
});

/** Past, too far ahead, or of a neighbouring month. Drawn once: a choice that grows over it doesn't change it. */
const ClosedDay = memo(
  function ClosedDay({ item: { date, isToday, isActive, isMonthDate, isOutOfRange }, theme }: Props) {
    return (
      <View
        // A screen reader would only say its number
        aria-hidden
        style={[
          styles.day,
          theme.dayContainerStyle,
          theme.nonTouchableDayContainerStyle,
          isToday && !isActive && theme.todayContainerStyle,
          isActive && [styles.chosen, theme.activeDayContainerStyle],
          isOutOfRange && theme.dayOutOfRangeContainerStyle,
        ]}
      >
        {!isActive && (
          <CustomText
            label={date.getDate()}
            style={[
              { color: customColors.outOfRangeDayColor },
              theme.nonTouchableDayTextStyle,
              isMonthDate && theme.nonTouchableLastMonthDayTextStyle,
              isToday && theme.todayTextStyle,
              isOutOfRange && theme.dayOutOfRangeTextStyle,
            ]}
          />
        )}
      </View>
    );
  },
  (drawn, { item }) => drawn.item.date.getTime() === item.date.getTime(),
);

const styles = StyleSheet.create({
  day: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: 5,
    paddingVertical: 10,
    backgroundColor: customColors.white,
  },
  chosen: { backgroundColor: '#3b5998' },
  start: { borderTopLeftRadius: 60, borderBottomLeftRadius: 60 },
  end: { borderTopRightRadius: 60, borderBottomRightRadius: 60 },
});
