/*
 * Draws one item of a list as a pressable card, with a count badge or an empty ring in front of
 * the name and, if wanted, a description below. It holds no state: the count comes with the item
 * and the press goes to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { CountView } from '../../ui/fields/CountView';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { customColors, flexHelper, whiteCard } from '../../ui/styleUtils';
import { nameOf, type ShownSsrItem } from '../flow/segmentPassenger';

type Props = { item: ShownSsrItem; isDescribed: boolean; onPress: () => void };

/** An item on offer, with how many of it the passengers have */
export function ItemRow({ item, isDescribed, onPress }: Props) {
  // A missing count is taken as 0 and shows the ring. An item that comes with the bundle can't be
  // pressed if one per passenger is the limit; with a limit of 2 it stays open for another.
  const { count = 0, bundleSelected, quantityPerPass, sub_description = '' } = item;
  return (
    <View style={styles.item}>
      <Button disabled={bundleSelected && quantityPerPass === 1} onPress={onPress} style={styles.card}>
        {count > 0 ? <CountView label={`x${count}`} /> : <View style={styles.none} />}
        <CustomText label={nameOf(item)} fontSize={14} fontWeight="bold" style={flexHelper.flex} />
      </Button>
      {isDescribed && <CustomText label={sub_description} fontSize={11} fontWeight="light" style={styles.text} />}
    </View>
  );
}

/**
 * The ring's radius of 13 is half of its 26, which makes it a circle.
 */
const styles = StyleSheet.create({
  item: { gap: sizes.ns_6 },
  card: {
    ...whiteCard(),
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_12,
    minHeight: normalizeSize(54),
    paddingVertical: sizes.ns_10,
    paddingHorizontal: sizes.ns_14,
  },
  none: {
    width: normalizeSize(26),
    height: normalizeSize(26),
    borderRadius: normalizeSize(13),
    borderWidth: 1,
    borderColor: customColors.placeholder,
  },
  text: { marginHorizontal: sizes.ns_4, color: customColors.darkGrey },
});
