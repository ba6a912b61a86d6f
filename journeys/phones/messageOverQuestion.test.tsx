import { expect, test } from '@jest/globals';
import { screen, waitFor } from '@testing-library/react-native';
import { airline, findBooking, openHome, press, tapMessage, title } from './phone';

test('a message’s booking is neither asked about nor cancelled in the place of the one beneath', async () => {
  await openHome();
  await findBooking('MNG111', 'LOPEZ');
  await press('CANCEL FLIGHT');
  await press('CONTINUE');
  const question = /want to cancel the booking/;
  await screen.findByText(question);
  await tapMessage({ actionType: 'manage-booking', pnr: 'AB12C3', surname: 'MARTIN' });
  await screen.findByText('AB12C3');
  await press('CANCEL FLIGHT');
  await title('CANCEL BOOKING');
  await waitFor(() => expect(screen.queryByText(question)).toBeNull());

  await press('Back');
  await screen.findByText('AB12C3');
  await press('Back');
  await screen.findByLabelText('PNR NO *');
  await press('Back');
  await screen.findByText(question);
  await press('Yes');
  await title('CANCELLATION SUCCESS');
  const firstFound = { 'x-conversation-token': 'c1' };
  expect(airline.log('cancelBooking').at(-1)).toMatchObject({ headers: firstFound, body: { purpose: 'PERSIST' } });
});
