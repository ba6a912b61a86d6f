import { expect, jest, test } from '@jest/globals';
import { waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { openHome, press, pressInMenu, title, type } from './phone';

test('a traveller finds an office by its name and calls it', async () => {
  await openHome();
  await pressInMenu('POINTS OF SALES');
  await title('POINT OF SALE');
  await type('SEARCH', 'airport');
  await press(/^TUNIS, TUNISIA/);
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await press('CALL US');
  await waitFor(() => expect(open).toHaveBeenCalledWith('tel:+21671000101'));
});
