import { View } from 'react-native';
import { translate } from '../../texts/localization';
import { CustomText } from '../CustomText';
import { GradientFace } from '../GradientFace';
import { normalizeSize } from '../normalizeSize';
import { flexHelper } from '../styleUtils';

/** The band under a header bar that says which booking this is */
export const HeaderWithPNR = ({ bookingId }: { bookingId: string }) => (
  <View style={{ flexDirection: 'row', alignItems: 'center', padding: normalizeSize(18), overflow: 'hidden' }}>
    {/* It begins beyond the right edge, so that the white code doesn't stand on its light end */}
    <GradientFace
      start={{ x: 1, y: 0 }}
      end={{ x: 0, y: 1 }}
      style={{ position: 'absolute', left: 0, top: 0, bottom: 0, width: '120%' }}
    />
    <CustomText label={translate('manage_booking_reservation_text')} style={[flexHelper.flex, flexHelper.whiteText]} />
    <CustomText label={bookingId.toUpperCase()} fontWeight="bold" style={flexHelper.whiteText} />
  </View>
);
