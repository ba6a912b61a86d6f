import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { getCityNameByCode, getPortNameFromCode } from '../../texts/portNames';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { dateOfTicket } from '../../ui/dateUtils';
import { GradientFace } from '../../ui/GradientFace';
import { sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, flexHelper } from '../../ui/styleUtils';
import type { ReservationListItem } from './reservationList';

type Props = {
  data: ReservationListItem;
  onPress: (item: ReservationListItem) => void;
  /** Leaves the booking alone: the trip is over. */
  pressDisabled?: boolean;
};

/** One journey of the member's */
export const SimpleFlightCard = memo(function SimpleFlightCard({ data, onPress, pressDisabled }: Props) {
  const { depPort, arrPort, depDateTime, flightNumbers, bookingStatus, passengers } = data;
  // Without a word on it, the booking stands
  if (bookingStatus && bookingStatus !== 'TICKETED' && bookingStatus !== 'RESERVED') return null;
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Place port={depPort} />
        <View style={styles.way}>
          <View style={styles.dashes} />
          <Picture name="qvx_ic_loyalty_plane" size={sizes.ns_14} />
          <View style={styles.dashes} />
        </View>
        <Place port={arrPort} isLast />
      </View>
      <CustomText label={dateOfTicket(depDateTime)} fontSize={11} fontWeight="bold" style={styles.time} />
      <View style={styles.row}>
        <CustomText
          // A line ends between two numbers, not within one
          label={flightNumbers.replaceAll('-', '\u2011')}
          fontSize={11}
          style={[flexHelper.flex, flexHelper.darkGreyText]}
        />
        {!pressDisabled && (
          <Button onPress={() => onPress(data)}>
            <GradientFace blend="loyalty" style={styles.pill}>
              <CustomText
                label={translate('simple_flight_card_manage_booking')}
                fontSize={10}
                fontWeight="bold"
                style={flexHelper.whiteText}
              />
              <Picture name="right_arrow" size={sizes.ns_10} />
            </GradientFace>
          </Button>
        )}
      </View>
      {passengers && (
        <View style={styles.passengers}>
          <CustomText
            label={translate('simple_flight_card_passenger_information')}
            fontSize={10}
            fontWeight="light"
            style={flexHelper.darkGreyText}
          />
          {passengers.map(({ givenName = '', surname = '' }, index) => (
            <CustomText key={index} label={`${givenName} ${surname}`.trim()} fontWeight="bold" />
          ))}
        </View>
      )}
    </View>
  );
});

/** An end of the journey: the city, and its airport below */
function Place({ port, isLast }: { port?: string; isLast?: boolean }) {
  const { ports } = useSlices(({ initial }) => ({ ports: initial.ports }));
  const style = isLast && styles.right;
  return (
    <View style={styles.place}>
      <CustomText
        label={[port, getCityNameByCode(ports, port)].filter(Boolean).join(' - ')}
        fontSize={11}
        fontWeight="bold"
        style={style}
      />
      <CustomText
        label={getPortNameFromCode(ports, port)}
        fontSize={10}
        fontWeight="light"
        style={[flexHelper.darkGreyText, style]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: sizes.ns_8,
    padding: sizes.ns_14,
    borderWidth: 1.5,
    borderRadius: 6,
    borderColor: customColors.placeholder,
    backgroundColor: customColors.white,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_8 },
  // As wide as its names, which take two lines where both are long
  place: { flexShrink: 1 },
  right: { textAlign: 'right' },
  way: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: sizes.ns_2 },
  dashes: { width: sizes.ns_6, borderTopWidth: 1, borderStyle: 'dashed', borderColor: customColors.grayishCyan },
  time: { color: customColors.darkBlue },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_6,
    paddingVertical: sizes.ns_6,
    paddingHorizontal: sizes.ns_12,
    borderRadius: 100,
  },
  passengers: {
    gap: sizes.ns_2,
    paddingTop: sizes.ns_8,
    borderTopWidth: 1,
    borderColor: customColors.disabledColor,
  },
});
