import { StyleSheet } from 'react-native';
import { normalizeSize, sizes } from '../ui/normalizeSize';
import { whiteCard } from '../ui/styleUtils';

/** What the rows of the settings have in common */
export const settingsStyles = StyleSheet.create({
  card: { ...whiteCard(4), paddingHorizontal: sizes.ns_14 },
  line: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_10, minHeight: normalizeSize(50) },
});
