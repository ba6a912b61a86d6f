import { Animated, StyleSheet, View } from 'react-native';
import { currentLanguage } from '../../texts/localization';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { customColors, customTransitionWithMemo as useTransition } from '../../ui/styleUtils';

/** How much of a way is done, from 0 to 1 */
export function ProgressBar({ share, label }: { share: number; label: string }) {
  const reached = useTransition(share, { duration: 500 });
  const width = reached.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'] });
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={label}
      accessibilityLanguage={currentLanguage()}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(100 * share)}
      style={styles.bar}
    >
      <Animated.View style={[styles.done, { width }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: normalizeSize(230),
    maxWidth: '100%',
    height: sizes.ns_8,
    overflow: 'hidden',
    borderRadius: 100,
    backgroundColor: customColors.greyBackBody,
  },
  done: { height: '100%', borderRadius: 100, backgroundColor: customColors.fsGradientSecondGreen },
});
