import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { appConstants } from '../../store/appConstants';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import { customColors } from '../../ui/styleUtils';

export type ConfigType = keyof typeof appConstants.CONFIG_TYPES;

type Props = {
  item: string;
  index: number;
  selectedIndex: number;
  type: ConfigType;
  onClick: (index: number, type: ConfigType) => void;
};

/** One line of an open choice. The tick keeps its place on all of them. */
export const ConfigDropdownOption = memo(function ConfigDropdownOption({
  item,
  index,
  selectedIndex,
  type,
  onClick,
}: Props) {
  const isSelected = index === selectedIndex;
  return (
    <Button
      accessibilityRole="radio"
      aria-checked={isSelected}
      onPress={() => onClick(index, type)}
      style={styles.line}
    >
      <CustomText label={item.toUpperCase()} fontSize={10} fontWeight="light" />
      <Picture name="qvx_ic_check" size={sizes.ns_12} style={{ opacity: isSelected ? 1 : 0 }} />
    </Button>
  );
});

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: sizes.ns_14,
    borderTopWidth: 1,
    borderColor: customColors.disabledColor,
  },
});
