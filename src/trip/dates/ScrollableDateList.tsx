import { type RefObject, useCallback, useDeferredValue, useEffect, useRef } from 'react';
import { FlatList, type FlatListInstance, View } from 'react-native';
import { useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { useNewest } from '../../ui/debounce';
import { normalizeSize, type SizeSet, sizes as screenSizes } from '../../ui/normalizeSize';
import { redrawOnChange } from '../../ui/redrawOnChange';
import { customColors, customShadowStyle, flexHelper } from '../../ui/styleUtils';
import type { Journey, JourneyList } from '../flights/journeyList';
import { ScrollableDateItem, useDayWidth } from './ScrollableDateItem';

type Props = {
  /** The leg's days; none as long as nothing was searched */
  journey?: JourneyList[number];
  /** The leg */
  screenIndex: number;
  /** Shows another day, "YYYY-MM-DD", and its position among the leg's days */
  flightSearch: (date: string, index: number) => void;
  /** The flights of another day are being searched */
  scrollerLoading: boolean;
  /** Without prices */
  timetableScreen?: boolean;
  /** The other days are only there to compare */
  isDayFixed?: boolean;
  /** Scrolls the row from outside */
  listRef: RefObject<FlatListInstance | null>;
  sizes?: SizeSet;
};

/** Puts the focused day in the middle of the three that are seen. */
const firstSeen = ({ currentIndex, journeys }: JourneyList[number]) =>
  Math.max(0, Math.min(currentIndex - 1, journeys.length - 3));

/** The days above a flight list, three at a time */
export const ScrollableDateList = redrawOnChange(function ScrollableDateList({
  journey,
  screenIndex,
  flightSearch,
  scrollerLoading,
  timetableScreen = false,
  isDayFixed = false,
  listRef,
  sizes = screenSizes,
}: Props) {
  // The strip may come deferred, too, and must be there by then
  const scrollerTriggered = useDeferredValue(useSlices(({ booking }) => booking.scrollerTriggered));
  const newest = useNewest({ journey, flightSearch });
  const dayWidth = useDayWidth();

  const shown = useRef({ screenIndex, scrollerTriggered });
  useEffect(() => {
    if (shown.current.screenIndex === screenIndex && shown.current.scrollerTriggered === scrollerTriggered) return;
    shown.current = { screenIndex, scrollerTriggered };
    const timer = setTimeout(() => {
      const { journey: current } = newest.current;
      if (current?.journeys.length) listRef.current?.scrollToIndex({ index: firstSeen(current) });
    }, 1);
    return () => clearTimeout(timer);
  }, [screenIndex, scrollerTriggered, newest, listRef]);

  const pressDay = useCallback(
    (index: number, { date, focused }: Journey) => {
      if (focused) return;
      listRef.current?.scrollToIndex({ index, viewPosition: 0.5 });
      // The row is on its way before the search begins
      setTimeout(() => newest.current.flightSearch(date, index), 1);
    },
    [newest, listRef],
  );

  return (
    <View style={customShadowStyle(2, customColors.white)}>
      {!timetableScreen && screenIndex !== 0 && (
        <CustomText
          label={translate('select_select_arr_flight')}
          fontSize={10}
          style={[
            flexHelper.centerText,
            { paddingVertical: sizes.ns_6, borderBottomWidth: 1, borderColor: customColors.disabledColor },
          ]}
        />
      )}
      <FlatList
        ref={listRef}
        horizontal
        data={journey?.journeys}
        keyExtractor={({ date }) => date}
        renderItem={({ item, index }) => (
          <ScrollableDateItem
            item={item}
            index={index}
            onPressItem={pressDay}
            disabled={isDayFixed && !item.focused}
            scrollerLoading={scrollerLoading}
            timetableScreen={timetableScreen}
            sizes={sizes}
          />
        )}
        getItemLayout={(_, index) => ({ length: dayWidth, offset: dayWidth * index, index })}
        initialScrollIndex={journey && firstSeen(journey)}
        initialNumToRender={5}
        windowSize={3}
        showsHorizontalScrollIndicator={false}
        bounces={false}
        snapToInterval={dayWidth}
        snapToAlignment="center"
        decelerationRate="fast"
        style={{ height: normalizeSize(60), flexGrow: 0 }}
      />
    </View>
  );
});
