import { StyleSheet, View } from 'react-native';
import { Circle, Svg } from 'react-native-svg';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { normalizeSize } from '../../ui/normalizeSize';
import { ConfirmPopup } from '../../ui/overlays/ConfirmPopup';
import { LoaderAnimation } from '../../ui/overlays/LoaderAnimation';
import { Popup } from '../../ui/overlays/Popup';
import { saysLoading } from '../../ui/overlays/saysLoading';
import { customColors, flexHelper } from '../../ui/styleUtils';

type Overlay = { isVisible: boolean; onModalHide: () => void };

const SIZE = normalizeSize(180);
const RADIUS = 44;
const ROUND = 2 * Math.PI * RADIUS;

/** Covers the form while a document's photo is sent, then while it's read */
export const MrzUploadProgressModal = ({ percentage, ...overlay }: Overlay & { percentage: number }) => (
  <Popup {...overlay} motion="fade" backdropOpacity={0.5} outDuration={100}>
    <View {...saysLoading()} accessibilityValue={{ min: 0, max: 100, now: percentage }} style={styles.place}>
      {percentage === 100 ? <LoaderAnimation size={300} /> : <Ring percentage={percentage} />}
    </View>
  </Popup>
);

/** It closes with the last byte. */
const Ring = ({ percentage }: { percentage: number }) => (
  <View style={styles.ring}>
    <Svg width={SIZE} height={SIZE} viewBox="0 0 100 100" style={StyleSheet.absoluteFill}>
      <Circle cx={50} cy={50} r={RADIUS} fill="none" stroke={customColors.white} strokeWidth={5} opacity={0.3} />
      <Circle
        cx={50}
        cy={50}
        r={RADIUS}
        fill="none"
        stroke={customColors.white}
        strokeWidth={5}
        strokeLinecap="round"
        strokeDasharray={`${(ROUND * percentage) / 100} ${ROUND}`}
        transform="rotate(-90 50 50)"
      />
    </Svg>
    <CustomText label={`${percentage} %`} fontSize={16} fontWeight="bold" style={flexHelper.whiteText} />
  </View>
);

export const MrzCaptureLoading = (overlay: Overlay) => (
  <Popup {...overlay} motion="fade" backdropOpacity={0.5} outDuration={100}>
    <View style={styles.place}>
      <LoaderAnimation size={300} />
    </View>
  </Popup>
);

type Question = Overlay & { closeModal: () => void; onOkPressed: () => void; dismissModal: () => void };

/** Before a complete form is left, and lost */
export const ApisQuitModal = ({ closeModal, onOkPressed, dismissModal, ...popup }: Question) => (
  <ConfirmPopup
    {...popup}
    withMainAction
    text={translate('checkin_apis_exit_modal_text')}
    left={{ label: translate('checkin_apis_exit_modal_go_back'), onPress: closeModal }}
    right={{ label: translate('checkin_apis_exit_modal_continue'), onPress: onOkPressed }}
    onBack={dismissModal}
    onBackdropPress={dismissModal}
  />
);

const styles = StyleSheet.create({
  place: { alignItems: 'center' },
  ring: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
});
