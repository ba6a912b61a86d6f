import { useState } from 'react';
import type { Insets, LayoutChangeEvent, PressableProps } from 'react-native';

type Touched = Pick<PressableProps, 'hitSlop' | 'onLayout'>;

/** Lets a small thing take presses beyond its edges, as if it were `least` wide and high, unless it says how far. */
export function useReach({ hitSlop, onLayout }: Touched, least: number): Touched {
  const [reach, setReach] = useState<Insets>();
  const measure = (event: LayoutChangeEvent) => {
    const { width, height } = event.nativeEvent.layout;
    const across = Math.max(0, (least - width) / 2);
    const down = Math.max(0, (least - height) / 2);
    setReach(across || down ? { left: across, right: across, top: down, bottom: down } : undefined);
    onLayout?.(event);
  };
  return hitSlop === undefined ? { hitSlop: reach, onLayout: measure } : { hitSlop, onLayout };
}
