/*
 * Draws one row of the message list: title, optional picture, the first lines of the text, then
 * the date and a link. The row doesn't navigate; it hands its whole record to onReadMore.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { NotificationRecord } from '../app/messages/notificationRecords';
import { translate, withColon } from '../texts/localization';
import { Button } from '../ui/Button';
import { CustomText, runningLine } from '../ui/CustomText';
import { sizes } from '../ui/normalizeSize';
import { customColors, flexHelper } from '../ui/styleUtils';
import { NotificationPicture } from './NotificationPicture';

/**
 * onReadMore receives the item, so the list can give all rows the same function. With a new
 * closure for each row, memo would find changed props at every render of the list and redraw them
 * all.
 */
type Props = { item: NotificationRecord; onReadMore: (item: NotificationRecord) => void };

/** A message's beginning, and the way to the rest */
export const NotificationItem = memo(function NotificationItem({ item, onReadMore }: Props) {
  const { title, message, bigPictureUrl, receiveDate } = item;
  // Used twice: as the visible link and at the start of its spoken label. The title is added there
  // because otherwise the links of all rows would sound alike.
  const readMore = translate('notifications_read_more');
  // numberOfLines cuts the text after four lines, and trimming first keeps blank lines at its
  // start from using them up.
  return (
    <View style={styles.item}>
      <CustomText label={title} fontWeight="bold" />
      {bigPictureUrl && <NotificationPicture address={bigPictureUrl} title={title} />}
      {message && (
        <CustomText
          label={message.trim()}
          fontWeight="light"
          numberOfLines={4}
          style={{ lineHeight: runningLine(12) }}
        />
      )}
      <View style={styles.footer}>
        <CustomText label={receiveDate} fontSize={10} fontWeight="light" style={flexHelper.darkGreyText} />
        <Button onPress={() => onReadMore(item)} accessibilityLabel={`${withColon(readMore)} ${title}`}>
          <CustomText label={readMore} style={styles.link} />
        </Button>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  item: {
    gap: sizes.ns_8,
    paddingHorizontal: sizes.ns_15,
    paddingVertical: sizes.ns_14,
    borderBottomWidth: 1,
    borderColor: customColors.disabledColor,
  },
  footer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  link: { color: customColors.linkBlueColor, textDecorationLine: 'underline' },
});
