/*
 * Draws a small raised white box with a pressable checkbox inside it. It keeps no state: a press
 * just calls `onPress`, and the tick changes once the caller passes a new `isChecked`. While
 * loading, the box keeps its size but has no button, so there is nothing to press or to read out.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { Button } from '../Button';
import { type SizeSet, sizes as screenSizes } from '../normalizeSize';
import { Picture } from '../pictures/Picture';
import { customColors, customShadowStyle, flexHelper, isAndroid } from '../styleUtils';
import { type Failure, spokenError } from './FieldError';

type Props = {
  isChecked: boolean;
  onPress: () => void;
  /** What a screen reader says: the text that stands beside the box */
  label: string;
  /** Empty and out of reach until it's known whether it's ticked */
  loading?: boolean;
  /**
   * Goes to the button through `spokenError`; the border keeps its colour.
   */
  failure?: Failure;
  /**
   * False disables the press, but a tick stays visible.
   */
  isAvailable?: boolean;
  sizes?: SizeSet;
};

/**
 * `memo` compares props shallowly, so a caller that passes a fresh `onPress` each time redraws it
 * anyway.
 */
export const Checkbox = memo(function Checkbox({
  isChecked,
  onPress,
  label,
  loading,
  failure,
  isAvailable = true,
  sizes = screenSizes,
}: Props) {
  return (
    <View
      style={[
        customShadowStyle(isAndroid ? 2 : 4, customColors.white),
        {
          width: sizes.ns_20,
          height: sizes.ns_20,
          margin: sizes.ns_2,
          borderRadius: 4,
          zIndex: 100,
          // It stands on white
          borderWidth: 1,
          borderColor: customColors.disabledColor,
        },
      ]}
    >
      {!loading && (
        <Button
          accessibilityRole="checkbox"
          accessibilityLabel={label}
          aria-checked={isChecked}
          {...spokenError(failure)}
          disabled={!isAvailable}
          onPress={() => onPress()}
          style={[flexHelper.centering, { borderRadius: 4 }]}
        >
          {isChecked && <Picture name="qvx_ic_check" size={sizes.ns_10} color={customColors.mainBlue} />}
        </Button>
      )}
    </View>
  );
});
