import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import { customColors } from './styleUtils';

const blends = {
  blue: [customColors.firstBlueGradient, '#2D71BA', customColors.secondBlueGradient, customColors.secondBlueGradient],
  loyalty: [
    customColors.loyaltyGradientFirstColor,
    '#719EA9',
    customColors.loyaltyGradientSecondColor,
    customColors.loyaltyGradientSecondColor,
  ],
  green: [
    customColors.fsGradientFirstGreen,
    '#6A972B',
    customColors.fsGradientSecondGreen,
    customColors.fsGradientSecondGreen,
  ],
  yellow: ['#FFC903', '#FFDB05', '#FFE607', '#FFE607'],
  brightBlue: [
    customColors.fsMainBlue,
    '#0C6CC8',
    customColors.fsColourGradientSecondBlue,
    customColors.fsColourGradientSecondBlue,
  ],
  flat: [customColors.mainBlue, customColors.mainBlue, customColors.mainBlue, customColors.mainBlue],
} as const;

export type Blend = keyof typeof blends;

/** The fill of main actions and of chosen things: light in the lower left corner, deep where the label stands. */
export function GradientFace({ blend = 'blue', ...rest }: { blend?: Blend } & Omit<LinearGradientProps, 'colors'>) {
  return (
    <LinearGradient
      colors={blends[blend]}
      locations={[0, 0.25, 0.65, 1]}
      start={{ x: 0, y: 1 }}
      end={{ x: 1, y: 0 }}
      {...rest}
    />
  );
}
