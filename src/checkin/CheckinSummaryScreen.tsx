import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { Navigation } from '../store/navigationRef';
import { useActions, useSlices } from '../store/useStore';
import { translate } from '../texts/localization';
import { normalizeSize, sizes } from '../ui/normalizeSize';
import { ScreenFooter } from '../ui/page/ScreenFooter';
import { SegmentRow } from '../ui/page/SegmentRow';
import { TitledScreen } from '../ui/page/TitledScreen';
import { chosenFlight } from './checkinSlice';
import { PerformCheckinModal } from './PerformCheckinModal';

/** The flight and what is still to pay, before the check-in is done */
export function CheckinSummaryScreen() {
  const navigation = useNavigation<Navigation>();
  const { flight, isPriced, needsPayment, isAsking, ports } = useSlices(({ checkin, initial }) => ({
    flight: chosenFlight(checkin),
    isPriced: Boolean(checkin.checkInSummaryReCalculateResponse.flights?.length),
    needsPayment: checkin.checkInSummaryReCalculateResponse.needPayment,
    isAsking: checkin.performCheckinModalVisibility,
    ports: initial.ports,
  }));
  const { ciSummaryReCalculate, ciSetPerformCheckinModalVisibility, ciSummaryContinuePressed, setOnLoadingDone } =
    useActions();
  useEffect(() => void ciSummaryReCalculate(), [ciSummaryReCalculate]);
  return (
    <TitledScreen onBack={() => navigation.goBack()} title={translate('header_checkin_flight_summary')}>
      {isPriced && (
        <ScrollView contentContainerStyle={styles.content}>
          <SegmentRow item={flight} index={0} ports={ports} withDots disabled onPress={() => {}} />
        </ScrollView>
      )}
      <ScreenFooter
        visible
        footerWithPrice={needsPayment}
        label={translate('summary_continue')}
        onPress={() => ciSetPerformCheckinModalVisibility(true)}
      />
      <PerformCheckinModal
        isVisible={isAsking}
        closeModal={ciSetPerformCheckinModalVisibility}
        onOkPressed={() => ciSummaryContinuePressed(navigation)}
        onModalHide={setOnLoadingDone}
      />
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: sizes.ns_12, paddingBottom: normalizeSize(120) },
});
