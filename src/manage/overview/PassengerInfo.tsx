import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BookingPassenger } from '../../gateway/bookingRecord';
import { translate } from '../../texts/localization';
import type { PassengerCounts } from '../../trip/travellers/passengerCounts';
import { CustomText } from '../../ui/CustomText';
import { sizes } from '../../ui/normalizeSize';
import { flexHelper, whiteCard } from '../../ui/styleUtils';

type Props = Partial<PassengerCounts> & { passengers: readonly BookingPassenger[] };

/** Who travels: how many of each kind, then their names */
export const PassengerInfo = memo(function PassengerInfo({
  adultCount = 0,
  childCount = 0,
  infantCount = 0,
  passengers,
}: Props) {
  const groups = [
    adultCount > 0 && `${adultCount} ${translate('mbk_passenger_info_adult')}`,
    childCount > 0 && `${childCount} ${translate('mbk_passenger_info_child')}`,
    infantCount > 0 && `${infantCount} ${translate('mbk_passenger_info_infant')}`,
  ];
  return (
    <View style={[whiteCard(), styles.card]}>
      <CustomText label={groups.filter(Boolean).join(', ')} fontSize={10} style={flexHelper.darkGreyText} />
      {passengers.map(({ id, givenName = '', surname = '' }) => (
        <CustomText key={id} label={`${givenName} ${surname}`.trim()} fontWeight="bold" />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({ card: { padding: sizes.ns_14, gap: sizes.ns_4 } });
