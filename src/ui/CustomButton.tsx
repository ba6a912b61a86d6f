import type { ColorValue } from 'react-native';
import { Button } from './Button';
import { CustomText } from './CustomText';
import { sizes } from './normalizeSize';
import { customColors } from './styleUtils';

type Props = {
  label: string;
  onPress: () => void;
  fontSize?: number;
  textColor?: ColorValue;
  isGreyColor?: boolean;
  isWhiteBackground?: boolean;
  withBorder?: boolean;
};

const looks = {
  plain: { backgroundColor: customColors.mainBlue, borderColor: customColors.mainBlue, color: customColors.white },
  grey: {
    backgroundColor: customColors.greyBackBody,
    borderColor: customColors.greyBackBody,
    color: customColors.darkBlue,
  },
  white: { backgroundColor: customColors.white, borderColor: customColors.mainBlue, color: customColors.mainBlue },
  /** Over a picture: the rim takes the text's colour */
  border: { backgroundColor: customColors.transparent, borderColor: undefined, color: customColors.mainBlue },
};

/** A plain button, as wide as the view around it. */
export function CustomButton({
  label,
  onPress,
  fontSize,
  textColor,
  isGreyColor,
  isWhiteBackground,
  withBorder,
}: Props) {
  const look = looks[withBorder ? 'border' : isWhiteBackground ? 'white' : isGreyColor ? 'grey' : 'plain'];
  const color = textColor ?? look.color;
  return (
    <Button
      onPress={() => onPress()}
      style={{
        paddingVertical: sizes.ns_10,
        paddingHorizontal: sizes.ns_12,
        borderRadius: 100,
        borderWidth: 1,
        backgroundColor: look.backgroundColor,
        borderColor: look.borderColor ?? color,
      }}
    >
      <CustomText label={label} fontSize={fontSize} fontWeight="bold" style={{ color, textAlign: 'center' }} />
    </Button>
  );
}
