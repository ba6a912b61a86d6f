import { StyleSheet, View } from 'react-native';
import { timeOf } from '../../trip/flights/hops';
import { CustomText } from '../../ui/CustomText';
import { customColors, flexHelper } from '../../ui/styleUtils';

type Props = {
  /** "YYYY-MM-DD HH:mm" */
  dateTime?: string;
  place?: string;
  /** The airport's code, not the city's name */
  isCode?: boolean;
  isArrival?: boolean;
};

/** When a flight takes off or lands, large, and where */
export const TimeAndPlace = ({ dateTime = '', place, isCode, isArrival }: Props) => (
  <View style={[styles.block, isArrival && styles.arrival]}>
    <CustomText label={timeOf(dateTime)} fontSize={18} fontWeight="bold" style={styles.time} />
    <CustomText
      label={place}
      fontSize={isCode ? 10 : 12}
      fontWeight="light"
      numberOfLines={1}
      style={isCode && flexHelper.darkGreyText}
    />
  </View>
);

const styles = StyleSheet.create({
  block: { flexShrink: 1 },
  arrival: { alignItems: 'flex-end' },
  time: { color: customColors.darkBlue, fontVariant: ['tabular-nums'] },
});
