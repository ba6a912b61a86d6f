import { type ReactElement, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { FlatList, type FlatListInstance, View, type ViewInstance } from 'react-native';
import { onMouseSwipe } from '../../platform/onMouseSwipe';
import { scrollByKey } from '../../platform/scrollByKey';
import { useNewest } from '../debounce';
import { outOfReach } from '../outOfReach';
import { flexHelper } from '../styleUtils';

type Props<Page> = {
  pages: readonly Page[];
  renderPage: (page: Page, index: number) => ReactElement;
  /** Where it begins */
  firstIndex?: number;
  /** Called with each page that it comes to rest on */
  onSettle?: (index: number) => void;
  /** Moves on by itself after so many ms of rest, until somebody turns it: who reads slowly can stop it */
  interval?: number;
  /** Takes all the height that there is, and so do its pages */
  isFilling?: boolean;
};

/** Pages as wide as the place around them, turned by swiping, without end in either direction */
export function Carousel<Page>({ pages, renderPage, firstIndex = 0, onSettle, interval, isFilling }: Props<Page>) {
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const place = useRef<ViewInstance>(null);
  // `onLayout` comes only when the empty place has been seen
  useLayoutEffect(() => {
    if (place.current) setSize(place.current.getBoundingClientRect());
  }, []);
  const list = useRef<FlatListInstance>(null);
  const count = pages.length;
  const isEndless = count > 1;
  // Before the first page stands a copy of the last one, after the last a copy of the first.
  const shown = isEndless ? [pages[count - 1], ...pages, pages[0]] : pages;
  const [settled, setSettled] = useState(isEndless ? firstIndex + 1 : 0);

  /** Where it goes by itself */
  const awaited = useRef(settled);
  const [isTurned, setTurned] = useState(false);

  const turnTo = (place: number, animated: boolean) =>
    list.current?.scrollToOffset({ offset: place * width, animated });

  // The browser's list would show an empty place until it has measured itself
  const begin = useNewest(() => turnTo(settled, false));
  useLayoutEffect(() => {
    if (width) begin.current();
  }, [width, begin]);

  const settle = useNewest((offset: number) => {
    // Another screen has covered it meanwhile
    if (!width) return;
    let place = Math.round(offset / width);
    if (place !== settled && place !== awaited.current) setTurned(true);
    if (isEndless && (place === 0 || place === count + 1)) {
      place = place === 0 ? count : 1;
      turnTo(place, false);
    }
    if (place === settled) return;
    setSettled(place);
    onSettle?.(isEndless ? place - 1 : place);
  });
  // The browser doesn't tell the end of a scroll: a pause counts as one everywhere.
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(pause.current), []);

  const turn = useNewest((step: 1 | -1) => turnTo(settled + step, true));
  // Each rest begins the time anew.
  useEffect(() => {
    if (!interval || !isEndless || !width || isTurned) return;
    const timer = setTimeout(() => {
      awaited.current = settled + 1;
      turn.current(1);
    }, interval);
    return () => clearTimeout(timer);
  }, [interval, isEndless, width, isTurned, settled, turn]);

  useEffect(
    () => (width ? onMouseSwipe(list.current?.getScrollableNode(), (step) => turn.current(step)) : undefined),
    [width, turn],
  );

  return (
    <View
      ref={place}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      style={[{ userSelect: 'none' }, isFilling && flexHelper.flex]}
    >
      {width > 0 && (
        <FlatList
          // In another width it begins anew, at the same page
          key={width}
          ref={list}
          data={shown}
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          keyExtractor={(_, place) => String(place)}
          getItemLayout={(_, index) => ({ length: width, offset: width * index, index })}
          {...scrollByKey}
          initialScrollIndex={settled}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => {
            clearTimeout(pause.current);
            pause.current = setTimeout(() => settle.current(nativeEvent.contentOffset.x), 120);
          }}
          renderItem={({ item, index }) => (
            <View
              {...outOfReach(isEndless && (index === 0 || index === count + 1))}
              style={{ width, height: isFilling ? height : undefined }}
            >
              {renderPage(item, isEndless ? (index + count - 1) % count : index)}
            </View>
          )}
        />
      )}
    </View>
  );
}
