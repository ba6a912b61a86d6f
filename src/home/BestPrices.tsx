import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PricedCampaign, UnpricedCampaign } from '../app/initialSlice';
import { sizes } from '../ui/normalizeSize';
import { Carousel } from '../ui/page/Carousel';
import { customColors } from '../ui/styleUtils';
import { BestPriceItem } from './BestPriceItem';

type Props = {
  bestPriceList: readonly (PricedCampaign | UnpricedCampaign)[];
  isBestPriceActive: boolean;
  onItemPress: (item: PricedCampaign) => void;
};

/** Where the traveller could go, one destination at a time */
export function BestPrices({ bestPriceList, isBestPriceActive, onItemPress }: Props) {
  const [activeSlide, setActiveSlide] = useState(0);
  return (
    <>
      <Carousel
        pages={bestPriceList}
        onSettle={setActiveSlide}
        isFilling
        renderPage={(item) => (
          <BestPriceItem item={item} isBestPriceActive={isBestPriceActive} onItemPress={onItemPress} />
        )}
      />
      <View aria-hidden pointerEvents="none" style={styles.dots}>
        {bestPriceList.map(({ id }, index) => (
          <View key={id} style={[styles.dot, index === activeSlide && styles.activeDot]} />
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  dots: {
    height: 10,
    marginTop: sizes.ns_6,
    marginBottom: sizes.ns_8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: sizes.ns_3,
  },
  dot: {
    width: 4,
    height: 4,
    borderRadius: 3,
    opacity: 0.4,
    transform: [{ scale: 0.6 }],
    backgroundColor: customColors.darkBlue,
  },
  activeDot: { width: 6, height: 6, opacity: 1, transform: [] },
});
