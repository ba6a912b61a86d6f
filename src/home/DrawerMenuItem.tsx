import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../ui/Button';
import { CustomText } from '../ui/CustomText';
import { sizes } from '../ui/normalizeSize';
import { Picture } from '../ui/pictures/Picture';
import type { PictureName } from '../ui/pictures/pictures';
import { customColors, flexHelper } from '../ui/styleUtils';

type Props = { label: string; icon: PictureName; onPress: () => void };

/** A row of the menu */
export const DrawerMenuItem = memo(function DrawerMenuItem({ label, icon, onPress }: Props) {
  return (
    <Button onPress={() => onPress()} style={styles.row}>
      <Picture name={icon} size={sizes.ns_16} />
      <CustomText label={label} fontSize={11} fontWeight="bold" numberOfLines={1} style={flexHelper.flex} />
    </Button>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_14,
    paddingVertical: sizes.ns_17,
    marginHorizontal: sizes.ns_15,
    borderBottomWidth: 1,
    borderColor: customColors.disabledColor,
  },
});
