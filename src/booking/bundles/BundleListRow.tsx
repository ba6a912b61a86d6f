import { StyleSheet, View } from 'react-native';
import { translate } from '../../texts/localization';
import type { OfferedBundle } from '../../trip/flights/journeyList';
import { addUp } from '../../trip/prices/money';
import { CustomText } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { ArrowImage } from '../../ui/page/ArrowImage';
import { customColors, decideTitle, flexHelper } from '../../ui/styleUtils';
import { totalText } from '../../ui/totalText';

type Props = {
  item: OfferedBundle;
  index: number;
  /** The fare without a bundle */
  departureFareValue: number;
  isOpen: boolean;
};

const { firstBundleText, secondBundleText, thirdBundleText, fourthBundleText } = flexHelper;
const colors = [firstBundleText, secondBundleText, thirdBundleText];

/** A bundle's title, and what the flight costs with it */
export function BundleListRow({ item, index, departureFareValue, isOpen }: Props) {
  const { id, bundleTitle, category, value, currency = '' } = item;
  return (
    <View style={styles.row}>
      <View style={styles.titles}>
        <CustomText
          label={bundleTitle ?? decideTitle(id)}
          fontWeight="bold"
          style={colors[index] ?? fourthBundleText}
        />
        {category === 'CAT1' && (
          <View style={styles.badge}>
            <CustomText
              label={translate('booking_bundle_list_popular').toUpperCase()}
              fontSize={8}
              fontWeight="bold"
              style={flexHelper.whiteText}
            />
          </View>
        )}
      </View>
      {value !== undefined && (
        <CustomText
          label={totalText(addUp(departureFareValue, value))}
          fontSize={16}
          fontWeight="bold"
          style={styles.price}
        >
          <CustomText label={` ${currency}`} fontSize={10} fontWeight="bold" style={styles.price} />
        </CustomText>
      )}
      <ArrowImage source="ic_dropdown_up" opposite isActive={isOpen} width={sizes.ns_9} height={sizes.ns_9} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: normalizeSize(54),
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_10,
    paddingVertical: sizes.ns_12,
    paddingHorizontal: sizes.ns_14,
  },
  titles: { flex: 1, alignItems: 'flex-start', gap: sizes.ns_4 },
  badge: {
    paddingVertical: sizes.ns_2,
    paddingHorizontal: sizes.ns_7,
    borderRadius: sizes.ns_14,
    backgroundColor: customColors.lightBluePopular,
  },
  price: { color: customColors.darkBlue },
});
