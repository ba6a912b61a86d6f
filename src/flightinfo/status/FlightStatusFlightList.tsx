/*
 * Draws a day's flights as an accordion: a closed flight shows its times, towns and status, an
 * open one adds the full FlightStatusRow. The ports come from the owner and serve to turn codes
 * into names. Both render functions depend on the ports alone, and each flight is passed in by the
 * accordion.
 */
import { useCallback, useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Port } from '../../gateway/contentRecords';
import { translate } from '../../texts/localization';
import { cityOrCode } from '../../texts/portNames';
import { CustomText } from '../../ui/CustomText';
import { minCalculate } from '../../ui/durationUtils';
import { sizes } from '../../ui/normalizeSize';
import { Accordion } from '../../ui/page/Accordion';
import { ArrowImage } from '../../ui/page/ArrowImage';
import { Picture } from '../../ui/pictures/Picture';
import { redrawOnChange } from '../../ui/redrawOnChange';
import { customColors, firstLetterUppercase, flexHelper } from '../../ui/styleUtils';
import { FlightStatusRow } from './FlightStatusRow';
import type { ListedFlight } from './flightStatusDays';
import { lookOf } from './flightStatusLook';
import { TimeAndPlace } from './TimeAndPlace';

/**
 * Missing data, not an empty list, brings up the message that there are no flights. Of twenty
 * flights, the first draw holds eight and a later one all twenty; up to eight are there from the
 * start.
 */
type Props = { data?: readonly ListedFlight[]; ports: readonly Port[] };

/** More than any screen shows at once */
const FIRST = 8;

/** A day's flights, of which one at a time unfolds. For another list it takes another `key`: all begin closed. */
export const FlightStatusFlightList = redrawOnChange(function FlightStatusFlightList({ data, ports }: Props) {
  // A day that was tapped shows its first flights at once, and draws the others when there's time
  const flights = useDeferredValue(data, data?.slice(0, FIRST));
  // Kept until the ports change, so the accordion isn't given a new function on each draw. The
  // accordion passes its arguments by position, so the two unused ones must stay for isOpen to
  // come fourth.
  const renderHeader = useCallback(
    (flight: ListedFlight, _index: number, _transition: unknown, isOpen: boolean) => (
      <Header flight={flight} ports={ports} isOpen={isOpen} />
    ),
    [ports],
  );
  const renderContent = useCallback(
    (flight: ListedFlight) => (
      <View style={styles.content}>
        <FlightStatusRow item={flight} ports={ports} />
      </View>
    ),
    [ports],
  );
  // This return has to stay below the hooks, which React needs to run in the same order on every
  // draw.
  if (!flights) return <CustomText label={translate('select_no_flight_message')} style={flexHelper.centerText} />;
  return (
    <Accordion
      data={flights}
      screenType="FlightStatus"
      spaceBetweenItems={sizes.ns_3}
      renderHeader={renderHeader}
      renderContent={renderContent}
    />
  );
});

/**
 * The closed face of a flight. Missing airports become empty strings, so that cityOrCode has a
 * text to work with.
 */
function Header({ flight, ports, isOpen }: { flight: ListedFlight; ports: readonly Port[]; isOpen: boolean }) {
  const { updDepDateTimeLt, updArrDateTimeLt, depAirport = '', arrAirport = '', flightTime } = flight;
  // Without a look, the status caption stands alone with no value after it.
  const look = lookOf(flight);
  // One element, drawn at both ends of the dash.
  const plane = <Picture name="qvx_ic_flight_row_plane_blue" size={sizes.ns_9} />;
  // "as const" keeps "light" a literal type; as a plain string it might not fit the fontWeight
  // that it is spread into.
  const small = { fontSize: 10, fontWeight: 'light', style: styles.small } as const;
  return (
    <View style={styles.header}>
      <TimeAndPlace dateTime={updDepDateTimeLt} place={cityOrCode(ports, depAirport)} />
      <View style={styles.way}>
        <CustomText label={minCalculate(flightTime, false)} {...small} />
        <View style={styles.line}>
          {plane}
          <View style={styles.dash} />
          {plane}
        </View>
        <CustomText label={translate('flight_status_list_card_status')} {...small}>
          {look && (
            <CustomText
              label={firstLetterUppercase(translate(look.text))}
              fontSize={10}
              fontWeight="bold"
              style={flexHelper.blueText}
            />
          )}
        </CustomText>
      </View>
      <TimeAndPlace dateTime={updArrDateTimeLt} place={cityOrCode(ports, arrAirport)} isArrival />
      <ArrowImage source="ic_dropdown_up" opposite isActive={isOpen} width={sizes.ns_9} height={sizes.ns_9} />
    </View>
  );
}

/**
 * The middle column takes the width that the two places leave. It centres its children, so the
 * line has to stretch itself, or its dash would have no width to grow into.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_8, padding: sizes.ns_14 },
  way: { flex: 1, alignItems: 'center', gap: sizes.ns_1 },
  line: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: sizes.ns_5 },
  // "Statut : Programmé" takes two lines between long names
  small: { ...flexHelper.darkGreyText, textAlign: 'center' },
  dash: { flex: 1, height: 1, backgroundColor: customColors.grayishCyan },
  content: { paddingHorizontal: sizes.ns_14, paddingBottom: sizes.ns_14 },
});
