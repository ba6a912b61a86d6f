import { test } from '@jest/globals';
import { screen } from '@testing-library/react-native';
import { openHome, press, title, type } from './phone';

test('a member signs in, keeps a picture of the digital card and finds their tickets', async () => {
  await openHome();
  await press('TOLVIN PROGRAM');
  await type('MEMBERSHIP NUMBER / E-MAIL *', '1000234567');
  await type('PASSWORD *', '1234');
  await press('LOG IN');
  await press('View Digital Card');
  await press('SAVE');
  await screen.findByText('Image saved successfully!');
  await press('Close');
  await press('Back');
  await press(/^MY TICKETS/);
  await title('MY TICKETS');
  await screen.findByText('MAY 31, 2030 - 07:10');
});
