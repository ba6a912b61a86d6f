import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomText } from '../ui/CustomText';
import { sizes } from '../ui/normalizeSize';
import { flexHelper } from '../ui/styleUtils';

/** What a value means, and the value */
export const ValueLine = memo(function ValueLine({ label, value }: { label: string; value?: string | number }) {
  return (
    <View style={styles.line}>
      <CustomText label={label} fontSize={11} fontWeight="light" style={[flexHelper.flex, flexHelper.darkGreyText]} />
      <CustomText
        label={value}
        fontSize={11}
        fontWeight="bold"
        style={[flexHelper.loyaltyColouredText, styles.value]}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_10 },
  value: { flexShrink: 1, textAlign: 'right' },
});
