/*
 * Runs the app's real store against the sandbox airline, with the platform's links and the
 * navigation replaced by spies, to see what an opened link does to a booking and how chosen
 * flights are shared. A test calls open() to start the app on a pretended screen, sends addresses
 * through follow(), and compares outcome(), which sums up store, navigation and cancellations.
 * Sandbox, clock and device are set afresh before each test, and must be before the app starts.
 * The spies are restored afterwards, so that counted calls begin at zero.
 */
import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startSandbox } from '../../../sandbox/startSandbox';
import { apiService } from '../../gateway/apiService';
import { BASE_DYNAMIC_LINK } from '../../gateway/serviceConfig';
import { setClock } from '../../platform/clock';
import { emptyDevice } from '../../platform/emptyDevice';
import { links } from '../../platform/links';
import { settings } from '../../platform/settings';
import * as sharing from '../../platform/share';
import { actionTypes } from '../../store/actionTypes';
import { navigationRef } from '../../store/navigationRef';
import { shareDynamicLink } from '../firebaseActions';
import * as deepNavigation from '../flows/deepNavigation';
import { testStart } from '../start/testStart';

const airline = await startSandbox();
afterAll(airline.stop);

beforeEach(() => {
  airline.reset({ world: 'plain', now: '2030-07-01T09:00' });
  setClock(airline.time);
  emptyDevice();
  // These three only record or answer: nothing really navigates, and the calls of followed and
  // navigate are counted by the tests.
  vi.spyOn(links, 'followed').mockReturnValue();
  vi.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  vi.spyOn(navigationRef, 'navigate').mockReturnValue();
});
afterEach(() => vi.restoreAllMocks());

const key = settings.keys.gatewayAndroid;

/** The app on a screen, with a held booking if there shall be one, and somebody who opens links */
async function open(screen: string, isBooking = true) {
  // Does nothing until the app listens. Then it's the app's own callback, which open() waits for,
  // so that no address is lost.
  let follow: (address: string) => void = () => {};
  vi.spyOn(links, 'listen').mockImplementation((onLink) => {
    follow = onLink;
    return () => {};
  });
  vi.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ name: screen, key: screen });
  // Any screen but the home screen lies in a flow named Book, which is how the saga finds a
  // booking in progress. On the home screen a token may be in the store and still count as left
  // over from earlier.
  const flow = { key: 'main', name: screen === 'HomeScreen' ? screen : 'Book' };
  vi.spyOn(navigationRef, 'getRootState').mockReturnValue({ routes: [flow] } as never);
  // The picker's screen stands for the first run here. Elsewhere the app behaves as if its first
  // questions were answered.
  vi.spyOn(deepNavigation, 'isFirstRun').mockReturnValue(screen === 'PortPickerScreen');
  const app = await testStart();
  await app.launch();
  await vi.waitFor(() => expect(links.listen).toHaveBeenCalled());

  // A token of 0 means that there is no booking, which outcome() relies on. The other comes from a
  // booking that the sandbox really holds, so that it can be cancelled there.
  const payload = isBooking ? await book() : 0;
  app.store.dispatch({ type: actionTypes.BK_SET_CONVERSATION_TOKEN, payload });
  return {
    store: app.store,
    follow: (address: string) => follow(address),
    /** What the link has changed */
    outcome: () => {
      const { booking, firebase } = app.store.getState();
      // The link's own count comes first. Without one, the number in the booking slice shows that
      // the form was left as it was.
      return {
        isBooking: booking.x_conversation_token !== 0,
        adults: firebase.deepLinkParams.counts?.adultCount ?? booking.adultCount,
        search: firebase.deepLinkParams.secondparam,
        opened: vi.mocked(navigationRef.navigate).mock.calls.length,
        cancelled: airline.log('cancelBooking').length,
      };
    },
  };
}

/** The conversation about a booking that waits for its payment */
async function book() {
  const held = { bookingId: 'ABC123', surname: 'DOE', recalculate: false };
  return (await apiService.getBookingByPnrAndSurname(key, held)).conversationToken;
}

/**
 * Two adults differ from the one that the form begins with, so a search that was taken over shows
 * in the outcome as 2 instead of 1.
 */
const linkFrom = (depPort: string) =>
  `${BASE_DYNAMIC_LINK}tripType=ONE_WAY&depPort=${depPort}&arrPort=BBB&adult=2&child=0&infant=0&departureDate=01/08/2030&`;

const before = { isBooking: true, adults: 1, search: undefined, opened: 0, cancelled: 0 };
const filled = { isBooking: false, adults: 2, search: 'AAA', opened: 1, cancelled: 1 };

/**
 * followed is named only where it differs from opened, which is where a link is done with though
 * no form opens.
 */
type Outcome = Omit<typeof before, 'search'> & { search?: string; followed?: number };

