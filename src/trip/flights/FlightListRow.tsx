import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Money } from '../../gateway/bookingRecord';
import type { Port } from '../../gateway/contentRecords';
import { appConstants } from '../../store/appConstants';
import { counted, translate } from '../../texts/localization';
import { cityOrCode } from '../../texts/portNames';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { secondCalculator } from '../../ui/durationUtils';
import { fittingSize } from '../../ui/fittingSize';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { PictureButton } from '../../ui/PictureButton';
import { Picture } from '../../ui/pictures/Picture';
import { redrawOnChange } from '../../ui/redrawOnChange';
import { customColors, flexHelper, whiteCard } from '../../ui/styleUtils';
import { hopsOf, timeOf } from './hops';
import type { OfferedFlight } from './journeyList';

type Props = {
  item: OfferedFlight;
  /** Its place among the day's flights */
  index: number;
  flightSelected: (index: number, fareTypeIndex: number) => void;
  onInfoModalPressed: (option: OfferedFlight) => void;
  ports: readonly Port[];
  defaultLanguage?: string;
  actionType: string;
};

/** So few seats that the traveller is told */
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
  const [flight] = item.flights;
  const fareTypeIndex = item.fareTypes.findIndex(({ lowestPrice }) => lowestPrice);
  const { lowestPrice, remainingSeats = Number.POSITIVE_INFINITY } = item.fareTypes[fareTypeIndex] ?? {};
  const hasFrame = actionType !== appConstants.BOOKING_ACTION;
  const isMarked = hasFrame && Boolean(item.selected);
  const [depCity, arrCity] = [flight.depPort, flight.arrPort].map((code) => cityOrCode(ports, code));
  const stops = hopsOf(flight)
    .slice(1)
    .map(({ from }) => from.port);
  const room = useWindowDimensions().width - besideCities - widthOfWay(stops);
  const citySize = fittingSize(depCity + arrCity, room, 10, 14);
  const landsLater = flight.depDateTime.slice(0, 10) !== flight.arrDateTime.slice(0, 10);
  return (
    <View style={[styles.card, hasFrame && styles.frame, isMarked && styles.marked]}>
      <Button
        disabled={!lowestPrice}
        {...(hasFrame && { accessibilityRole: 'radio', 'aria-checked': isMarked })}
        onPress={() => flightSelected(index, fareTypeIndex)}
        style={styles.content}
      >
        <View style={flexHelper.directionRow}>
          <Place dateTime={flight.depDateTime} city={depCity} citySize={citySize} />
          <Way duration={secondCalculator(flight.flightDuration, defaultLanguage)} stops={stops} />
          <Place dateTime={flight.arrDateTime} city={arrCity} citySize={citySize} isArrival>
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
            <Price {...lowestPrice} />
          ) : (
            <CustomText label={translate('select_sales_closed')} fontWeight="bold" style={flexHelper.errorRedText} />
          )}
        </View>
      </Button>
      {/* Beside the flight's own button, not in it: a screen reader would never get there */}
      <View style={styles.info}>
        <PictureButton
          name="ic_info"
          size={sizes.ns_18}
          label={translate('flight_info_modal_header')}
          onPress={() => onInfoModalPressed(item)}
        />
      </View>
    </View>
  );
});

type PlaceProps = { dateTime: string; city: string; citySize: number; isArrival?: boolean; children?: ReactNode };

const Place = ({ dateTime, city, citySize, isArrival, children }: PlaceProps) => (
  <View style={[styles.place, isArrival && styles.arrival]}>
    <CustomText label={timeOf(dateTime)} fontSize={18} fontWeight="bold" style={styles.time} />
    <CustomText label={city.toUpperCase()} fontSize={citySize} fontWeight="light" numberOfLines={1} />
    {children}
  </View>
);

/** How long it takes, and where it lands in between */
function Way({ duration, stops }: { duration: string; stops: string[] }) {
  const caption = { fontSize: 10, fontWeight: 'light', style: styles.caption } as const;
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
      <CustomText label={wayText(stops)} {...caption} />
    </View>
  );
}

function wayText(stops: string[]): string {
  if (!stops.length) return translate('select_flight_card_non_stop');
  const count = stops.length === 1 ? translate('select_one_stop') : `${stops.length} ${translate('select_more_stops')}`;
  return `${count}  (${stops.join(', ')})`;
}

const LastSeats = ({ count }: { count: number }) => (
  <CustomText
    label={`${translate('select_flight_card_last')} `}
    fontSize={9}
    fontWeight="light"
    style={flexHelper.infoRedText}
  >
    <CustomText
      label={counted(count, translate('select_flight_card_seats'), translate('select_flight_card_seats_plural'))}
      fontSize={9}
      fontWeight="bold"
      style={flexHelper.infoRedText}
    />
  </CustomText>
);

const Price = ({ value, currency = '' }: Partial<Money>) => (
  <View style={styles.price}>
    <CustomText label={value} fontWeight="bold" style={flexHelper.whiteText}>
      <CustomText label={` ${currency}`} fontWeight="light" style={flexHelper.whiteText} />
    </CustomText>
  </View>
);

const padding = sizes.ns_14;
const wayWidth = normalizeSize(62);
const besideCities = 2 * (sizes.ns_12 + padding + sizes.ns_8);

/** The names of stops make it wider. A letter is some 0.55 as wide as it's high. */
const widthOfWay = (stops: string[]) => Math.max(wayWidth, normalizeSize(10 * 0.55 * wayText(stops).length));

const offerHeight = normalizeSize(20);

const styles = StyleSheet.create({
  card: {
    ...whiteCard(3),
    marginHorizontal: sizes.ns_12,
    marginBottom: sizes.ns_6,
  },
  frame: { borderWidth: 1.5, borderColor: customColors.transparent },
  marked: { borderColor: customColors.selectedColor },
  content: { padding, gap: sizes.ns_4, borderRadius: 6 },
  // As wide as any time, so that the lines of all cards begin and end at the same places
  place: { flexShrink: 1, minWidth: normalizeSize(56) },
  arrival: { alignItems: 'flex-end' },
  time: { color: customColors.darkBlue, fontVariant: ['tabular-nums'] },
  way: { flexGrow: 1, minWidth: wayWidth, marginHorizontal: sizes.ns_8, alignItems: 'center' },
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
    height: offerHeight,
    justifyContent: 'center',
    paddingHorizontal: sizes.ns_10,
    borderRadius: offerHeight / 2,
    backgroundColor: customColors.darkGreen,
  },
  info: { position: 'absolute', left: padding - 1.5, bottom: padding, height: offerHeight, justifyContent: 'center' },
});
