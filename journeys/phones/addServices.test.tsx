import { test } from '@jest/globals';
import { fireEvent } from '@testing-library/react-native';
import { airline, findBooking, native, openHome, press, title } from './phone';

test('a guest buys a seat for a booking that is paid', async () => {
  await openHome();
  await findBooking('MNG111', 'LOPEZ');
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
