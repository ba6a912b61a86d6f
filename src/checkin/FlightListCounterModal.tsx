import { StyleSheet, View } from 'react-native';
import { translate } from '../texts/localization';
import { CustomButton } from '../ui/CustomButton';
import { CustomText, runningLine } from '../ui/CustomText';
import { normalizeSize, sizes } from '../ui/normalizeSize';
import { Popup } from '../ui/overlays/Popup';
import { Picture } from '../ui/pictures/Picture';
import { whiteCard } from '../ui/styleUtils';

type Props = { isVisible: boolean; closeModal: () => void };

/** Says that this flight's passengers are checked in at the airport. */
export const FlightListCounterModal = ({ isVisible, closeModal }: Props) => (
  <Popup isVisible={isVisible} onBack={closeModal} onBackdropPress={closeModal}>
    <View style={styles.card}>
      <Picture name="ic_checkin_unavail" size={normalizeSize(60)} />
      <CustomText label={translate('check_in_expected_seat_counter_modal_text')} fontSize={13} style={styles.text} />
      <View style={styles.button}>
        <CustomButton label={translate('counter_modal_ok')} isWhiteBackground onPress={closeModal} />
      </View>
    </View>
  </Popup>
);

const styles = StyleSheet.create({
  card: { ...whiteCard(4), alignItems: 'center', padding: sizes.ns_24 },
  text: { textAlign: 'center', lineHeight: runningLine(13), marginVertical: sizes.ns_24 },
  button: { width: normalizeSize(120) },
});
