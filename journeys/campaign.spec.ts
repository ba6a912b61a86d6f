import { button, expect, test } from './journey';
import { openHome } from './openHome';

test('a picture on the home screen leads to the cheapest flight, and its calendar to another month', async ({
  page,
}) => {
  await openHome(page);
  // The last one's copy before the first: the pictures are still turning when the flights come
  await page
    .getByRole('button', { name: /^Algiers/ })
    .first()
    .click();
  const dayShown = (day: string) => page.getByRole('button', { name: new RegExp(`^${day}`) });
  await expect(dayShown('Thu 09.05.30')).toBeVisible();

  await button(page, 'Calendar').click();
  await expect(page.getByRole('button', { name: /^Thu, 09 May Best price/ })).toBeVisible();
  await button(page, 'Next month').click();
  await page.getByRole('button', { name: /^Mon, 03 Jun Best price/ }).click();
  await expect(dayShown('Mon 03.06.30')).toBeVisible();

  // There's no search form beneath
  await button(page, 'Back').last().click();
  await expect(button(page, 'BOOK A FLIGHT')).toBeVisible();
});
