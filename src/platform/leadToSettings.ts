import { Linking } from 'react-native';
import { translate } from '../texts/localization';
import { alert } from './alert';

/** Whoever has refused a permission for good isn't asked any more: only the phone's settings can still give it. */
export const leadToSettings = (title: string, text: string): void =>
  alert(title, text, [
    { text: translate('permissions_go_to_settings_negative_action') },
    { text: translate('permissions_go_to_settings'), onPress: () => Linking.openSettings() },
  ]);
