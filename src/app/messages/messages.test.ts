/*
 * Starts the whole app against the sandbox airline and sends it push messages from several sides:
 * events that arrive in front, actions for those from the background, and what the system's tray
 * still shows. The push listener is replaced, so that a test hands events to the app through
 * arrive(). What comes of them is read from the store's list, from localStorage, from the banner
 * and from the registrations that the sandbox has logged. The device is emptied only between
 * tests, so a second start within one finds what the first has stored.
 */
import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startSandbox } from '../../../sandbox/startSandbox';
import { setClock } from '../../platform/clock';
import { emptyDevice } from '../../platform/emptyDevice';
import { type PushEvent, type PushMessage, push } from '../../platform/push';
import { actionTypes } from '../../store/actionTypes';
import {
  firebaseClearNotificationsFromDevice,
  firebaseGetFCMToken,
  firebaseSetPushNotificationsEnabled,
} from '../firebaseActions';
import { testStart } from '../start/testStart';
import { LocalNotificationRefHolder } from './LocalNotificationRefHolder';

const airline = await startSandbox();
afterAll(airline.stop);

/**
 * Set anew whenever an app listens, so after a restart events go to the app that was started last.
 */
let arrive: (event: PushEvent) => void = () => {};

beforeEach(() => {
  airline.reset({ now: '2030-05-06T14:05' });
  setClock(airline.time);
  emptyDevice();
  vi.spyOn(push, 'listen').mockImplementation((onEvent) => {
    arrive = onEvent;
    return () => {};
  });
});
// The banner's reference lives in a module and isn't a spy. It must be taken back by hand, or a
// later test would show messages in an earlier one's banner.
afterEach(() => {
  vi.restoreAllMocks();
  LocalNotificationRefHolder.setLocalNotificationRef(null);
});

/**
 * The title serves as identifier too, so messages with different titles are different ones, and
 * those with the same title come under the same name.
 */
const message = (title: string, fields: Partial<PushMessage> = {}): PushMessage => ({
  identifier: title,
  title,
  message: `About ${title}`,
  data: {},
  ...fields,
});

/**
 * A missing entry reads as an empty list, just as a list that was emptied does.
 */
const stored = (): { title: string }[] => JSON.parse(localStorage.getItem('notificationsFromStorage') ?? '[]');
const titles = (list: { title: string }[]) => list.map(({ title }) => title);

/** The app on its first screen, with all that listens for the airline's messages */
async function open() {
  // Resolves only when the app listens. An event sent earlier would go nowhere. It can't be used
  // where the app isn't allowed to listen.
  const app = await testStart();
  await app.launch();
  await vi.waitFor(() => expect(push.listen).toHaveBeenCalled());
  return { ...app, titles: () => titles(app.store.getState().firebase.notifications) };
}

// Three rounds from three sides without a pause, so that a write which started from an old list
// would lose a message. "front 1" comes from the tray as well as in front, and the tray is read
// again in each round. That leaves 3 from the back, 3 from the front and 2 from the tray: eight
// titles.
test('messages that come from all sides at once are all kept, each of them once', async () => {
  vi.spyOn(push, 'delivered').mockResolvedValue([message('tray 1'), message('front 1'), message('tray 2')]);
  const dismiss = vi.spyOn(push, 'dismiss');
  const app = await open();
  await vi.waitFor(() => expect(dismiss).toHaveBeenCalledTimes(1));

  const recorded = vi.fn();
  for (const number of [1, 2, 3]) {
    const remoteMessageFromBack = message(`back ${number}`);
    // Promised to the system: by then it's on the device
    const onRecorded = () => recorded(titles(stored()).includes(`back ${number}`));
    app.store.dispatch({ type: actionTypes.FB_INSERT_NOTIFICATION, remoteMessageFromBack, onRecorded });
    arrive({ ...message(`front ${number}`), userInteraction: false });
    app.store.dispatch({ type: actionTypes.FB_GET_DELIVERED_NOTIFICATION });
  }
  const all = ['back 1', 'back 2', 'back 3', 'front 1', 'front 2', 'front 3', 'tray 1', 'tray 2'];
  // Sorted, because the order in which the sides get through isn't fixed. titles() makes a new
  // array, so sorting leaves the store's list alone.
  await vi.waitFor(() => expect(app.titles().sort()).toEqual(all));
  expect(titles(stored()).sort()).toEqual(all);
  // Each callback looks at the storage at the moment it's called. Three times true means once for
  // each message, and not before it was written.
  expect(recorded.mock.calls).toEqual([[true], [true], [true]]);
});

