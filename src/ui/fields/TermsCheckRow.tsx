import { memo } from 'react';
import { type Insets, View } from 'react-native';
import { Button } from '../Button';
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
        paddingVertical: sizes.ns_10,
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
        <Link text={firstLink} onPress={onFirstLinkClicked} reach={{ top: lineHeight, bottom: secondLink ? 0 : 12 }} />
        {secondLink && <Link text={secondLink} onPress={onSecondLinkClicked} reach={{ bottom: lineHeight }} />}
      </View>
    </View>
  );
});

/** Its touch area never reaches into the other link. */
const Link = ({ text, onPress, reach }: { text: string; onPress?: () => void; reach: Insets }) => (
  <Button accessibilityRole="link" onPress={() => onPress?.()} hitSlop={{ right: 24, ...reach }}>
    <CustomText
      label={text}
      fontSize={9}
      fontWeight="medium"
      numberOfLines={2}
      style={{ lineHeight, paddingLeft: inset, color: customColors.linkBlueColor, textDecorationLine: 'underline' }}
    />
  </Button>
);
