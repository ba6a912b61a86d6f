import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isNotchedIphone } from '../../platform/device';
import { translate } from '../../texts/localization';
import { Button } from '../Button';
import { leading, useNewest } from '../debounce';
import { normalizeSize, type SizeSet, sizes as screenSizes } from '../normalizeSize';
import { Picture } from '../pictures/Picture';
import { redrawOnChange } from '../redrawOnChange';
import { customColors } from '../styleUtils';
import { HeaderTitle, type HeaderTitleProps } from './HeaderTitle';

/** "none" leaves the slot empty; without either, the back button stands there. */
type LeftComponent = 'none' | (() => ReactNode);

type Slots = Pick<HeaderTitleProps, 'title' | 'headerWithPort'> & {
  centerComponent?: () => ReactNode;
  rightComponent?: () => ReactNode;
  /** What the drawing functions read besides: the bar is drawn again when it changes */
  extraData?: unknown;
  sizes?: SizeSet;
};

type Props = Slots &
  (
    | { onLeftButtonPressed: () => void; leftComponent?: LeftComponent }
    | { onLeftButtonPressed?: undefined; leftComponent: LeftComponent }
  );

/** The top bar of a screen. Its back button acts on a burst's first press, one frame later. */
export function HeaderBar({ onLeftButtonPressed, ...slots }: Props) {
  const newest = useNewest(onLeftButtonPressed);
  // Within that frame a field may lose the focus and hand its text over, which gives the screen another handler
  const [back] = useState(() => leading(() => requestAnimationFrame(() => newest.current?.()), 600));
  return <Bar {...slots} back={back} />;
}

const Bar = redrawOnChange(function Bar({
  title,
  headerWithPort,
  leftComponent,
  centerComponent,
  rightComponent,
  sizes = screenSizes,
  back,
}: Slots & { leftComponent?: LeftComponent; back: () => void }) {
  return (
    <View
      style={[
        styles.bar,
        isNotchedIphone
          ? { height: normalizeSize(70), paddingTop: sizes.ns_24 }
          : { height: normalizeSize(55), paddingTop: sizes.ns_12 },
      ]}
    >
      <View style={[styles.side, styles.left]}>
        {leftComponent === undefined ? (
          <Button
            onPress={back}
            accessibilityLabel={translate('spoken_back')}
            style={[styles.back, { paddingHorizontal: sizes.ns_16 }]}
          >
            <Picture name="ic_back" size={sizes.ns_16} />
          </Button>
        ) : (
          leftComponent !== 'none' && leftComponent()
        )}
      </View>
      <View style={[styles.middle, headerWithPort && styles.middleWithPorts]}>
        {centerComponent ? (
          centerComponent()
        ) : headerWithPort ? (
          <View style={styles.ports}>
            <HeaderTitle headerWithPort={headerWithPort} sizes={sizes} />
          </View>
        ) : (
          <HeaderTitle title={title} sizes={sizes} />
        )}
      </View>
      <View style={[styles.side, styles.right]}>{rightComponent?.()}</View>
    </View>
  );
});

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    flexDirection: 'row',
    justifyContent: 'space-between',
    backgroundColor: customColors.white,
    borderBottomWidth: 1,
    borderColor: customColors.placeholder,
  },
  side: { minWidth: `${100 / 6}%`, justifyContent: 'center' },
  left: { alignItems: 'flex-start' },
  right: { alignItems: 'center' },
  back: { flexGrow: 1, justifyContent: 'center', borderRadius: normalizeSize(32) },
  middle: { flex: 1, maxWidth: `${100 / 1.5}%`, justifyContent: 'center', alignItems: 'center' },
  middleWithPorts: { maxWidth: `${100 / 3}%` },
  // Two long city names may run beyond their slot, up to the side slots
  ports: { width: '200%', alignItems: 'center' },
});
