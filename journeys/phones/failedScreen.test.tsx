import { expect, jest, test } from '@jest/globals';
import { screen } from '@testing-library/react-native';
import { findBooking, openHome, press, tapMessage, title } from './phone';

const mockFlight = { isOdd: false };
jest.mock('../../src/manage/overview/FlightRow', () => {
  const { createElement } = jest.requireActual<typeof import('react')>('react');
  const { FlightRow } = jest.requireActual<typeof import('../../src/manage/overview/FlightRow')>(
    '../../src/manage/overview/FlightRow',
  );
  return {
    FlightRow(props: Parameters<typeof FlightRow>[0]) {
      if (mockFlight.isOdd) throw new TypeError('An odd flight');
      return createElement(FlightRow, props);
    },
  };
});

test('a screen that fails to draw keeps its way back, can be tried again, and leaves the flow beneath as it was', async () => {
  // React tells the failure, too
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const log = jest.spyOn(console, 'warn').mockImplementation(() => {});
  const failure = 'Something went wrong! Please try again.';
  await openHome();
  mockFlight.isOdd = true;
  await findBooking('MNG111', 'LOPEZ');
  await screen.findByText(failure);
  expect(log).toHaveBeenCalledWith(expect.stringMatching(/^Not drawn: TypeError/));
  mockFlight.isOdd = false;
  await press('TRY AGAIN');
  await screen.findByText('MNG111');
  expect(screen.queryByText(failure)).toBeNull();

  mockFlight.isOdd = true;
  await tapMessage({ actionType: 'manage-booking', pnr: 'ALG333', surname: 'MARTIN' });
  await screen.findByText(failure);
  mockFlight.isOdd = false;
  await press('Back');
  await screen.findByLabelText('PNR NO *');
  await press('Back');
  await screen.findByText('MNG111');
  await title('MANAGE BOOKING');
  expect(screen.queryByText(failure)).toBeNull();
});
