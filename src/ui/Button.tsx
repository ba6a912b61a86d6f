import { memo, type RefObject, useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  type Insets,
  type LayoutChangeEvent,
  Pressable,
  type PressableProps,
} from 'react-native';
import { chosenButton } from '../platform/chosenButton';
import { isSecondPress } from '../platform/isSecondPress';
import { pressByKey } from '../platform/pressByKey';
import { currentLanguage } from '../texts/localization';
import './browser.css';

const nothing = () => {};

/** The smallest area, in layout units, that a thumb hits without aiming. */
export const thumb = 44;

/** How far beyond its edges a small thing has to take presses. */
function reachOf({ width, height }: { width: number; height: number }): Insets | undefined {
  const across = Math.max(0, (thumb - width) / 2);
  const down = Math.max(0, (thumb - height) / 2);
  return across || down ? { left: across, right: across, top: down, bottom: down } : undefined;
}

/** The button that was pressed last */
let pressed: RefObject<null> | undefined;

/**
 * The touch area under everything that can be pressed: no flash, no ripple, and a long press does nothing. What it
 * says to a screen reader is the text inside, or its `accessibilityLabel`.
 */
export const Button = memo(function Button({ 'aria-selected': isChosen, onLayout, onPress, ...rest }: PressableProps) {
  const self = useRef(null);
  const press = (event: GestureResponderEvent) => {
    // A thumb in a hurry presses twice. By then another button may stand under it, on the screen that has opened.
    if (isSecondPress(event) && pressed !== self) return;
    pressed = self;
    onPress?.(event);
  };
  const [reach, setReach] = useState<Insets>();
  const measured = (event: LayoutChangeEvent) => {
    setReach(reachOf(event.nativeEvent.layout));
    onLayout?.(event);
  };
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLanguage={currentLanguage()}
      hitSlop={reach}
      {...pressByKey}
      {...(rest.accessibilityRole ? { 'aria-selected': isChosen } : chosenButton(isChosen))}
      {...rest}
      onPress={press}
      // Else VoiceOver touches the place, where a footer may lie over the button
      onAccessibilityTap={rest.disabled ? undefined : (press as () => void)}
      onLayout={measured}
      onLongPress={nothing}
    />
  );
});
