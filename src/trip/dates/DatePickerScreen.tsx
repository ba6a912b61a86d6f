import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { currentLanguage, translate } from '../../texts/localization';
import { CustomText, fontFamily } from '../../ui/CustomText';
import { displayDateForSearchScreen } from '../../ui/dateUtils';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, flexHelper } from '../../ui/styleUtils';
import { useOnePick } from '../../ui/useOnePick';
import type { CalendarTheme } from './CalendarDay';
import { CalendarMonthList } from './CalendarMonthList';
import { type CalendarDayCell, type DateSelection, pickableDays } from './calendarMonthUtils';
import { type DatePickerParams, getTargetDateLists } from './datePickerUtils';

type Props = { navigation: Navigation; route: { params: { data: DatePickerParams } } };

/** Chooses the day of a flight, or the two days of a round trip, for any form. Each tap is in the form at once. */
export function DatePickerScreen({ navigation, route }: Props) {
  const { selectedComponentIndex, disableRange, index, screen, tripType } = route.params.data;
  const { datePickerHandler, dateSetter } = useActions();
  const locale = useSlices(({ initial }) => initial.defaultLanguage);
  const { targetDepDateList, targetArrDateList } = useSlices(({ booking, timetable, manageBooking }) =>
    getTargetDateLists(screen, { ...timetable, ...manageBooking, ...booking }),
  );
  const [departure, back] = [targetDepDateList[selectedComponentIndex], targetArrDateList[selectedComponentIndex]];
  const hasChosen = targetDepDateList.length > 0;
  const close = useOnePick<void>(() => datePickerHandler(navigation, undefined, screen, 'CLOSE', tripType));

  const flightType = disableRange ? 'ONE_WAY' : tripType;
  const choose = useCallback(
    (selection: DateSelection) => dateSetter(selection, index, flightType, screen),
    [dateSetter, index, flightType, screen],
  );

  const [opened] = useState(() => ({ startDate: departure, endDate: back, ...pickableDays() }));
  // The screen opens at once, its months follow
  const [isOpen, setOpen] = useState(false);
  useEffect(() => setOpen(true), []);

  return (
    <TitledScreen onBack={close} title={translate('header_date_picker')} ground={customColors.white}>
      <View style={styles.summary}>
        <ChosenDay caption={translate('calender_modal_departure_date')} day={departure} />
        {!disableRange && (
          <>
            <View style={styles.divider} />
            <ChosenDay caption={translate('calender_modal_return_date')} day={back} />
          </>
        )}
      </View>
      <View style={[flexHelper.flex, { marginHorizontal: sizes.ns_16, marginBottom: footerHeight }]}>
        {isOpen && (
          <CalendarMonthList
            {...opened}
            locale={locale}
            firstDayMonday
            numberOfMonths={13}
            initialListSize={3}
            monthHeight={normalizeSize(350)}
            disableRange={disableRange}
            renderDayContent={renderDayContent}
            theme={theme}
            onChange={choose}
          />
        )}
      </View>
      <ScreenFooter visible={hasChosen} label={translate('calender_modal_done')} onPress={() => close()} />
    </TitledScreen>
  );
}

const ChosenDay = ({ caption, day }: { caption: string; day?: string }) => (
  <View
    accessible
    accessibilityLanguage={currentLanguage()}
    style={[flexHelper.flex, { alignItems: 'center', gap: sizes.ns_2 }]}
  >
    <CustomText label={caption} fontSize={11} fontWeight="bold" />
    <CustomText label={day ? displayDateForSearchScreen(day) : '-'} fontWeight="bold" />
  </View>
);

function renderDayContent({ date, isActive, isStartDate, isEndDate, isToday }: CalendarDayCell) {
  if (isActive && isStartDate) return <Picture name="qvx_ic_calendar_departure" style={StyleSheet.absoluteFill} />;
  if (isActive && isEndDate) return <Picture name="qvx_ic_calendar_return" style={StyleSheet.absoluteFill} />;
  return (
    <>
      {isActive && <View style={[StyleSheet.absoluteFill, styles.between]} />}
      <CustomText
        label={date.getDate()}
        fontSize={isToday && !isActive ? 12 : 10}
        fontWeight={isActive || isToday ? 'bold' : 'medium'}
      />
    </>
  );
}

// Kept free for it from the start, so that it covers no day that was just chosen. A little less than it has: the
// months go on behind it
const footerHeight = normalizeSize(50);

const square = {
  height: normalizeSize(45),
  marginVertical: 0,
  paddingVertical: 0,
  borderRadius: 0,
  backgroundColor: customColors.white,
};
const outside = {
  fontFamily: fontFamily('light'),
  fontSize: normalizeSize(10),
  color: customColors.outOfRangeDayColor,
};
const theme: CalendarTheme = {
  monthTitleTextStyle: { fontFamily: fontFamily('bold'), fontSize: normalizeSize(14) },
  weekColumnsContainerStyle: { paddingVertical: sizes.ns_12 },
  weekColumnTextStyle: { fontFamily: fontFamily('light') },
  dayContainerStyle: square,
  activeDayContainerStyle: square,
  startDateContainerStyle: { borderTopLeftRadius: 0, borderBottomLeftRadius: 0 },
  endDateContainerStyle: { borderTopRightRadius: 0, borderBottomRightRadius: 0 },
  nonTouchableDayTextStyle: outside,
};

const styles = StyleSheet.create({
  summary: {
    flexDirection: 'row',
    paddingVertical: sizes.ns_10,
    borderBottomWidth: 1,
    borderColor: customColors.disabledColor,
  },
  divider: { width: 1, backgroundColor: customColors.disabledColor },
  between: { backgroundColor: 'rgba(133, 189, 225, 0.1)' },
});
