/*
 * Ends a booking by raising payRetrievePNR on mount and showing a message, the reference and the
 * journeys from the payment slice. A route flag picks the wording for a held or a paid booking.
 * The footer button and the screen's back handler share one exit, which clears the token, then the
 * booking, then goes home. Reference and flights have separate fallbacks, so the first can be on
 * show while the second is still empty.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { clipboard } from '../../platform/clipboard';
import { goHome, type Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { Button } from '../../ui/Button';
import { CustomText, runningLine } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { Picture } from '../../ui/pictures/Picture';
import { customColors } from '../../ui/styleUtils';
import { BookedJourneys } from './BookedJourneys';

type Params = { reservation?: boolean };

/** The end of a booking, paid or held: its reference, its flights and passengers, and the way home */
export function PaymentResultScreen() {
  const navigation = useNavigation<Navigation>();
  // Destructured directly, so whoever opens this route must pass a params object, even an empty
  // one. ReservationScreen sends reservation: true; a missing flag selects the texts for a paid
  // booking.
  const { reservation: isHeld } = useRoute<RouteProp<{ PaymentResultScreen: Params }>>().params;
  const { payRetrievePNR, bkSetConversationToken, bkCancelReservation } = useActions();
  // The void matters: React takes what an effect returns for its cleanup, and this drops whatever
  // the action gives back.
  useEffect(() => void payRetrievePNR(), [payRetrievePNR]);
  const finish = () => {
    // Without its token, only the app forgets the booking: the airline keeps it
    bkSetConversationToken(0);
    bkCancelReservation();
    goHome(navigation.getParent());
  };
  return (
    <TitledScreen
      onBack={finish}
      title={translate(isHeld ? 'header_reservation' : 'header_payment_result_success')}
      leftComponent="none"
      always={<ScreenFooter visible withRightArrow label={translate('payment_result_footer_text')} onPress={finish} />}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <Picture name="qvx_ic_success" size={normalizeSize(40)} />
        <CustomText
          label={translate(isHeld ? 'payment_result_reservation_success_text' : 'payment_result_success_text')}
          fontSize={13}
          style={styles.message}
        />
        <Reference />
        <Journeys />
      </ScrollView>
    </TitledScreen>
  );
}

/** The booking's reference, to be copied. Without a fresh answer, the one that was asked for. */
function Reference() {
  // With || an empty string falls through as well as undefined: a retrieved bookingId of '' beside
  // a summary bookingId of 'ABC123' shows 'ABC123'.
  const { reference } = useSlices(({ payment, summary }) => ({
    reference: payment.paymentResultRetrieveData.bookingId || summary.bookingId,
  }));
  const { showHideMainInfoModal } = useActions();
  const copy = async () => {
    // The confirmation depends on the clipboard's own answer. A false result ends here without a
    // message, so nobody is told of a copy that didn't happen.
    if (!(await clipboard.write(reference))) return;
    showHideMainInfoModal(translate('payment_result_pnr_copied'), true, 'success');
  };
  return (
    <Button onPress={() => void copy()} style={styles.reference}>
      <CustomText label={`${translate('payment_result_success_pnr_code')} `} fontSize={11} style={styles.code}>
        <CustomText label={reference} fontSize={11} fontWeight="bold" />
      </CustomText>
      <Picture name="ic_copy" size={sizes.ns_14} />
    </Button>
  );
}

function Journeys() {
  // The retrieved data may have no flights yet; the empty list keeps the length check below valid
  // and the block undrawn until some arrive.
  const { flights } = useSlices(({ payment }) => ({ flights: payment.paymentResultRetrieveData.flights ?? [] }));
  if (!flights.length) return null;
  // The scroll content centres its children, which would shrink this block to its own width;
  // stretching gives the journeys the full width back.
  return (
    <View style={{ alignSelf: 'stretch' }}>
      <BookedJourneys flights={flights} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: sizes.ns_14, paddingTop: sizes.ns_24, paddingBottom: normalizeSize(100) },
  message: { marginHorizontal: sizes.ns_24, textAlign: 'center', lineHeight: runningLine(13) },
  reference: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_8,
    paddingVertical: sizes.ns_10,
    paddingHorizontal: sizes.ns_14,
    marginHorizontal: sizes.ns_12,
    borderWidth: 1,
    borderRadius: 100,
    borderColor: customColors.disabledColor,
    backgroundColor: customColors.white,
  },
  code: { flexShrink: 1, textAlign: 'center' },
});
