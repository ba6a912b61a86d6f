import { StyleSheet, View } from 'react-native';
import { translate } from '../../texts/localization';
import { CustomText, runningLine } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { ModalFooter } from '../../ui/overlays/ModalFooter';
import { Popup } from '../../ui/overlays/Popup';
import { HeaderBar } from '../../ui/page/HeaderBar';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, flexHelper, SCREEN_HEIGHT, whiteCard } from '../../ui/styleUtils';

type Props = { isVisible: boolean; closeModal: () => void };

/** Says who gets the boarding pass at the airport only. */
export const VisitCountersModal = ({ isVisible, closeModal }: Props) => (
  <Popup isVisible={isVisible} place="screen" backdropOpacity={0.3} onBack={closeModal} onBackdropPress={closeModal}>
    <View style={styles.sheet}>
      <HeaderBar title={translate('header_checkin_result')} onLeftButtonPressed={closeModal} />
      <View style={flexHelper.centering}>
        <Picture name="qvx_ic_background_map" color={customColors.darkGrey} style={styles.map} />
        <Picture name="ic_counters" size={normalizeSize(70)} />
        <View style={styles.card}>
          <CustomText label={translate('counter_modal_text')} style={styles.text} />
        </View>
      </View>
      <ModalFooter footerText={translate('counter_modal_ok')} onPress={closeModal} />
    </View>
  </Popup>
);

const styles = StyleSheet.create({
  sheet: { ...flexHelper.flex, backgroundColor: customColors.mainBackground },
  map: { position: 'absolute', top: 0, left: 0, right: 0, height: SCREEN_HEIGHT / 3 },
  card: { ...whiteCard(4), margin: sizes.ns_24, padding: sizes.ns_18 },
  text: { textAlign: 'center', lineHeight: runningLine(12) },
});
