import { expect, test } from '@jest/globals';
import { screen, waitFor } from '@testing-library/react-native';
import { airline, findBooking, openHome, press, title, type } from './phone';

test('a guest finds a booking, and sees what is booked for everybody', async () => {
  await openHome();
  await findBooking('AB12C3', 'MARTIN');
  expect(await screen.findByText(/20\.05\.2030 \u2011 18:00\. /)).toBeOnTheScreen();
  const tiles = ['BUY SERVICE+', 'CANCEL FLIGHT', 'PURCHASE RESERVATION'];
  for (const name of tiles) expect(screen.getByRole('button', { name })).toBeOnTheScreen();
  expect(screen.getAllByRole('button', { name: /^[A-Z +-]+$/ })).toHaveLength(tiles.length);
  await press('Back');

  await type('PNR NO *', 'MNG111');
  await type('SURNAME *', 'LOPEZ');
  await press('SEARCH');
  await press('Booking Details');
  await title('BOOKING DETAILS');
  expect(screen.getAllByText('CARLOS LOPEZ')).toHaveLength(2);
  expect(screen.getAllByText('BUSINESS LOUNGE')).toHaveLength(2);
  await press('Back');

  // Check-in takes services off the booking that aren't paid for
  await press('CHECK-IN');
  await title('ONLINE CHECK-IN');
  airline.clearLog();
  await press('Back');
  await waitFor(() => expect(airline.log('getManageBooking')).toHaveLength(1));

  // Even where it then fails
  await press('Back');
  await type('PNR NO *', 'OWE222');
  await type('SURNAME *', 'DOE');
  await press('SEARCH');
  airline.next({ call: 'getCheckinAvailableFlights', status: 500 });
  await press('CHECK-IN');
  await press('Close');
  await press('Booking Details');
  await title('BOOKING DETAILS');
  await waitFor(() => expect(screen.queryAllByText(/SEAT: 12A/)).toEqual([]));
});
