import { memo } from 'react';
import { View } from 'react-native';
import { Button, thumb } from '../Button';
import { CustomText } from '../CustomText';
import { normalizeSize, type SizeSet, sizes as screenSizes } from '../normalizeSize';
import { customColors } from '../styleUtils';
import { Checkbox } from './Checkbox';

export type TermsCheckRowProps = {
  isChecked: boolean;
  readTerms: string;
  firstLink: string;
  secondLink?: string;
  onCheckBoxClicked: () => void;
  onFirstLinkClicked: () => void;
  onSecondLinkClicked?: () => void;
  sizes?: SizeSet;
};

const lineHeight = normalizeSize(14);
const inset = normalizeSize(3);
const edge = normalizeSize(10);

/** What a traveller has to accept, with links to its pages */
export const TermsCheckRow = memo(function TermsCheckRow({
  isChecked,
  readTerms,
  firstLink,
  secondLink,
  onCheckBoxClicked,
  onFirstLinkClicked,
  onSecondLinkClicked,
  sizes = screenSizes,
}: TermsCheckRowProps) {
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        paddingHorizontal: sizes.ns_14,
        paddingVertical: edge,
        backgroundColor: customColors.white,
      }}
    >
      <Checkbox
        isChecked={isChecked}
        label={[readTerms, firstLink, secondLink].filter(Boolean).join(' ')}
        onPress={onCheckBoxClicked}
        sizes={sizes}
      />
      <View style={{ flex: 1, marginLeft: sizes.ns_5, alignItems: 'flex-start' }}>
        <CustomText label={readTerms} fontSize={10} numberOfLines={1} style={{ lineHeight, paddingLeft: inset }} />
        <Link text={firstLink} onPress={onFirstLinkClicked} reachesTo="top" />
        {secondLink && <Link text={secondLink} onPress={onSecondLinkClicked} reachesTo="bottom" />}
      </View>
    </View>
  );
});

type LinkProps = { text: string; onPress?: () => void; reachesTo: 'top' | 'bottom' };

/** As high as a thumb needs it, together with what it reaches beyond its edge: away from the other link. */
const Link = ({ text, onPress, reachesTo }: LinkProps) => (
  <Button
    accessibilityRole="link"
    onPress={() => onPress?.()}
    hitSlop={{ right: 24, [reachesTo]: edge }}
    style={{ minHeight: thumb - edge, justifyContent: 'center' }}
  >
    <CustomText
      label={text}
      fontSize={9}
      fontWeight="medium"
      numberOfLines={2}
      style={{ lineHeight, paddingLeft: inset, color: customColors.linkBlueColor, textDecorationLine: 'underline' }}
    />
  </Button>
);
