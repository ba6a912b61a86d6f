/*
 * Shows the search form and hands each change to the store as an action; airports, dates,
 * travellers and trip type are all read back from the slices. On opening, `useFreshForm` ends the
 * previous booking and sets the departure airport, and after that the wishes of a link are
 * applied. That order matters, as a reset coming later would wipe the wishes.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { DatePicker } from '../../trip/dates/DatePicker';
import { PortPicker } from '../../trip/ports/PortPicker';
import { PassengerCountSelector } from '../../trip/travellers/PassengerCountSelector';
import { SegmentedSwitch } from '../../ui/fields/SegmentedSwitch';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { Breadcrumb } from '../../ui/page/Breadcrumb';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { flexHelper } from '../../ui/styleUtils';

type Props = {
  navigation: Navigation;
  /** `cancelBookingEnabled`: false when a link or a notification has just prepared the search */
  route: { params?: { cancelBookingEnabled?: boolean } };
};

/** Where to, when and how many: the form that every booking begins with */
export function SearchFlightScreen({ navigation, route }: Props) {
  // Anything but an explicit false means a new booking, so opening the form with no params at all
  // resets it.
  useFreshForm(route.params?.cancelBookingEnabled !== false);
  // Whether the search is complete is decided in the store; here it does no more than enable the
  // button.
  const searchValidated = useSlices(({ booking }) => booking.searchValidated);
  const { bkFlightSearch } = useActions();
  const back = () => navigation.goBack();
  return (
    <TitledScreen onBack={back} title={translate('header_search_screen')}>
      <ScrollView style={flexHelper.flex} contentContainerStyle={styles.content} bounces={false}>
        <Breadcrumb visible index={1} />
        <TripTypeSwitch />
        <SearchComponents navigation={navigation} />
      </ScrollView>
      <ScreenFooter
        visible
        label={translate('search_search_flight')}
        isDisabled={!searchValidated}
        onPress={() => bkFlightSearch('create', null, null, navigation, null)}
      />
    </TitledScreen>
  );
}

/** Begins anew, from the traveller's own airport. What a link or a notification asks for comes on top. */
function useFreshForm(isNewBooking: boolean) {
  // The reset runs in a layout effect and the link's wishes in a focus effect. React runs layout
  // effects first, so on opening the wishes find a form that is already fresh.
  const { firebaseGetFCMToken, bkCancelReservation, updateDefaultPortConditionally, bkUpdatePropsFromDeepLinking } =
    useActions();
  // Whoever opens the form again with other parameters finds it as it is
  const [endsBooking] = useState(isNewBooking);
  // Before the first picture: the search before isn't seen again
  useLayoutEffect(() => {
    firebaseGetFCMToken();
    // Comes before the default airport, which belongs to the new search. With the flag at false
    // this is skipped, and the prepared travellers stay.
    if (endsBooking) bkCancelReservation();
    updateDefaultPortConditionally('BOOKING');
  }, [endsBooking, firebaseGetFCMToken, bkCancelReservation, updateDefaultPortConditionally]);
  // Runs again whenever the screen regains focus, so a link followed in the meantime is picked up
  // too. `useCallback` keeps it from also running at each render.
  useFocusEffect(
    useCallback(() => {
      // In braces so that nothing is returned: `useFocusEffect` takes a returned value for its
      // cleanup function.
      bkUpdatePropsFromDeepLinking();
    }, [bkUpdatePropsFromDeepLinking]),
  );
}

function TripTypeSwitch() {
  const { tripType, tripTypeList } = useSlices(({ booking, initial }) => ({
    tripType: booking.tripType,
    tripTypeList: initial.tripTypeList,
  }));
  const { bkSwitchTripType } = useActions();
  // The switch has nothing to offer until the trip types are loaded.
  if (!tripTypeList.length) return null;
  // A position in `tripTypeList`, which must therefore have one way first, the round trip second
  // and the remaining type third.
  const chosen = tripType === 'ONE_WAY' ? 0 : tripType === 'ROUND_TRIP' ? 1 : 2;
  return (
    <SegmentedSwitch
      options={tripTypeList}
      initial={chosen}
      value={chosen}
      // The switch also reports what the form tells it
      onPress={(value) => {
        // Without this check, setting `value` from the store would come back as a press and
        // dispatch a switch to the type already chosen.
        if (value !== tripType) bkSwitchTripType(value);
      }}
      height={normalizeSize(35)}
      fontSize={10}
      borderRadius={100}
      hasPadding
      valuePadding={sizes.ns_3}
      style={styles.switch}
    />
  );
}

/** For each pair of airports its dates and travellers */
function SearchComponents({ navigation }: Pick<Props, 'navigation'>) {
  // The lists run in parallel: place 1 in each belongs to the second pair of airports. The
  // traveller counts are the exception, one set for the whole booking, so a change made beside one
  // pair shows beside the others.
  const { depPortList, arrPortList, tripType, depDate, arrDate, counts } = useSlices(({ booking, port }) => ({
    depPortList: port.depPortList,
    arrPortList: port.arrPortList,
    tripType: booking.tripType,
    depDate: booking.departureDateList,
    arrDate: booking.returnDateList,
    counts: { adultCount: booking.adultCount, childCount: booking.childCount, infantCount: booking.infantCount },
  }));
  const { componentToPortPickerScreen, switchPorts, datePickerHandler, bkModifyPassengerCounts } = useActions();
  // `tripType` goes along with the action, so the callback has to be renewed when the type
  // changes.
  const openCalendar = useCallback(
    (index: number) => datePickerHandler(navigation, index, 'BOOKING', 'OPEN', tripType),
    [datePickerHandler, navigation, tripType],
  );
  // Departures decide how many rows there are. The key is the position, so switching the airports
  // of a row updates it in place and doesn't mount it anew.
  return depPortList.map((depPort, index) => (
    <View key={index} style={styles.component}>
      <PortPicker
        depPort={depPort}
        arrPort={arrPortList[index]}
        index={index}
        screen="BOOKING"
        navigation={navigation}
        isPortPickerChangeable
        componentToPortPickerScreen={componentToPortPickerScreen}
        switchPorts={switchPorts}
      />
      <DatePicker
        index={index}
        depDate={depDate}
        arrDate={arrDate}
        tripType={tripType}
        disableRange={tripType === 'ONE_WAY'}
        isDatePickerChangeable
        showCalenderModal={openCalendar}
      />
      <PassengerCountSelector {...counts} modifyPassengerCounts={bkModifyPassengerCounts} />
    </View>
  ));
}

const styles = StyleSheet.create({
  // The footer stands over the end
  content: { paddingHorizontal: sizes.ns_12, paddingBottom: normalizeSize(72) },
  switch: { marginBottom: sizes.ns_12 },
  component: { gap: sizes.ns_8, marginBottom: sizes.ns_8 },
});
