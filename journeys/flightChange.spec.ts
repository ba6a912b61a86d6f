import { expectAccessible } from './accessible';
import { button, expect, test, title } from './journey';
import { openHome } from './openHome';

test('a traveller moves a flight to another day and pays the difference', async ({ page, airline }) => {
  await openHome(page);
  await button(page, 'MANAGE BOOKING').click();
  await page.getByRole('textbox', { name: 'PNR NO *' }).fill('mng111');
  await page.getByRole('textbox', { name: 'SURNAME *' }).fill('Lopez');
  await button(page, 'SEARCH').click();
  await expect(button(page, 'CHANGE FLIGHT')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'CHANGE FLIGHT').click();
  await page.getByRole('radio', { name: /^TUNIS/ }).click();
  await expectAccessible(page);
  await button(page, 'CONTINUE').click();
  await button(page, 'DEPARTURE SELECT').click();
  await button(page, 'Saturday 8 June 2030').click();
  await button(page, 'DONE').click();
  await button(page, 'CONTINUE').last().click();
  await page.getByRole('radio', { name: /^19:20 TUNIS/ }).click();
  await expectAccessible(page);
  await button(page, 'CONTINUE').last().click();

  await expect(title(page, 'FLIGHT CHANGE SUMMARY')).toBeVisible();
  await expect(page.getByText('Jun 08.06.30 19:20')).toBeVisible();
  await expect(page.getByText('35.5 EUR')).toBeVisible();
  await expectAccessible(page);
  const pay = page.frameLocator('iframe');
  for (const answer of ['Decline', 'Pay']) {
    await button(page, 'CONTINUE').last().click();
    await button(page, 'Yes').click();
    await pay.getByRole('button', { name: answer }).click();
  }
  await expect(title(page, 'CHANGE SUCCESS')).toBeVisible();
  await expectAccessible(page);
  await expect(page.getByText('Jun 08, 2030 - 19:20')).toBeVisible();
  expect(airline.state().payments.map(({ status }) => status)).toEqual(['DECLINED', 'APPROVED']);

  await button(page, 'GO TO HOME PAGE').click();
  await button(page, 'SERVICES+').click();
  await button(page, 'SEAT SELECTION').click();
  await expect(title(page, 'MANAGE BOOKING')).toBeVisible();
  await expect(page.getByText('Jun 08.06.30 19:20')).toBeVisible();
});