test('what can’t be read on the device is written afresh, and what’s too old goes at the next start', async () => {
  // Broken JSON, a list without a record in it, and an object where a list belongs. None may keep
  // the next message from being stored.
  for (const unreadable of ['{', '[null]', '{"title":"news"}']) {
    localStorage.setItem('notificationsFromStorage', unreadable);
    const app = await open();
    arrive({ ...message('news'), userInteraction: false });
    await vi.waitFor(() => expect(app.titles()).toEqual(['news']));
  }
  vi.spyOn(push, 'permission').mockResolvedValue('denied');
  vi.spyOn(push, 'askPermission').mockResolvedValue('denied');
  // Forgets the calls of the three starts above but keeps the replaced listener, so the last line
  // speaks only of the starts without permission.
  vi.mocked(push.listen).mockClear();
  // After 29 days the message is still there, and one more day makes thirty, at which it goes.
  // Both starts load the list though notifications are denied.
  airline.clock({ add: 29 * 24 * 3600 });
  const app = await testStart();
  await app.launch();
  await vi.waitFor(() => expect(titles(app.store.getState().firebase.notifications)).toEqual(['news']));
  airline.clock({ add: 24 * 3600 });
  const later = await testStart();
  await later.launch();
  await vi.waitFor(() => expect(stored()).toEqual([]));
  expect(push.listen).not.toHaveBeenCalled();
});

test('a message that arrives in front is shown there, unless the device does it', async () => {
  const show = vi.fn();
  LocalNotificationRefHolder.setLocalNotificationRef({ show });
  const app = await open();
  // With neither title nor message, the banner falls back to the default title and takes its body
  // from the parts in data.
  const event = { ...message('', { message: undefined, data: { message1: 'Gate B4' } }), userInteraction: false };
  arrive(event);
  await vi.waitFor(() => expect(show).toHaveBeenCalledTimes(1));
  expect(show.mock.calls[0][0]).toMatchObject({
    title: 'Quilvara',
    body: 'Gate B4',
    timeText: 'Now',
    slideOutTime: 4000,
    notificationData: event,
  });

  // A getter, hence the spy on "get". From here on the device shows messages itself: the list
  // grows, newest first, while the banner's count stays at one.
  vi.spyOn(push, 'isShownInFront', 'get').mockReturnValue(true);
  arrive({ ...message('news'), userInteraction: false });
  await vi.waitFor(() => expect(app.titles()).toEqual(['news', 'Quilvara']));
  expect(show).toHaveBeenCalledTimes(1);
});

test('a device that is full still shows a message, and nothing went wrong', async () => {
  const show = vi.fn();
  LocalNotificationRefHolder.setLocalNotificationRef({ show });
  // Set before the start, so any write fails from the beginning. The message is then held by the
  // store alone, and no error is shown to the traveller.
  vi.spyOn(localStorage, 'setItem').mockImplementation(() => {
    throw new Error('QuotaExceededError');
  });
  const app = await open();
  arrive({ ...message('news'), userInteraction: false });
  await vi.waitFor(() => expect(show).toHaveBeenCalled());
  expect(app.titles()).toEqual(['news']);
  expect(app.initial().mainInfoModalVisibility).toBe(false);
});

test('the list can be emptied, for good', async () => {
  const dismissAll = vi.spyOn(push, 'dismissAll');
  const app = await open();
  arrive({ ...message('news'), userInteraction: false });
  await vi.waitFor(() => expect(app.titles()).toEqual(['news']));
  app.store.dispatch(firebaseClearNotificationsFromDevice());
  await vi.waitFor(() => expect(dismissAll).toHaveBeenCalled());
  // Both must be empty: with the store alone emptied, the next start would load the messages
  // again.
  expect([app.titles(), stored()]).toEqual([[], []]);
  await vi.waitFor(() => expect(app.initial().loading).toBe(false));
});

test('the airline may tell this phone about a booking, as long as the traveller wants it', async () => {
  const token = vi.spyOn(push, 'token').mockResolvedValue('');
  const references = Object.values(airline.state().bookings).map(({ pnrReferenceId }) => pnrReferenceId);
  const registrations = () => airline.log('cmInsertFCMToken');
  const app = await open();
  // The app is a parameter, as the restarted one is asked too. Each position is another booking,
  // so a registration that is missing can't be put down to a repeated reference.
  const book = async (from: typeof app, position: number) => {
    from.store.dispatch({ type: actionTypes.FB_SEND_FCM_TOKEN, payload: references[position] });
    await from.store.settled();
  };

  app.store.dispatch(firebaseGetFCMToken());
  await book(app, 0);
  // The device has no token yet, so there is nothing to register.
  expect(registrations()).toEqual([]);

  token.mockResolvedValue('tok-1');
  app.store.dispatch(firebaseGetFCMToken());
  await vi.waitFor(() => expect(app.store.getState().firebase.fcmToken).toBe('tok-1'));
  await book(app, 0);
  await vi.waitFor(() => expect(airline.state().phones).toMatchObject([{ deviceToken: 'tok-1', language: 'en' }]));

  // The log counts the refused call as well, which makes two. The failure stays unseen by the
  // traveller.
  airline.next({ call: 'cmInsertFCMToken', status: 500 });
  await book(app, 1);
  await vi.waitFor(() => expect(registrations()).toHaveLength(2));
  expect(app.initial().mainInfoModalVisibility).toBe(false);

  app.store.dispatch(firebaseSetPushNotificationsEnabled(false));
  await book(app, 2);
  const restarted = await open();
  restarted.store.dispatch(firebaseGetFCMToken());
  // The restarted app has its token before it's asked. If the count then stays at two, it's the
  // stored setting that holds it back, not a missing token.
  await vi.waitFor(() => expect(restarted.store.getState().firebase.fcmToken).toBe('tok-1'));
  await book(restarted, 3);
  expect(registrations()).toHaveLength(2);
});
