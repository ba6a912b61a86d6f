/** @vitest-environment happy-dom */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, type ComponentProps, useEffect, useImperativeHandle } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import type { BackCamera } from '../platform/BackCamera';
import { mountForTest, press } from '../ui/mountForTest';
import { PhotoCaptureScreen } from './PhotoCaptureScreen';

/**
 * Hoisted because vi.mock factories run ahead of the imports and need this object. The client size
 * must also be in place before styleUtils is loaded: PhotoCaptureScreen computes its frame on
 * import, here 1.5 × 400 by 1.5 × 800, which is 600 by 1200.
 */
const device = vi.hoisted(() => {
  Object.defineProperties(document.documentElement, { clientWidth: { value: 400 }, clientHeight: { value: 800 } });
  return {
    photo: { uri: 'photo', width: 3000, height: 4000 },
    wasAllowed: true,
    allows: true,
    kept: [] as string[],
    removed: [] as string[],
  };
});
vi.mock('../platform/BackCamera', () => ({
  BackCamera: ({ ref, onReady }: ComponentProps<typeof BackCamera>) => {
    // device.photo is read when the photo is taken, not on mounting, so a test may still change it
    // after beforeEach has mounted the screen.
    useImperativeHandle(ref, () => ({ takePhoto: async () => device.photo }));
    useEffect(onReady);
    return null;
  },
}));
vi.mock('../platform/gallery', () => ({
  gallery: {
    // Permission held and permission granted on request are separate switches, so a case can
    // refuse the first and allow the second.
    permission: async () => ({ granted: device.wasAllowed }),
    request: async () => ({ granted: device.allows }),
    save: async (uri: string) => device.kept.push(uri),
  },
}));
vi.mock('../platform/files', () => ({ files: { remove: async (uri: string) => device.removed.push(uri) } }));
vi.mock('expo-image-manipulator', () => ({
  SaveFormat: {},
  ImageManipulator: {
    // Writes the requested width into the copy's uri, which lets the expectations check the
    // scaling without a real image.
    manipulate: (uri: string) => ({
      resize: ({ width }: { width: number }) => ({
        renderAsync: async () => ({ saveAsync: async () => ({ uri: `${uri}, ${width} wide` }) }),
      }),
    }),
  },
}));

const Stack = createNativeStackNavigator<{ Photo: undefined }>();

beforeEach(() => {
  mountForTest(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Photo" component={PhotoCaptureScreen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
});

// The 3000 by 4000 photo shrinks by the smaller of 600/3000 and 1200/4000, so by 0.2, to 600 wide.
// The small one would have to grow to fill the frame and stays at 300. In the last case nothing is
// kept, yet the photo already taken is still removed.
test.each([
  ['with a copy that fits into one and a half screens', {}, ['photo', 'photo, 600 wide']],
  [
    'with a copy no larger than itself',
    { photo: { uri: 'small', width: 300, height: 200 } },
    ['small', 'small, 300 wide'],
  ],
  ['once the traveller allows it', { wasAllowed: false }, ['photo', 'photo, 600 wide']],
  ['not without permission', { wasAllowed: false, allows: false }, []],
])('a photo is kept %s', async (_, circumstances, kept) => {
  // The cases share one device object, so its usual values are set aside here and put back at the
  // end.
  const usual = { ...device };
  Object.assign(device, circumstances, { kept: [], removed: [] });
  press('Take a photo');
  // The mocks resolve without timers, so one timer turn is enough for the whole chain of taking,
  // saving and removing to finish.
  await act(() => new Promise((done) => setTimeout(done)));
  expect(device.kept).toEqual(kept);
  // Nothing stays in the app's own cache
  expect(device.removed).toEqual(kept.length ? kept : ['photo']);
  Object.assign(device, usual);
});
