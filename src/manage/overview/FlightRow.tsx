import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Segment } from '../../gateway/bookingRecord';
import type { Port } from '../../gateway/contentRecords';
import { translate } from '../../texts/localization';
import { cityOrCode } from '../../texts/portNames';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { dateWithoutSecondsWMonth } from '../../ui/dateUtils';
import { GradientFace } from '../../ui/GradientFace';
import { sizes } from '../../ui/normalizeSize';
import { PortsWithPlane } from '../../ui/page/PortsWithPlane';
import { customColors, flexHelper, whiteCard } from '../../ui/styleUtils';
import type { ChangeableFlight } from '../manageBookingSlice';

type Props = {
  item: Partial<ChangeableFlight>;
  ports: readonly Port[];
  withPlaneInfo?: boolean;
} & (
  | { selectable?: false }
  /** One card of a list can be chosen. The rim shows which. */
  | { selectable: true; index: number; selectedIndex: number; onSelect: (index: number) => void }
);

/** The card of a booked flight. A journey shows the number and the aircraft of its first flight. */
export const FlightRow = memo(function FlightRow(props: Props) {
  const { item, ports, withPlaneInfo } = props;
  const { depPort = '', arrPort = '', depDateTime = '' } = item;
  const content = (
    <View style={styles.content}>
      <PortsWithPlane
        withDots
        depPort={cityOrCode(ports, depPort).toUpperCase()}
        arrPort={cityOrCode(ports, arrPort).toUpperCase()}
      />
      <CustomText label={dateWithoutSecondsWMonth(depDateTime)} fontWeight="light" style={styles.date} />
      <FlightInfo item={item} withPlaneInfo={withPlaneInfo} />
    </View>
  );
  if (!props.selectable) return <View style={[whiteCard(4), styles.card]}>{content}</View>;
  const { index, selectedIndex, onSelect } = props;
  const isSelected = index === selectedIndex;
  return (
    <Button
      // The second half of a double press doesn't take the choice back
      key={isSelected ? 'chosen' : 'free'}
      accessibilityRole="radio"
      aria-checked={isSelected}
      onPress={() => onSelect(isSelected ? -1 : index)}
      style={[whiteCard(4), styles.card]}
    >
      {isSelected ? (
        <GradientFace style={styles.rim}>{content}</GradientFace>
      ) : (
        <View style={styles.rim}>{content}</View>
      )}
    </Button>
  );
});

function FlightInfo({ item, withPlaneInfo }: Pick<Props, 'item' | 'withPlaneInfo'>) {
  const flight: Partial<Segment> = 'segments' in item ? (item.segments?.[0] ?? {}) : item;
  const { airline, flightNumber, aircraft, stopLocationList } = flight;
  const number = airline && flightNumber ? `${airline} - ${flightNumber}` : '';
  const lands = Boolean(stopLocationList?.length);
  if (!withPlaneInfo && !lands) return null;
  return (
    <View style={styles.info}>
      {withPlaneInfo && (
        <CustomText
          label={[number, aircraft?.type].filter(Boolean).join('  |  ')}
          fontSize={10}
          style={flexHelper.darkGreyText}
        />
      )}
      {lands && (
        <CustomText label={translate('booking_connecting_flight')} fontSize={10} style={flexHelper.infoRedText} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: sizes.ns_6 },
  // Inset, so that the gradient behind it shows as a rim
  rim: { padding: sizes.ns_1, borderRadius: 6 },
  content: { padding: sizes.ns_14, gap: sizes.ns_4, borderRadius: 5, backgroundColor: customColors.white },
  date: { color: customColors.darkBlue },
  info: { flexDirection: 'row', flexWrap: 'wrap', gap: sizes.ns_8, marginTop: sizes.ns_4 },
});
