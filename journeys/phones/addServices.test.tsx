import { test } from '@jest/globals';
import { fireEvent } from '@testing-library/react-native';
import { airline, native, openHome, press, title, type } from './phone';

test('a guest buys a seat for a booking that is paid', async () => {
  await openHome();
  await press('MANAGE BOOKING');
  await type('PNR NO *', 'MNG111');
  await type('SURNAME *', 'LOPEZ');
  await press('SEARCH');
  await press('BUY SERVICE+');
  await press(/^CHOOSE SEATS/);
  await press(/^ADD, CHOOSE SEATS: Tunis/);
  await press(/^Seat 10A/);
  await press(/^CHOOSE CARLOS/);
  await press('DONE');
  await press('Back');
  await title('ADDITIONAL SERVICES');
  await press('CONTINUE');
  await title('FLIGHT SUMMARY');
  await press('CONTINUE');
  await title('PAYMENT');
  airline.pay('APPROVED');
  await fireEvent(native('RNCWebView')[0], 'message', { nativeEvent: { data: 'paymentResult' } });
  await title('SERVICES ARE ADDED');
});
