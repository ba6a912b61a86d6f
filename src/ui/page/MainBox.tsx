import { StyleSheet, View } from 'react-native';
import { type ByLanguage, inLanguage } from '../../texts/appLanguages';
import { currentLanguage } from '../../texts/localization';
import { Button } from '../Button';
import { CustomText } from '../CustomText';
import { normalizeSize, sizes } from '../normalizeSize';
import { Picture } from '../pictures/Picture';
import type { PictureName } from '../pictures/pictures';
import { customColors, customShadowStyle, flexHelper, SCREEN_WIDTH } from '../styleUtils';

type Props = {
  label: string;
  image: PictureName;
  onPress: () => void;
  /** Out of reach until something is paid */
  needPayment?: boolean;
};

/** A tile that leads to an errand. Those of a row share its width. */
export const MainBox = ({ label, image, onPress, needPayment }: Props) => (
  <Button onPress={() => onPress()} disabled={needPayment} style={[flexHelper.flex, needPayment && styles.dimmed]}>
    <View style={styles.box}>
      <View style={styles.image}>
        <Picture name={image} size={sizes.ns_22} />
      </View>
      <View style={styles.label}>
        <CustomText label={label} style={[flexHelper.centerText, { fontSize: fittingSize(label) }]} />
      </View>
    </View>
  </Button>
);

const largest: ByLanguage<number> = { en: 8, fr: 7.4 };

/** Of four tiles in a row, what one has for its label */
const room = SCREEN_WIDTH / 4 - normalizeSize(14);

/** "RÉSERVATION" is as wide as a tile, and "S'ENREGISTRER" even wider. */
function fittingSize(label: string): number {
  const longest = Math.max(...label.split(' ').map((word) => word.length));
  return Math.min(normalizeSize(inLanguage(currentLanguage(), largest)), room / (0.62 * longest));
}

const styles = StyleSheet.create({
  box: {
    ...customShadowStyle(5, customColors.white),
    height: normalizeSize(80),
    marginRight: sizes.ns_4,
    paddingTop: sizes.ns_5,
    borderRadius: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dimmed: { opacity: 0.5 },
  image: { height: sizes.ns_18 },
  label: { height: normalizeSize(24), marginTop: sizes.ns_10, marginHorizontal: sizes.ns_2 },
});
