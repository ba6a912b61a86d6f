import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { CustomText } from '../CustomText';
import { sizes } from '../normalizeSize';
import { flexHelper } from '../styleUtils';
import { Checkbox } from './Checkbox';

type Props = {
  label: string;
  isChecked: boolean;
  onPress: () => void;
  /** Something is missing here. */
  error?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A box to tick, with its text, which can be pressed, too. A screen reader meets them as one. */
export const CheckRow = ({ label, isChecked, onPress, error, style }: Props) => (
  <View style={[{ flexDirection: 'row', alignItems: 'center', gap: sizes.ns_10 }, style]}>
    <Checkbox isChecked={isChecked} label={label} onPress={onPress} />
    <Pressable aria-hidden tabIndex={-1} onPress={onPress} style={flexHelper.flex}>
      <CustomText label={label} fontSize={11} style={error && flexHelper.errorRedText} />
    </Pressable>
  </View>
);
