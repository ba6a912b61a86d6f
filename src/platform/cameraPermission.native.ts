import { Camera } from 'expo-camera';
import { PermissionsAndroid, Platform } from 'react-native';
import { translate } from '../texts/localization';

/** Asks for the camera, unless that has been answered. iOS finds its question in the app's own settings. */
export async function askForCamera(): Promise<boolean> {
  if (Platform.OS !== 'android') return (await Camera.requestCameraPermissionsAsync()).granted;
  const answer = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.CAMERA, {
    title: translate('permissions_camera_title'),
    message: translate('permissions_camera_text'),
    buttonPositive: translate('permissions_camera_ok'),
    buttonNegative: translate('permissions_camera_cancel'),
  });
  return answer === PermissionsAndroid.RESULTS.GRANTED;
}
