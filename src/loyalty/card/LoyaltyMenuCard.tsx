import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import type { PictureName } from '../../ui/pictures/pictures';
import { customColors, flexHelper } from '../../ui/styleUtils';

type Props = { icon: PictureName; label: string; subLabel: string; onPress: () => void };

/** One way from the member's home */
export const LoyaltyMenuCard = memo(function LoyaltyMenuCard({ icon, label, subLabel, onPress }: Props) {
  return (
    <Button onPress={onPress} style={styles.row}>
      <Picture name={icon} size={sizes.ns_24} />
      <View style={styles.texts}>
        <CustomText label={label} fontWeight="bold" />
        <CustomText label={subLabel} fontSize={10} style={flexHelper.darkGreyText} />
      </View>
      <Picture name="qvx_arrow_right" size={sizes.ns_10} color={customColors.loyaltyGradientSecondColor} />
    </Button>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_12,
    minHeight: normalizeSize(60),
    paddingHorizontal: sizes.ns_14,
    borderRadius: 2,
    backgroundColor: customColors.white,
  },
  texts: { flex: 1, gap: sizes.ns_2 },
});
