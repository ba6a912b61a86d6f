import type { ComponentProps, ReactNode } from 'react';
import { type ColorValue, View } from 'react-native';
import { customColors, flexHelper } from '../styleUtils';
import { BackPressWrapper } from './BackPressWrapper';
import { Guarded } from './Guarded';
import { HeaderBar } from './HeaderBar';

type Props = Omit<ComponentProps<typeof HeaderBar>, 'onLeftButtonPressed'> & {
  onBack: () => void;
  ground?: ColorValue;
  /** Stays where the rest can't be drawn: what the way back asks, or the only way on */
  always?: ReactNode;
  children: ReactNode;
};

/**
 * A whole screen under its title bar. The bar's arrow and the device's back button lead the same way, also where the rest
 * can't be drawn.
 */
export const TitledScreen = ({ onBack, ground = customColors.mainBackground, always, children, ...bar }: Props) => (
  <BackPressWrapper onBack={onBack}>
    <View style={[flexHelper.flex, { backgroundColor: ground }]}>
      <HeaderBar {...bar} onLeftButtonPressed={onBack} />
      <Guarded>{children}</Guarded>
      {always}
    </View>
  </BackPressWrapper>
);
