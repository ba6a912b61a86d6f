/*
 * Lists the items that one flight offers of a kind and opens the pressed one. The tab's route key
 * picks the flight from the lists of that kind, and a press goes through the kind's select action,
 * which gets the navigation to move on with.
 */
import { useNavigation } from '@react-navigation/native';
import { FlatList, StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import type { Navigation } from '../../store/navigationRef';
import { useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { NoOffer } from '../flow/NoOffer';
import type { ShownSsrItem } from '../flow/segmentPassenger';
import type { SegmentTabRoute } from '../flow/ssrSlice';
import { ItemRow } from './ItemRow';
import { itemCreators } from './itemCreators';
import { type ItemKind, itemKinds } from './itemKinds';
import { MealCard } from './MealCard';

/** What one flight offers of a kind: meals as pictures side by side, the others below each other */
export function ItemListPage({ kind, route }: { kind: ItemKind; route: SegmentTabRoute }) {
  const navigation = useNavigation<Navigation>();
  const dispatch = useDispatch();
  const { lists, noOffer } = itemKinds[kind];
  // The key is the flight's place as text, so '0' reads the first entry.
  const offer = useSlices((state) => lists(state)[Number(route.key)]);
  // Three cases: no entry for the flight shows nothing, an entry without a list shows the notice,
  // and an entry with a list, even an empty one, goes to the FlatList.
  if (!offer) return null;
  if (!offer.availSsrList) return <NoOffer text={translate(noOffer)} />;
  const open = (item: ShownSsrItem, index: number) =>
    dispatch(itemCreators[kind].select(item, index, navigation, route.key));
  const isMeal = kind === 'CATERING';
  // FlatList can't change its number of columns once mounted, and it refuses a columnWrapperStyle
  // with a single column, hence the false for kinds other than meals.
  return (
    <FlatList
      data={offer.availSsrList}
      keyExtractor={({ code }) => code}
      numColumns={isMeal ? 2 : 1}
      columnWrapperStyle={isMeal && styles.gaps}
      contentContainerStyle={[styles.gaps, styles.page]}
      renderItem={({ item, index }) => {
        const onPress = () => open(item, index);
        return isMeal ? (
          <MealCard item={item} onPress={onPress} />
        ) : (
          <ItemRow item={item} isDescribed={kind !== 'VIP'} onPress={onPress} />
        );
      }}
    />
  );
}

const styles = StyleSheet.create({
  gaps: { gap: sizes.ns_10 },
  // The footer lies over the end
  page: { padding: sizes.ns_16, paddingBottom: normalizeSize(90) },
});
