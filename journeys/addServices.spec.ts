import { expectAccessible } from './accessible';
import { button, expect, test, title } from './journey';
import { openHome } from './openHome';

test('a traveller buys a seat for a booking that is paid', async ({ page, airline }) => {
  const press = (name: RegExp) => page.getByRole('button', { name }).last().click();
  await openHome(page);
  await button(page, 'MANAGE BOOKING').click();
  await page.getByRole('textbox', { name: 'PNR NO *' }).fill('MNG111');
  await page.getByRole('textbox', { name: 'SURNAME *' }).fill('LOPEZ');
  await button(page, 'SEARCH').click();
  await button(page, 'BUY SERVICE+').click();
  await button(page, 'CONTINUE').click();
  await expect(page.getByText("You don't have anything to purchase.")).toBeVisible();
  await button(page, 'Close').click();

  await press(/^CHOOSE SEATS/);
  await press(/^ADD, CHOOSE SEATS: Tunis/);
  await press(/^Seat 14C/);
  await press(/^CHOOSE CARLOS/);
  await button(page, 'DONE').click();
  await button(page, 'Back').last().click();
  await expect(button(page, 'TOTAL 12.0 EUR')).toBeVisible();
  await button(page, 'CONTINUE').last().click();
  await expect(title(page, 'FLIGHT SUMMARY')).toBeVisible();
  const pay = page.frameLocator('iframe');
  for (const answer of ['Decline', 'Pay']) {
    await button(page, 'CONTINUE').last().dblclick();
    await pay.getByRole('button', { name: answer }).click();
  }
  await expect(title(page, 'SERVICES ARE ADDED')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'GO TO HOME PAGE').click();
  await expect(button(page, 'BOOK A FLIGHT')).toBeVisible();

  expect(airline.state().payments.map(({ status, amount }) => [status, amount])).toEqual([
    ['DECLINED', 12],
    ['APPROVED', 12],
  ]);
  const services = Object.values(airline.state().bookings.MNG111.specialRequests ?? {}).flat();
  expect(services).toContainEqual(expect.objectContaining({ selectedValue: '14C', needPayment: false }));
});
