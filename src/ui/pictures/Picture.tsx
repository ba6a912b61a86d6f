import { memo } from 'react';
import { type ColorValue, type StyleProp, View, type ViewStyle } from 'react-native';
import { Path, Svg } from 'react-native-svg';
import { type Drawing, type PictureName, pictures } from './pictures';

type Props = {
  name: PictureName;
  /** Width and height of a square picture */
  size?: number;
  width?: number;
  height?: number;
  /** Tints the picture; parts with a colour of their own keep it */
  color?: ColorValue;
  style?: StyleProp<ViewStyle>;
  /** What a screen reader says. Leave it out where a text beside the picture says the same. */
  label?: string;
};

/** A picture of the app, fitted whole into its size */
export const Picture = memo(function Picture({ name, size, width = size, height = size, color, style, label }: Props) {
  const drawing: Drawing = pictures[name];
  const tint = color ?? drawing.color;
  const spoken = label ? ({ role: 'img', 'aria-label': label, accessible: true } as const) : { 'aria-hidden': true };
  return (
    <View {...spoken} style={[{ width, height }, style]}>
      <Svg width="100%" height="100%" viewBox={drawing.viewBox}>
        {drawing.shapes.map((shape) => (
          <Path
            key={shape.path}
            d={shape.path}
            fill={shape.fill ?? tint}
            opacity={shape.opacity}
            {...(shape.turn && { rotation: shape.turn, originX: 12, originY: 12 })}
          />
        ))}
      </Svg>
    </View>
  );
});
