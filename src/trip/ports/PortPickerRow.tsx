/*
 * Draws one airport with two separate press targets: the wide one reports the item to
 * onPortSelected after a debounce, and the star reports it to favPortOperations without one. The
 * row keeps neither choice nor star itself; both come back to it as props once the store has
 * changed. Its fixed height is exported, so the list around it can work out positions without
 * measuring.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { translate } from '../../texts/localization';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { trailing, useDebounced } from '../../ui/debounce';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, flexHelper } from '../../ui/styleUtils';
import type { PickerPort } from './portListUtils';

/**
 * memo compares these one by one by identity, so the caller has to pass the same item record and
 * the same callbacks from render to render, or the row is drawn again for nothing.
 */
type Props = {
  item: PickerPort;
  showStar: boolean;
  /**
   * An airport alone in its section is both first and last, which rounds all four corners.
   */
  isFirst: boolean;
  isLast: boolean;
  loyaltyColor: boolean;
  onPortSelected: (port: PickerPort) => void;
  favPortOperations: (port: PickerPort) => void;
};

/**
 * The screen's item layout counts on this height and styles.row sets it. A row of another height
 * would put the scroll offsets out of step with what's drawn.
 */
export const portRowHeight = normalizeSize(50);

/** An airport of the picker. While the traveller types, it's drawn again only if its star has changed. */
export const PortPickerRow = memo(function PortPickerRow({
  item,
  showStar,
  isFirst,
  isLast,
  loyaltyColor,
  onPortSelected,
  favPortOperations,
}: Props) {
  const { port, cityName, portName, starred = false } = item;
  // A further tap on this row starts the 600 ms anew. The wait belongs to the row, so taps on two
  // rows both reach onPortSelected, and the screen has to settle for one.
  const select = useDebounced(trailing, () => onPortSelected(item), 600);
  // An empty name is passed over like a missing one. TUN with the city Tunis and the name Carthage
  // reads "Tunis" above "TUN - Carthage"; with neither name, the code stands on both lines.
  const name = cityName || portName || port;
  const color = loyaltyColor ? customColors.loyaltyGradientSecondColor : customColors.mainBlue;
  return (
    <View style={[styles.row, isFirst && styles.first, isLast ? styles.last : styles.ruled]}>
      <Button onPress={() => select()} style={[styles.port, !showStar && styles.alone]}>
        <Picture name="qvx_ic_location" size={sizes.ns_18} color={color} />
        <View style={flexHelper.flex}>
          <CustomText label={name} fontWeight="bold" numberOfLines={1} />
          <CustomText
            label={[port, portName || cityName].filter(Boolean).join(' - ')}
            fontSize={10}
            numberOfLines={1}
            style={flexHelper.darkGreyText}
          />
        </View>
      </Button>
      {showStar && (
        <Button
          accessibilityRole="checkbox"
          accessibilityLabel={`${translate('port_favourite')}, ${name}`}
          aria-checked={starred}
          onPress={() => favPortOperations(item)}
          style={styles.star}
        >
          <Picture name={starred ? 'ic_star' : 'ic_star_outline'} size={sizes.ns_18} color={color} />
        </Button>
      )}
    </View>
  );
});

const corner = 6;
const styles = StyleSheet.create({
  row: { height: portRowHeight, flexDirection: 'row', backgroundColor: customColors.white },
  first: { borderTopLeftRadius: corner, borderTopRightRadius: corner },
  last: { borderBottomLeftRadius: corner, borderBottomRightRadius: corner },
  ruled: { borderBottomWidth: 1, borderColor: customColors.disabledColor },
  // The next row would hide the lower edge of the browser's focus ring
  port: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_10,
    paddingLeft: sizes.ns_14,
    outlineOffset: -2,
  },
  alone: { paddingRight: sizes.ns_14 },
  star: { justifyContent: 'center', paddingHorizontal: sizes.ns_14, outlineOffset: -2 },
});
