/*
 * Lays out a list of flights with the passenger summary as its extra content. The caller hands in
 * the flights, while packages and ports come from the store, so the same block serves both the
 * summary before payment and the result after it.
 */
import { useNavigation } from '@react-navigation/native';
import type { BookingFlight } from '../../gateway/bookingRecord';
import { appConstants } from '../../store/appConstants';
import type { Navigation } from '../../store/navigationRef';
import { useSlices } from '../../store/useStore';
import { FlightSummaryCollapsible } from '../../trip/flights/FlightSummaryCollapsible';
import { PassengerSummaryCollapsible } from '../../trip/travellers/PassengerSummaryCollapsible';
import { sizes } from '../../ui/normalizeSize';

/** The journeys of a new booking with the bundles chosen for them, above those who fly */
export function BookedJourneys({ flights }: { flights: readonly BookingFlight[] }) {
  const navigation = useNavigation<Navigation>();
  // Only the flights differ between callers, since one reads them from the summary slice and the
  // other from the payment slice. The packages stay those of the booking slice.
  const { packages, ports } = useSlices(({ booking, initial }) => ({
    packages: booking.preInfoFlightPackages,
    ports: initial.ports,
  }));
  return (
    <FlightSummaryCollapsible
      simpleCollapsible
      hasBundleSummary
      data={flights}
      packages={packages}
      ports={ports}
      spaceBetweenItems={sizes.ns_6}
      spaceToExtraContent={sizes.ns_18}
      extraContent={() => (
        <PassengerSummaryCollapsible isFromPayment actionType={appConstants.BOOKING_ACTION} navigation={navigation} />
      )}
    />
  );
}
