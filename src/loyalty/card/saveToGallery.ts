import { Platform } from 'react-native';
import { call } from 'typed-redux-saga';
import { showHideMainInfoModal } from '../../app/initialActions';
import { files } from '../../platform/files';
import { gallery } from '../../platform/gallery';
import { leadToSettings } from '../../platform/leadToSettings';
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
    else if (Platform.OS === 'ios')
      leadToSettings(translate('permissions_access_alert'), translate('permissions_gallery_access_text'));
  },
);

/** The same for a picture that the app has made itself, and doesn't keep */
export function* saveSnapshot({ payload: uri }: AppAction<'SAVE_TO_GALLERY'>) {
  yield* saveToGallery({ payload: uri });
  yield* call(() => files.remove(uri).catch(() => {}));
}
