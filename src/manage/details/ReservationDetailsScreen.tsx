import { ScrollView, StyleSheet, View } from 'react-native';
import { scrollByKey } from '../../platform/scrollByKey';
import type { Navigation } from '../../store/navigationRef';
import { useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { PassengerSummaryRow } from '../../trip/travellers/PassengerSummaryRow';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { customColors, whiteCard } from '../../ui/styleUtils';
import { FlightRow } from '../overview/FlightRow';

/** Every flight of the booking, with its passengers and their services */
export function ReservationDetailsScreen({ navigation }: { navigation: Navigation }) {
  const { flights, passengers, ports } = useSlices(({ manageBooking, initial }) => ({
    flights: manageBooking.retrieveData.flights ?? [],
    passengers: manageBooking.passengerListWithTheSsr,
    ports: initial.ports,
  }));
  return (
    <TitledScreen onBack={() => navigation.goBack()} title={translate('header_mbk_reservation_details')}>
      <ScrollView {...scrollByKey} contentContainerStyle={styles.page}>
        {flights.map((flight) => (
          <View key={`${flight.depPort} ${flight.depDateTime}`}>
            <FlightRow withPlaneInfo item={flight} ports={ports} />
            <View style={styles.section}>
              <View style={styles.line} />
              {passengers.map(({ id, givenName = '', surname = '', flights: booked }) => (
                <PassengerSummaryRow
                  key={id}
                  name={`${givenName} ${surname}`.trim().toUpperCase()}
                  flights={booked}
                  ports={ports}
                />
              ))}
            </View>
          </View>
        ))}
      </ScrollView>
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  page: { gap: sizes.ns_6, padding: normalizeSize(12), paddingBottom: normalizeSize(120) },
  // Over the lower rim of the flight's card, so that both are one
  section: {
    ...whiteCard(4),
    gap: sizes.ns_18,
    marginTop: -sizes.ns_14,
    paddingHorizontal: sizes.ns_14,
    paddingBottom: sizes.ns_14,
  },
  line: { height: 1, marginHorizontal: -sizes.ns_6, backgroundColor: customColors.disabledColor },
});
