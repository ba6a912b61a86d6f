import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { CustomText } from '../CustomText';
import { sizes } from '../normalizeSize';
import { flexHelper } from '../styleUtils';
import { Checkbox } from './Checkbox';
import type { Failure } from './FieldError';

type Props = {
  label: string;
  isChecked: boolean;
  onPress: () => void;
  /** Something is missing here. */
  failure?: Failure;
  style?: StyleProp<ViewStyle>;
};

/** A box to tick, with its text, which can be pressed, too. A screen reader meets them as one. */
export const CheckRow = ({ label, isChecked, onPress, failure, style }: Props) => (
  <View style={[{ flexDirection: 'row', alignItems: 'center', gap: sizes.ns_10 }, style]}>
    <Checkbox isChecked={isChecked} label={label} failure={failure} onPress={onPress} />
    <Pressable aria-hidden tabIndex={-1} onPress={onPress} style={flexHelper.flex}>
      <CustomText label={label} fontSize={11} style={failure?.error && flexHelper.errorRedText} />
    </Pressable>
  </View>
);
