import { type ReactNode, useMemo, useRef, useState } from 'react';
import { Animated, PanResponder, StyleSheet, View } from 'react-native';
import { KeyboardAvoidingView } from '../../platform/keyboard';
import { customColors, customShadowStyle } from '../styleUtils';

type Props = {
  /** How high it stands at first */
  lowHeight: number;
  /** What stays free above it when it's open */
  gap: number;
  /** The part by which it's dragged */
  header: ReactNode;
  children: ReactNode;
};

/**
 * Lies over the lower part of a screen, and over nearly all of it once it's dragged open. It keeps clear of the
 * keyboard, so that what is searched in it stays in sight.
 */
export function Sheet({ lowHeight, gap, header, children }: Props) {
  const [height] = useState(() => new Animated.Value(lowHeight));
  const settled = useRef(lowHeight);
  // Not the window's height: the system's bars may take some of it
  const [openHeight, setOpenHeight] = useState(lowHeight);
  const { panHandlers } = useMemo(() => {
    const within = (wanted: number) => Math.min(openHeight, Math.max(lowHeight, wanted));
    const settle = (wanted: number) => {
      settled.current = wanted - lowHeight < openHeight - wanted ? lowHeight : openHeight;
      Animated.spring(height, { toValue: settled.current, overshootClamping: true, useNativeDriver: false }).start();
    };
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      // From a field in the header, too, which takes a mere tap itself
      onMoveShouldSetPanResponderCapture: (_, { dy }) => Math.abs(dy) > 4,
      onPanResponderMove: (_, { dy }) => height.setValue(within(settled.current - dy)),
      // A flick counts for where it would have led
      onPanResponderRelease: (_, { dy, vy }) => settle(within(settled.current - dy - vy * 120)),
      onPanResponderTerminationRequest: () => false,
      onPanResponderTerminate: () => settle(settled.current),
    });
  }, [height, lowHeight, openHeight]);
  return (
    <KeyboardAvoidingView
      behavior="padding"
      automaticOffset
      pointerEvents="box-none"
      onLayout={({ nativeEvent }) => setOpenHeight(Math.max(lowHeight, nativeEvent.layout.height - gap))}
      style={[StyleSheet.absoluteFill, styles.place, { paddingTop: gap }]}
    >
      <Animated.View style={[styles.sheet, { height }]}>
        <View {...panHandlers} style={styles.header}>
          <View style={styles.corners}>{header}</View>
        </View>
        {children}
      </Animated.View>
    </KeyboardAvoidingView>
  );
}

const corners = { borderTopLeftRadius: 8, borderTopRightRadius: 8 };

const styles = StyleSheet.create({
  place: { justifyContent: 'flex-end' },
  sheet: { ...customShadowStyle(8, customColors.white), ...corners, flexShrink: 1 },
  header: { ...customShadowStyle(2, customColors.white), ...corners, zIndex: 1, userSelect: 'none' },
  corners: { ...corners, overflow: 'hidden' },
});
