import { memo, useEffect } from 'react';
import { View } from 'react-native';
import { say } from '../../platform/say';
import { translate } from '../../texts/localization';
import { CustomText, runningLine } from '../CustomText';
import { normalizeSize, type SizeSet, sizes as screenSizes } from '../normalizeSize';
import { PictureButton } from '../PictureButton';
import { Picture } from '../pictures/Picture';
import type { PictureName } from '../pictures/pictures';
import { customColors, customShadowStyle } from '../styleUtils';
import { Popup } from './Popup';
import { ScanHint } from './ScanHint';

type Props = {
  isVisible: boolean;
  /** The loading overlay's flag: a message waits until the overlay goes */
  loadingVisibility: boolean;
  text: string;
  type: string;
  closeModal: (text: '', visible: false, type: '') => void;
  onModalHide: () => void;
  sizes?: SizeSet;
};

const signs: Readonly<Record<string, PictureName>> = { error: 'qvx_ic_caution', unavailable: 'ic_info_grey' };

/** Every message that the app has for the traveller */
export const InfoModal = memo(function InfoModal({
  isVisible,
  loadingVisibility,
  text,
  type,
  closeModal,
  onModalHide,
  sizes = screenSizes,
}: Props) {
  const close = () => closeModal('', false, '');
  const shows = isVisible && !loadingVisibility;
  // Screen readers on phones go to the first thing they find there, which is the button that closes it
  useEffect(() => (shows ? say(text) : undefined), [shows, text]);
  return (
    <Popup isVisible={shows} onBack={close} onBackdropPress={close} onModalHide={onModalHide}>
      <View
        accessibilityRole="alert"
        style={[
          customShadowStyle(4, customColors.white),
          { borderRadius: 5, padding: sizes.ns_12, alignItems: 'center' },
        ]}
      >
        <View style={{ alignSelf: 'flex-end', marginBottom: -sizes.ns_8 }}>
          <PictureButton
            name="qvx_ic_cancel_modal"
            size={sizes.ns_16}
            label={translate('spoken_close')}
            onPress={close}
            dimsWhilePressed
          />
        </View>
        {type === 'mrz_initial_alert' ? (
          <ScanHint size={normalizeSize(100)} />
        ) : (
          <Picture name={signs[type] ?? 'qvx_ic_success'} size={sizes.ns_30} />
        )}
        <CustomText
          label={text}
          fontWeight="medium"
          style={{
            textAlign: 'center',
            lineHeight: runningLine(12),
            marginVertical: sizes.ns_26,
            marginHorizontal: sizes.ns_20,
          }}
        />
      </View>
    </Popup>
  );
});
