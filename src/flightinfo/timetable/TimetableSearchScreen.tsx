import { useCallback, useLayoutEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { DatePicker } from '../../trip/dates/DatePicker';
import { PortPicker } from '../../trip/ports/PortPicker';
import { isSearchComplete } from '../../trip/ports/searchValidation';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { TimetableSwitch } from './TimetableSwitch';

/** Between which airports, and when */
export function TimetableSearchScreen({ navigation }: { navigation: Navigation }) {
  const { ports, days } = useSlices(({ port, timetable }) => ({
    ports: { depPortList: port.timetableDepPortList, arrPortList: port.timetableArrPortList },
    days: {
      tripType: timetable.ttTripType,
      departureDateList: timetable.timetableDepartureDateList,
      returnDateList: timetable.timetableReturnDateList,
    },
  }));
  const {
    componentToPortPickerScreen,
    datePickerHandler,
    switchPorts,
    ttFlightSearch,
    ttSetTripType,
    updateDefaultPortConditionally,
  } = useActions();
  const { tripType } = days;
  // Before the first picture: the airports of the last visit aren't seen again
  useLayoutEffect(() => {
    updateDefaultPortConditionally('TIMETABLE');
  }, [updateDefaultPortConditionally]);
  const openCalendar = useCallback(
    (index: number) => datePickerHandler(navigation, index, 'TIMETABLE', 'OPEN', tripType),
    [datePickerHandler, navigation, tripType],
  );
  return (
    <TitledScreen onBack={() => navigation.goBack()} title={translate('header_timetable')}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <TimetableSwitch
          options={[
            { label: translate('timetable_one_way'), value: 'ONE_WAY' },
            { label: translate('timetable_round_trip'), value: 'ROUND_TRIP' },
          ]}
          value={tripType}
          onChange={ttSetTripType}
        />
        <PortPicker
          depPort={ports.depPortList[0]}
          arrPort={ports.arrPortList[0]}
          index={0}
          screen="TIMETABLE"
          navigation={navigation}
          isPortPickerChangeable
          componentToPortPickerScreen={componentToPortPickerScreen}
          switchPorts={switchPorts}
        />
        <DatePicker
          index={0}
          depDate={days.departureDateList}
          arrDate={days.returnDateList}
          tripType={tripType}
          disableRange={tripType === 'ONE_WAY'}
          isDatePickerChangeable
          showCalenderModal={openCalendar}
        />
      </ScrollView>
      <ScreenFooter
        visible
        label={translate('timetable_search_screen_footer')}
        isDisabled={!isSearchComplete(days, ports)}
        onPress={() => ttFlightSearch('create', null, null, navigation)}
      />
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  // The footer stands over the end
  content: { gap: sizes.ns_8, padding: sizes.ns_12, paddingBottom: normalizeSize(72) },
});
