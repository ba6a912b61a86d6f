import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useCallback, useRef } from 'react';
import { FlatList, type FlatListInstance, StyleSheet } from 'react-native';
import type { PointOfSale } from '../../gateway/contentRecords';
import { isNotchedIphone } from '../../platform/device';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { SearchInput } from '../../ui/fields/SearchInput';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { Sheet } from '../../ui/overlays/Sheet';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { useAtRest } from '../../ui/page/useAtRest';
import { customColors, isIpad, isTablet } from '../../ui/styleUtils';
import { OfficeMap } from './OfficeMap';
import { OfficeRow } from './OfficeRow';
import type { PointOfSaleRoutes } from './PointOfSaleNavigator';

const lowHeight = normalizeSize(isNotchedIphone ? 350 : isTablet || isIpad ? 400 : 340);

/** From Tunis to the airline's cities around it */
const network = { latitude: 25, longitude: 18 };

/** All offices on a map, and in a list that can be searched */
export function PointOfSaleScreen({ navigation }: NativeStackScreenProps<PointOfSaleRoutes, 'PointOfSaleScreen'>) {
  const { pointsOfSaleArray, pointsOfSaleSearchedArray } = useSlices(({ pointsOfSale }) => pointsOfSale);
  const { pointsOfSaleSearch } = useActions();
  const isAtRest = useAtRest();
  const open = useCallback(
    (point: PointOfSale) => navigation.navigate('PointOfSaleDetailScreen', { point }),
    [navigation],
  );

  const list = useRef<FlatListInstance>(null);
  const search = (text: string) => {
    pointsOfSaleSearch(text);
    list.current?.scrollToOffset({ offset: 0, animated: false });
  };
  return (
    <TitledScreen onBack={navigation.goBack} title={translate('header_point_of_sale')}>
      {isAtRest && <OfficeMap center={network} degrees={30} offices={pointsOfSaleArray} onPress={open} />}
      <Sheet
        lowHeight={lowHeight}
        gap={isNotchedIphone ? sizes.ns_24 : sizes.ns_12}
        header={
          <SearchInput
            icon="ic_search_icon"
            placeholderText={translate('point_of_sale_placeholder_search')}
            onValueChanged={search}
          />
        }
      >
        <FlatList
          ref={list}
          data={pointsOfSaleSearchedArray}
          keyExtractor={(_, position) => String(position)}
          renderItem={({ item }) => <OfficeRow office={item} onPress={open} />}
          ListEmptyComponent={<CustomText label={translate('point_of_sale_no_match')} style={styles.empty} />}
          initialNumToRender={9}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          contentContainerStyle={{ paddingBottom: sizes.ns_18 }}
        />
      </Sheet>
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  empty: { marginTop: sizes.ns_30, textAlign: 'center', color: customColors.darkGrey },
});
