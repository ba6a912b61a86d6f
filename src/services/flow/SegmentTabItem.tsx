import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { dateWithoutSeconds } from '../../ui/dateUtils';
import { GradientFace } from '../../ui/GradientFace';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import { redrawOnChange } from '../../ui/redrawOnChange';
import { customColors } from '../../ui/styleUtils';

type Props = {
  /** Names of cities */
  depPort: string;
  arrPort: string;
  /** "DD.MM.YYYY", with or without a time */
  depDateTime: string;
  active: boolean;
  singleSegment: boolean;
  onPress: () => void;
};

/** A flight's tab. Two of them fill the screen. */
export const SegmentTabItem = redrawOnChange(function SegmentTabItem(props: Props) {
  const { depPort, arrPort, depDateTime, active, singleSegment, onPress } = props;
  const { width } = useWindowDimensions();
  const isLit = singleSegment || active;
  const color = isLit ? customColors.white : customColors.black;
  // Two long names are written smaller before one is cut. A capital is some 0.7 as wide as it's high.
  const room = (singleSegment ? width : width / 2) - 2 * (sizes.ns_8 + sizes.ns_4) - sizes.ns_12;
  const fontSize = Math.min(12, (12 * room) / (normalizeSize(12 * 0.7) * (depPort + arrPort).length));
  const content = (
    <>
      <View style={styles.cities}>
        <CustomText
          label={depPort.toUpperCase()}
          fontSize={fontSize}
          fontWeight="bold"
          numberOfLines={1}
          style={[styles.city, { color }]}
        />
        <Picture name="ic_flight_row_plane" size={sizes.ns_12} color={color} />
        <CustomText
          label={arrPort.toUpperCase()}
          fontSize={fontSize}
          fontWeight="bold"
          numberOfLines={1}
          style={[styles.city, { color }]}
        />
      </View>
      <CustomText label={dateWithoutSeconds(depDateTime)} fontSize={10} fontWeight="light" style={{ color }} />
    </>
  );
  return (
    <Button
      accessibilityRole="tab"
      aria-selected={isLit}
      onPress={onPress}
      style={{ width: singleSegment ? width : width / 2 }}
    >
      {isLit ? <GradientFace style={styles.face}>{content}</GradientFace> : <View style={styles.face}>{content}</View>}
    </Button>
  );
});

const styles = StyleSheet.create({
  face: { alignItems: 'center', gap: sizes.ns_2, paddingVertical: sizes.ns_10, paddingHorizontal: sizes.ns_8 },
  cities: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_4, height: normalizeSize(15), maxWidth: '100%' },
  city: { flexShrink: 1 },
});
