import { StyleSheet, View } from 'react-native';
import { goHome, type Navigation } from '../../store/navigationRef';
import { useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { FlightSummaryCollapsible } from '../../trip/flights/FlightSummaryCollapsible';
import { CustomText } from '../../ui/CustomText';
import { sizes } from '../../ui/normalizeSize';
import { ResultNote, ResultScreen } from '../ResultScreen';

/** The booking is cancelled. */
export function CancelReservationResultScreen({ navigation }: { navigation: Navigation }) {
  const { flights, ports } = useSlices(({ manageBooking, initial }) => ({
    flights: manageBooking.mbkCancelReservationFlightList,
    ports: initial.ports,
  }));
  return (
    <ResultScreen
      withRightArrow
      title={translate('header_cancel_booking_success')}
      message={translate('mbk_cancel_reservation_booking_cancellation_success')}
      footer={translate('mbk_cancel_reservation_go_to_home_page')}
      onFinish={() => goHome(navigation.getParent())}
    >
      <ResultNote label={translate('mbk_cancel_reservation_cancelled_for_all_pass')} />
      <CustomText
        label={translate('mbk_cancel_reservation_your_cancelled_booking')}
        fontSize={10}
        fontWeight="semi-bold"
      />
      <View style={styles.flights}>
        <FlightSummaryCollapsible
          simpleCollapsible
          isRecalculateResponse={false}
          hasBundleSummary={false}
          data={flights}
          ports={ports}
          spaceBetweenItems={sizes.ns_6}
          spaceToExtraContent={sizes.ns_18}
        />
      </View>
    </ResultScreen>
  );
}

const styles = StyleSheet.create({ flights: { alignSelf: 'stretch' } });