// The departure port decides the case: AAA gives a search in this sandbox world, XXX gives none.
// With a booking on PassengerScreen, AAA cancels it and opens the form, while XXX changes nothing
// and is only marked as followed. In the first run AAA is kept for the form but neither opened nor
// marked.
test.each<[string, string, string, boolean, Outcome]>([
  ['a search takes the place of the booking', 'PassengerScreen', 'AAA', true, filled],
  [
    'a search that can’t be leaves the booking alone, and is done with',
    'PassengerScreen',
    'XXX',
    true,
    { ...before, followed: 1 },
  ],
  [
    '… and opens the empty form where there is none',
    'HomeScreen',
    'XXX',
    false,
    { ...before, isBooking: false, opened: 1 },
  ],
  [
    '… and where an earlier one was left',
    'HomeScreen',
    'XXX',
    true,
    { ...before, isBooking: false, opened: 1, cancelled: 1 },
  ],
  [
    'the first run’s questions come first, with the picker that they open',
    'PortPickerScreen',
    'AAA',
    false,
    { ...filled, opened: 0, cancelled: 0 },
  ],
  [
    '… and one that holds no search then is done with',
    'PortPickerScreen',
    'XXX',
    false,
    { ...before, isBooking: false, followed: 1 },
  ],
])('an opened link: %s', async (_, screen, depPort, isBooking, outcome) => {
  const app = await open(screen, isBooking);
  // Shortened before the spy is set, against the sandbox, so that following it leads back to the
  // long address. The spy has no answer of its own and lets the calls through.
  const { shortLink } = await apiService.shortenLink({ link: linkFrom(depPort) });
  const followShortLink = vi.spyOn(apiService, 'followShortLink');
  // The first two lead nowhere, and don't keep the next one away. When it's the last one's turn, all is done.
  for (const address of [
    `${settings.hosts.links}/l/99`,
    'https://example.org/',
    shortLink,
    `${settings.hosts.links}/l/99`,
  ])
    app.follow(address);
  // Three calls for four addresses, as the one at example.org isn't a short link and is dropped
  // before the service is asked. The saga takes an address only when it has finished the one
  // before, so the third call proves that the real link is dealt with.
  await vi.waitFor(() => expect(followShortLink).toHaveBeenCalledTimes(3));
  const { followed = outcome.opened, ...shown } = outcome;
  expect(app.outcome()).toEqual(shown);
  expect(links.followed).toHaveBeenCalledTimes(followed);
});

// The link arrives while the summary is loading, and the payment page appears only half a second
// after the loader has gone. The link must not be acted on in that gap, or it would cancel the
// booking that is about to be paid.
test('an opened link: nothing interrupts a payment, not even while its page is being opened', async () => {
  const app = await open('FlightSummarySSR');
  const load = (payload: boolean) => app.store.dispatch({ type: actionTypes.INITIAL_SHOW_HIDE_LOADING, payload });
  load(true);
  app.follow(linkFrom('AAA'));
  await new Promise((done) => setTimeout(done, 100));
  load(false);
  await new Promise((done) => setTimeout(done, 500));
  // Only from here on is the page in front. The saga reads the screen through this spy, so the
  // order of these steps is the test.
  vi.mocked(navigationRef.getCurrentRoute).mockReturnValue({ name: 'PaymentWebView', key: 'page' });
  await app.store.settled();
  expect(app.outcome()).toEqual(before);
  // Marked as followed although nothing opened, so that it doesn't open when the app starts afresh
  // after the payment.
  expect(links.followed).toHaveBeenCalledTimes(1);
});

test('chosen flights are shared by a short link, which is never that of the flights before', async () => {
  const share = vi.spyOn(sharing, 'share').mockResolvedValue();
  const { store } = await open('PreInformationScreen');
  // The booking is read from the store after the first dispatch, or the link would be made for the
  // flights chosen before.
  const choose = async (depPort: string, arrPort: string) => {
    const segments: [] = [];
    const flight = {
      depPort,
      arrPort,
      depDateTime: '01.08.2030 10:00:00',
      arrDateTime: '',
      flightDuration: 0,
      segments,
    };
    const payload = { flights: [flight], packages: [], segmentCodes: [] };
    store.dispatch({ type: actionTypes.BK_SET_PRE_INFO_FLIGHT_LIST, payload });
    store.dispatch(shareDynamicLink(store.getState().booking));
  };
  // Resolves the address of the given call of share to its long form, where the ports can be read.
  // The calls are counted over the whole test.
  const shared = async (times: number) => {
    await vi.waitFor(() => expect(share).toHaveBeenCalledTimes(times));
    return apiService.followShortLink(share.mock.calls[times - 1][0]);
  };

  choose('AAA', 'BBB');
  expect(await shared(1)).toContain('depPort=AAA&arrPort=BBB&adult=1');
  // With a link in the store, sharing hands out that one and asks no service. This is the second
  // call of share.
  store.dispatch({ type: actionTypes.SET_DYNAMIC_LINK, payload: { dynamicLink: 'https://ready' } });
  store.dispatch(shareDynamicLink(store.getState().booking));
  await vi.waitFor(() => expect(share).toHaveBeenLastCalledWith('https://ready'));

  // The service fails once. New flights were chosen, so the ready link may not be offered in its
  // place, and nothing is shared at all.
  airline.next({ call: 'shortenLink', status: 500 });
  choose('BBB', 'AAA');
  // The first link and the failed one make two. Waiting for it makes sure that the failure is used
  // up before the flights are chosen again.
  await vi.waitFor(() => expect(airline.log('shortenLink')).toHaveLength(2));
  choose('BBB', 'AAA');
  // The third call, after the first link and the ready one: the failed attempt added none.
  expect(await shared(3)).toContain('depPort=BBB&arrPort=AAA');
});
