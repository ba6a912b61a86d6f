import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Navigation } from '../../app/navigationRef';
import { screenRoutes } from '../../app/screenRoutes';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { BackPressWrapper } from '../../ui/page/BackPressWrapper';
import { HeaderBar } from '../../ui/page/HeaderBar';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { customColors, flexHelper } from '../../ui/styleUtils';
import { BookedJourneys } from './BookedJourneys';

/** The booking as it'll be paid or held */
export function FlightSummarySSR() {
  const navigation = useNavigation<Navigation>();
  const { showSummary, payInitializePayment } = useActions();
  useEffect(() => {
    showSummary();
  }, [showSummary]);
  const back = () => navigation.goBack();
  return (
    <BackPressWrapper onBack={back}>
      <View style={styles.screen}>
        <HeaderBar title={translate('header_flight_summary')} onLeftButtonPressed={back} />
        <Journeys />
        <ScreenFooter
          visible
          footerWithPrice
          withRightArrow
          label={translate('summary_continue')}
          onPress={() => payInitializePayment(navigation, 'booking')}
          hasReservationButton
          onReservationPressed={() => navigation.navigate(screenRoutes.RESERVATION_SCREEN)}
        />
      </View>
    </BackPressWrapper>
  );
}

function Journeys() {
  const { flights } = useSlices(({ summary }) => ({ flights: summary.flightList }));
  if (!flights.length) return null;
  return (
    <View style={flexHelper.flex}>
      <CustomText
        label={translate('pre_info_your_flights')}
        fontWeight="semi-bold"
        style={{ marginHorizontal: sizes.ns_12, marginVertical: sizes.ns_14 }}
      />
      <ScrollView contentContainerStyle={{ paddingBottom: normalizeSize(124) }}>
        <BookedJourneys flights={flights} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: customColors.mainBackground } });
