import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type Animated, LayoutAnimation, StyleSheet, View } from 'react-native';
import { appConstants } from '../../store/appConstants';
import { Button } from '../Button';
import { leading, useDebounced, useNewest } from '../debounce';
import { normalizeSize } from '../normalizeSize';
import { redrawOnChange } from '../redrawOnChange';
import { LayoutAnimationConfig, customTransitionWithMemo as useTransition, whiteCard } from '../styleUtils';

/** Moves from 0 to 1 while its item opens, and back while it closes */
type ChildTransition = Animated.Value;

type Drawing<Item> = {
  renderHeader(item: Item, index: number, childTransition: ChildTransition, isOpen: boolean): ReactNode;
  /** What has a press of its own: over the header, but not within its button */
  renderLink?(item: Item, index: number): ReactNode;
  /** Drawn only while the item is open */
  renderContent(item: Item, index: number, childTransition: ChildTransition): ReactNode;
  /** Above and below each card */
  spaceBetweenItems?: number;
};

type Props<Item> = Drawing<Item> & {
  data?: readonly Item[];
  /** A block below the last item */
  renderExtraContent?(): ReactNode;
  spaceToExtraContent?: number;
  /** Opens shortly after the list has come up */
  initialActiveIndex?: number;
  /** Draws this item alone */
  singleItemIndex?: number;
  /** "baggage" leaves infants out */
  screenType?: string;
  /** Called with the item on every press on a header */
  additionalFunction?(item: Item): void;
};

/** A list of cards of which one at a time unfolds */
export const Accordion = <Item extends object>(props: Props<Item>) => <List {...props} />;

const none = -1;

/** Milliseconds between two presses that both count */
const QUIET = 400;

const List = redrawOnChange(function List({
  data = [],
  renderHeader,
  renderLink,
  renderContent,
  renderExtraContent,
  initialActiveIndex = none,
  singleItemIndex,
  spaceBetweenItems = normalizeSize(1.5),
  spaceToExtraContent = normalizeSize(2),
  screenType,
  additionalFunction,
}: Props<object>) {
  const [currentItem, setCurrentItem] = useState(none);
  const [show] = useState(() => (index: number) => {
    LayoutAnimation.configureNext(LayoutAnimationConfig);
    setCurrentItem(index);
  });
  const open = useDebounced(leading, show, QUIET);

  // The traveller's own press counts, just before the first card opens and just after: the button in it may buy it.
  // Only one on that card comes too late: it was meant to open what has just opened.
  const isPressed = useRef(false);
  const opened = useRef({ index: none, time: 0 });
  const first = useNewest(initialActiveIndex);
  useEffect(() => {
    const timer = setTimeout(() => {
      if (first.current === none || isPressed.current) return;
      opened.current = { index: first.current, time: performance.now() };
      show(first.current);
    }, 200);
    return () => clearTimeout(timer);
  }, [first, show]);

  const isShown = (item: object, index: number) =>
    screenType === 'baggage' ? !isInfant(item) : singleItemIndex === undefined || index === singleItemIndex;

  const press = (item: object, index: number) => {
    isPressed.current = true;
    const isLate = index === opened.current.index && performance.now() - opened.current.time < QUIET;
    if (!isLate) open(index === currentItem ? none : index);
    additionalFunction?.(item);
  };
  const newestPress = useNewest(press);
  const [onPress] = useState(() => (item: object, index: number) => newestPress.current(item, index));

  return (
    <>
      {data.map(
        (item, index) =>
          isShown(item, index) && (
            <Card
              key={index}
              item={item}
              index={index}
              isOpen={index === currentItem}
              onPress={onPress}
              renderHeader={renderHeader}
              renderLink={renderLink}
              renderContent={renderContent}
              spaceBetweenItems={spaceBetweenItems}
            />
          ),
      )}
      {renderExtraContent && <View style={{ marginTop: spaceToExtraContent }}>{renderExtraContent()}</View>}
    </>
  );
});

const isInfant = (item: object) => 'passengerType' in item && item.passengerType === appConstants.PASSENGER_TYPES.INFT;

type CardProps = Drawing<object> & {
  item: object;
  index: number;
  isOpen: boolean;
  onPress: (item: object, index: number) => void;
};

const Card = redrawOnChange(function Card({
  item,
  index,
  isOpen,
  onPress,
  renderHeader,
  renderLink,
  renderContent,
  spaceBetweenItems,
}: CardProps) {
  const childTransition = useTransition(isOpen, { duration: 200 });
  return (
    <View style={[styles.card, { marginVertical: spaceBetweenItems }]}>
      <View style={styles.inside}>
        <Button aria-expanded={isOpen} onPress={() => onPress(item, index)} style={styles.header}>
          {renderHeader(item, index, childTransition, isOpen)}
        </Button>
        {renderLink?.(item, index)}
        {isOpen && renderContent(item, index, childTransition)}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    ...whiteCard(),
    shadowOpacity: 0.1,
    marginHorizontal: normalizeSize(12),
  },
  // Apart from the card: what is clipped casts no shadow
  inside: { borderRadius: 6, overflow: 'hidden' },
  // The browser's focus ring, too, would be clipped
  header: { borderRadius: 6, outlineOffset: -2 },
});
