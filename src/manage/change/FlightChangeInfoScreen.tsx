import { ScrollView, StyleSheet, View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { customColors, flexHelper, whiteCard } from '../../ui/styleUtils';
import { FlightRow } from '../overview/FlightRow';
import { FlightChangeEndModal } from './FlightChangeEndModal';
import { FlightChangeModal } from './FlightChangeModal';

/** The new flight, the old one, and what the change costs or gives back */
export function FlightChangeInfoScreen({ navigation }: { navigation: Navigation }) {
  const { newFlight, oldFlight, asksToChange, asksToGiveUp, ports } = useSlices(({ manageBooking, initial }) => ({
    newFlight: manageBooking.changeFlightNewFlight,
    oldFlight: manageBooking.changeFlightPrevFlight,
    asksToChange: manageBooking.mbkFlightChangeModalVisibility,
    asksToGiveUp: manageBooking.mbkFlightChangeEndModalVisibility,
    ports: initial.ports,
  }));
  const { mbkShowHideFlightChangeModal, mbkFlightChangeOperation, setOnLoadingDone } = useActions();
  const { mbkShowHideChangeFlightEndModal, mbkFlightChangeEndOperations } = useActions();
  return (
    <TitledScreen
      onBack={() => mbkShowHideChangeFlightEndModal(true)}
      title={translate('header_flight_change_info_screen')}
      always={
        <FlightChangeEndModal
          isVisible={asksToGiveUp}
          closeModal={mbkShowHideChangeFlightEndModal}
          navigation={navigation}
          pressedYes={mbkFlightChangeEndOperations}
          onModalHide={setOnLoadingDone}
        />
      }
    >
      <ScrollView style={flexHelper.flex} contentContainerStyle={styles.flights}>
        <Caption label={translate('mbk_change_flight_info_new_flight')} />
        {newFlight.depPort && <FlightRow withPlaneInfo item={newFlight} ports={ports} />}
        <Caption label={translate('mbk_change_flight_info_prev_flight')} />
        <View style={styles.replaced}>
          <FlightRow withPlaneInfo item={oldFlight} ports={ports} />
        </View>
      </ScrollView>
      <Price />
      <ScreenFooter
        visible
        withRightArrow
        label={translate('manage_booking_continue_button')}
        onPress={() => mbkShowHideFlightChangeModal(true)}
      />
      <FlightChangeModal
        isVisible={asksToChange}
        closeModal={mbkShowHideFlightChangeModal}
        navigation={navigation}
        mbkFlightChange={mbkFlightChangeOperation}
        onModalHide={setOnLoadingDone}
      />
    </TitledScreen>
  );
}

const Caption = ({ label }: { label: string }) => (
  <CustomText label={label} fontWeight="light" style={styles.caption} />
);

/** Stays in sight under the flights */
function Price() {
  const { amount, isRefund } = useSlices(({ manageBooking }) => ({
    amount: manageBooking.changeFlightAmount,
    isRefund: manageBooking.changeFlightIsRefund,
  }));
  const { value = 0, currency = '' } = amount;
  const direction = translate(isRefund ? 'mbk_change_flight_info_refunded' : 'mbk_change_flight_info_paid');
  return (
    <View style={styles.price}>
      <Caption label={translate('mbk_change_flight_price_difference')} />
      <View style={[whiteCard(4), styles.amount]}>
        <CustomText
          label={`${translate('mbk_change_flight_info_amount_to_be')} ${direction}`}
          fontWeight="bold"
          style={flexHelper.flex}
        />
        <CustomText label={Math.abs(value)} fontSize={16} fontWeight="bold" style={styles.number}>
          <CustomText label={` ${currency}`} fontSize={11} style={styles.number} />
        </CustomText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  flights: { paddingHorizontal: sizes.ns_12, paddingBottom: sizes.ns_12 },
  caption: { marginTop: sizes.ns_14, marginBottom: sizes.ns_8 },
  replaced: { opacity: 0.75 },
  // The footer stands below it
  price: { paddingHorizontal: sizes.ns_12, paddingBottom: normalizeSize(66) },
  amount: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_10, padding: sizes.ns_14 },
  number: { color: customColors.darkBlue },
});
