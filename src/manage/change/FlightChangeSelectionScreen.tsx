import { ScrollView, StyleSheet } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { CustomText, runningLine } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { SegmentRow } from '../../ui/page/SegmentRow';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { FlightRow } from '../overview/FlightRow';

/** Which of the booking's flights is to be another one */
export function FlightChangeSelectionScreen({ navigation }: { navigation: Navigation }) {
  const { flights, chosen, ports } = useSlices(({ manageBooking, initial }) => ({
    flights: manageBooking.flightChangeSelectionList ?? [],
    chosen: manageBooking.changeFlightSelectedIndex,
    ports: initial.ports,
  }));
  const { mbkSetSelectedFlightChangeIndex: choose, mbkNavigateToFlightSearchScreen } = useActions();
  return (
    <TitledScreen onBack={() => navigation.goBack()} title={translate('header_flight_change_selection_screen')}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        <CustomText label={translate('mbk_change_flight_please_select')} fontSize={11} style={styles.question} />
        <CustomText label={translate('mbk_change_flight_your_flights')} fontSize={11} style={styles.caption} />
        {flights.map((flight, index) =>
          'segments' in flight ? (
            <FlightRow
              key={`${flight.depPort} ${flight.depDateTime}`}
              selectable
              withPlaneInfo
              item={flight}
              index={index}
              selectedIndex={chosen}
              onSelect={choose}
              ports={ports}
            />
          ) : (
            <SegmentRow
              key={flight.id}
              withDots
              item={flight}
              index={index}
              changeFlightSelectedIndex={chosen}
              onPress={choose}
              ports={ports}
              marginHorizontal={0}
            />
          ),
        )}
      </ScrollView>
      <ScreenFooter
        visible={chosen !== -1}
        label={translate('mbk_change_flight_selection_footer_text')}
        onPress={() => mbkNavigateToFlightSearchScreen(navigation)}
      />
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  // The footer stands over the end
  page: { paddingHorizontal: sizes.ns_12, paddingBottom: normalizeSize(120) },
  question: { marginTop: sizes.ns_18, lineHeight: runningLine(11) },
  caption: { marginTop: sizes.ns_18, marginBottom: sizes.ns_8 },
});
