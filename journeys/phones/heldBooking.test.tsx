import { expect, test } from '@jest/globals';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { airline, findBooking, native, openHome, press, title } from './phone';

test('a guest pays a booking that was held, and cancels it after all', async () => {
  await openHome();
  await findBooking('AB12C3', 'MARTIN');
  await press('PURCHASE RESERVATION');
  await title('PAYMENT');
  // The phone ends the bank's page, and nobody has paid on it yet
  const ended = Platform.OS === 'android' ? 'renderProcessGone' : 'contentProcessDidTerminate';
  await fireEvent(native('RNCWebView')[0], ended, { nativeEvent: {} });
  expect(native('RNCWebView')).toHaveLength(0);
  await waitFor(() => expect(native('RNCWebView')).toHaveLength(1));
  airline.pay('APPROVED');
  await fireEvent(native('RNCWebView')[0], 'message', { nativeEvent: { data: 'paymentResult' } });
  await title('PAYMENT SUCCESS');
  await press('GO TO HOME PAGE');

  await press('SERVICES+');
  await press('SEAT SELECTION');
  await press('CANCEL FLIGHT');
  await title('CANCEL BOOKING');
  await press('CONTINUE');
  await press('Yes');
  await title('CANCELLATION SUCCESS');
  await press('GO TO HOME PAGE');
  expect(await screen.findByRole('button', { name: 'MANAGE BOOKING' })).toBeOnTheScreen();
});
