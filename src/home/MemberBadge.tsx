import { View } from 'react-native';
import { CustomText } from '../ui/CustomText';
import { GradientFace } from '../ui/GradientFace';
import { normalizeSize } from '../ui/normalizeSize';
import { Picture } from '../ui/pictures/Picture';
import { customColors } from '../ui/styleUtils';

type Props = {
  /** Empty for a member without a name: a figure stands in */
  initials: string;
  /** As drawn */
  size: number;
  fontSize: number;
  /** White on the blue band, blue on white */
  isWhite?: boolean;
};

/** Whoever is signed in, as a disc */
export function MemberBadge({ initials, size, fontSize, isWhite }: Props) {
  const width = normalizeSize(size);
  const disc = {
    width,
    height: width,
    borderRadius: width / 2,
    alignItems: 'center',
    justifyContent: 'center',
  } as const;
  const color = isWhite ? customColors.mainBlue : customColors.white;
  const content = initials ? (
    <CustomText label={initials} fontSize={fontSize} fontWeight="bold" style={{ color }} />
  ) : (
    <Picture name="ic_passenger" size={width * 0.6} color={color} />
  );
  return isWhite ? (
    <View style={[disc, { backgroundColor: customColors.white }]}>{content}</View>
  ) : (
    <GradientFace style={disc}>{content}</GradientFace>
  );
}
