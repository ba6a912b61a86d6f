/*
 * Draws one meal as a card for the two-column list: picture, name, price and, once somebody has
 * it, a count badge. The card sets its own width from the window, so its sum must match the
 * padding and gap of the list page.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { CountView } from '../../ui/fields/CountView';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { whiteCard } from '../../ui/styleUtils';
import { PlainPrice } from '../flow/PassengerSheet';
import { nameOf, type ShownSsrItem } from '../flow/segmentPassenger';
import { MealPicture } from './MealPicture';

/** A meal on offer, with how many of it the passengers have */
export function MealCard({ item, onPress }: { item: ShownSsrItem; onPress: () => void }) {
  // Uses the small picture, while the passenger screen shows the large one. A missing count is
  // taken as 0, which hides the badge.
  const { small_image, price, count = 0 } = item;
  // Half of the page, without its margins and the gap
  const width = (useWindowDimensions().width - 2 * sizes.ns_16 - sizes.ns_10) / 2;
  return (
    <Button onPress={onPress} style={[styles.card, { width }]}>
      <MealPicture address={small_image} style={styles.picture} />
      <CustomText label={nameOf(item)} fontSize={12} fontWeight="bold" />
      <View style={styles.price}>
        <PlainPrice price={price} />
      </View>
      {count > 0 && (
        <View style={styles.badge}>
          <CountView label={`x${count}`} />
        </View>
      )}
    </Button>
  );
}

/**
 * The badge is positioned absolutely, so its coming and going doesn't change the card's height.
 */
const styles = StyleSheet.create({
  card: {
    ...whiteCard(),
    gap: sizes.ns_6,
    padding: sizes.ns_10,
  },
  picture: { height: normalizeSize(112) },
  price: { minHeight: normalizeSize(24) },
  badge: { position: 'absolute', right: sizes.ns_10, bottom: sizes.ns_10 },
});
