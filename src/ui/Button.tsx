import { memo, type RefObject, useRef } from 'react';
import { type GestureResponderEvent, Pressable, type PressableProps } from 'react-native';
import { chosenButton } from '../platform/chosenButton';
import { isSecondPress } from '../platform/isSecondPress';
import { pressByKey } from '../platform/pressByKey';
import { useReach } from '../platform/useReach';
import { currentLanguage } from '../texts/localization';
import './browser.css';

const nothing = () => {};

/** The smallest area, in layout units, that a thumb hits without aiming. */
export const thumb = 44;

/** The button that was pressed last */
let pressed: RefObject<null> | undefined;

/**
 * The touch area under everything that can be pressed: no flash, no ripple, and a long press does nothing. What it
 * says to a screen reader is the text inside, or its `accessibilityLabel`.
 */
export const Button = memo(function Button({
  'aria-selected': isChosen,
  hitSlop,
  onLayout,
  onPress,
  ...rest
}: PressableProps) {
  const self = useRef(null);
  const press = (event: GestureResponderEvent) => {
    // A thumb in a hurry presses twice. By then another button may stand under it, on the screen that has opened.
    if (isSecondPress(event) && pressed !== self) return;
    pressed = self;
    onPress?.(event);
  };
  const reach = useReach({ hitSlop, onLayout }, thumb);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLanguage={currentLanguage()}
      {...pressByKey}
      {...(rest.accessibilityRole ? { 'aria-selected': isChosen } : chosenButton(isChosen))}
      {...rest}
      onPress={press}
      // Else VoiceOver touches the place, where a footer may lie over the button
      onAccessibilityTap={rest.disabled ? nothing : (press as () => void)}
      {...reach}
      onLongPress={nothing}
    />
  );
});
