import { expectAccessible } from './accessible';
import { bookFlights } from './bookFlights';
import { fillPhone, leaveServices } from './fillForms';
import { button, expect, test, title } from './journey';
import { openHome } from './openHome';

test('a traveller joins, signs in by e-mail, gives another phone number and leaves', async ({ page, airline }) => {
  await openHome(page);
  await button(page, 'Menu').click();
  await button(page, 'SIGN UP').dblclick();
  const fill = (name: string, text: string) => page.getByRole('textbox', { name, exact: true }).fill(text);
  const pick = async (name: RegExp, country: RegExp) => {
    await page.getByRole('button', { name }).click();
    await page.getByRole('button', { name: country }).click();
  };
  // The footer lies over the field that follows
  await page.getByRole('textbox', { name: 'E-mail *' }).press('Tab');
  const isSeen = (field: Element) => {
    const { left, bottom } = field.getBoundingClientRect();
    return field.contains(document.elementFromPoint(left + 9, bottom - 9));
  };
  expect(await page.locator(':focus').evaluate(isSeen)).toBe(true);

  await page.getByRole('radio', { name: 'Mrs./Miss' }).click();
  await fill('NAME *', 'LEILA');
  await fill('SURNAME *', 'BEN ALI');
  await page.getByRole('button', { name: /^DATE OF BIRTH/ }).click();
  await page.getByRole('dialog').getByRole('textbox').fill('1990-02-01');
  await button(page, 'Confirm').click();
  await pick(/^NATIONALITY/, /^Tunisia/);
  await pick(/^COUNTRY/, /^France/);
  await fill('E-mail *', 'leila@travellers.example');
  await fill('PHONE NUMBER *', '20123456');
  await fill('CITY *', 'PARIS');
  await fill('POSTAL CODE *', '75001');
  await fill('ADDRESS *', '1 RUE DE TUNIS');
  await fill('TYPE THE PASSWORD *', 'abcd1');
  await fill('PLEASE CONFIRM THE PASSWORD *', 'abcd1');
  await button(page, 'SIGN UP').dblclick();
  await expect(page.getByText('Please accept the general terms and conditions')).toBeVisible();
  expect(airline.log('lyEnrollMember')).toEqual([]);
  await button(page, 'Close').click();
  await page.getByRole('checkbox').click();
  await expectAccessible(page);
  await button(page, 'SIGN UP').dblclick();
  await expect(page.getByText('Thank you for joining Tolvin!')).toBeVisible();
  expect(airline.log('lyEnrollMember')).toHaveLength(1);
  await button(page, 'Close').click();

  await button(page, 'TOLVIN PROGRAM').click();
  await fill('MEMBERSHIP NUMBER / E-MAIL *', 'leila@travellers.example');
  await fill('PASSWORD *', 'abcd1');
  await button(page, 'LOG IN').dblclick();
  await expect(title(page, 'PROFILE')).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: /^PERSONAL INFORMATION/ }).dblclick();
  await pick(/^Dial code/, /^France/);
  await fill('PHONE NUMBER *', '0612345678');
  await button(page, 'UPDATE').dblclick();
  await expect(page.getByText('Update is successful.')).toBeVisible();
  await button(page, 'Close').click();
  const { phoneNumbers } = Object.values(airline.state().members).at(-1)?.profile ?? {};
  expect(phoneNumbers).toMatchObject([{ countryCode: '33', areaCode: '6', number: '12345678' }]);

  await button(page, 'Back').click();
  await button(page, 'Menu').click();
  await button(page, 'Log out').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Log out' }).click();
  // The menu closes by itself
  await button(page, 'Menu').click();
  await expect(button(page, 'LOG IN')).toBeVisible();
});

test('a member books in their own name, and finds the trip among their tickets', async ({ page, airline }) => {
  await openHome(page);
  await button(page, 'TOLVIN PROGRAM').click();
  await page.getByRole('textbox', { name: 'MEMBERSHIP NUMBER / E-MAIL *' }).fill('1000234568');
  await page.getByRole('textbox', { name: 'PASSWORD *' }).fill('2345');
  await button(page, 'LOG IN').click();
  await page.getByRole('button', { name: /^MY TICKETS/ }).click();
  await expect(page.getByText("Looks like you don't have any tickets yet.")).toBeVisible();
  await button(page, 'Close').click();
  await button(page, 'Back').click();

  await bookFlights(page, 'en', { days: ['Wednesday 22 May 2030'], flights: [/^13:40 TUNIS/] });
  await expect(page.getByRole('textbox', { name: 'SURNAME *' })).toHaveValue('HADDAD');
  await button(page, 'DONE').click();
  await button(page, 'CONTINUE').last().click();
  await fillPhone(page, 'PHONE NUMBER');
  await page.getByRole('checkbox', { name: /privacy/ }).click();
  await button(page, 'CONTINUE').last().click();
  await leaveServices(page);
  await button(page, 'Reserve ticket and pay later').click();
  await page.getByRole('checkbox', { name: /conditions/ }).click();
  await button(page, 'RESERVATION').click();
  await button(page, 'GO TO HOME PAGE').click();

  const account = page.getByRole('button', { name: /^My account/ });
  await expect(account).toBeVisible();
  await expectAccessible(page);
  await account.click();
  await page.getByRole('button', { name: /^MY TICKETS/ }).click();
  await expect(page.getByText('MAY 22, 2030 - 13:40')).toBeVisible();
  await expectAccessible(page);
  expect(airline.state().bookings.Q00001.status).toBe('RESERVED');
});
