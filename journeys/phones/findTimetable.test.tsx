import { test } from '@jest/globals';
import { screen } from '@testing-library/react-native';
import { openHome, press, pressInMenu } from './phone';

test('a traveller looks up what flies there and back', async () => {
  await openHome();
  await pressInMenu('TIMETABLE');
  await press('TO SELECT');
  await press(/^Paris/);
  await press('DEPARTURE SELECT');
  await press('Monday 20 May 2030');
  await press('Saturday 25 May 2030');
  await press('DONE');
  await press('SEARCH NOW');
  await screen.findByText('QV401');
  await press('RETURN', 'radio');
  await screen.findByText('QV402');
});
