import { StyleSheet, View } from 'react-native';
import { appConstants } from '../../store/appConstants';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { FlightSummaryCollapsible } from '../../trip/flights/FlightSummaryCollapsible';
import { PassengerSummaryCollapsible } from '../../trip/travellers/PassengerSummaryCollapsible';
import { sizes } from '../../ui/normalizeSize';
import { ResultNote, ResultScreen } from '../ResultScreen';

/** The flight is changed. */
export function FlightChangeResultScreen({ navigation }: { navigation: Navigation }) {
  const { mbkFlightChangeRetrieve, setDepPortList, setArrPortList, mbkCompleteReissue } = useActions();
  const finish = () => {
    // A flight search begins afresh
    setDepPortList([{}]);
    setArrPortList([]);
    mbkCompleteReissue(navigation);
  };
  return (
    <ResultScreen
      title={translate('header_change_success')}
      message={translate('mbk_change_flight_success_text')}
      footer={translate('payment_result_footer_text')}
      onOpened={mbkFlightChangeRetrieve}
      onFinish={finish}
    >
      <ResultNote label={translate('mbk_change_flight_changed_for_all_pass')} />
      <ResultNote label={translate('mbk_change_flight_your_new_flight')} />
      <ChangedBooking navigation={navigation} />
    </ResultScreen>
  );
}

function ChangedBooking({ navigation }: { navigation: Navigation }) {
  const { flights, passengers, ports } = useSlices(({ manageBooking, initial }) => ({
    flights: manageBooking.flightChangeNewFlight,
    passengers: manageBooking.flightChangePassengers,
    ports: initial.ports,
  }));
  if (!flights.length) return null;
  return (
    <View style={styles.booking}>
      <FlightSummaryCollapsible
        simpleCollapsible
        hasFareTypeDisplay
        isRecalculateResponse={false}
        actionType={appConstants.MANAGE_FLIGHT_CHANGE}
        data={flights}
        ports={ports}
        spaceBetweenItems={sizes.ns_6}
        spaceToExtraContent={sizes.ns_18}
        extraContent={() => (
          <PassengerSummaryCollapsible
            // Nothing leads back from here, to edit the services either
            isFromPayment
            actionType={appConstants.MANAGE_FLIGHT_CHANGE}
            passengers={passengers}
            navigation={navigation}
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({ booking: { alignSelf: 'stretch', marginTop: sizes.ns_4 } });
