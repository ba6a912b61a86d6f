import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TimetableFlight } from '../../gateway/flightRecords';
import { currentLanguage } from '../../texts/localization';
import { timeOf } from '../../trip/flights/hops';
import { CustomText } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, flexHelper, whiteCard } from '../../ui/styleUtils';

type Props = {
  flight: TimetableFlight;
  // The airports' names
  from: string;
  to: string;
};

export const TimetableRow = memo(function TimetableRow({ flight, from, to }: Props) {
  const plane = <Picture name="qvx_ic_flight_row_plane_blue" size={sizes.ns_12} />;
  return (
    <View accessible accessibilityLanguage={currentLanguage()} style={styles.card}>
      <Place dateTime={flight.depDateTime} airport={from} />
      <View style={styles.way}>
        <View style={styles.lineRow}>
          {plane}
          <View style={styles.line} />
          {plane}
        </View>
        <CustomText label={flight.flightNumber} fontSize={10} style={flexHelper.darkGreyText} />
      </View>
      <Place dateTime={flight.arrDateTime} airport={to} isArrival />
    </View>
  );
});

const Place = ({ dateTime, airport, isArrival }: { dateTime: string; airport: string; isArrival?: boolean }) => (
  <View style={[styles.place, isArrival && styles.arrival]}>
    <CustomText label={timeOf(dateTime)} fontSize={16} fontWeight="bold" style={styles.time} />
    <CustomText label={airport} fontSize={12} style={isArrival && styles.right} />
  </View>
);

const styles = StyleSheet.create({
  card: { ...whiteCard(2), flexDirection: 'row', padding: sizes.ns_14 },
  // Wide enough for "Boumediene"
  place: { width: normalizeSize(74), gap: sizes.ns_2 },
  arrival: { alignItems: 'flex-end' },
  right: { textAlign: 'right' },
  time: { color: customColors.darkBlue, fontVariant: ['tabular-nums'] },
  way: { flex: 1, alignItems: 'center', gap: sizes.ns_4, marginTop: sizes.ns_4, marginHorizontal: sizes.ns_8 },
  lineRow: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: sizes.ns_4 },
  line: { flex: 1, height: normalizeSize(1.5), opacity: 0.3, backgroundColor: customColors.grey },
});
