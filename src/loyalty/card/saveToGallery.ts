import { Platform } from 'react-native';
import { call } from 'typed-redux-saga';
import { showHideMainInfoModal } from '../../app/initialActions';
import { alert } from '../../platform/alert';
import { files } from '../../platform/files';
import { gallery } from '../../platform/gallery';
import { openSettings } from '../../platform/openSettings';
import type { AppAction } from '../../store/appAction';
import { put } from '../../store/put';
import { reportedAs } from '../../store/reportedAs';
import { translate } from '../../texts/localization';

/** Keeps a picture among the device's photos. Who hasn't been asked yet is asked, and saves again once they agree. */
export const saveToGallery = reportedAs(
  'Manage-Booking/Save to gallery',
  function* ({ payload: uri }: Pick<AppAction<'SAVE_TO_GALLERY'>, 'payload'>) {
    const { granted, canAskAgain } = yield* call(gallery.permission);
    if (granted) {
      yield* call(gallery.save, uri);
      yield* put(showHideMainInfoModal(translate('save_image_to_gallery_success'), true, 'success'));
    } else if (canAskAgain) yield* call(gallery.request);
    else if (Platform.OS === 'ios') yield* call(leadToSettings);
  },
);

/** The same for a picture that the app has made itself, and doesn't keep */
export function* saveSnapshot({ payload: uri }: AppAction<'SAVE_TO_GALLERY'>) {
  yield* saveToGallery({ payload: uri });
  yield* call(() => files.remove(uri).catch(() => {}));
}

const leadToSettings = () =>
  alert(translate('permissions_access_alert'), translate('permissions_gallery_access_text'), [
    { text: translate('permissions_go_to_settings_negative_action') },
    { text: translate('permissions_go_to_settings'), onPress: openSettings },
  ]);
