import { type ReactNode, useCallback, useState } from 'react';
import { Animated, ScrollView, StyleSheet } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { DatePicker } from '../../trip/dates/DatePicker';
import { PortPicker } from '../../trip/ports/PortPicker';
import { PassengerCountSelector } from '../../trip/travellers/PassengerCountSelector';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { createClock, runTiming } from '../../ui/styleUtils';

/** When to fly instead, and where the booking allows it, from where to where */
export function FlightChangeSearchScreen({ navigation }: { navigation: Navigation }) {
  const { depPort, arrPort, dates, returnDates, tripType, counts, mayChange } = useSlices(
    ({ manageBooking, port }) => ({
      depPort: port.flightChangeDepPortList[0],
      arrPort: port.flightChangeArrPortList[0],
      dates: manageBooking.mbkDepartureDateList,
      returnDates: manageBooking.mbkReturnDateList,
      tripType: manageBooking.mbkTripType,
      counts: manageBooking.passengerTypeCounts,
      mayChange: manageBooking.manageBookingController.changeFlight.changeableData,
    }),
  );
  const { componentToPortPickerScreen, switchPorts, datePickerHandler, mbkSearchFlight } = useActions();
  const openCalendar = useCallback(
    (index: number) => datePickerHandler(navigation, index, 'REISSUE', 'OPEN', tripType),
    [datePickerHandler, navigation, tripType],
  );
  const isDayFree = Boolean(mayChange?.depDate);
  const { adultCount = 0, childCount = 0, infantCount = 0 } = counts;
  return (
    <TitledScreen onBack={() => navigation.goBack()} title={translate('header_new_flight_search')}>
      <ScrollView contentContainerStyle={styles.page}>
        <PortPicker
          depPort={depPort}
          arrPort={arrPort}
          index={0}
          screen="REISSUE"
          navigation={navigation}
          isPortPickerChangeable={Boolean(mayChange?.depPort && mayChange.arrPort)}
          componentToPortPickerScreen={componentToPortPickerScreen}
          switchPorts={switchPorts}
        />
        <SlidingIn fades={isDayFree}>
          <DatePicker
            index={0}
            depDate={dates}
            arrDate={returnDates}
            tripType={tripType}
            disableRange
            isDatePickerChangeable={isDayFree}
            showCalenderModal={openCalendar}
          />
        </SlidingIn>
        <PassengerCountSelector
          adultCount={adultCount}
          childCount={childCount}
          infantCount={infantCount}
          screen="manageBooking"
          disabled
        />
      </ScrollView>
      <ScreenFooter
        visible={dates.length > 0}
        label={translate('mbk_change_flight_selection_footer_text')}
        // Another departure may not lead there
        isDisabled={!arrPort?.port}
        onPress={() => mbkSearchFlight('create', undefined, undefined, navigation)}
      />
    </TitledScreen>
  );
}

/** Moves down into its place. */
function SlidingIn({ fades, children }: { fades: boolean; children: ReactNode }) {
  const [progress] = useState(() => runTiming(createClock(), 0, 1, 400));
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [normalizeSize(-20), 0] });
  return (
    <Animated.View style={{ opacity: fades ? progress : 1, transform: [{ translateY }] }}>{children}</Animated.View>
  );
}

const styles = StyleSheet.create({
  // The footer stands over the end
  page: { gap: sizes.ns_8, paddingTop: sizes.ns_12, paddingHorizontal: sizes.ns_12, paddingBottom: normalizeSize(120) },
});
