/*
 * Lists the messages held in the firebase slice, or says that there are none. Pressing a row's
 * link copies its record into route params for the detail screen, and the delete link clears the
 * whole list through a store action. A one-second timer holds back the "none" text, while messages
 * appear as soon as the slice has them.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useCallback, useEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { NotificationRecord } from '../app/messages/notificationRecords';
import { screenRoutes } from '../store/screenRoutes';
import { useActions, useSlices } from '../store/useStore';
import { translate } from '../texts/localization';
import { Button } from '../ui/Button';
import { CustomText, runningLine } from '../ui/CustomText';
import { sizes } from '../ui/normalizeSize';
import { TitledScreen } from '../ui/page/TitledScreen';
import { customColors, flexHelper } from '../ui/styleUtils';
import { NotificationItem } from './NotificationItem';
import type { NotificationRoutes } from './NotificationNavigator';

/** The messages that the airline has sent to this phone */
export function NotificationScreen({ navigation }: NativeStackScreenProps<NotificationRoutes, 'NotificationScreen'>) {
  const { notifications } = useSlices(({ firebase }) => ({ notifications: firebase.notifications }));
  const { firebaseClearNotificationsFromDevice } = useActions();
  // The list may still be on its way from the device: "none" would be a lie for a moment
  const [isReady, setReady] = useState(false);
  // isReady never goes back to false, so a list that is emptied after the first second shows the
  // "none" text at once.
  useEffect(() => {
    const timer = setTimeout(() => setReady(true), 1000);
    // Leaving within the second cancels the timer, so it doesn't set state on a screen that is
    // gone.
    return () => clearTimeout(timer);
  }, []);
  // Renames the record's fields to the route's params. A missing bigPictureUrl becomes null, since
  // the detail screen tests for null and would take undefined for a picture. useCallback keeps the
  // function the same between renders, which lets the memoised rows skip redrawing.
  const readMore = useCallback(
    ({ title, message, bigPictureUrl, receiveDate }: NotificationRecord) =>
      navigation.navigate(screenRoutes.NOTIFICATION_DETAIL_SCREEN, {
        notificationTitle: title,
        notificationMessage: message,
        notificationImage: bigPictureUrl ?? null,
        receiveDate,
      }),
    [navigation],
  );

  // Rows are keyed by position, so two messages with the same content don't clash.
  // NotificationItem keeps no state of its own that could stay behind at a position when the
  // messages shift. The delete link wraps its action in a function, so the press event isn't
  // passed on as an argument.
  return (
    <TitledScreen onBack={navigation.goBack} title={translate('header_notifications')} ground={customColors.white}>
      {notifications.length === 0 ? (
        <View style={flexHelper.centering}>
          {isReady && (
            <CustomText label={translate('notifications_no_notifications')} fontWeight="light" style={styles.none} />
          )}
        </View>
      ) : (
        <>
          <View style={styles.heading}>
            <CustomText label={translate('notifications_all_notifications')} fontWeight="bold" />
            <Button onPress={() => firebaseClearNotificationsFromDevice()}>
              <CustomText label={translate('notifications_delete_notifications')} style={styles.link} />
            </Button>
          </View>
          <FlatList
            data={notifications}
            keyExtractor={(_, position) => String(position)}
            renderItem={({ item }) => <NotificationItem item={item} onReadMore={readMore} />}
            showsVerticalScrollIndicator={false}
          />
        </>
      )}
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: sizes.ns_15,
    paddingTop: sizes.ns_18,
    paddingBottom: sizes.ns_4,
  },
  link: { color: customColors.linkBlueColor, textDecorationLine: 'underline' },
  none: {
    color: customColors.darkGrey,
    textAlign: 'center',
    lineHeight: runningLine(12),
    marginHorizontal: sizes.ns_30,
  },
});
