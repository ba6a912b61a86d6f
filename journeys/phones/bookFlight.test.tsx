import { expect, test } from '@jest/globals';
import { fireEvent, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { airline, native, openHome, press, title, type } from './phone';

test('a guest books a flight and pays', async () => {
  await openHome();
  await press('BOOK A FLIGHT');
  await press('ONE WAY', 'radio');
  await press('TO SELECT');
  await press(/^Paris/);
  await press('DEPARTURE SELECT');
  await press('Monday 20 May 2030');
  await press('DONE');
  await press('SEARCH');
  await press(/^19:20 TUNIS/);
  expect(screen.queryByText(/^Something went wrong/)).toBeNull();
  await press('BUNDLE DETAILS', 'link');
  await title('BUNDLE DETAILS');
  // An ordinary page would open beneath the iPhone's sheet with the bundles
  expect(native('RNSModalScreen')).toHaveLength(Platform.OS === 'ios' ? 2 : 0);
  await press('Back');
  await press('SELECT');
  await press('CONTINUE');

  await press('Mr.', 'radio');
  await type('GIVEN NAME *', 'KARIM');
  await type('SURNAME *', 'MAALOUF');
  await press(/^DATE OF BIRTH/);
  if (Platform.OS === 'ios') {
    const turned = { nativeEvent: { timestamp: Date.parse('1988-08-12T12:00') } };
    await fireEvent(await screen.findByLabelText('DATE OF BIRTH'), 'change', turned);
    await press('Confirm');
  }
  await press('DONE');
  await press('CONTINUE');

  await press(/^COUNTRY OF RESIDENCE/);
  await press(/^Tunisia/);
  await type('E-MAIL *', 'karim@example.org');
  await press(/privacy/, 'checkbox');
  await type('PHONE NUMBER *', '20123456');
  await press('CONTINUE');
  await title('ADDITIONAL SERVICES');
  await press('CONTINUE');
  await title('FLIGHTS SUMMARY');
  await press('CONTINUE');
  await title('PAYMENT');
  airline.pay('APPROVED');
  await fireEvent(native('RNCWebView')[0], 'message', { nativeEvent: { data: 'paymentResult' } });
  await title('PAYMENT SUCCESS');
});
