import { beforeEach, expect, test, vi } from 'vitest';
import type { PushEvent, PushMessage } from './push';

// As the device's package hands messages over, on each system
const device = {
  arrive: (_notification: object) => {},
  tap: (_response: object) => {},
  wake: async (_task: { data: object }) => {},
  opening: null as object | null,
  shown: [] as object[],
};
vi.mock('expo-notifications', () => ({
  AndroidImportance: { HIGH: 4 },
  addNotificationReceivedListener: (listener: typeof device.arrive) => {
    device.arrive = listener;
  },
  addNotificationResponseReceivedListener: (listener: typeof device.tap) => {
    device.tap = listener;
  },
  clearLastNotificationResponse: () => {
    device.opening = null;
  },
  getLastNotificationResponse: () => device.opening,
  getPresentedNotificationsAsync: async () => device.shown,
  registerTaskAsync: async () => null,
  setNotificationChannelAsync: async () => null,
  setNotificationHandler: () => {},
}));
vi.mock('expo-task-manager', () => ({
  defineTask: (_name: string, task: typeof device.wake) => {
    device.wake = task;
  },
}));
const system = vi.hoisted(() => ({ OS: 'ios', currentState: 'active' }));
vi.mock('react-native', () => ({ Platform: system, AppState: system }));

beforeEach(() => {
  vi.resetModules();
  device.opening = null;
});

const notification = (content: object, trigger: object | null, date = 0) => ({
  date,
  request: { identifier: 'm1', content: { title: null, body: null, ...content }, trigger },
});

async function listenOn(OS: 'ios' | 'android') {
  system.OS = OS;
  const { push } = await import('./push.native');
  const events: PushEvent[] = [];
  push.listen((event) => events.push(event));
  return { push, events };
}

test('an iPhone’s messages bring the sender’s data and picture', async () => {
  const payload = { aps: { alert: {} }, pnr: 'AB12CD', days: 3, fcm_options: { image: 'https://a/1' } };
  const sent = notification({ title: 'Gate', body: 'B4', data: undefined }, { type: 'push', payload });
  device.opening = { notification: sent };
  const { events } = await listenOn('ios');
  device.arrive(sent);
  const message = { identifier: 'm1', title: 'Gate', message: 'B4', bigPictureUrl: 'https://a/1', time: 0 };
  const data = { pnr: 'AB12CD', days: '3' };
  expect(events).toEqual([
    { ...message, data, userInteraction: true },
    { ...message, data, userInteraction: false },
  ]);
  // A restart opens it again, as long as it hasn't led anywhere
  const restarted = await listenOn('ios');
  expect(restarted.events).toHaveLength(1);
  restarted.push.followed();
  expect((await listenOn('ios')).events).toEqual([]);
});

test('Android’s messages come in front, from behind, by a tap and from the tray', async () => {
  const data = { title: 'Gate', message: 'B4' };
  const { push, events } = await listenOn('android');
  const remoteMessage = { data, notification: { imageUrl: 'https://a/1' } };
  device.arrive(notification({ title: 'Gate', data }, { type: 'push', remoteMessage }));
  // Android names the message of a tap among its data
  const extras = { ...data, 'google.message_id': 'm1' };
  device.tap({ notification: notification({ title: 'Gate', data: extras }, { type: 'push', channelId: null }) });
  expect(events).toEqual([
    { identifier: 'm1', title: 'Gate', data, bigPictureUrl: 'https://a/1', time: 0, userInteraction: false },
    { identifier: 'm1', title: 'Gate', data: extras, time: 0, userInteraction: true },
  ]);

  const recorded: PushMessage[] = [];
  await push.register(async (message) => {
    recorded.push(message);
  });
  const asleep = { data: { messageId: 'm2', notification: null, data: { ...data, dataString: null } } };
  await device.wake(asleep);
  system.currentState = 'background';
  await device.wake(asleep);
  await device.wake({ data: { actionIdentifier: 'reply', notification: {} } });
  expect(recorded).toEqual([{ identifier: 'm2', message: 'B4', data }]);

  const own = { 'android.title': 'Delay' };
  device.shown = [notification({ title: 'Later' }, null, 2), notification({ title: 'Delay', data: own }, null, 1)];
  expect(await push.delivered()).toEqual([
    { identifier: 'm1', title: 'Delay', data: {}, time: 1 },
    { identifier: 'm1', title: 'Later', data: {}, time: 2 },
  ]);
});
