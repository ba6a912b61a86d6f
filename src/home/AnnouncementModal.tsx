import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Notice } from '../gateway/contentRecords';
import { say } from '../platform/say';
import { translate } from '../texts/localization';
import { CustomText, runningLine } from '../ui/CustomText';
import { normalizeSize, sizes } from '../ui/normalizeSize';
import { Popup } from '../ui/overlays/Popup';
import { PictureButton } from '../ui/PictureButton';
import { Picture } from '../ui/pictures/Picture';
import { customColors, customShadowStyle, SCREEN_WIDTH } from '../ui/styleUtils';

type Props = {
  /** False once it has been closed */
  announcement?: Partial<Notice> | false;
  /** Nothing covers what a link or a message has opened above. */
  isOnTop: boolean;
  closeModal: () => void;
};

/** News of the airline, in its own words */
export const AnnouncementModal = memo(function AnnouncementModal({ announcement, isOnTop, closeModal }: Props) {
  const { status = false, content } = announcement || {};
  const shows = status && isOnTop;
  const text = content?.label?.join(' ') ?? '';
  // Screen readers on phones go to the first thing they find there, which is the button that closes it
  useEffect(() => (shows ? say(text) : undefined), [shows, text]);
  return (
    <Popup isVisible={shows} onBack={closeModal} onBackdropPress={closeModal}>
      <View accessibilityRole="alert" style={styles.card}>
        <View style={styles.close}>
          <PictureButton
            name="ic_cancel_blue"
            size={sizes.ns_16}
            label={translate('spoken_close')}
            onPress={closeModal}
          />
        </View>
        <Picture name="qvx_ic_announcement" size={sizes.ns_30} />
        <View style={styles.lines}>
          {content?.label?.map((line, index) => (
            <CustomText key={index} label={line} fontWeight="medium" style={styles.line} />
          ))}
        </View>
      </View>
    </Popup>
  );
});

const styles = StyleSheet.create({
  card: {
    ...customShadowStyle(4, customColors.white),
    alignSelf: 'center',
    alignItems: 'center',
    width: SCREEN_WIDTH / 1.2,
    maxWidth: '100%',
    borderRadius: 5,
  },
  close: { alignSelf: 'flex-end', marginTop: normalizeSize(12), marginRight: normalizeSize(12) },
  lines: { marginTop: sizes.ns_12, marginBottom: sizes.ns_24, marginHorizontal: sizes.ns_18 },
  line: { textAlign: 'center', lineHeight: runningLine(12) },
});
