import { expect, jest, test } from '@jest/globals';
import { screen } from '@testing-library/react-native';
import { airline, findBooking, openHome, press, tapMessage, title, type } from './phone';

test('a screen that fails to draw leaves a way back, and the flow beneath it as it was', async () => {
  // React tells the failure, too
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const log = jest.spyOn(console, 'warn').mockImplementation(() => {});
  const failure = 'Something went wrong! Please try again.';
  const unreadable = { call: 'getManageBooking', patch: { ticketTimeLimit: 1 } } as const;
  await openHome();
  airline.next(unreadable);
  await findBooking('MNG111', 'LOPEZ');
  await screen.findByText(failure);
  expect(log).toHaveBeenCalledWith(expect.stringMatching(/^Not drawn: TypeError/));
  await press('Back');
  await type('PNR NO *', 'MNG111');
  await type('SURNAME *', 'LOPEZ');
  await press('SEARCH');
  await screen.findByText('MNG111');

  airline.next(unreadable);
  await tapMessage({ actionType: 'manage-booking', pnr: 'ALG333', surname: 'MARTIN' });
  await screen.findByText(failure);
  await press('Back');
  await title('MANAGE BOOKING');
  await press('Back');
  await screen.findByText('MNG111');
  expect(screen.queryByText(failure)).toBeNull();
});
