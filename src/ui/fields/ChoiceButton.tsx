import type { ReactNode } from 'react';
import type { PressableProps } from 'react-native';
import { Button } from '../Button';
import { CustomText } from '../CustomText';
import type { SizeSet } from '../normalizeSize';
import { flexHelper } from '../styleUtils';

type Props = Pick<PressableProps, 'disabled' | 'onPress'> & {
  /** What is asked */
  caption: string;
  /** What was chosen, or else the invitation to choose */
  value: string;
  isChosen: boolean;
  numberOfLines?: number;
  sizes: SizeSet;
  /** Below the value */
  children?: ReactNode;
};

/** A question of a search form, answered on a screen of its own */
export const ChoiceButton = ({ caption, value, isChosen, numberOfLines, sizes, children, ...press }: Props) => (
  <Button {...press} style={{ gap: sizes.ns_2, paddingVertical: sizes.ns_10 }}>
    <CustomText label={caption} fontSize={10} fontWeight="light" style={flexHelper.darkGreyText} />
    <CustomText
      label={value}
      fontWeight="bold"
      numberOfLines={numberOfLines}
      style={isChosen ? flexHelper.blackText : flexHelper.greyText}
    />
    {children}
  </Button>
);
