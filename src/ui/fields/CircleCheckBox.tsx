/*
 * Draws a radio button: a raised white circle with a dot inside, and optional text beside it. It
 * knows nothing of its siblings, so the caller must keep one choice checked and the rest unchecked
 * through `isChecked`. A press reports through `onPress` and changes nothing here.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { Button } from '../Button';
import { CustomText, type FontWeight } from '../CustomText';
import { GradientFace } from '../GradientFace';
import { normalizeSize, type SizeSet, sizes as screenSizes } from '../normalizeSize';
import { customColors, customShadowStyle } from '../styleUtils';

type Props = {
  isChecked: boolean;
  onPress: () => void;
  /**
   * Left out, no text is drawn, and the button's name for screen readers has to come from
   * `accessibilityLabel`.
   */
  label?: string;
  /** For screen readers, where the text stands elsewhere */
  accessibilityLabel?: string;
  /**
   * Picks the gradient of the checked dot; the unchecked one is grey either way.
   */
  loyaltyGradient?: boolean;
  /**
   * Blocks the press and draws circle and text at half opacity.
   */
  isDisable?: boolean;
  labelStyle?: FontWeight;
  labelFontSize?: number;
  sizes?: SizeSet;
};

/** One choice of several */
export const CircleCheckBox = memo(function CircleCheckBox({
  isChecked,
  onPress,
  label,
  accessibilityLabel,
  loyaltyGradient,
  isDisable,
  labelStyle = 'regular',
  labelFontSize = 12,
  sizes = screenSizes,
}: Props) {
  // Shared by both states, so that checking changes the dot's fill but not its size.
  const dot = { width: sizes.ns_10, height: sizes.ns_10, borderRadius: sizes.ns_5 };
  return (
    <Button
      accessibilityRole="radio"
      accessibilityLabel={accessibilityLabel}
      aria-checked={isChecked}
      disabled={isDisable}
      onPress={() => onPress()}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: sizes.ns_6,
        padding: normalizeSize(2),
        borderRadius: 12,
        opacity: isDisable ? 0.5 : 1,
      }}
    >
      <View
        style={[
          customShadowStyle(2, customColors.white),
          {
            width: sizes.ns_18,
            height: sizes.ns_18,
            borderRadius: sizes.ns_9,
            alignItems: 'center',
            justifyContent: 'center',
          },
        ]}
      >
        {isChecked ? (
          <GradientFace blend={loyaltyGradient ? 'loyalty' : 'blue'} style={dot} />
        ) : (
          <View style={[dot, { backgroundColor: customColors.greyBottom }]} />
        )}
      </View>
      {label !== undefined && (
        <CustomText label={label} fontSize={labelFontSize} fontWeight={labelStyle} style={{ flexShrink: 1 }} />
      )}
    </Button>
  );
});
