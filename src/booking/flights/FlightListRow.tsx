/*
 * Draws one flight on offer as a card with two buttons: the large one chooses the flight, the
 * small one at its lower left asks for details. The row keeps no state; it derives everything from
 * the option it is given and reports presses through two callbacks. One fare type is picked at the
 * start and serves the price, the seat count and the press alike, so what is shown is what gets
 * chosen.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { appConstants } from '../../app/appConstants';
import type { Port } from '../../gateway/contentRecords';
import { translate } from '../../texts/localization';
import { getCityNameByCode } from '../../texts/portNames';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { secondCalculator } from '../../ui/durationUtils';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import { redrawOnChange } from '../../ui/redrawOnChange';
import { customColors, customShadowStyle, flexHelper } from '../../ui/styleUtils';
import { legsOf, timeOf } from '../journeys/journeyLegs';
import type { JourneyOption } from './journeyList';

type Props = {
  item: JourneyOption;
  /** Its place among the day's flights */
  index: number;
  /**
   * The second number is a position in item.fareTypes, not a price.
   */
  flightSelected: (index: number, fareTypeIndex: number) => void;
  onInfoModalPressed: (option: JourneyOption) => void;
  ports: readonly Port[];
  defaultLanguage?: string;
  /**
   * Compared only with BOOKING_ACTION, under which a selected flight isn't marked.
   */
  actionType: string;
};

/** From this many seats on, a traveller is told to hurry */
const FEW_SEATS = 5;

/** A flight on offer at the price of the first fare family in which it's sold. A press chooses both. */
export const FlightListRow = redrawOnChange(function FlightListRow({
  item,
  index,
  flightSelected,
  onInfoModalPressed,
  ports,
  defaultLanguage,
  actionType,
}: Props) {
  // The option must hold at least one flight, as the first supplies times, ports and duration. Its
  // stops are the departure ports of every leg but the first: legs from A to B and from B to C
  // give just B.
  const [flight] = item.flights;
  // Takes the first fare type that has a lowestPrice, without comparing amounts: with none, 120
  // and 90 the index is 1. If no fare type has a price it is -1.
  const fareTypeIndex = item.fareTypes.findIndex(({ lowestPrice }) => lowestPrice);
  // Index -1 finds nothing, so the empty object leaves lowestPrice undefined: the button is
  // disabled and the sales-closed text takes the place of the price. An undefined seat count
  // becomes infinite, which never falls to FEW_SEATS and so shows no warning.
  const { lowestPrice, remainingSeats = Number.POSITIVE_INFINITY } = item.fareTypes[fareTypeIndex] ?? {};
  // Also goes to aria-selected, so the frame and what a screen reader says agree.
  const isFramed = actionType !== appConstants.BOOKING_ACTION && Boolean(item.selected);
  // Shows the bare port code where the lookup gives no name.
  const cityOf = (code: string) => getCityNameByCode(ports, code) || code;
  // The first ten characters are the date: 2030-05-10T23:30 and 2030-05-11T01:10 differ, so the
  // note appears. Both are compared as written, with no time zone conversion.
  const landsLater = flight.depDateTime.slice(0, 10) !== flight.arrDateTime.slice(0, 10);
  return (
    <View style={[styles.card, isFramed && styles.framed]}>
      <Button
        disabled={!lowestPrice}
        aria-selected={isFramed}
        onPress={() => flightSelected(index, fareTypeIndex)}
        style={styles.content}
      >
        <View style={flexHelper.directionRow}>
          <Place dateTime={flight.depDateTime} city={cityOf(flight.depPort)} />
          <Way
            duration={secondCalculator(flight.flightDuration, defaultLanguage)}
            stops={legsOf(flight)
              .slice(1)
              .map(({ from }) => from.port)}
          />
          <Place dateTime={flight.arrDateTime} city={cityOf(flight.arrPort)} isArrival>
            {landsLater && (
              <CustomText
                label={translate('booking_select_flight_plus_one_day')}
                fontSize={10}
                style={flexHelper.infoRedText}
              />
            )}
          </Place>
        </View>
        <View style={styles.offer}>
          {remainingSeats <= FEW_SEATS && <LastSeats count={remainingSeats} />}
          {lowestPrice ? (
            <CustomText label={lowestPrice.value} fontWeight="bold" style={styles.price}>
              <CustomText label={` ${lowestPrice.currency}`} fontWeight="light" style={flexHelper.whiteText} />
            </CustomText>
          ) : (
            <CustomText label={translate('select_sales_closed')} fontWeight="bold" style={flexHelper.errorRedText} />
          )}
        </View>
      </Button>
      {/* Beside the flight's own button, not in it: a screen reader would never get there */}
      <Button
        accessibilityLabel={translate('flight_info_modal_header')}
        onPress={() => onInfoModalPressed(item)}
        style={styles.info}
      >
        <Picture name="ic_info" size={sizes.ns_18} />
      </Button>
    </View>
  );
});

