import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import { customColors } from '../styleUtils';

const fade = (dimness: Animated.Value, toValue: number, delay = 0) =>
  Animated.timing(dimness, {
    toValue,
    delay,
    duration: 100,
    easing: Easing.inOut(Easing.ease),
    useNativeDriver: Platform.OS !== 'web',
  });

/** For the route of a sheet */
export const sheetOptions = {
  presentation: 'transparentModal',
  animation: 'slide_from_bottom',
  contentStyle: { backgroundColor: customColors.transparent },
} satisfies NativeStackNavigationOptions;

type Props = {
  /** Pops the screen */
  onClosed: () => void;
  /** The panel at the bottom. `close` brightens the ground first; what must close at once pops the screen itself. */
  children: (close: () => void) => ReactNode;
};

/** The frame of a sheet that is a route of its own, on a transparent card. The ground darkens once the sheet has risen. */
export function SheetScreen({ onClosed, children }: Props) {
  const [dimness] = useState(() => new Animated.Value(0));
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    const dim = fade(dimness, 0.4, 500);
    dim.start();
    return () => dim.stop();
  }, [dimness]);
  // Left by other means meanwhile, it must not pop the screen beneath
  useEffect(() => () => clearTimeout(closing.current), []);
  const close = () => {
    if (closing.current) return;
    fade(dimness, 0).start();
    closing.current = setTimeout(onClosed, 100);
  };
  return (
    <View style={styles.screen}>
      <Animated.View aria-hidden style={[StyleSheet.absoluteFill, styles.ground, { opacity: dimness }]} />
      {children(close)}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  ground: { backgroundColor: 'rgba(0, 0, 0, 0.8)' },
});
