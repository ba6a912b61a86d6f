import { Linking, Platform, StyleSheet, View } from 'react-native';
import { logFailure } from '../../platform/logFailure';
import { appConstants } from '../../store/appConstants';
import { useSlices } from '../../store/useStore';
import { decideLangFromDevice } from '../../texts/languages';
import { CustomButton } from '../../ui/CustomButton';
import { CustomText, runningLine } from '../../ui/CustomText';
import { sizes } from '../../ui/normalizeSize';
import { Popup } from '../../ui/overlays/Popup';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, customShadowStyle, flexHelper } from '../../ui/styleUtils';

const { VERSION_CHECK_MODAL_TEXT, VERSION_CHECK_MODAL_UPDATE_TEXT, VERSION_CHECK_MODAL_SHOULD_UPDATE_TEXT } =
  appConstants;

type Props = { isVisible: boolean; pressedLater: () => void };

/** Asks for a newer app. It speaks the device's language, since the chosen one's texts may be what the update brings. */
export function VersionCheckModal({ isVisible, pressedLater }: Props) {
  // Only "SHOULD_UPDATE" leaves a way into the app without the update. The content service may have no addresses.
  const { updateType, iosStoreLink, androidStoreLink } = useSlices(({ initial }) => ({
    updateType: initial.updateType,
    iosStoreLink: initial.iosStoreLink,
    androidStoreLink: initial.androidStoreLink,
  }));
  const language = decideLangFromDevice();
  const store =
    Platform.OS === 'ios'
      ? iosStoreLink || appConstants.IOS_STORE_LINK
      : androidStoreLink || appConstants.ANDROID_STORE_LINK;
  return (
    <Popup isVisible={isVisible} place="bottom" outDuration={100}>
      <View style={styles.sheet}>
        <Picture name="qvx_ic_warning" size={sizes.ns_30} />
        <CustomText label={VERSION_CHECK_MODAL_TEXT[language]} fontSize={13} style={styles.text} />
        <View style={styles.buttons}>
          {updateType === 'SHOULD_UPDATE' && (
            <View style={flexHelper.flex}>
              <CustomButton
                label={VERSION_CHECK_MODAL_SHOULD_UPDATE_TEXT[language]}
                fontSize={11}
                isGreyColor
                onPress={pressedLater}
              />
            </View>
          )}
          <View style={flexHelper.flex}>
            <CustomButton
              label={VERSION_CHECK_MODAL_UPDATE_TEXT[language]}
              fontSize={11}
              onPress={() => Linking.openURL(store).catch(logFailure)}
            />
          </View>
        </View>
      </View>
    </Popup>
  );
}

const styles = StyleSheet.create({
  sheet: {
    ...customShadowStyle(2, customColors.white),
    alignItems: 'center',
    gap: sizes.ns_18,
    paddingVertical: sizes.ns_24,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
  },
  text: { textAlign: 'center', lineHeight: runningLine(13), paddingHorizontal: sizes.ns_24 },
  buttons: { alignSelf: 'stretch', flexDirection: 'row', gap: sizes.ns_8, paddingHorizontal: sizes.ns_18 },
});