/**
 * Children come below the city, where an arrival puts its next-day note.
 */
type PlaceProps = { dateTime: string; city: string; isArrival?: boolean; children?: ReactNode };

/**
 * The city keeps to one line and the column may shrink, so a long name is cut instead of pushing
 * the route aside.
 */
const Place = ({ dateTime, city, isArrival, children }: PlaceProps) => (
  <View style={[styles.place, isArrival && styles.arrival]}>
    <CustomText label={timeOf(dateTime)} fontSize={18} fontWeight="bold" style={styles.time} />
    <CustomText label={city.toUpperCase()} fontSize={14} fontWeight="light" numberOfLines={1} />
    {children}
  </View>
);

/** How long it takes, and where it lands in between */
function Way({ duration, stops }: { duration: string; stops: string[] }) {
  // Shared by the duration above the line and the stop text below it, so both look alike. The
  // const assertion keeps fontWeight a literal type instead of a plain string.
  const caption = { fontSize: 10, fontWeight: 'light', style: styles.caption } as const;
  // Used twice in a journey with a stop. Both copies have flex 1, so they share the width equally
  // and the dot sits in the middle.
  const line = <View style={styles.line} />;
  return (
    <View style={styles.way}>
      <CustomText label={duration} {...caption} />
      <View style={styles.lineRow}>
        {stops.length ? (
          <>
            {line}
            <View style={styles.stop} />
            {line}
          </>
        ) : (
          <>
            <Picture name="ic_departure" size={sizes.ns_12} />
            {line}
            <Picture name="ic_arrival" size={sizes.ns_12} />
          </>
        )}
      </View>
      <CustomText
        label={
          stops.length ? `${translate('select_one_stop')}  (${stops[0]})` : translate('select_flight_card_non_stop')
        }
        {...caption}
      />
    </View>
  );
}

/**
 * The number is nested in the light text so that it can be bold on the same line. A count of 1
 * takes the singular key, other counts the plural one.
 */
const LastSeats = ({ count }: { count: number }) => (
  <CustomText
    label={`${translate('select_flight_card_last')} `}
    fontSize={9}
    fontWeight="light"
    style={flexHelper.infoRedText}
  >
    <CustomText
      label={`${count} ${translate(count === 1 ? 'select_flight_card_seats' : 'select_flight_card_seats_plural')}`}
      fontSize={9}
      fontWeight="bold"
      style={flexHelper.infoRedText}
    />
  </CustomText>
);

/**
 * The info button is positioned absolutely and doesn't feel the content's padding, so it uses the
 * same value to line up with it.
 */
const padding = sizes.ns_14;
/**
 * Keeps the price and the info button level: it is the minimum height of the offer row, the line
 * height of the price and the height of the button. Half of it as radius gives the price round
 * ends.
 */
const offerHeight = normalizeSize(20);

/**
 * The offer row packs its contents to the right, which leaves its left end free for the info
 * button lying over it.
 */
const styles = StyleSheet.create({
  card: {
    ...customShadowStyle(3, customColors.white),
    marginHorizontal: sizes.ns_12,
    marginBottom: sizes.ns_6,
    borderRadius: 6,
  },
  framed: { borderWidth: 1.5, borderColor: customColors.selectedColor },
  content: { padding, gap: sizes.ns_4, borderRadius: 6 },
  // As wide as any time, so that the lines of all cards begin and end at the same places
  place: { flexShrink: 1, minWidth: normalizeSize(52) },
  arrival: { alignItems: 'flex-end' },
  time: { color: customColors.darkBlue, fontVariant: ['tabular-nums'] },
  way: { flexGrow: 1, minWidth: normalizeSize(74), marginHorizontal: sizes.ns_8, alignItems: 'center' },
  caption: { color: customColors.darkGrey },
  lineRow: { alignSelf: 'stretch', height: sizes.ns_12, flexDirection: 'row', alignItems: 'center', gap: sizes.ns_4 },
  line: { flex: 1, height: 1, backgroundColor: customColors.grayishCyan },
  stop: { width: sizes.ns_6, height: sizes.ns_6, borderRadius: sizes.ns_3, backgroundColor: customColors.mainBlue },
  offer: {
    minHeight: offerHeight,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: sizes.ns_8,
  },
  price: {
    overflow: 'hidden',
    paddingHorizontal: sizes.ns_10,
    borderRadius: offerHeight / 2,
    lineHeight: offerHeight,
    color: customColors.white,
    backgroundColor: customColors.darkGreen,
  },
  info: { position: 'absolute', left: padding - 1.5, bottom: padding, height: offerHeight, justifyContent: 'center' },
});
