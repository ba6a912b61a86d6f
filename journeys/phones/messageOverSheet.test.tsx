import { expect, test } from '@jest/globals';
import { screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { findBooking, native, openHome, press, tapMessage, title } from './phone';

/** Those that the system shows above all screens, also above a flow that has opened since */
const sheets = () => native('RNSModalScreen');

test('a message’s errand never opens under a sheet, and leads back to the screen beneath', async () => {
  const onIphone = Platform.OS === 'ios' ? 1 : 0;
  await openHome();
  await findBooking('MNG111', 'LOPEZ');
  await press('BUY SERVICE+');
  await press(/^CHOOSE SEATS/);
  await press(/^ADD, CHOOSE SEATS: Tunis/);
  await press(/^Seat 10A/);
  await screen.findByRole('button', { name: /^CHOOSE CARLOS/ });
  expect(sheets()).toHaveLength(onIphone);

  await tapMessage({ actionType: 'manage-booking', pnr: 'AB12C3', surname: 'MARTIN' });
  await screen.findByText('AB12C3');
  expect(sheets()).toHaveLength(0);
  await press('Back');
  await screen.findByLabelText('PNR NO *');
  await press('Back');
  // An Android phone keeps it where it was
  if (!onIphone) await press('DONE');
  await title('CHOOSE SEATS');
});
