import { useEffect, useRef, useState } from 'react';
import { Animated, Platform } from 'react-native';

const rotation = (angle: Animated.Value, from: number) => ({
  backfaceVisibility: 'hidden' as const,
  // In a picture of the screen, the side that's turned away would show through
  opacity: angle.interpolate({ inputRange: [89, 91], outputRange: from ? [0, 1] : [1, 0], extrapolate: 'clamp' }),
  transform: [
    { perspective: 1000 },
    { rotateY: angle.interpolate({ inputRange: [0, 180], outputRange: [`${from}deg`, `${from + 180}deg`] }) },
  ],
});

/** The two sides of something that turns over. Pressed halfway, it goes on from there, or back. */
export function useTurn() {
  const [angle] = useState(() => new Animated.Value(0));
  const reached = useRef(0);
  useEffect(() => {
    const listener = angle.addListener(({ value }) => {
      reached.current = value;
    });
    return () => angle.removeListener(listener);
  }, [angle]);
  const [sides] = useState(() => ({ front: rotation(angle, 0), back: rotation(angle, 180) }));
  const turn = () =>
    Animated.spring(angle, {
      toValue: reached.current >= 90 ? 0 : 180,
      friction: 8,
      tension: 10,
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  return { ...sides, turn };
}
