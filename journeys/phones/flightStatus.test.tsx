import { test } from '@jest/globals';
import { screen } from '@testing-library/react-native';
import { openHome, press, title } from './phone';

test('a traveller sees that the flight to Paris is in the air', async () => {
  await openHome();
  await press('FLIGHT STATUS');
  await title('FLIGHT STATUS');
  await press('Filter');
  await press(/^TO/);
  await press(/^Paris/);
  await press('SEARCH');
  await press(/^13:40/);
  await screen.findByText('FLYING');
});
