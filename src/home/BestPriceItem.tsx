import { Image } from 'expo-image';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PricedCampaign, UnpricedCampaign } from '../app/initialSlice';
import { translate } from '../texts/localization';
import { Button } from '../ui/Button';
import { CustomText } from '../ui/CustomText';
import { normalizeSize } from '../ui/normalizeSize';
import { Picture } from '../ui/pictures/Picture';
import { customColors, flexHelper } from '../ui/styleUtils';

type Props = {
  item: PricedCampaign | UnpricedCampaign;
  /** Prices were found: the card leads to the flights */
  isBestPriceActive: boolean;
  onItemPress: (item: PricedCampaign) => void;
};

/** A destination with the lowest fare to it */
export const BestPriceItem = memo(function BestPriceItem({ item, isBestPriceActive, onItemPress }: Props) {
  const { lowestPrice } = item;
  return (
    <Button
      disabled={!isBestPriceActive}
      onPress={() => item.lowestPrice && onItemPress(item)}
      style={[flexHelper.flex, styles.card]}
    >
      <View style={styles.picture}>
        {item.lowestPrice ? (
          <Image
            source={item.image}
            accessibilityLabel={item.title}
            contentFit="cover"
            loading="eager"
            style={flexHelper.flex}
          />
        ) : (
          <Picture name={item.image} label={item.title} style={flexHelper.flex} />
        )}
      </View>
      <View style={styles.texts}>
        <View style={flexHelper.flex}>
          {/* The picture says it */}
          <CustomText
            aria-hidden
            label={item.title}
            fontSize={24}
            fontWeight="bold"
            numberOfLines={1}
            style={styles.text}
          />
          {lowestPrice && <CustomText label={translate('home_screen_starting_from')} style={styles.text} />}
        </View>
        {lowestPrice && (
          <View style={styles.price}>
            <CustomText label={lowestPrice.currency.code} style={styles.text} />
            <CustomText label={lowestPrice.value} fontSize={24} fontWeight="bold" style={styles.text} />
          </View>
        )}
      </View>
    </Button>
  );
});

const styles = StyleSheet.create({
  card: { marginHorizontal: normalizeSize(15) },
  // The ground shows while the picture is on its way, and for good where it can't be had
  picture: { flex: 1, borderRadius: 4, overflow: 'hidden', backgroundColor: customColors.disabledColor },
  texts: { flexDirection: 'row', gap: normalizeSize(8), marginTop: normalizeSize(8) },
  text: { color: customColors.darkBlue },
  price: { alignItems: 'flex-end' },
});
