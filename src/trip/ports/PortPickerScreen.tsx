/*
 * Shows the airports for one form's departure or arrival as a single list that can be searched,
 * and hands choices and stars to the store. The sections come from the store, for the pair at
 * booking.selectedComponentIndex, so that index has to be right before the screen opens. linesOf
 * turns them into titles and rows with known positions, which FlatList draws without measuring. A
 * search changes the sections in the store itself, so leaving the screen has to restore them.
 */
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { FlatList, type FlatListInstance, StyleSheet, View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { SearchInput } from '../../ui/fields/SearchInput';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { InlineLoading } from '../../ui/overlays/InlineLoading';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { customColors } from '../../ui/styleUtils';
import { useOnePick } from '../../ui/useOnePick';
import { PortPickerRow, portRowHeight } from './PortPickerRow';
import { type PickerPort, type PortSection, sectionsOf } from './portListUtils';
import type { PortSelectionType } from './portSlice';
import type { PortScreen } from './targetPortLists';

/**
 * The index of the pair isn't among these; the screen reads it from the booking slice.
 */
export type PortPickerParams = {
  title: string;
  selectType: PortSelectionType;
  /** The form that asks */
  screen: PortScreen;
  tabBarVisible: false;
};

type Props = { navigation: Pick<Navigation, 'goBack'>; route: { params: PortPickerParams } };

const titleHeight = normalizeSize(40);

/** A section's title, or an airport under it */
type Line = { key: string; top: number } & (
  | { title: string }
  | { item: PickerPort; showStar: boolean; isFirst: boolean; isLast: boolean }
);

/**
 * Has to agree with the heights in the styles of the title and the row, since getItemLayout tells
 * FlatList these instead of measuring.
 */
const heightOf = (line: Line) => ('title' in line ? titleHeight : portRowHeight);

/** The sections one below the other */
function linesOf(sections: PortSection[]): Line[] {
  // Runs through the lines in order. If titles were 40 high and rows 50, a section of two airports
  // would have its lines at 0, 40 and 90, and the next title at 140. Padding above the list's
  // content would put all of these off.
  let top = 0;
  // A hidden or empty section loses its title too, so a search without a match leaves no lines and
  // the list shows its empty text. Keys include the section, because one airport can be in
  // several.
  return sections
    .filter(({ isDisplay, data }) => isDisplay && data.length)
    .flatMap(({ key, data, showStar }) => [
      { key, title: key },
      ...data.map((item, index) => ({
        key: `${key} ${item.port}`,
        item,
        showStar,
        isFirst: index === 0,
        isLast: index === data.length - 1,
      })),
    ])
    .map((unplaced) => {
      const line = { ...unplaced, top };
      top += heightOf(line);
      return line;
    });
}

/** Chooses an airport for any form: a recent one, a favourite, or one of all. */
export function PortPickerScreen({ navigation, route }: Props) {
  const { title, selectType, screen } = route.params;
  const { setPort, favPortOperations, searchPorts, organizeShowPortList } = useActions();
  const sections = useSlices(
    ({ port, booking }) => sectionsOf(port.showPortList, selectType)[booking.selectedComponentIndex] ?? [],
  );
  // renderItem takes top out before it passes a line on. A search moves rows up and down, and with
  // top among its props a row that merely moved would be drawn again.
  const lines = useMemo(() => linesOf(sections), [sections]);

  // The screen opens at once, its list follows
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    setOpen(true);
    // Runs whether the traveller chose or went back. Without it, the next opening would still show
    // the last search.
    return () => {
      organizeShowPortList();
    };
  }, [organizeShowPortList]);

  const list = useRef<FlatListInstance>(null);
  // A shorter result could lie above the place scrolled to, so each new text starts at the top.
  // While the loading sign is shown there's no list yet, and the scroll is skipped.
  const search = (text: string) => {
    searchPorts(text, selectType);
    list.current?.scrollToOffset({ offset: 0, animated: false });
  };
  // Each row has a debounce of its own, so two may report; only one pick goes through. The screen
  // doesn't close itself: it gives navigation to setPort, which closes it after the choice is
  // stored.
  const pick = useOnePick((port: PickerPort) => setPort(port, selectType, screen, navigation));
  // Keeps its identity between renders, which the memo of the rows depends on.
  const star = useCallback((port: PickerPort) => favPortOperations(selectType, port), [favPortOperations, selectType]);

  const back = () => navigation.goBack();
  return (
    <TitledScreen onBack={back} title={title}>
      <SearchInput icon="ic_search_icon" placeholderText={translate('port_search_airport')} onValueChanged={search} />
      {isOpen ? (
        <FlatList
          ref={list}
          data={lines}
          keyExtractor={({ key }) => key}
          renderItem={({ item: { key, top, ...line } }) =>
            'title' in line ? (
              <View style={styles.title}>
                <CustomText label={line.title.toUpperCase()} fontSize={11} fontWeight="semi-bold" />
              </View>
            ) : (
              <PortPickerRow
                {...line}
                loyaltyColor={screen === 'MISSING_POINTS'}
                onPortSelected={pick}
                favPortOperations={star}
              />
            )
          }
          getItemLayout={(_, index) => ({ length: heightOf(lines[index]), offset: lines[index].top, index })}
          ListEmptyComponent={<CustomText label={translate('port_no_match')} style={styles.empty} />}
          initialNumToRender={30}
          windowSize={5}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          contentContainerStyle={{ paddingHorizontal: sizes.ns_12, paddingBottom: sizes.ns_18 }}
        />
      ) : (
        <InlineLoading isVisible />
      )}
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  empty: { marginTop: sizes.ns_30, textAlign: 'center', color: customColors.darkGrey },
  title: { height: titleHeight, justifyContent: 'flex-end', paddingBottom: sizes.ns_8 },
});
