import { type ReactNode, useContext, useRef, useState } from 'react';
import { Dimensions, Pressable, ScrollView, StyleSheet, View, type ViewInstance } from 'react-native';
import { useBarInsets } from '../../platform/barInsets';
import { Overlay } from '../../platform/Overlay';
import { Button, thumb } from '../Button';
import { CustomText } from '../CustomText';
import { normalizeSize, sizes } from '../normalizeSize';
import { FlowShows } from '../overlays/FlowShows';
import { whiteCard } from '../styleUtils';

type Props = {
  options: readonly string[];
  /** Takes the option's position. */
  onPick: (position: number) => void;
  /** What is pressed to open the menu, which is as wide. A screen reader says its text. */
  children: ReactNode;
};

const rowHeight = Math.max(thumb, normalizeSize(34));
const edge = normalizeSize(12);

/** A short list to choose from, right where it was asked for */
export function DropdownMenu({ options, onPick, children }: Props) {
  const anchor = useRef<ViewInstance>(null);
  const [place, setPlace] = useState<{ top: number; left: number; width: number }>();
  const { bottom } = useBarInsets();
  const flowShows = useContext(FlowShows);
  const close = () => setPlace(undefined);
  const open = () =>
    anchor.current?.measureInWindow((left, y, width, height) => {
      // Low on the screen it moves up, so that its last row can be reached
      const lowest = Dimensions.get('window').height - bottom - edge - options.length * rowHeight;
      setPlace({ left, width, top: Math.max(edge, Math.min(y + height, lowest)) });
    });
  const pick = (position: number) => {
    close();
    onPick(position);
  };
  return (
    <View ref={anchor} collapsable={false}>
      <Button aria-expanded={Boolean(place)} onPress={open}>
        {children}
      </Button>
      {place && flowShows && (
        <Overlay onBack={close}>
          <Pressable aria-hidden tabIndex={-1} onPress={close} style={StyleSheet.absoluteFill} />
          <View accessibilityRole="menu" style={[styles.menu, place]}>
            <ScrollView bounces={false}>
              {options.map((option, position) => (
                <Button key={position} accessibilityRole="menuitem" onPress={() => pick(position)} style={styles.row}>
                  <CustomText label={option} fontSize={11} numberOfLines={1} />
                </Button>
              ))}
            </ScrollView>
          </View>
        </Overlay>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  menu: {
    ...whiteCard(4),
    position: 'absolute',
    bottom: 'auto',
    maxHeight: '80%',
  },
  row: { height: rowHeight, justifyContent: 'center', paddingHorizontal: sizes.ns_14, outlineOffset: -2 },
});
