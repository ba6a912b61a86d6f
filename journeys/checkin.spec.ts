import { button, expect, test, title } from './journey';
import { openHome } from './openHome';

test('a traveller takes a seat, checks in, and boards without a network', async ({ page, airline }) => {
  // A payment, two starts
  test.slow();
  await openHome(page);
  await button(page, 'ONLINE CHECK-IN').click();
  await page.getByRole('textbox', { name: 'PNR NO *' }).fill('adt555');
  await page.getByRole('textbox', { name: 'SURNAME *' }).fill('Lopez');
  await button(page, 'SEARCH').click();
  await page.getByRole('button', { name: /QV-401/ }).click();
  await button(page, 'CONTINUE').click();
  for (const name of [/^Maria/, /^Rosa/]) await page.getByRole('checkbox', { name }).click();
  await button(page, 'CONTINUE').last().click();
  await page.getByRole('checkbox', { name: /Dangerous Goods/ }).click();
  await button(page, 'CONTINUE').last().click();

  await page.getByRole('button', { name: /20A/ }).click();
  await page.getByRole('button', { name: 'CHANGE' }).last().click();
  await button(page, 'DONE').click();
  await button(page, 'CONTINUE').last().click();
  await expect(title(page, 'FLIGHT SUMMARY')).toBeVisible();
  await expect(page.getByRole('button', { name: /^TOTAL 9.5/ }).last()).toBeVisible();
  await button(page, 'CONTINUE').last().click();
  await button(page, 'Yes').click();
  await page.frameLocator('iframe').getByRole('button', { name: 'Pay' }).click();

  await expect(page.getByText(/completed successfully/)).toBeVisible();
  await button(page, 'Maria Lopez').click();
  await expect(page.getByText(/not available for children/)).toBeVisible();
  await button(page, 'OK').click();
  await button(page, 'Rosa Lopez').click();
  const barcode = page.getByRole('img', { name: 'Barcode of the boarding pass' });
  await expect(barcode).toBeVisible();
  await button(page, 'GO TO HOME PAGE').click();
  await expect(button(page, 'My boarding passes')).toBeVisible();

  // The next morning, at the gate
  await page.route(/\/(pax-gateway|web\/api)\//, (route) => route.abort());
  airline.clearLog();
  await page.reload();
  await button(page, 'NOT NOW').click();
  await button(page, 'My boarding passes').click();
  await button(page, 'Rosa Lopez 20A').click();
  await expect(barcode).toBeVisible();
  await expect.poll(() => barcode.evaluate((picture: HTMLImageElement) => picture.naturalWidth)).toBeGreaterThan(100);
  expect(airline.log()).toEqual([]);
});
