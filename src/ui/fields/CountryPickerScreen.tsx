/*
 * Lists the countries, narrows them as the user types, and hands the chosen one to the
 * `onPressItem` of the route's params. A tap on a row waits in that row's own debounce, then goes
 * through the `pick` that the rows share, which closes the screen and reports. Going back by the
 * header reports nothing.
 */
import { memo, useRef, useState } from 'react';
import { FlatList, type FlatListInstance, Image } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { type CountryRecord, countryPickerList } from '../../texts/countries';
import { countryNameIn } from '../../texts/countryUtils';
import { currentLanguage, translate } from '../../texts/localization';
import { Button } from '../Button';
import { CustomText } from '../CustomText';
import { trailing, useDebounced } from '../debounce';
import { normalizeSize } from '../normalizeSize';
import { TitledScreen } from '../page/TitledScreen';
import { flexHelper, SCREEN_HEIGHT } from '../styleUtils';
import { useOnePick } from '../useOnePick';
import { SearchInput } from './SearchInput';

export type CountryPickerParams = {
  /** Receives the picked country, once the screen has been asked to close */
  onPressItem: (country: CountryRecord) => void;
  /** Anything but an empty text shows the dial codes */
  CountryCode?: string;
  title?: string;
};

type Props = { navigation: Pick<Navigation, 'goBack'>; route: { params: CountryPickerParams } };

/**
 * Rows are drawn at this height and `getItemLayout` counts with it, so both must keep using the
 * same value.
 */
const rowHeight = SCREEN_HEIGHT / 14;

/** By a part of the name as it's shown, accents included, or of the dial code. */
export const searchCountries = (text: string, language?: string): readonly CountryRecord[] =>
  countryPickerList.filter(
    (country) =>
      countryNameIn(language, country).toLowerCase().includes(text.toLowerCase()) || country.dialCode.includes(text),
  );

/** All countries to choose one from. */
export function CountryPickerScreen({ navigation, route }: Props) {
  const { onPressItem, CountryCode } = route.params;
  const [countries, setCountries] = useState(countryPickerList);
  const list = useRef<FlatListInstance>(null);
  // An empty text is part of every name, so clearing the search brings the full list back. The
  // list jumps to its top, because the old offset could lie beyond the few rows that are left.
  const search = (text: string) => {
    setCountries(searchCountries(text, currentLanguage()));
    list.current?.scrollToOffset({ offset: 0, animated: false });
  };
  // Shared by all rows, since each has a timer of its own and two of them can fire. The screen
  // closes first, so that a handler which navigates starts from the screen below.
  const pick = useOnePick((country: CountryRecord) => {
    navigation.goBack();
    onPressItem(country);
  });

  const back = () => navigation.goBack();
  // `getItemLayout` spares the list from measuring: row 3 begins at the top padding plus three row
  // heights. Its `normalizeSize(12)` must equal the padding in `contentContainerStyle`, or rows
  // are placed wrongly while scrolling.
  return (
    <TitledScreen onBack={back} title={translate('header_country_picker')}>
      <SearchInput
        icon="ic_search_icon"
        placeholderText={translate('country_picker_search_placeholder')}
        maxLength={50}
        onValueChanged={search}
      />
      <FlatList
        ref={list}
        data={countries}
        keyExtractor={({ iso3 }) => iso3}
        renderItem={({ item }) => <CountryRow country={item} withDialCode={Boolean(CountryCode)} onPick={pick} />}
        getItemLayout={(_, index) => ({ length: rowHeight, offset: normalizeSize(12) + rowHeight * index, index })}
        initialNumToRender={14}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ padding: normalizeSize(12), paddingBottom: 0 }}
      />
    </TitledScreen>
  );
}

type RowProps = { country: CountryRecord; withDialCode: boolean; onPick: (country: CountryRecord) => void };

const CountryRow = memo(function CountryRow({ country, withDialCode, onPick }: RowProps) {
  // Taps on the same row restart its 600 ms, while a tap on another row doesn't cancel them. The
  // timer also outlives the row, so a country that a search has just filtered away is still passed
  // to `onPick`.
  const press = useDebounced(trailing, () => onPick(country), 600);
  return (
    <Button
      onPress={() => press()}
      style={{ height: rowHeight, flexDirection: 'row', alignItems: 'center', gap: normalizeSize(6) }}
    >
      <Image
        source={country.image}
        resizeMode="contain"
        style={{ width: normalizeSize(18), height: normalizeSize(18) }}
      />
      <CustomText
        label={countryNameIn(currentLanguage(), country)}
        fontWeight="bold"
        style={[flexHelper.flex, flexHelper.darkGreyText]}
      />
      {withDialCode && <CustomText label={`+${country.dialCode}`} fontWeight="bold" style={flexHelper.darkGreyText} />}
    </Button>
  );
});
