/*
 * Draws a flight in full: its number and date, then a card with the status, the way, the airports
 * and some facts. The look worked out from the flight steers the card: without one, there is
 * neither banner nor progress. The plane's place is worked out from the clock during a draw, and
 * no timer here moves it on between draws.
 */
import { StyleSheet, View } from 'react-native';
import type { Port } from '../../gateway/contentRecords';
import { now } from '../../platform/clock';
import { translate } from '../../texts/localization';
import { getPortNameFromCode } from '../../texts/portNames';
import { CustomText } from '../../ui/CustomText';
import { displayDateForSearchScreen } from '../../ui/dateUtils';
import { minCalculate } from '../../ui/durationUtils';
import { GradientFace } from '../../ui/GradientFace';
import { sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import { redrawOnChange } from '../../ui/redrawOnChange';
import { customColors, flexHelper, whiteCard } from '../../ui/styleUtils';
import type { ListedFlight } from './flightStatusDays';
import { lookOf, progressOf } from './flightStatusLook';
import { TimeAndPlace } from './TimeAndPlace';

/**
 * The ports serve only to find the airports' names; the codes come with the flight.
 */
type Props = { item: ListedFlight; ports: readonly Port[] };

/** All that is known of a flight */
export const FlightStatusRow = redrawOnChange(function FlightStatusRow({ item, ports }: Props) {
  // An unknown airport becomes an empty string, so the labels below stay texts.
  const { flightNumber, updDepDateTimeLt, updArrDateTimeLt, depAirport = '', arrAirport = '' } = item;
  const { flightTime, distance, averageSpeed } = item;
  const look = lookOf(item);
  // Captions with their values, in the order shown. A distance of 850 gives "850 KM"; a missing
  // one or 0 stays as it is, rather than becoming "undefined KM", and its line is then left out.
  // The last line doesn't depend on the flight.
  const facts = [
    [translate('flight_status_duration'), minCalculate(flightTime, false)],
    [translate('flight_status_distance'), distance && `${distance} KM`],
    [translate('flight_status_speed'), averageSpeed && `${averageSpeed} KM/H`],
    [translate('flight_status_operated'), translate('flight_status_operated_by_Quilva')],
  ];
  // Where there is no look, an empty view takes the room of the progress and keeps the two places
  // at the edges. An airport that isn't among the ports shows its code instead of a name.
  // Boolean() matters for the facts: a bare 0 or empty string left by && would be a text outside a
  // text element, which React Native refuses.
  return (
    <View>
      <View style={styles.names}>
        <Named caption={translate('flight_status_flightNumber')} value={flightNumber} />
        <Named caption={translate('flight_status_date')} value={displayDateForSearchScreen(updDepDateTimeLt)} isLast />
      </View>
      <View style={styles.card}>
        {look && <Banner {...look} />}
        <View style={styles.content}>
          <View style={styles.way}>
            <TimeAndPlace dateTime={updDepDateTimeLt} place={depAirport} isCode />
            {look ? <Progress flown={progressOf(item, now())} /> : <View style={flexHelper.flex} />}
            <TimeAndPlace dateTime={updArrDateTimeLt} place={arrAirport} isCode isArrival />
          </View>
          <View style={styles.airports}>
            {[depAirport, arrAirport].map((code, index) => (
              <CustomText
                key={index}
                label={getPortNameFromCode(ports, code) || code}
                fontSize={10}
                fontWeight="light"
                style={[styles.airport, index === 1 && styles.right]}
              />
            ))}
          </View>
          <View style={styles.facts}>
            {facts.map(
              ([caption, value]) =>
                Boolean(value) && (
                  <View key={caption} style={styles.fact}>
                    <CustomText label={caption} fontSize={10} fontWeight="light" style={styles.caption} />
                    <CustomText label={value} fontSize={11} fontWeight="bold" />
                  </View>
                ),
            )}
          </View>
        </View>
      </View>
    </View>
  );
});

/**
 * A caption over its value, cut to one line so that a long value can't push the card down. Both
 * take half of the width, and the last is set against the right edge.
 */
const Named = ({ caption, value, isLast }: { caption: string; value?: string; isLast?: boolean }) => (
  <View style={[flexHelper.flex, isLast && styles.last]}>
    <CustomText label={caption} fontSize={10} fontWeight="light" style={flexHelper.darkGreyText} />
    <CustomText label={value} fontWeight="bold" numberOfLines={1} style={styles.name} />
  </View>
);

/** White can't be read on yellow. */
function Banner({ text, blend, picture }: NonNullable<ReturnType<typeof lookOf>>) {
  // One colour for picture and text, so that both stand out from the same ground.
  const color = blend === 'yellow' ? customColors.darkBlue : customColors.white;
  return (
    <GradientFace blend={blend} style={styles.banner}>
      <Picture name={picture} size={sizes.ns_18} color={color} />
      <CustomText label={translate(text)} fontWeight="bold" style={{ color }} />
    </GradientFace>
  );
}

/** The way, with the plane as far as it has got */
const Progress = ({ flown }: { flown: number }) => (
  <View aria-hidden style={styles.progress}>
    <View style={[styles.part, { flex: flown, backgroundColor: customColors.fsGradientSecondGreen }]} />
    <Picture name="qvx_ic_flight_row_plane_blue" size={sizes.ns_18} />
    <View style={[styles.part, { flex: 1 - flown, backgroundColor: customColors.greyBackBody }]} />
  </View>
);

/**
 * The two parts of the progress share what the plane and the gaps leave: with 0.25 flown, the left
 * gets a quarter and the right three quarters. This needs a share from 0 to 1, since beyond that
 * one flex would be negative. The two airport names get equal halves, and a fact's caption takes
 * all the width that its value leaves, which lines the values up on the right.
 */
const styles = StyleSheet.create({
  names: {
    flexDirection: 'row',
    gap: sizes.ns_12,
    paddingVertical: sizes.ns_10,
    borderTopWidth: 1,
    borderColor: customColors.placeholder,
  },
  last: { alignItems: 'flex-end' },
  name: { color: customColors.fsMainBlue },
  card: { ...whiteCard(3), borderWidth: 1, borderColor: customColors.disabledColor },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: sizes.ns_10,
    padding: sizes.ns_8,
    // Over the card's own line
    margin: -1,
    borderTopLeftRadius: 6,
    borderTopRightRadius: 6,
  },
  content: { padding: sizes.ns_12 },
  way: { flexDirection: 'row', gap: sizes.ns_8 },
  progress: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: sizes.ns_2, height: sizes.ns_22 },
  part: { height: 4, borderRadius: 2 },
  airports: {
    flexDirection: 'row',
    gap: sizes.ns_12,
    paddingTop: sizes.ns_2,
    paddingBottom: sizes.ns_12,
    borderBottomWidth: 1,
    borderColor: customColors.disabledColor,
  },
  airport: { flex: 1, color: customColors.fsMainBlue },
  right: { textAlign: 'right' },
  facts: { gap: sizes.ns_6, paddingTop: sizes.ns_12 },
  fact: { flexDirection: 'row', alignItems: 'baseline', gap: sizes.ns_10 },
  caption: { flex: 1, color: customColors.darkGrey },
});
