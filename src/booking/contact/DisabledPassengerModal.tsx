import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { cityOrCode } from '../../texts/portNames';
import { LeaveBookingModal } from '../../trip/travellers/LeaveBookingModal';
import { CustomText } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { Popup } from '../../ui/overlays/Popup';
import { PictureButton } from '../../ui/PictureButton';
import { Guarded } from '../../ui/page/Guarded';
import { PortsWithPlane } from '../../ui/page/PortsWithPlane';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, flexHelper, whiteCard } from '../../ui/styleUtils';
import type { AssistanceResult } from '../passengers/passengerModels';

/** What the airline says to each request for assistance. The journey goes on, whatever the answers are. */
export function DisabledPassengerModal() {
  const navigation = useNavigation<Navigation>();
  const { height } = useWindowDimensions();
  const { isVisible, results, ports } = useSlices(({ passenger, initial }) => ({
    isVisible: passenger.showDisabledModal,
    results: passenger.disabledPassengerList,
    ports: initial.ports,
  }));
  const { disabledModalContinuePressed, bkShowHideBookingEndModal } = useActions();
  const cityOf = (code: string) => cityOrCode(ports, code);
  const leave = () => bkShowHideBookingEndModal(true);
  return (
    <Popup isVisible={isVisible} place="bottom" onBack={leave}>
      <View style={[styles.panel, { height: height * 0.85 }]}>
        <LeaveBookingModal flow="medical" />
        <View style={styles.header}>
          <CustomText
            label={translate('contact_disable_modal_information')}
            fontSize={14}
            fontWeight="bold"
            style={flexHelper.flex}
          />
          <PictureButton
            name="qvx_ic_cancel_modal"
            size={sizes.ns_18}
            label={translate('spoken_close')}
            onPress={leave}
          />
        </View>
        <CustomText
          label={translate('contact_disable_modal_text')}
          fontSize={10}
          fontWeight="medium"
          style={styles.sentence}
        />
        <Guarded>
          <ScrollView contentContainerStyle={styles.results}>
            {results.map((result) => (
              <DisabledPassengerRow
                key={`${result.passenger.id} ${result.segment.id} ${result.ssrType}`}
                {...result}
                depPort={cityOf(result.segment.depPort)}
                arrPort={cityOf(result.segment.arrPort)}
              />
            ))}
          </ScrollView>
        </Guarded>
        <ScreenFooter
          visible
          label={translate('contact_disable_modal_continue')}
          onPress={() => disabledModalContinuePressed(navigation)}
        />
      </View>
    </Popup>
  );
}

type RowProps = Pick<AssistanceResult, 'passenger' | 'ssrType' | 'ssrFailed'> & { depPort: string; arrPort: string };

/** One request, and whether it's granted */
const DisabledPassengerRow = ({ depPort, arrPort, passenger, ssrType, ssrFailed }: RowProps) => (
  <View style={styles.row}>
    <View style={[flexHelper.flex, { gap: sizes.ns_4 }]}>
      <PortsWithPlane withDots depPort={depPort} arrPort={arrPort} />
      <CustomText
        label={`${passenger.givenName} ${passenger.surname} - ${ssrType}`}
        fontSize={11}
        fontWeight="light"
        style={flexHelper.darkGreyText}
      />
    </View>
    <Picture
      name={ssrFailed ? 'ic_failed' : 'qvx_ic_checkin_check_green'}
      size={sizes.ns_20}
      label={translate(ssrFailed ? 'spoken_refused' : 'spoken_accepted')}
    />
  </View>
);

const styles = StyleSheet.create({
  panel: {
    overflow: 'hidden',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: customColors.mainBackground,
  },
  header: { flexDirection: 'row', alignItems: 'center', padding: sizes.ns_14, backgroundColor: customColors.white },
  sentence: { marginHorizontal: sizes.ns_14, marginVertical: sizes.ns_12 },
  results: { gap: sizes.ns_8, paddingHorizontal: sizes.ns_12, paddingBottom: normalizeSize(100) },
  row: {
    ...whiteCard(),
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_12,
    padding: sizes.ns_14,
  },
});
