import { eventChannel } from 'redux-saga';
import { all, call, takeEvery } from 'typed-redux-saga';
import { appStateChangeListener } from '../../app/messages/appStateChangeListener';
import { apiService } from '../../gateway/apiService';
import type { BoardingPassRecord } from '../../gateway/checkinRecords';
import { network } from '../../platform/network';
import { actionTypes } from '../../store/actionTypes';
import { callContext } from '../../store/callContext';
import { contained } from '../../store/contained';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { chosenFlight } from '../checkinSlice';
import type { CheckinTraveller } from '../checkinTraveller';
import { passengerRecord } from '../passengerInfoList';
import { generateBarcodeImageLink } from './generateBarcodeImageLink';
import { type BarcodePictures, barcodePictures, datedPass, fetchPicture, isOfUse, keptPasses } from './keptPasses';

/** Asks for the passes of those who have just been checked in, and keeps them on the phone. */
export const issueBoardingPasses = underLoader(function* () {
  const checkin = yield* slice('checkin');
  const flight = chosenFlight(checkin);
  const passengerList = checkin.passengers.filter((one) => one.selected && one.isBoardingCardPrintable);
  if (!flight || !passengerList.length) return;
  const { key, conversationToken, currency, language } = yield* callContext('checkin');
  const body = { segmentId: flight.id, passengerList: passengerList.map(passengerRecord) };
  const answer = yield* call(apiService.createCheckinBoardingPass, key, conversationToken, body, currency, language);
  const issued = answer.map((pass) => datedPass(pass, flight));

  // They show, whatever becomes of what follows
  yield* put({ type: actionTypes.CI_SET_BOARDING_PASS_LIST, payload: issued });
  yield* keepPasses(issued);
});

function* keepPasses(issued: BoardingPassRecord[]) {
  const { cachedBoardingPassList, pnrReferenceId } = yield* slice('checkin');
  const payload = [...cachedBoardingPassList, ...issued];
  yield* put({ type: actionTypes.CI_SET_BOARDING_PASS_LIST_TO_PROPS, payload });
  yield* put({ type: actionTypes.FB_SEND_FCM_TOKEN, payload: pnrReferenceId });
  yield* call(keptPasses.change, (kept: BoardingPassRecord[] = []) => [...kept, ...issued]);
  yield* put({ type: actionTypes.CI_BOARDING_PASS_OPERATIONS });
}

/**
 * Keeps the passes of those who are through check-in already: where its answer was lost, they can't be chosen again, and
 * have no other way to them. The airline refuses a whole list for one who gets none, so each is asked for alone.
 */
export const fetchMissingPasses = contained(function* () {
  const checkin = yield* slice('checkin');
  const flight = chosenFlight(checkin);
  const segmentId = flight?.id ?? '';
  const { key, conversationToken, currency, language } = yield* callContext('checkin');
  const issue = contained(function* (passenger: CheckinTraveller) {
    const body = { segmentId, passengerList: [passenger] };
    return yield* call(apiService.createCheckinBoardingPass, key, conversationToken, body, currency, language);
  });
  const done = checkin.passengers.filter(({ isChecked }) => isChecked);
  const answers = (yield* all(done.map((passenger) => call(issue, passenger)))).flatMap((passes) => passes ?? []);
  const issued = answers.map((pass) => datedPass(pass, flight));
  const kept = (yield* slice('checkin')).cachedBoardingPassList.map(passId);
  const missing = issued.filter((pass) => !kept.includes(passId(pass)));
  if (missing.length) yield* keepPasses(missing);
});

const passId = ({ bookingId, passengerName, seatName, fligthInformation }: BoardingPassRecord): string =>
  [bookingId, passengerName, seatName, fligthInformation?.flightNo, fligthInformation?.departureDate].join();

/** Lists the passes on the phone that are still of use, and fetches the barcodes that it doesn't have yet. */
export const listKeptPasses = contained(function* () {
  const kept = ((yield* call(keptPasses.read)) ?? []).filter(isOfUse);
  // On a phone that is full, the newest are nowhere else
  const listed = (yield* slice('checkin')).cachedBoardingPassList.filter(isOfUse);
  const passes = listed.length > kept.length ? listed : kept;
  const pictures = (yield* call(barcodePictures.read)) ?? {};
  yield* list(passes, pictures);

  const { x_key } = yield* slice('initial');
  const missing = passes.flatMap(({ barcodeData = '' }) => {
    const link = generateBarcodeImageLink(barcodeData, x_key);
    return link && !pictures[barcodeData] ? { barcodeData, link } : [];
  });
  const fetched = yield* all(missing.map(({ link }) => call(fetchPicture, link)));
  if (!fetched.some(Boolean)) return;
  for (const [index, { barcodeData }] of missing.entries()) pictures[barcodeData] = fetched[index];
  yield* list(passes, pictures);
  const used = passes.map(({ barcodeData = '' }) => [barcodeData, pictures[barcodeData]]);
  yield* call(barcodePictures.write, Object.fromEntries(used));
});

const list = (passes: BoardingPassRecord[], pictures: BarcodePictures) =>
  put({
    type: actionTypes.CI_SET_BOARDING_PASS_LIST_TO_PROPS,
    payload: passes.map((pass) => ({ ...pass, barcodePicture: pictures[pass.barcodeData ?? ''] })),
  });

const networkReturns = () => eventChannel<'active'>((emit) => network.onReturn(() => emit('active')));

/** Coming back to the app, and with a network that comes back, the passes find the barcodes that they lack. */
export function* watchForBarcodes() {
  const look = function* (state: string) {
    if (state === 'active') yield* put({ type: actionTypes.CI_BOARDING_PASS_OPERATIONS });
  };
  yield* takeEvery(yield* call(appStateChangeListener), look);
  yield* takeEvery(yield* call(networkReturns), look);
}
