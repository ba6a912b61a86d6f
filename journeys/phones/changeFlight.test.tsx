import { test } from '@jest/globals';
import { fireEvent } from '@testing-library/react-native';
import { airline, findBooking, native, openHome, press, title } from './phone';

test('a guest moves a flight to another day and pays the difference', async () => {
  await openHome();
  await findBooking('MNG111', 'LOPEZ');
  await press('CHANGE FLIGHT');
  await press(/^TUNIS/, 'radio');
  await press('CONTINUE');
  await press('DEPARTURE SELECT');
  await press('Saturday 8 June 2030');
  await press('DONE');
  await press('CONTINUE');
  await press(/^19:20 TUNIS/, 'radio');
  await press('CONTINUE');
  await title('FLIGHT CHANGE SUMMARY');
  await press('CONTINUE');
  await press('Yes');
  await title('PAYMENT');
  airline.pay('APPROVED');
  await fireEvent(native('RNCWebView')[0], 'message', { nativeEvent: { data: 'paymentResult' } });
  await title('CHANGE SUCCESS');
});
