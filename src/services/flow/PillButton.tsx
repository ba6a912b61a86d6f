import { StyleSheet, View } from 'react-native';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { GradientButton } from '../../ui/GradientButton';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { customColors } from '../../ui/styleUtils';

type Props = {
  label: string;
  /** A gradient adds, a blue rim changes, a thin line clears, an orange rim leads back to what was proposed. */
  kind: keyof typeof rims;
  onPress: () => void;
  /** Says whom or what it's for, where many of them stand below each other */
  accessibilityLabel?: string;
};

const rims = {
  add: undefined,
  change: { borderColor: customColors.mainBlue, color: customColors.mainBlue },
  clear: { borderColor: customColors.disabledColor, color: customColors.black },
  back: { borderColor: customColors.mainOrange, color: customColors.mainOrange },
};

/** What can be done for a passenger, in a row of several */
export function PillButton({ label, kind, onPress, accessibilityLabel }: Props) {
  const rim = rims[kind];
  if (!rim) {
    return (
      <View style={styles.place}>
        <GradientButton
          isOval
          withoutShadow
          label={label}
          fontSize={10}
          textColor={customColors.white}
          paddingVertical={sizes.ns_5}
          paddingHorizontal={sizes.ns_10}
          accessibilityLabel={accessibilityLabel}
          onPress={onPress}
        />
      </View>
    );
  }
  const { color, borderColor } = rim;
  return (
    <Button
      // What does something else now is a new button: the second half of a double press doesn't count there
      key={label}
      onPress={() => onPress()}
      accessibilityLabel={accessibilityLabel}
      style={[styles.place, styles.pill, { borderColor }]}
    >
      <CustomText label={label} fontSize={10} fontWeight="bold" style={{ color }} />
    </Button>
  );
}

const styles = StyleSheet.create({
  place: { minWidth: normalizeSize(62) },
  pill: {
    minHeight: normalizeSize(24),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: sizes.ns_10,
    borderWidth: 1,
    borderRadius: 100,
    backgroundColor: customColors.white,
  },
});
