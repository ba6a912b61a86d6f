/*
 * Shows a single message from its route params alone: title, picture, text and date in one
 * scrolling column. Nothing is looked up in the store, so the page doesn't depend on the message
 * still being in the list.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { ScrollView, StyleSheet } from 'react-native';
import { scrollByKey } from '../platform/scrollByKey';
import { translate } from '../texts/localization';
import { CustomText, runningLine } from '../ui/CustomText';
import { sizes } from '../ui/normalizeSize';
import { TitledScreen } from '../ui/page/TitledScreen';
import { customColors, flexHelper } from '../ui/styleUtils';
import type { NotificationRoutes } from './NotificationNavigator';
import { NotificationPicture } from './NotificationPicture';

/** One message in full */
export function NotificationDetailScreen({
  navigation,
  route,
}: NativeStackScreenProps<NotificationRoutes, 'NotificationDetailScreen'>) {
  // The caller must pass null for a message without a picture. The check below compares with null
  // alone, so undefined would pass it and draw a NotificationPicture without an address.
  const { notificationTitle, notificationMessage, notificationImage, receiveDate } = route.params;
  // A message without text leaves its block out altogether, so the body's gap isn't spent on an
  // empty line. The text is trimmed but, unlike in the list, not limited in lines.
  return (
    <TitledScreen onBack={navigation.goBack} title={translate('header_notifications')} ground={customColors.white}>
      <ScrollView {...scrollByKey} contentContainerStyle={styles.body}>
        <CustomText label={notificationTitle} fontSize={14} fontWeight="bold" accessibilityRole="header" />
        {notificationImage !== null && <NotificationPicture address={notificationImage} title={notificationTitle} />}
        {notificationMessage && (
          <CustomText label={notificationMessage.trim()} fontWeight="light" style={styles.message} />
        )}
        <CustomText label={receiveDate} fontWeight="bold" style={[flexHelper.darkGreyText, styles.date]} />
      </ScrollView>
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  body: { gap: sizes.ns_14, paddingHorizontal: sizes.ns_15, paddingVertical: sizes.ns_18 },
  message: { fontStyle: 'italic', lineHeight: runningLine(12) },
  date: { fontStyle: 'italic' },
});
