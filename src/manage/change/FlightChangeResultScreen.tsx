import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { appConstants } from '../../app/appConstants';
import type { Navigation } from '../../app/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { FlightSummaryCollapsible } from '../../trip/flights/FlightSummaryCollapsible';
import { PassengerSummaryCollapsible } from '../../trip/travellers/PassengerSummaryCollapsible';
import { CustomText, runningLine } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { BackPressWrapper } from '../../ui/page/BackPressWrapper';
import { HeaderBar } from '../../ui/page/HeaderBar';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { useAtRest } from '../../ui/page/useAtRest';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, flexHelper } from '../../ui/styleUtils';

/** The flight is changed. There's no way back into it. */
export function FlightChangeResultScreen({ navigation }: { navigation: Navigation }) {
  const isAtRest = useAtRest();
  const { mbkFlightChangeRetrieve, setDepPortList, setArrPortList, mbkCompleteReissue } = useActions();
  useEffect(() => {
    if (isAtRest) mbkFlightChangeRetrieve();
  }, [isAtRest, mbkFlightChangeRetrieve]);
  const finish = () => {
    // A flight search begins afresh
    setDepPortList([{}]);
    setArrPortList([]);
    mbkCompleteReissue(navigation);
  };
  return (
    <BackPressWrapper>
      <View style={styles.screen}>
        <HeaderBar title={translate('header_change_success')} leftComponent="none" />
        {isAtRest && (
          <ScrollView contentContainerStyle={styles.content}>
            <Picture name="qvx_ic_success" size={normalizeSize(40)} />
            <CustomText label={translate('mbk_change_flight_success_text')} fontSize={13} style={styles.message} />
            <CustomText
              label={translate('mbk_change_flight_changed_for_all_pass')}
              fontSize={10}
              style={[flexHelper.infoRedText, styles.message]}
            />
            <CustomText
              label={translate('mbk_change_flight_your_new_flight')}
              fontSize={10}
              style={flexHelper.infoRedText}
            />
            <ChangedBooking navigation={navigation} />
          </ScrollView>
        )}
        <ScreenFooter visible label={translate('payment_result_footer_text')} onPress={finish} />
      </View>
    </BackPressWrapper>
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

const styles = StyleSheet.create({
  screen: { ...flexHelper.flex, backgroundColor: customColors.mainBackground },
  content: { alignItems: 'center', gap: sizes.ns_10, paddingTop: sizes.ns_24, paddingBottom: normalizeSize(100) },
  message: { marginHorizontal: sizes.ns_24, textAlign: 'center', lineHeight: runningLine(13) },
  booking: { alignSelf: 'stretch', marginTop: sizes.ns_4 },
});
