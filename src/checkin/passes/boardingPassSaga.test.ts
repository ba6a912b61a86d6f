import { AppState } from 'react-native';
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { startSandbox } from '../../../sandbox/startSandbox';
import type { BoardingPassRecord } from '../../gateway/checkinRecords';
import { setClock } from '../../platform/clock';
import { emptyDevice } from '../../platform/emptyDevice';
import { testStore } from '../../store/testStore';
import { listBoardingPasses } from '../checkinActions';
import { watchForBarcodes } from './boardingPassSaga';
import { generateBarcodeImageLink } from './generateBarcodeImageLink';
import { keptPasses } from './keptPasses';

const airline = await startSandbox();
afterAll(airline.stop);
beforeEach(() => {
  airline.reset({ now: '2030-03-04T12:00' });
  emptyDevice();
});

const pass = (passengerName: string, arrivalDate: string): BoardingPassRecord => ({
  passengerName,
  bookingId: 'CHK111',
  seatName: '11A',
  barcodeData: `M1${passengerName}\xff`,
  fligthInformation: {
    airlineCode: 'QV',
    flightNo: '401',
    departureLocation: { cityName: 'Tunis' },
    arrivalLocation: { cityName: 'Paris' },
    departureDate: arrivalDate,
    departureTime: '07:10',
    arrivalDate,
    arrivalTime: '09:45',
  },
});

/** What the home screen and the list know once the app has started on that day */
async function startOn(day: string) {
  setClock(() => Date.parse(`${day}T12:00`));
  const store = testStore();
  store.dispatch({ type: 'CI_BOARDING_PASS_OPERATIONS' });
  await store.settled();
  return store;
}

test('passes are listed until three days after the flight, whatever lies between them', async () => {
  const damaged = { passengerName: 'X/Y', bookingId: '', seatName: '' };
  await keptPasses.write([pass('DOE/JOHN', '10/03/2030'), damaged, pass('DOE/JANE', '11/03/2030')]);
  const namesOn = async (day: string) => {
    const store = await startOn(day);
    // A new search for a booking opens
    store.dispatch({ type: 'CI_RESET' });
    return store.getState().checkin.cachedBoardingPassList.map(({ passengerName }) => passengerName);
  };
  expect(await namesOn('2030-03-13')).toEqual(['DOE/JOHN', 'DOE/JANE']);
  expect(await namesOn('2030-03-14')).toEqual(['DOE/JANE']);
  expect(await namesOn('2030-03-15')).toEqual([]);
  expect(await keptPasses.read()).toHaveLength(3);
});

test('a barcode that couldn’t be fetched comes with the next start, and needs no network from then on', async () => {
  await keptPasses.write([pass('DOE/JOHN', '10/03/2030')]);
  const fetched = vi.spyOn(globalThis, 'fetch');
  const pictureOnStart = async () => {
    fetched.mockClear();
    const [{ barcodePicture }] = (await startOn('2030-03-10')).getState().checkin.cachedBoardingPassList;
    return [barcodePicture?.slice(0, 8), fetched.mock.calls.length];
  };
  fetched.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  expect(await pictureOnStart()).toEqual([undefined, 1]);
  // A network that wants somebody to sign in first
  fetched.mockResolvedValueOnce(new Response('<html>'));
  expect(await pictureOnStart()).toEqual([undefined, 1]);
  expect(await pictureOnStart()).toEqual(['iVBORw0K', 1]);
  expect(await pictureOnStart()).toEqual(['iVBORw0K', 0]);
  fetched.mockRestore();
});

test('a pass that a full phone couldn’t keep stays listed', async () => {
  await keptPasses.write([pass('DOE/JOHN', '10/03/2030')]);
  const store = await startOn('2030-03-10');
  const { cachedBoardingPassList } = store.getState().checkin;
  const payload = [...cachedBoardingPassList, pass('DOE/JANE', '10/03/2030')];
  store.dispatch({ type: 'CI_SET_BOARDING_PASS_LIST_TO_PROPS', payload });
  store.dispatch(listBoardingPasses());
  await store.settled();
  expect(store.getState().checkin.cachedBoardingPassList).toHaveLength(2);
});

test('a barcode that is missing comes when the traveller is back in the app, or the network is back', async () => {
  await keptPasses.write([pass('DOE/JOHN', '10/03/2030')]);
  const browser = new EventTarget();
  vi.stubGlobal('addEventListener', browser.addEventListener.bind(browser));
  const turn = vi.spyOn(AppState, 'addEventListener');
  const fetched = vi.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'));
  const store = testStore(watchForBarcodes);
  store.dispatch(listBoardingPasses());
  await store.settled();
  const picture = () => store.getState().checkin.cachedBoardingPassList[0].barcodePicture;
  for (const [, change] of turn.mock.calls) change('active');
  await store.settled();
  expect([picture(), fetched.mock.calls.length]).toEqual([undefined, 2]);
  fetched.mockRestore();
  browser.dispatchEvent(new Event('online'));
  await vi.waitUntil(picture);
});

test('a barcode’s address holds what it says, as the gateway reads it', () => {
  const path = (data: string) => generateBarcodeImageLink(data, 'KEY')?.split('/ticket/barcode/AZTEC/')[1];
  expect(path('\xff\xff\xff>?')).toBe('%2F%2F%2F%2FPj8=/?key=KEY&width=300&height=300');
  expect([generateBarcodeImageLink('Ş', 'KEY'), generateBarcodeImageLink('', 'KEY')]).toEqual([undefined, undefined]);
  const link = generateBarcodeImageLink('M1', 'KEY');
  expect(generateBarcodeImageLink(link, 'OTHER')).toBe(link);
});
