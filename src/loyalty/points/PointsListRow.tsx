import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PointsTransaction } from '../../gateway/memberRecords';
import { translate } from '../../texts/localization';
import { sizes } from '../../ui/normalizeSize';
import { whiteCard } from '../../ui/styleUtils';
import { ValueLine } from '../ValueLine';

type Props = { item: PointsTransaction; earnedPoints: boolean };

/** What one flight has brought or cost */
export const PointsListRow = memo(function PointsListRow({ item, earnedPoints }: Props) {
  const { departureDate = '', bookingId, depPort, arrPort, miles } = item;
  const [day] = departureDate.split(' ');
  return (
    <View style={styles.card}>
      <ValueLine label={translate('loyalty_my_points_result_departure_date')} value={day || '-'} />
      <ValueLine label={translate('loyalty_my_points_result_pnr_no')} value={bookingId || '-'} />
      <ValueLine
        label={translate('loyalty_my_points_result_route')}
        value={depPort ? `${depPort} - ${arrPort ?? ''}` : '-'}
      />
      <ValueLine
        label={translate(
          earnedPoints ? 'loyalty_my_points_result_plus_points' : 'loyalty_my_points_result_minus_points',
        )}
        value={miles}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  card: { ...whiteCard(), gap: sizes.ns_6, padding: sizes.ns_14 },
});
