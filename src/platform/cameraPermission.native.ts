import { Camera } from 'expo-camera';
import { PermissionsAndroid, Platform } from 'react-native';
import { translate } from '../texts/localization';
import { leadToSettings } from './leadToSettings';

/** Asks for the camera, unless that has been answered. iOS finds its question in the app's own settings. */
export async function askForCamera(): Promise<boolean> {
  const title = translate('permissions_camera_title');
  const message = translate('permissions_camera_text');
  if (Platform.OS !== 'android') {
    const { canAskAgain } = await Camera.getCameraPermissionsAsync();
    const { granted } = await Camera.requestCameraPermissionsAsync();
    // Refused earlier. Without a word, the traveller would stand before a black screen
    if (!granted && !canAskAgain) leadToSettings(title, message);
    return granted;
  }
  const answer = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.CAMERA, {
    title,
    message,
    buttonPositive: translate('permissions_camera_ok'),
    buttonNegative: translate('permissions_camera_cancel'),
  });
  if (answer === PermissionsAndroid.RESULTS.NEVER_ASK_AGAIN) leadToSettings(title, message);
  return answer === PermissionsAndroid.RESULTS.GRANTED;
}

/** Without a question */
export const isCameraAllowed = async (): Promise<boolean> => (await Camera.getCameraPermissionsAsync()).granted;
