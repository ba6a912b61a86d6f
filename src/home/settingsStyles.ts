import { StyleSheet } from 'react-native';
import { normalizeSize, sizes } from '../ui/normalizeSize';
import { customColors, customShadowStyle } from '../ui/styleUtils';

/** What the rows of the settings have in common */
export const settingsStyles = StyleSheet.create({
  card: { ...customShadowStyle(4, customColors.white), borderRadius: 6, paddingHorizontal: sizes.ns_14 },
  line: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_10, minHeight: normalizeSize(50) },
});
