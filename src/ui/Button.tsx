import { memo } from 'react';
import { Pressable, type PressableProps } from 'react-native';

const nothing = () => {};

/** The touch area under everything that can be pressed: no flash, no ripple, and a long press does nothing. */
export const Button = memo(function Button(props: PressableProps) {
  return <Pressable accessibilityRole="button" {...props} onLongPress={nothing} />;
});
