/** @vitest-environment happy-dom */
import { expect, test, vi } from 'vitest';
import type { PricedCampaign, UnpricedCampaign } from '../app/initialSlice';
import { enTranslations } from '../texts/enTranslations';
import { setI18nConfig } from '../texts/localization';
import { mountForTest, press } from '../ui/mountForTest';
import { BestPriceItem } from './BestPriceItem';

test('a destination with a price leads to its flights, one without says only its name', () => {
  setI18nConfig('en', JSON.stringify(enTranslations));
  const onItemPress = vi.fn();
  const rome: PricedCampaign = {
    id: '3',
    country: 'Italy',
    from: 'TUN',
    to: 'FCO',
    title: 'Rome',
    image: 'https://pages.example/rome.jpg',
    depStartDate: '06.05.2030',
    lowestPrice: { value: 1280.5, currency: { code: 'TND' } },
  };
  const { draw } = mountForTest(<BestPriceItem item={rome} isBestPriceActive onItemPress={onItemPress} />);
  press('RomeStarting fromTND1280.5');
  expect(onItemPress.mock.calls).toEqual([[rome]]);

  const tunis: UnpricedCampaign = { id: 0, country: '', from: 'TUN', title: 'Tunis', image: 'img_tunis' };
  draw(<BestPriceItem item={tunis} isBestPriceActive={false} onItemPress={onItemPress} />);
  press('Tunis');
  expect(onItemPress).toHaveBeenCalledOnce();
});
