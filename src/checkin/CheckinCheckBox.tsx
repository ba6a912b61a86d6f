/*
 * Draws a white disc, with a green tick when isChecked and a grey outline when not. It has no
 * state or press handler, so the row around it must do the toggling.
 */
import { StyleSheet, View } from 'react-native';
import { sizes } from '../ui/normalizeSize';
import { Picture } from '../ui/pictures/Picture';
import { customColors } from '../ui/styleUtils';

/** The tick of a row that is pressed as a whole */
export const CheckinCheckBox = ({ isChecked }: { isChecked: boolean }) => (
  <View style={[styles.box, !isChecked && styles.empty]}>
    {isChecked && <Picture name="qvx_ic_checkin_check_green" size={sizes.ns_20} color={customColors.secondGreen} />}
  </View>
);

/**
 * The radius is half the side, which makes the square a circle.
 */
const styles = StyleSheet.create({
  box: { width: sizes.ns_20, height: sizes.ns_20, borderRadius: sizes.ns_10, backgroundColor: customColors.white },
  empty: { borderWidth: 1, borderColor: customColors.grey },
});
