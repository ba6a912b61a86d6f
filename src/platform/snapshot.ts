import { Platform } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** Draws what a view shows into a JPEG, and gives its address. On Android the view must be `collapsable={false}`. */
export const snapshot = (view: Parameters<typeof captureRef>[0]): Promise<string> =>
  captureRef(view, { format: 'jpg', quality: 0.9, result: Platform.OS === 'web' ? 'data-uri' : 'tmpfile' });
