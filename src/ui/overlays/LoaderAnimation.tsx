import { memo, useEffect, useState } from 'react';
import { Animated, Easing, Platform, View } from 'react-native';
import { G, Path, Svg } from 'react-native-svg';
import { mdiAirplane } from '../pictures/icons.generated';
import { customColors } from '../styleUtils';

const middle = 128;
const radius = 92;
const point = (degrees: number) => {
  const angle = (degrees * Math.PI) / 180;
  return `${(middle + radius * Math.cos(angle)).toFixed(1)} ${(middle + radius * Math.sin(angle)).toFixed(1)}`;
};

/** The plane's trail, cut into arcs that grow thinner and fainter behind it. */
function trail(arcs: number) {
  const span = 264 / arcs;
  return Array.from({ length: arcs }, (_, i) => {
    const from = -114 - i * span;
    return {
      d: `M${point(from)}A${radius} ${radius} 0 0 0 ${point(from - span - 0.3)}`,
      strokeWidth: 9 - (6.4 * i) / arcs,
      opacity: 0.9 * (1 - i / arcs) ** 1.4,
    };
  });
}
const fineTrail = trail(40);
const smallTrail = trail(16);

/** The app's plane flying round and round, once in two seconds */
export const CirclingPlane = memo(function CirclingPlane({ size, isWhite }: { size: number; isWhite?: boolean }) {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const flight = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration: 2000,
        easing: Easing.linear,
        useNativeDriver: Platform.OS !== 'web',
        // Lists go on while it turns
        isInteraction: false,
      }),
    );
    flight.start();
    return () => flight.stop();
  }, [turn]);
  const color = isWhite ? customColors.white : customColors.mainBlue;
  return (
    <Animated.View
      style={{
        width: size,
        height: size,
        transform: [{ rotate: turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] }) }],
      }}
    >
      <Svg width={size} height={size} viewBox="0 0 256 256">
        {(size < 64 ? smallTrail : fineTrail).map((arc) => (
          <Path key={arc.d} {...arc} stroke={color} fill="none" />
        ))}
        <G transform="translate(128 36) rotate(45) scale(2.9) translate(-12 -12)">
          <Path d={mdiAirplane} fill={color} />
        </G>
      </Svg>
    </Animated.View>
  );
});

/** The loader for waits that cover the screen: white, in a square of the given size with air around it */
export function LoaderAnimation({ size }: { size: number }) {
  return (
    <View style={{ width: size, height: size, alignItems: 'center', justifyContent: 'center' }}>
      <CirclingPlane size={size * 0.64} isWhite />
    </View>
  );
}
