import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { screenRoutes } from '../../store/screenRoutes';
import { translate } from '../../texts/localization';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, whiteCard } from '../../ui/styleUtils';
import type { ContactPerson as Contact } from '../manageBookingSlice';

type Props = { contactInfo: Contact; navigation: Navigation; changeContactAvail: boolean };

/** Whom the airline calls or writes to */
export const ContactPerson = memo(function ContactPerson({ contactInfo, navigation, changeContactAvail }: Props) {
  const { givenName = '', surname = '', phoneNumber = '', email = '' } = contactInfo;
  return (
    <View style={[whiteCard(), styles.card]}>
      <CustomText label={`${givenName} ${surname}`.trim()} fontWeight="bold" />
      <CustomText label={phoneNumber} />
      <CustomText label={email} />
      <View style={styles.line} />
      {changeContactAvail && (
        <Button onPress={() => navigation.navigate(screenRoutes.CHANGE_CONTACT_SCREEN)} style={styles.change}>
          <Picture name="qvx_ic_mbk_change_contact" size={sizes.ns_16} />
          <CustomText label={translate('mbk_change_contact_person')} fontWeight="bold" />
        </Button>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  card: { padding: sizes.ns_14, gap: sizes.ns_4 },
  line: { height: 1, marginVertical: sizes.ns_4, backgroundColor: customColors.disabledColor },
  change: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_8 },
});
