import { DeviceType, deviceType } from 'expo-device';
import { Platform } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

export const isTablet: boolean = deviceType === DeviceType.TABLET;

/** Without a notch, an iPhone's status bar is 20 high. */
export const isNotchedIphone: boolean =
  Platform.OS === 'ios' && !Platform.isPad && (initialWindowMetrics?.insets.top ?? 0) > 20;
