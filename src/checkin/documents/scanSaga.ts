import { channel } from 'redux-saga';
import { call, cancel, delay, fork, race, type SagaGenerator, take } from 'typed-redux-saga';
import { showHideMainInfoModal } from '../../app/initialActions';
import { setModalVisibility } from '../../app/setModalVisibility';
import { apiService } from '../../gateway/apiService';
import type { Photo } from '../../platform/BackCamera';
import { files } from '../../platform/files';
import { scaledCopy } from '../../platform/scaledCopy';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { appConstants } from '../../store/appConstants';
import { contained } from '../../store/contained';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import type { TextKey } from '../../texts/enTranslations';
import { translate } from '../../texts/localization';
import { takePhoto } from '../../trip/travellers/takePhoto';
import { isAndroid } from '../../ui/styleUtils';
import { requireDocuments } from './apisSaga';
import {
  checkMrzFlowForErrors,
  isForCounter,
  type MrzResult,
  reformatMrzResponseData,
  updateApisDataWithMrzData,
  validateAndGetCountryCode,
} from './mrzRecord';

const { APIS_INITIAL } = appConstants.CAMERA_ACTION_TYPES;

const photoFormat = isAndroid ? { quality: 0.6, width: 1920 } : { quality: 1, width: 1080 };

/** Small enough for a weak network, and still to be read */
async function smallCopy(photo: Photo): Promise<Photo> {
  try {
    return await scaledCopy(photo, { width: photoFormat.width, height: Number.POSITIVE_INFINITY });
  } finally {
    files.remove(photo.uri).catch(() => {});
  }
}

/** Photographs a document for the open form, which takes from it what the flight requires. The phone keeps no photo. */
export function* captureMrz({ payload }: AppAction<'CI_CAPTURE_MRZ'>) {
  const { navigation } = payload;
  const taken = yield* takePhoto(payload, photoFormat.quality);
  if (!taken) return;
  const photo = yield* call(smallCopy, taken);
  try {
    // The camera was left, and perhaps its form, too
    if (!navigation.isFocused()) return;
    navigation.pop();
    yield* race([call(readPhoto, photo, payload), call(untilFormLeft)]);
  } finally {
    files.remove(photo.uri).catch(() => {});
  }
}

/** What is still being read would fill the next passenger's form, or report to a flow that has opened above. */
function* untilFormLeft() {
  const { APIS_RESET, APIS_CONFIRM_INFORMATION, CI_RESET, INITIAL_OPEN_FLOW } = actionTypes;
  yield* take([APIS_RESET, APIS_CONFIRM_INFORMATION, CI_RESET, INITIAL_OPEN_FLOW]);
}

type Capture = AppAction<'CI_CAPTURE_MRZ'>['payload'];

function* readPhoto(photo: Photo, capture: Capture) {
  yield* put({ type: actionTypes.CI_SET_MRZ_IMAGE_UPLOAD_PROGRESS, payload: 0 });
  yield* delay(300);
  const message = yield* call(underScanOverlay, photo, capture);
  if (!message) return;
  yield* delay(200);
  yield* put(showHideMainInfoModal(translate(message), true, 'error'));
}

/** It has closed before anybody hears how the scan went, or why it failed. */
function* underScanOverlay(photo: Photo, capture: Capture): SagaGenerator<TextKey | undefined> {
  yield* setModalVisibility(true, 'MRZ');
  try {
    return yield* call(fillForm, photo, capture);
  } finally {
    yield* setModalVisibility(false, 'MRZ');
  }
}

/**
 * Puts a document's data into the form, or says what's wrong with it: then the form stays as it was. It also says where
 * the flight requires more than photos can tell.
 */
function* fillForm(photo: Photo, capture: Capture): SagaGenerator<TextKey | undefined> {
  const { nationality, cameraActionType, passengerIndex } = capture;
  const isFirst = cameraActionType === APIS_INITIAL;
  const answer = yield* call(sendPhoto, photo, isFirst ? 'USA' : nationality);
  const record = reformatMrzResponseData(answer);
  const { docHolderNationality } = record;
  if (!docHolderNationality) {
    return answer.Status === 'Fail' ? 'checkin_mrz_image_bad_quality' : 'checkin_scan_try_again';
  }
  const holder = validateAndGetCountryCode(docHolderNationality);
  if (isFirst && !holder) return 'checkin_scan_nationality_not_found';

  const { apisList, apisTravelerList } = yield* slice('apis');
  if (!apisList) return undefined;
  const traveller = apisTravelerList[passengerIndex];
  // What the flight requires of a nationality was answered before: without another answer, that holds
  const isKnown = !isFirst && holder === apisList.MAIN.nationality?.value;
  const ask = isKnown ? contained(requireDocuments) : requireDocuments;
  const model = (holder && (yield* ask(apisList, traveller, holder))) || apisList;
  const { mrzScanStatus } = yield* slice('checkin');
  const mistake = yield* call(checkMrzFlowForErrors, cameraActionType, mrzScanStatus, record, model);
  if (mistake) return mistake;

  const { initialAgeLimits } = yield* slice('initial');
  const { newApisList, newMrzScanStatus } = updateApisDataWithMrzData(
    model,
    record,
    mrzScanStatus,
    traveller.passengerType,
    initialAgeLimits,
  );
  const payload = { apisValidationModel: newApisList, loading: false };
  yield* put({ type: actionTypes.APIS_SET_APIS_DATA, payload });
  yield* put({ type: actionTypes.CI_SET_MRZ_SCAN_STATUS, payload: newMrzScanStatus });
  return isForCounter(newApisList, newMrzScanStatus) ? 'check_in_expected_seat_counter_modal_text' : undefined;
}

/** Sends the photo and tells how far it is. */
function* sendPhoto({ uri }: Photo, nationality: string): SagaGenerator<MrzResult> {
  const { mrzScannerApiKey } = yield* slice('checkin');
  const progress = channel<number>();
  const listener = yield* fork(function* () {
    while (true) yield* put({ type: actionTypes.CI_SET_MRZ_IMAGE_UPLOAD_PROGRESS, payload: yield* take(progress) });
  });
  try {
    const request = { nationality, cardCode: 'MRZ', scanImage: { uri } };
    const text = yield* call(apiService.postMrzData, request, mrzScannerApiKey, progress.put);
    const { mrzImageUploadProgress } = yield* slice('checkin');
    if (mrzImageUploadProgress > 0) yield* put({ type: actionTypes.CI_SET_MRZ_IMAGE_UPLOAD_PROGRESS, payload: 100 });
    return JSON.parse(text);
  } finally {
    yield* cancel(listener);
  }
}

/** Forgets what was scanned, and the open form. */
export function* resetMrzScan(_: Pick<AppAction<'CI_RESET_MRZ_SCAN_DATA'>, 'payload'>) {
  yield* put({ type: actionTypes.CI_RESET_MRZ_SCAN_STATUS });
  yield* put({ type: actionTypes.APIS_RESET });
}
