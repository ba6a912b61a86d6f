import { StyleSheet, View } from 'react-native';
import type { BookingFlight } from '../../gateway/bookingRecord';
import { useSlices } from '../../store/useStore';
import { FlightSummaryCollapsible } from '../../trip/flights/FlightSummaryCollapsible';
import { sizes } from '../../ui/normalizeSize';

/** The flights of the booking to which services are added */
export function BookedFlights({ flights }: { flights: readonly BookingFlight[] }) {
  const { ports } = useSlices(({ initial }) => ({ ports: initial.ports }));
  return (
    <View style={styles.flights}>
      <FlightSummaryCollapsible simpleCollapsible data={flights} ports={ports} spaceBetweenItems={sizes.ns_6} />
    </View>
  );
}

const styles = StyleSheet.create({ flights: { alignSelf: 'stretch' } });
