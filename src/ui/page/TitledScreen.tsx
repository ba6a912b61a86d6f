import type { ComponentProps, ReactNode } from 'react';
import { type ColorValue, View } from 'react-native';
import { customColors, flexHelper } from '../styleUtils';
import { BackPressWrapper } from './BackPressWrapper';
import { HeaderBar } from './HeaderBar';

type Props = Omit<ComponentProps<typeof HeaderBar>, 'onLeftButtonPressed'> & {
  onBack: () => void;
  ground?: ColorValue;
  children: ReactNode;
};

/** A whole screen under its title bar. The bar's arrow and the device's back button lead the same way. */
export const TitledScreen = ({ onBack, ground = customColors.mainBackground, children, ...bar }: Props) => (
  <BackPressWrapper onBack={onBack}>
    <View style={[flexHelper.flex, { backgroundColor: ground }]}>
      <HeaderBar {...bar} onLeftButtonPressed={onBack} />
      {children}
    </View>
  </BackPressWrapper>
);
