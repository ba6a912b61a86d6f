/*
 * Draws one line of a price list, the name taking the free width and the amount following it. The
 * kind selects sizes, weight and colour from a table, and lines are 'main' unless told otherwise.
 */
import { View } from 'react-native';
import { CustomText } from '../../ui/CustomText';
import { sizes } from '../../ui/normalizeSize';
import { customColors, flexHelper } from '../../ui/styleUtils';

type Props = {
  label: string;
  /**
   * Text is accepted for amounts that the caller has formatted, as the total is; a number is shown
   * unformatted.
   */
  amount: number | string;
  currency?: string;
  /** "part" belongs to the line above it */
  kind?: 'main' | 'part' | 'total';
};

/**
 * Here label and amount are font sizes. The weight is for the amount alone, as the name's weight
 * is chosen in PriceLine.
 */
const looks = {
  main: { label: 11, amount: 12, weight: 'bold', color: customColors.darkBlue },
  part: { label: 10, amount: 10, weight: 'regular', color: customColors.darkGrey },
  total: { label: 12, amount: 17, weight: 'bold', color: customColors.darkBlue },
} as const;

/** What something costs: its name on the left, the amount on the right edge */
export function PriceLine({ label, amount, currency = '', kind = 'main' }: Props) {
  const look = looks[kind];
  return (
    <View style={{ flexDirection: 'row', alignItems: 'baseline', gap: sizes.ns_8 }}>
      <CustomText
        label={label.toUpperCase()}
        fontSize={look.label}
        fontWeight={kind === 'part' ? 'light' : 'bold'}
        style={[flexHelper.flex, kind === 'part' && flexHelper.darkGreyText]}
      />
      <CustomText label={amount} fontSize={look.amount} fontWeight={look.weight} style={{ color: look.color }}>
        <CustomText
          label={` ${currency}`}
          fontSize={10}
          fontWeight={kind === 'total' ? 'bold' : 'regular'}
          style={{ color: look.color }}
        />
      </CustomText>
    </View>
  );
}
