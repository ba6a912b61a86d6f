/*
 * Shows a line for each passenger of a flight who can take the item, with a badge for the units
 * held and buttons to add or clear. The units are read from the store and each press dispatches an
 * action of the item's kind, so a line changes only when the store does.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { normalizeSize } from '../../ui/normalizeSize';
import { PassengerLine, passengersWithLines } from '../flow/PassengerSheet';
import { PillButton } from '../flow/PillButton';
import { unitsOf } from '../flow/segmentPassenger';
import { checkSsrDeletable } from '../flow/unitLists';
import { type ItemPress, itemCreators } from './itemCreators';
import type { ItemKind } from './itemKinds';

/** What the sheet of an item is told */
export type ItemParams = Omit<ItemPress, 'navigation'>;

/** The passengers of the flight, each with their units of the item and the buttons for one more or less */
export function PassengerUnits({ kind, item, index, segmentIndex }: ItemParams & { kind: ItemKind }) {
  const passengers = useSlices(({ ssr }) => ssr.passengerBySegment[Number(segmentIndex)]);
  const dispatch = useDispatch();
  const { add, remove } = itemCreators[kind];
  // The index for the actions comes with the passenger and not from the place in this map, since
  // infants get no line.
  return passengersWithLines(passengers).map(({ passenger, passengerIndex }) => {
    // With a limit of 2, no units show add alone, one unpaid unit shows both buttons, and two
    // unpaid units show clear alone.
    const units = unitsOf(passenger, item.code);
    const has = units?.length ?? 0;
    // The given name goes into the accessibility label, as the visible text is the same on every
    // line.
    const button = (text: string, creator: typeof add) => ({
      label: text,
      accessibilityLabel: `${text} ${passenger.givenName ?? ''}`,
      onPress: () => dispatch(creator(index, item, passengerIndex, segmentIndex)),
    });
    return (
      <PassengerLine key={passenger.id} passenger={passenger} badge={has > 0 ? `x${has}` : undefined}>
        {units && checkSsrDeletable(units) && (
          <PillButton kind="clear" {...button(translate('ssr_clear_item'), remove)} />
        )}
        {/* Its place stays: a second press mustn't meet what clears */}
        <View style={styles.add}>
          {(!units || item.quantityPerPass > has) && (
            <PillButton kind="add" {...button(`+ ${translate('ssr_add_item')}`, add)} />
          )}
        </View>
      </PassengerLine>
    );
  });
}

/**
 * The width is held even without the add button, which keeps the clear button from sliding under a
 * finger.
 */
const styles = StyleSheet.create({ add: { minWidth: normalizeSize(78) } });
