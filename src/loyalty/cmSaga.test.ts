import { expect, test, vi } from 'vitest';

test('a member’s phone is tied to their profile, and untied, where the airline has a place for that', async () => {
  vi.stubEnv('EXPO_PUBLIC_DEVICE_DEACTIVATION_ADDRESS', 'https://profiles.example/untie');
  const sent = vi.fn(async (..._request: Parameters<typeof fetch>) => new Response('{}'));
  vi.stubGlobal('fetch', sent);
  // The settings read the environment when they're loaded
  const { testStore } = await import('../store/testStore');
  const store = testStore();
  store.dispatch({ type: 'FB_SET_FCM_TOKEN', payload: 'push-1' });
  store.dispatch({ type: 'CM_INSERT_FCM_TOKEN' });
  store.dispatch({ type: 'CM_INACTIVATE_PROFILE_DEVICE' });
  await store.settled();
  expect(sent.mock.calls.map(([address, request]) => [address, JSON.parse(String(request?.body))])).toEqual([
    [
      'https://profiles.example/untie',
      { accessToken: expect.any(String), clientIp: '127.0.0.1', loyaltyId: '', deviceToken: 'push-1' },
    ],
  ]);
  expect(store.getState().initial.mainInfoModalText).toBe('');
});
