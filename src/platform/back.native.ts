import { BackHandler } from 'react-native';
export const onBackKey = (f: () => boolean): { remove: () => void } =>
  BackHandler.addEventListener('hardwareBackPress', f);
