import { StyleSheet } from 'react-native';
import { Button } from '../ui/Button';
import { CustomText } from '../ui/CustomText';
import { sizes } from '../ui/normalizeSize';
import { Picture } from '../ui/pictures/Picture';
import { customColors, flexHelper } from '../ui/styleUtils';

type Props = { label: string; isChosen: boolean; onPress: () => void };

export const SettingsOptionRow = ({ label, isChosen, onPress }: Props) => (
  <Button accessibilityRole="radio" aria-checked={isChosen} onPress={() => onPress()} style={styles.line}>
    <CustomText label={label} fontSize={11} fontWeight="light" numberOfLines={1} style={flexHelper.flex} />
    {isChosen && <Picture name="qvx_ic_check" size={sizes.ns_12} />}
  </Button>
);

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: sizes.ns_14,
    borderTopWidth: 1,
    borderColor: customColors.disabledColor,
  },
});
