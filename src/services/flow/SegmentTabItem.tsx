import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { dateWithoutSeconds } from '../../ui/dateUtils';
import { fittingSize } from '../../ui/fittingSize';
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
  const tabWidth = singleSegment ? width : width / 2;
  const fontSize = fittingSize(depPort + arrPort, tabWidth - besideCities, 7, 12);
  const city = (name: string) => (
    <CustomText
      label={name.toUpperCase()}
      fontSize={fontSize}
      fontWeight="bold"
      numberOfLines={1}
      // Only a long name is cut: "TU…" says nothing
      style={{ color, flexShrink: name.length > 8 ? 1 : 0 }}
    />
  );
  const content = (
    <>
      <View style={styles.cities}>
        {city(depPort)}
        <Picture name="ic_flight_row_plane" size={sizes.ns_12} color={color} />
        {city(arrPort)}
      </View>
      <CustomText label={dateWithoutSeconds(depDateTime)} fontSize={10} fontWeight="light" style={{ color }} />
    </>
  );
  return (
    <Button accessibilityRole="tab" aria-selected={isLit} onPress={onPress} style={{ width: tabWidth }}>
      {isLit ? <GradientFace style={styles.face}>{content}</GradientFace> : <View style={styles.face}>{content}</View>}
    </Button>
  );
});

const besideCities = 2 * (sizes.ns_8 + sizes.ns_4) + sizes.ns_12;

const styles = StyleSheet.create({
  face: { alignItems: 'center', gap: sizes.ns_2, paddingVertical: sizes.ns_10, paddingHorizontal: sizes.ns_8 },
  cities: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_4, height: normalizeSize(15), maxWidth: '100%' },
});
