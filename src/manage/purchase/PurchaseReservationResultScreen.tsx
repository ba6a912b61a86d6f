import { StyleSheet, View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { FlightSummaryCollapsible } from '../../trip/flights/FlightSummaryCollapsible';
import { ResultScreen } from '../ResultScreen';

/** The booking that was held is paid. */
export function PurchaseReservationResultScreen({ navigation }: { navigation: Navigation }) {
  const { flights, ports } = useSlices(({ manageBooking, initial }) => ({
    flights: manageBooking.purchaseReservationFlight,
    ports: initial.ports,
  }));
  const { mbkPurchaseReservationRetrieve, mbkCompleteReissue } = useActions();
  return (
    <ResultScreen
      title={translate('header_mbk_purchase_reservation_result')}
      message={translate('mbk_purchase_reservation_result_text')}
      footer={translate('mbk_purchase_reservation_result_footer_text')}
      onOpened={mbkPurchaseReservationRetrieve}
      // Goes home, and reads the booking again
      onFinish={() => mbkCompleteReissue(navigation)}
    >
      <View style={styles.flights}>
        <FlightSummaryCollapsible isRecalculateResponse={false} data={flights} ports={ports} />
      </View>
    </ResultScreen>
  );
}

const styles = StyleSheet.create({ flights: { alignSelf: 'stretch' } });
