import { call } from 'typed-redux-saga';
import { showHideMainInfoModal } from '../../app/initialActions';
import type { InviteDocument } from '../../gateway/memberRecords';
import { files } from '../../platform/files';
import { pickDocument } from '../../platform/pickDocument';
import { scaledCopy } from '../../platform/scaledCopy';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { put } from '../../store/put';
import { translate } from '../../texts/localization';
import { takePhoto } from '../../trip/travellers/takePhoto';
import { isAndroid } from '../../ui/styleUtils';
import { saveToGallery } from '../card/saveToGallery';

/** As large as a paper needs to be read, in layout units of the photo */
const photoSize = isAndroid ? { width: 1920, quality: 0.6 } : { width: 1080, quality: 1 };

const attach = (payload: InviteDocument) => put({ type: actionTypes.LY_SET_INVITE_DOCUMENT_REQUEST, payload });

/** Attaches a photo, which the member keeps among their own. The app itself keeps no copy. */
export function* photographDocument({ payload }: AppAction<'CAPTURE_DOCUMENT_PHOTO'>) {
  const { navigation } = payload;
  const { width, quality } = photoSize;
  const photo = yield* takePhoto(payload, quality);
  if (!photo) return;
  const taken = [photo.uri];
  try {
    yield* saveToGallery({ payload: photo.uri });
    const copy = yield* call(scaledCopy, photo, { width, height: Number.POSITIVE_INFINITY }, quality);
    taken.push(copy.uri);
    const attachment = yield* call(files.readBase64, copy.uri);
    // Left meanwhile: another invitation may be open
    if (!navigation.isFocused()) return;
    yield* attach({ attachment, fileName: 'relationship_doc.jpg', fileNote: 'Doc photo taken by the user' });
    navigation.pop();
  } finally {
    for (const uri of taken) files.remove(uri).catch(() => {});
  }
}

/** Attaches one of the device's files. */
export function* chooseDocument() {
  const file = yield* call(pickDocument);
  if (!file) return;
  try {
    const attachment = yield* call(files.readBase64, file.uri);
    yield* attach({ attachment, fileName: file.name, fileNote: 'Doc uploaded by the user' });
  } catch (failure) {
    if (!/out ?of ?memory/i.test(String(failure))) throw failure;
    yield* put(showHideMainInfoModal(translate('loyalty_invitation_file_out_of_memory'), true, 'error'));
  } finally {
    files.remove(file.uri).catch(() => {});
  }
}
