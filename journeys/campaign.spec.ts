import { expectAccessible } from './accessible';
import { button, expect, test, title } from './journey';
import { openHome } from './openHome';

test('a picture on the home screen leads to the cheapest flight, and its calendar to another month', async ({
  page,
}) => {
  await openHome(page);
  // The last one, whose copy before the first is nobody's business
  await page.getByRole('button', { name: /^Algiers/ }).click();
  const dayShown = (day: string) => page.getByRole('button', { name: new RegExp(`^${day}`) });
  await expect(dayShown('Thu 09.05.30')).toBeVisible();

  await button(page, 'Calendar').click();
  await expect(page.getByRole('button', { name: /^Thu, 09 May Best price/ })).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Next month').click();
  await page.getByRole('button', { name: /^Mon, 03 Jun Best price/ }).click();
  await expect(dayShown('Mon 03.06.30')).toBeVisible();

  // There's no search form beneath
  await button(page, 'Back').last().click();
  await expect(button(page, 'BOOK A FLIGHT')).toBeVisible();
});

test('who thinks about a flight for too long begins anew, from home', async ({ page, airline }) => {
  await openHome(page);
  await page.getByRole('button', { name: /^Algiers/ }).click();
  await page.getByRole('button', { name: /^12:15 TUNIS/ }).click();
  await expect(title(page, 'FLIGHT REVIEW')).toBeVisible();

  airline.clock({ add: 3600 });
  await button(page, 'CONTINUE').click();
  await expect(page.getByText('Your session ended.')).toBeVisible();
  await button(page, 'Close').click();
  await button(page, 'BOOK A FLIGHT').click();
  await expect(button(page, 'TO SELECT')).toBeVisible();
  // Nothing of the errand before lies beneath
  await button(page, 'Back').last().click();
  await expect(button(page, 'BOOK A FLIGHT')).toBeVisible();
});
