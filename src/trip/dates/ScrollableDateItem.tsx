/*
 * Draws one day of the strip as a button: its date above, and below it whatever is known of its
 * offer. Control falls from the button to Offer, which picks a spinner, a price, a weekday or a
 * dot, and on to Price, which shrinks its texts until they fit the day's width. That width comes
 * from one hook, which the list uses as well.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { translate } from '../../texts/localization';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { displayDateForScrollItem, displayDateForSearchScreen, rewriteDate } from '../../ui/dateUtils';
import { GradientFace } from '../../ui/GradientFace';
import { normalizeSize, type SizeSet, sizes as screenSizes } from '../../ui/normalizeSize';
import { InlineLoading } from '../../ui/overlays/InlineLoading';
import { redrawOnChange } from '../../ui/redrawOnChange';
import { customColors, flexHelper } from '../../ui/styleUtils';
import type { Journey } from '../flights/journeyList';

/** Three days fill the window's width. */
export const useDayWidth = (): number => useWindowDimensions().width / 3;

/**
 * What the button hands on whole to Offer; the index, the press handler and the disabled state
 * stay with the button.
 */
type Look = {
  item: Journey;
  /** The flights of another day are being searched */
  scrollerLoading: boolean;
  /** Without prices */
  timetableScreen: boolean;
  sizes?: SizeSet;
};

type Props = Look & { index: number; onPressItem: (index: number, item: Journey) => void; disabled?: boolean };

/** A day of the strip with its lowest price */
export const ScrollableDateItem = redrawOnChange(function ScrollableDateItem({
  index,
  onPressItem,
  disabled,
  ...look
}: Props) {
  const { date, focused } = look.item;
  // The short form is made from this text, not from the date: "2025-05-04" gives "04.05.2025", and
  // the strip with prices turns that into "Sun 04.05.25".
  const day = displayDateForSearchScreen(date);
  // The list reckons its offsets and snapping with the same hook. Another width here would make it
  // scroll to a place beside the day.
  const width = useDayWidth();
  return (
    <Button
      aria-selected={Boolean(focused)}
      disabled={disabled}
      onPress={() => onPressItem(index, look.item)}
      style={[styles.day, { width }, disabled && styles.dimmed]}
    >
      {focused && <GradientFace start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={StyleSheet.absoluteFill} />}
      <CustomText
        label={look.timetableScreen ? day : displayDateForScrollItem(day)}
        fontSize={10}
        fontWeight="light"
        style={focused && flexHelper.whiteText}
      />
      <View style={styles.offer}>
        <Offer {...look} />
      </View>
    </Button>
  );
});

/** What the day has to offer, as far as that's known */
function Offer({ item: { date, focused, info }, scrollerLoading, timetableScreen, sizes = screenSizes }: Look) {
  // Loading comes first, so even a price that is already known gives way to the spinner.
  if (scrollerLoading) {
    return (
      <View style={{ marginTop: sizes.ns_6 }}>
        <InlineLoading isVisible isWhite={focused} />
      </View>
    );
  }
  // The label decides, also in a timetable: "No flights" is shown there in place of the weekday.
  if (info?.label) return <Price {...info} isFocused={Boolean(focused)} />;
  const white = focused && flexHelper.whiteText;
  if (timetableScreen) {
    const weekday = rewriteDate(date, 'YYYY-MM-DD', 'dddd');
    return <CustomText label={weekday} fontSize={focused ? 12 : 10} fontWeight="bold" style={white} />;
  }
  const dot = { width: sizes.ns_10, height: sizes.ns_10, borderRadius: sizes.ns_5 };
  return <View style={[dot, { backgroundColor: focused ? customColors.white : customColors.mainBlue }]} />;
}

function Price({ label, priceLabel, currencyLabel, isFocused }: NonNullable<Journey['info']> & { isFocused: boolean }) {
  const white = isFocused && flexHelper.whiteText;
  // Called before the early return below, since hooks must run in the same order on each drawing.
  const dayWidth = useDayWidth();
  if (!priceLabel) {
    return (
      <CustomText
        label={label}
        fontSize={isFocused ? 10 : 9}
        numberOfLines={2}
        style={[flexHelper.centerText, white || flexHelper.darkGreyText]}
      />
    );
  }
  // Number('') is 0, so an empty price would count as a number; the return above has dealt with
  // it. A text that isn't a number gets no "from" and its own set of sizes.
  const isNumber = !Number.isNaN(Number(priceLabel));
  const prefix = isNumber ? `${translate('scrollable_date_item_from')} ` : '';
  const currency = ` ${currencyLabel}`;
  // With "from ", "11240.5" and " TND" in focus, the width is 0.6 * (10 * 5 + 14 * 7 + 8 * 4) =
  // 108 if normalizeSize changes nothing. A window 320 wide leaves 106.7 - 6 = 100.7, so the price
  // shrinks from 14 to about 13.
  const [prefixSize, priceSize, currencySize] = fitting(
    [prefix, priceLabel, currency],
    isNumber ? (isFocused ? [10, 14, 8] : [9, 13, 7]) : isFocused ? [10, 12, 12] : [9, 9, 9],
    dayWidth - normalizeSize(6),
  );
  // Price and currency are nested in the prefix's text, so the three run on as one line, even when
  // the prefix is empty.
  return (
    <CustomText label={prefix} fontSize={prefixSize} fontWeight="light" numberOfLines={1} style={white}>
      <CustomText
        label={priceLabel}
        fontSize={priceSize}
        fontWeight={isFocused ? 'bold' : 'semi-bold'}
        style={white || { color: customColors.darkBlue }}
      />
      <CustomText label={currency} fontSize={currencySize} style={white} />
    </CustomText>
  );
}

/** The texts' sizes, smaller where they'd be wider than their room: a price is never cut off. */
function fitting(texts: string[], fontSizes: number[], room: number): number[] {
  // A character is some 0.6 of its size wide
  const width = fontSizes.reduce((sum, fontSize, i) => sum + 0.6 * normalizeSize(fontSize) * texts[i].length, 0);
  // The limit of 1 keeps short texts from growing. One factor for all sizes keeps their
  // proportions, and the space before the currency keeps the width above 0.
  const fit = Math.min(1, room / width);
  return fontSizes.map((fontSize) => fontSize * fit);
}

const styles = StyleSheet.create({
  day: {
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: customColors.white,
    // The row cuts off what's drawn outside
    outlineOffset: -2,
  },
  dimmed: { opacity: 0.5 },
  offer: { height: '40%', alignItems: 'center', justifyContent: 'center' },
});
