import { memo, useEffect, useRef, useState } from 'react';
import {
  Animated,
  type ColorValue,
  Easing,
  I18nManager,
  PanResponder,
  type PanResponderGestureState,
  Platform,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Button } from '../Button';
import { CustomText } from '../CustomText';
import { useNewest } from '../debounce';
import { GradientFace } from '../GradientFace';
import { customColors, customShadowStyle, flexHelper } from '../styleUtils';

type Props<Value> = {
  options: readonly { label: string; value: Value }[];
  /** Index of the option that is chosen at first */
  initial?: number;
  /** An index that the screen controls: the switch moves there whenever it changes, and reports it like a tap */
  value?: number;
  onPress?(value: Value): void;
  height?: number;
  fontSize?: number;
  borderRadius?: number;
  /** Leaves a rim of `valuePadding` around the marker */
  hasPadding?: boolean;
  valuePadding?: number;
  backgroundColor?: ColorValue;
  loyaltyGradient?: boolean;
  animationDuration?: number;
  style?: StyleProp<ViewStyle>;
};

/** Chooses one of two or three options, by a tap or by a swipe to the next one. */
export const SegmentedSwitch = <Value,>(props: Props<Value>) => <Switch {...props} />;

const Switch = memo(function Switch({
  options,
  initial = 0,
  value,
  onPress,
  height = 40,
  fontSize = 14,
  borderRadius = 0,
  hasPadding = false,
  valuePadding = 1,
  backgroundColor = customColors.white,
  loyaltyGradient = false,
  animationDuration = 50,
  style,
}: Props<unknown>) {
  const [selected, setSelected] = useState(initial);
  const [sliderWidth, setSliderWidth] = useState<number>();
  // Under right-to-left languages the marker starts at the right edge and moves to the left
  const placeOf = (index: number) => ((I18nManager.isRTL ? -1 : 1) * index) / options.length;
  const [position] = useState(() => new Animated.Value(placeOf(initial)));

  const select = (index: number) => {
    // A screen may point beyond the options, for a choice that none of them stands for
    const option = options[index];
    if (options.length < 2 || !option) return;
    position.setValue(placeOf(selected));
    Animated.timing(position, {
      toValue: placeOf(index),
      duration: animationDuration,
      easing: Easing.cubic,
      useNativeDriver: Platform.OS !== 'web',
    }).start();
    onPress?.(option.value);
    setSelected(index);
  };

  const newestSelect = useNewest(select);
  const followed = useRef(value);
  useEffect(() => {
    if (value === followed.current) return;
    followed.current = value;
    if (value !== undefined) newestSelect.current(value);
  }, [value, newestSelect]);

  const swipe = useSwipe((step) => select(selected + step));

  const inset = hasPadding ? valuePadding : 0;
  const track = sliderWidth === undefined ? 0 : sliderWidth - 2 * inset;
  return (
    <View accessibilityRole="radiogroup" style={[styles.whole, style]} {...swipe}>
      <View
        onLayout={({ nativeEvent }) => setSliderWidth(nativeEvent.layout.width)}
        style={[customShadowStyle(4), styles.track, { height, borderRadius, backgroundColor }]}
      >
        {sliderWidth !== undefined && options[selected] && (
          <Animated.View
            style={{
              position: 'absolute',
              start: inset,
              width: sliderWidth / options.length - inset,
              height: height - (hasPadding ? 7 : 0),
              transform: [{ translateX: Animated.multiply(position, track) }],
            }}
          >
            <GradientFace
              blend={loyaltyGradient ? 'loyalty' : 'blue'}
              start={{ x: 0, y: 0.5 }}
              end={{ x: 1, y: 0.5 }}
              style={[flexHelper.flex, { borderRadius: 100 }]}
            />
          </Animated.View>
        )}
        {options.map(({ label }, index) => (
          <Button
            key={label}
            accessibilityRole="radio"
            aria-checked={index === selected}
            onPress={() => select(index)}
            style={[styles.cell, { borderRadius }]}
          >
            <CustomText
              label={label}
              fontSize={fontSize || 11}
              fontWeight="bold"
              style={[flexHelper.centerText, index === selected ? flexHelper.whiteText : flexHelper.greyText]}
            />
          </Button>
        ))}
      </View>
    </View>
  );
});

/** Watches for swipes with one finger, and tells whether they lead to the next option or to the one before. */
function useSwipe(onSwipe: (step: 1 | -1) => void) {
  const newest = useNewest(onSwipe);
  const [responder] = useState(() => {
    const settle = (_: unknown, { vx, dx, dy }: PanResponderGestureState) => {
      if (Math.abs(vx) > 0.1 && Math.abs(dy) < 80) newest.current(dx > 0 ? 1 : -1);
    };
    return PanResponder.create({
      // A still finger taps the option under it
      onMoveShouldSetPanResponder: (_, { numberActiveTouches, dx, dy }) =>
        numberActiveTouches === 1 && (Math.abs(dx) >= 5 || Math.abs(dy) >= 5),
      onPanResponderRelease: settle,
      onPanResponderTerminate: settle,
    });
  });
  return responder.panHandlers;
}

const styles = StyleSheet.create({
  // A mouse that swipes would mark the labels instead
  whole: { flexDirection: 'row', userSelect: 'none' },
  track: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  cell: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8 },
});
