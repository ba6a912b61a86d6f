/*
 * Shows the booking before payment and offers two ways on: the footer's main button starts the
 * payment workflow, its reservation button opens the reservation screen. Mounting raises
 * showSummary, and the list draws whatever flights the summary slice holds at that moment. No
 * booking data travels through the buttons, so what follows must find it in the store.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { screenRoutes } from '../../store/screenRoutes';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { flexHelper } from '../../ui/styleUtils';
import { BookedJourneys } from './BookedJourneys';

/** The booking as it'll be paid or held */
export function FlightSummarySSR() {
  const navigation = useNavigation<Navigation>();
  const { showSummary, payInitializePayment } = useActions();
  // Runs once on mount and again only if the action's identity changes, so a mere re-render
  // doesn't raise it a second time.
  useEffect(() => {
    showSummary();
  }, [showSummary]);
  const back = () => navigation.goBack();
  return (
    <TitledScreen onBack={back} title={translate('header_flight_summary')}>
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
    </TitledScreen>
  );
}

function Journeys() {
  const { flights } = useSlices(({ summary }) => ({ flights: summary.flightList }));
  // An empty list leaves out the heading too, while the title and footer of the screen around it
  // remain.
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
