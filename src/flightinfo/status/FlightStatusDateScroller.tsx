/*
 * Draws the days side by side in equal widths and reports a tap by the day's index. It keeps no
 * state: the data says which day is focused, so a tap shows only when the owner passes new data.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { GradientFace } from '../../ui/GradientFace';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { redrawOnChange } from '../../ui/redrawOnChange';
import { customColors, customShadowStyle, flexHelper } from '../../ui/styleUtils';
import type { FlightStatusDateItem } from './flightStatusDays';

/**
 * onPress gets the item's own index, which need not be its position in data.
 */
type Props = { data: readonly FlightStatusDateItem[]; onPress: (index: number) => void };

/** The days above the flights. There are three, so that nothing has to scroll. */
export const FlightStatusDateScroller = redrawOnChange(function FlightStatusDateScroller({ data, onPress }: Props) {
  return (
    <View style={styles.band}>
      {data.map((item) => (
        <FlightStatusDateCell key={item.index} item={item} onPressItem={onPress} />
      ))}
    </View>
  );
});

type CellProps = { item: FlightStatusDateItem; onPressItem: (index: number) => void };

/**
 * A day without a WeekDay gets a blue dot in its place.
 */
function FlightStatusDateCell({ item: { DateNumeric, WeekDay, index, focused }, onPressItem }: CellProps) {
  const white = focused && flexHelper.whiteText;
  // A tap on the focused day stops at the ||, so the same day isn't chosen twice. The gradient
  // comes first and fills the button, so that the texts lie over it.
  return (
    <Button aria-selected={focused} onPress={() => focused || onPressItem(index)} style={styles.day}>
      {focused && <GradientFace start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={StyleSheet.absoluteFill} />}
      <CustomText label={DateNumeric} fontSize={10} fontWeight="light" style={white} />
      {WeekDay ? (
        <CustomText
          label={WeekDay}
          fontSize={focused ? 12 : 11}
          fontWeight={focused ? 'bold' : 'semi-bold'}
          style={white}
        />
      ) : (
        <View style={styles.dot} />
      )}
    </Button>
  );
}

/**
 * In a day, overflow cuts the gradient to the round corners. The dot's radius is half its side,
 * which makes it a circle.
 */
const styles = StyleSheet.create({
  band: {
    ...customShadowStyle(2, customColors.white),
    flexDirection: 'row',
    height: normalizeSize(90),
    paddingVertical: sizes.ns_10,
    zIndex: 1,
  },
  day: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeSize(4),
    borderRadius: 3,
    overflow: 'hidden',
  },
  dot: { width: sizes.ns_10, height: sizes.ns_10, borderRadius: sizes.ns_5, backgroundColor: customColors.mainBlue },
});
