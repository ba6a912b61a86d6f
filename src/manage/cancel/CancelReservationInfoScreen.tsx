import { useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { CustomText, runningLine } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { flexHelper } from '../../ui/styleUtils';
import { FlightRow } from '../overview/FlightRow';
import { PassengerInfo } from '../overview/PassengerInfo';
import { CancelFlightModal } from './CancelFlightModal';

/** All that is about to be cancelled */
export function CancelReservationInfoScreen({ navigation }: { navigation: Navigation }) {
  const { flights, passengers, counts, asks, ports } = useSlices(({ manageBooking, initial }) => ({
    flights: manageBooking.retrieveData.flights ?? [],
    passengers: manageBooking.retrieveData.passengers ?? [],
    counts: manageBooking.passengerTypeCounts,
    asks: manageBooking.mbkCancelReservationModalVisibility,
    ports: initial.ports,
  }));
  const { mbkShowHideCancelReservationModal, mbkCancelReservation, mbkUpdatePassengerSsrs, setOnLoadingDone } =
    useActions();
  const wasConfirmed = useRef(false);
  const back = () => {
    // The answer may have been lost: the booking is read again, which tells whether it's still there
    if (wasConfirmed.current) mbkUpdatePassengerSsrs();
    navigation.goBack();
  };
  return (
    <TitledScreen onBack={back} title={translate('header_cancel_booking')}>
      <ScrollView contentContainerStyle={styles.page}>
        <CustomText
          label={translate('mbk_cancel_reservation_booking_will')}
          fontWeight="semi-bold"
          style={styles.heading}
        />
        <CustomText
          label={translate('mbk_cancel_reservation_your_flights')}
          fontWeight="light"
          style={styles.heading}
        />
        {flights.map((flight) => (
          <FlightRow key={`${flight.depPort} ${flight.depDateTime}`} withPlaneInfo item={flight} ports={ports} />
        ))}
        <CustomText
          label={translate('mbk_cancel_reservation_passenger_information')}
          fontWeight="light"
          style={styles.heading}
        />
        <PassengerInfo {...counts} passengers={passengers} />
        <CustomText
          label={translate('mbk_cancel_reservation_cancelled_for_all_pass')}
          fontSize={10}
          fontWeight="medium"
          style={[flexHelper.infoRedText, styles.warning]}
        />
      </ScrollView>
      <ScreenFooter
        visible
        withRightArrow
        label={translate('manage_booking_continue_button')}
        onPress={() => mbkShowHideCancelReservationModal(true)}
      />
      <CancelFlightModal
        isVisible={asks}
        closeModal={mbkShowHideCancelReservationModal}
        navigation={navigation}
        mbkCancelReservation={(type, nav) => {
          wasConfirmed.current = true;
          mbkCancelReservation(type, nav);
        }}
        onModalHide={setOnLoadingDone}
      />
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  // The footer stands over the end
  page: { paddingHorizontal: sizes.ns_12, paddingBottom: normalizeSize(100) },
  heading: { marginTop: sizes.ns_14, marginBottom: sizes.ns_8 },
  warning: { marginTop: sizes.ns_14, lineHeight: runningLine(10) },
});
