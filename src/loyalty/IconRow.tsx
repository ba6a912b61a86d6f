import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { sizes } from '../ui/normalizeSize';
import { Picture } from '../ui/pictures/Picture';
import type { PictureName } from '../ui/pictures/pictures';
import { customColors, flexHelper } from '../ui/styleUtils';

/** A field with a sign of what it asks for */
export const IconRow = ({ icon, children }: { icon: PictureName; children: ReactNode }) => (
  <View style={styles.row}>
    <Picture name={icon} size={sizes.ns_18} color={customColors.loyaltyGradientSecondColor} />
    <View style={flexHelper.flex}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_12 },
});
