import { expect, jest, test } from '@jest/globals';
import { act, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import type { BackCamera } from '../../src/platform/BackCamera';
import { airline, openHome, press, tapMessage, type } from './phone';

const mockPhoto = { uri: 'file:///document.jpg', width: 1080, height: 720 };
const mockReading = Promise.withResolvers<string>();
jest.mock('../../src/platform/BackCamera', () => {
  const { useEffect, useImperativeHandle } = jest.requireActual<typeof import('react')>('react');
  return {
    BackCamera({ ref, onReady }: ComponentProps<typeof BackCamera>) {
      useImperativeHandle(ref, () => ({ takePhoto: async () => mockPhoto }));
      useEffect(onReady, []);
      return null;
    },
  };
});
jest.mock('../../src/platform/scaledCopy', () => ({ scaledCopy: async () => mockPhoto }));
jest.mock('../../src/platform/files', () => ({
  ...jest.requireActual<object>('../../src/platform/files'),
  upload: () => mockReading.promise,
}));

test('a message waits for a document that is being read', async () => {
  await openHome();
  await press('ONLINE CHECK-IN');
  await type('PNR NO *', 'ALG333');
  await type('SURNAME *', 'MARTIN');
  await press('SEARCH');
  await press(/QV-701/, 'radio');
  await press('CONTINUE');
  await press(/^Paul/, 'checkbox');
  await press('Close');
  await press('SCAN DOC');
  await press('Take a photo');
  await screen.findByRole('progressbar');
  await tapMessage({ actionType: 'manage-booking', pnr: 'AB12C3', surname: 'MARTIN' });
  // Long enough for another errand to open
  await act(() => new Promise((done) => setTimeout(done, 1500)));
  await screen.findByRole('progressbar');
  expect(airline.log('getManageBooking')).toEqual([]);
  mockReading.resolve('{}');
  await screen.findByText('AB12C3');
  expect(screen.queryByRole('progressbar')).toBeNull();
});
