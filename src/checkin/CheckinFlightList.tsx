import { useNavigation } from '@react-navigation/native';
import { FlatList, StyleSheet, View } from 'react-native';
import type { Navigation } from '../store/navigationRef';
import { useActions, useSlices } from '../store/useStore';
import { translate } from '../texts/localization';
import { CustomText, runningLine } from '../ui/CustomText';
import { normalizeSize, sizes } from '../ui/normalizeSize';
import { Breadcrumb } from '../ui/page/Breadcrumb';
import { HeaderWithPNR } from '../ui/page/HeaderWithPNR';
import { ScreenFooter } from '../ui/page/ScreenFooter';
import { SegmentRow } from '../ui/page/SegmentRow';
import { TitledScreen } from '../ui/page/TitledScreen';
import { flexHelper } from '../ui/styleUtils';
import { FlightListCounterModal } from './FlightListCounterModal';

/** The booking's flights that are open for check-in: one of them is chosen. */
export function CheckinFlightList() {
  const navigation = useNavigation<Navigation>();
  const { flights, chosen, reference, isFound, isCounterOnly, ports } = useSlices(({ checkin, initial }) => ({
    flights: checkin.availableFlights,
    chosen: checkin.selectedFlightIndex,
    reference: checkin.validationModel.bookingId.value,
    isFound: checkin.bookingId !== '',
    isCounterOnly: checkin.flightListVisitCounterModal,
    ports: initial.ports,
  }));
  const { ciSetSelectedFlightIndex, setSelectedIndex, resetCheckin, ciFlightListCounterModal } = useActions();
  const back = () => {
    resetCheckin();
    navigation.goBack();
  };
  return (
    <TitledScreen onBack={back} title={translate('header_check_in')}>
      <HeaderWithPNR bookingId={reference} />
      <Breadcrumb checkIn index={1} />
      <CustomText label={translate('check_in_your_flight')} style={styles.label} />
      <FlatList
        data={flights}
        extraData={chosen}
        initialNumToRender={9}
        keyExtractor={({ id }) => id}
        renderItem={({ item, index }) => (
          <SegmentRow
            item={item}
            index={index}
            selectedIndex={chosen}
            ports={ports}
            withDots
            onPress={ciSetSelectedFlightIndex}
          />
        )}
        ListEmptyComponent={isFound ? NoFlight : undefined}
        ListFooterComponent={<View style={styles.end} />}
      />
      <ScreenFooter
        visible
        withRightArrow
        label={translate('check_in_continue')}
        isDisabled={chosen === -1}
        onPress={() => setSelectedIndex(navigation)}
      />
      <FlightListCounterModal isVisible={isCounterOnly} closeModal={() => ciFlightListCounterModal(false)} />
    </TitledScreen>
  );
}

const NoFlight = () => (
  <CustomText label={translate('No checkin available flight')} style={[flexHelper.darkGreyText, styles.none]} />
);

const styles = StyleSheet.create({
  label: { marginHorizontal: sizes.ns_12, marginBottom: sizes.ns_12 },
  none: { textAlign: 'center', lineHeight: runningLine(12), marginHorizontal: sizes.ns_30, marginTop: sizes.ns_30 },
  end: { height: normalizeSize(80) },
});
