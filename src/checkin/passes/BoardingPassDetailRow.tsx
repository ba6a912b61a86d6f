import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomText } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { customColors, flexHelper } from '../../ui/styleUtils';

/** Long values, such as routes, keep to their line. */
const sizeFor = ({ length }: string) => (length <= 12 ? 11 : length <= 18 ? 10 : 9);

export const BoardingPassDetailRow = memo(function BoardingPassDetailRow({
  label,
  value = '',
}: {
  label: string;
  value?: string;
}) {
  return (
    <View style={styles.row}>
      <CustomText label={label} fontSize={11} fontWeight="light" style={[styles.label, flexHelper.darkGreyText]} />
      <CustomText label={value} fontSize={sizeFor(value)} fontWeight="bold" style={styles.value} />
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: sizes.ns_8,
    minHeight: sizes.ns_24,
    paddingVertical: sizes.ns_5,
    borderTopWidth: 1,
    borderTopColor: customColors.disabledColor,
  },
  label: { width: normalizeSize(80) },
  value: { flexShrink: 1, maxWidth: normalizeSize(250), textAlign: 'right' },
});
