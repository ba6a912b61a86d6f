import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { BookedFlights } from './BookedFlights';

/** What is due for the added services, before it's paid */
export function AdditionalServicesSummaryScreen({ navigation }: { navigation: Navigation }) {
  const { flights } = useSlices(({ manageBooking }) => ({ flights: manageBooking.mbkServicesSummaryFlights }));
  const { mbkServicesReCalculate } = useActions();
  useEffect(() => void mbkServicesReCalculate(), [mbkServicesReCalculate]);
  return (
    <TitledScreen onBack={() => navigation.goBack()} title={translate('header_additional_services_summary_screen')}>
      <ScrollView contentContainerStyle={styles.page}>
        <BookedFlights flights={flights} />
      </ScrollView>
      <ScreenFooter
        visible
        footerWithPrice
        label={translate('summary_continue')}
        onPress={() => mbkServicesReCalculate(navigation)}
      />
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  // The footer lies over the end
  page: { paddingTop: sizes.ns_12, paddingBottom: normalizeSize(120) },
});
