import { expect, test } from '@jest/globals';
import { screen } from '@testing-library/react-native';
import { airline, findBooking, openHome, press, tapMessage, title } from './phone';

test('a Yes is for its own booking, though a message is tapped in the same moment', async () => {
  await openHome();
  await findBooking('MNG111', 'LOPEZ');
  await press('CANCEL FLIGHT');
  await press('CONTINUE');
  await press('Yes');
  await tapMessage({ actionType: 'manage-booking', pnr: 'AB12C3', surname: 'MARTIN' });
  await screen.findByText('AB12C3');
  const { MNG111, AB12C3 } = airline.state().bookings;
  expect([MNG111.status, AB12C3.status]).toEqual(['CANCELLED', 'RESERVED']);
  await press('Back');
  await screen.findByLabelText('PNR NO *');
  await press('Back');
  await title('CANCELLATION SUCCESS');
});
