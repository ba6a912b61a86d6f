import { memo } from 'react';
import { View } from 'react-native';
import { GradientFace } from '../GradientFace';
import { type SizeSet, sizes as screenSizes } from '../normalizeSize';
import { Picture } from '../pictures/Picture';
import type { PictureName } from '../pictures/pictures';
import { customColors } from '../styleUtils';

type Props = {
  /** The strip's current step */
  index: number;
  /** This step's number, from 1 */
  type: number;
  icon: PictureName;
  sizes?: SizeSet;
};

/** One step of the progress strip, lit once it's reached */
export const BreadcrumbItem = memo(function BreadcrumbItem({ index, type, icon, sizes = screenSizes }: Props) {
  const circle = { padding: sizes.ns_6, borderRadius: sizes.ns_20 };
  if (index >= type)
    return (
      <GradientFace style={circle}>
        <Picture name={icon} size={sizes.ns_8} color={customColors.white} />
      </GradientFace>
    );
  return (
    <View
      style={[
        circle,
        {
          // As large as a lit one, border and all
          padding: sizes.ns_6 - 1,
          borderWidth: 1,
          borderColor: customColors.disabledColor,
          backgroundColor: customColors.lightGrayish,
        },
      ]}
    >
      <Picture name={icon} size={sizes.ns_8} color={customColors.grayishCyan} />
    </View>
  );
});
