import { expectAccessible } from './accessible';
import { button, expect, test } from './journey';
import { openHome } from './openHome';

test('every row of the menu leads somewhere, and back home', async ({ page }) => {
  await openHome(page);
  await expectAccessible(page);
  const rows = {
    'LOG IN': 'MEMBER LOGIN',
    TIMETABLE: 'TIMETABLE',
    'POINTS OF SALES': 'POINT OF SALE',
    'CUSTOMER ASSISTANCE': 'HELP',
    'CONTACT US': 'CONTACT US',
    SETTINGS: 'SETTINGS',
    'Privacy Policy': 'PRIVACY POLICY',
  };
  // A thumb in a hurry presses twice, and must not hit what opens under it
  for (const [row, title] of Object.entries(rows)) {
    await button(page, 'Menu').dblclick();
    await button(page, row)
      .or(page.getByRole('link', { name: row }))
      .dblclick();
    await expect(page.getByRole('heading', { name: title })).toBeVisible();
    await expectAccessible(page);
    await button(page, 'Back').dblclick();
    await expect(page.getByRole('heading', { name: title })).toBeHidden();
  }
  await button(page, 'Menu').click();
  await expectAccessible(page);
  await button(page, 'HOME').click();
  await expect(button(page, 'HOME')).toBeHidden();
  await button(page, 'BOOK A FLIGHT').click();
  await expect(page.getByRole('heading', { name: 'FLIGHT SEARCH' })).toBeVisible();
});

test('what was chosen in the settings holds when the app starts again', async ({ page }) => {
  await openHome(page);
  const openSettings = async () => {
    await button(page, 'Menu').click();
    await button(page, 'SETTINGS').click();
  };
  await openSettings();
  await button(page, 'Currency TND').dblclick();
  await page.getByRole('radio', { name: 'EUR' }).click();
  await button(page, 'Usual airport TUNIS').click();
  await page.getByRole('button', { name: /^Monastir/ }).click();
  await page.getByRole('switch', { name: 'Notifications' }).click();

  await page.reload();
  await button(page, 'NOT NOW').click();
  await openSettings();
  await expect(button(page, 'Currency EUR')).toBeVisible();
  await expect(button(page, 'Usual airport MONASTIR')).toBeVisible();
  await expect(page.getByRole('switch', { name: 'Notifications' })).not.toBeChecked();
});

test("the browser's back button closes the menu and leaves screens, but never the app", async ({ page }) => {
  await openHome(page);
  await button(page, 'BOOK A FLIGHT').click();
  await expect(page.getByRole('heading', { name: 'FLIGHT SEARCH' })).toBeVisible();
  await page.goBack();
  await button(page, 'Menu').click();
  await expect(button(page, 'HOME')).toBeVisible();
  await page.goBack();
  await expect(button(page, 'HOME')).toBeHidden();
  await page.goBack();
  await expect(button(page, 'BOOK A FLIGHT')).toBeVisible();
});

test('a screen that a browser without a network cannot load has a way back, and comes by itself later', async ({
  page,
}) => {
  await openHome(page);
  await page.context().setOffline(true);
  await button(page, 'SERVICES+').click();
  await expect(page.getByText('Please check your internet connection.')).toBeVisible();
  await button(page, 'Back').click();
  await button(page, 'SERVICES+').click();
  await page.goBack();
  await button(page, 'SERVICES+').click();
  await page.context().setOffline(false);
  await expect(button(page, 'TAXI')).toBeVisible();
  await expectAccessible(page);
});
