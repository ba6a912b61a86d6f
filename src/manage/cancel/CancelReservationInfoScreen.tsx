/*
 * Shows the flights and passengers a cancellation would affect, and asks once more before it goes
 * out. The footer raises a flag in the `manageBooking` slice that makes the question visible, and
 * its No lowers it. A Yes is noted in a ref on its way to the cancelling action, so that leaving
 * the screen afterwards reads the booking again. A link to the refund rules appears where the
 * booking and the content service both provide for it.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { screenRoutes } from '../../store/screenRoutes';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { Button, thumb } from '../../ui/Button';
import { CustomText, runningLine } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { customColors, flexHelper } from '../../ui/styleUtils';
import { FlightRow } from '../overview/FlightRow';
import { PassengerInfo } from '../overview/PassengerInfo';
import { CancelFlightModal } from './CancelFlightModal';

/** All that is about to be cancelled */
export function CancelReservationInfoScreen({ navigation }: { navigation: Navigation }) {
  // The retrieved booking may lack flights or passengers; the empty lists let the screen draw
  // without them.
  const { flights, passengers, counts, asks, ports } = useSlices(({ manageBooking, initial }) => ({
    flights: manageBooking.retrieveData.flights ?? [],
    passengers: manageBooking.retrieveData.passengers ?? [],
    counts: manageBooking.passengerTypeCounts,
    asks: manageBooking.mbkCancelReservationModalVisibility,
    ports: initial.ports,
  }));
  // `setOnLoadingDone` is handed to the question as `onModalHide`, so it is tied to the popup
  // having gone and not to the press of a button.
  const { mbkShowHideCancelReservationModal, mbkCancelReservation, mbkUpdatePassengerSsrs, setOnLoadingDone } =
    useActions();
  // A ref, as nothing drawn depends on it and `back` needs the value of the moment. Nothing sets
  // it back, so after one Yes every way back through `back` reads the booking again while this
  // screen is mounted.
  const wasConfirmed = useRef(false);
  const back = () => {
    // The answer may have been lost: the booking is read again, which tells whether it's still there
    if (wasConfirmed.current) mbkUpdatePassengerSsrs();
    // Leaves at once in both cases, without waiting for the booking to be read.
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
        <RefundRules navigation={navigation} />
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
          // Set before the action is dispatched, so a traveller who leaves while the answer is
          // pending also gets the fresh booking. After a No it stays false, and going back reads
          // nothing.
          wasConfirmed.current = true;
          mbkCancelReservation(type, nav);
        }}
        onModalHide={setOnLoadingDone}
      />
    </TitledScreen>
  );
}

/** What the traveller gets back. The content service may have no such page. */
function RefundRules({ navigation }: { navigation: Navigation }) {
  // The two come from different places: the flag from the booking's slice, the page from the
  // content loaded for the whole app.
  const { isShown, page } = useSlices(({ manageBooking, initial }) => ({
    isShown: manageBooking.refundRules,
    page: initial.cmsWebviewContent.refundRules,
  }));
  // Both are needed. With the flag set but the page missing, or its body empty, no link is drawn,
  // so it can't lead to a blank page.
  if (!isShown || !page?.body) return null;
  // The body is renamed because the web view's parameter is called `url`; `htmlBody` is set along
  // with it.
  const { body: url, title } = page;
  return (
    <Button
      accessibilityRole="link"
      onPress={() => navigation.navigate(screenRoutes.WEBVIEW_SCREEN, { url, title, htmlBody: true })}
      style={styles.rules}
    >
      <CustomText label={translate('mbk_cancel_reservation_refund_rules')} style={styles.link} />
    </Button>
  );
}

/**
 * `alignSelf` in `rules` keeps the link as wide as its text, so a press beside it in the row
 * doesn't open the page.
 */
const styles = StyleSheet.create({
  // The footer stands over the end
  page: { paddingHorizontal: sizes.ns_12, paddingBottom: normalizeSize(100) },
  heading: { marginTop: sizes.ns_14, marginBottom: sizes.ns_8 },
  warning: { marginTop: sizes.ns_14, lineHeight: runningLine(10) },
  rules: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: thumb },
  link: { color: customColors.linkBlueColor, textDecorationLine: 'underline' },
});
