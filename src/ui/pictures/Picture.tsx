import { memo, useId } from 'react';
import { type ColorValue, Image, type StyleProp, View, type ViewStyle } from 'react-native';
import { Defs, LinearGradient, Path, Stop, Svg } from 'react-native-svg';
import { currentLanguage } from '../../texts/localization';
import type { Drawing, Photo } from './drawing';
import { type PictureName, pictures } from './pictures';

type Props = {
  name: PictureName;
  /** Width and height of a square place; without any size the picture fills the place that `style` gives it */
  size?: number;
  width?: number;
  height?: number;
  /** Tints the picture; parts with a colour of their own keep it */
  color?: ColorValue;
  style?: StyleProp<ViewStyle>;
  /** What a screen reader says. Leave it out where a text beside the picture says the same. */
  label?: string;
};

/** A picture of the app */
export const Picture = memo(function Picture({ name, size, width = size, height = size, color, style, label }: Props) {
  const picture: Drawing | Photo = pictures[name];
  // Each place has its own blends: the browser finds none in another one that's hidden
  const id = useId();
  const spoken = label
    ? ({ role: 'img', 'aria-label': label, accessible: true, accessibilityLanguage: currentLanguage() } as const)
    : { 'aria-hidden': true };
  return (
    <View {...spoken} style={[{ width, height }, style]}>
      {'source' in picture ? (
        <Image source={picture.source} resizeMode="cover" style={{ width: '100%', height: '100%' }} />
      ) : (
        <Svg width="100%" height="100%" viewBox={picture.viewBox} preserveAspectRatio={picture.fit}>
          {drawShapes(id, picture, color ?? picture.color)}
        </Svg>
      )}
    </View>
  );
});

const drawShapes = (id: string, { shapes }: Drawing, tint?: ColorValue) =>
  shapes.map(({ path, fill, blend, line, opacity, at }, i) => {
    const key = `${id}-${i}`;
    const paint = blend ? `url(#${key})` : (fill ?? tint);
    const shape = (
      <Path
        key={key}
        d={path}
        opacity={opacity}
        transform={at}
        {...(line
          ? { fill: 'none', stroke: paint, strokeWidth: line, strokeLinecap: 'round', strokeLinejoin: 'round' }
          : { fill: paint })}
      />
    );
    if (!blend) return shape;
    const [x1, y1, x2, y2] = blend.line;
    return [
      <Defs key={`${key}-blend`}>
        <LinearGradient id={key} gradientUnits="userSpaceOnUse" x1={x1} y1={y1} x2={x2} y2={y2}>
          {blend.stops.map(([offset, stopColor]) => (
            <Stop key={offset} offset={offset} stopColor={stopColor} />
          ))}
        </LinearGradient>
      </Defs>,
      shape,
    ];
  });
