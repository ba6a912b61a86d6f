import type { Page } from '@playwright/test';
import { expectAccessible } from './accessible';
import { bookFlights } from './bookFlights';
import { fillForms } from './fillForms';
import { button, expect, test, title } from './journey';
import { openHome } from './openHome';

const press = (page: Page, name: RegExp) => page.getByRole('button', { name }).last().click();

test('two people choose seats on both flights, a bag and a meal, and pay for them', async ({ page, airline }) => {
  await openHome(page, 'en', 'EUR');
  await bookFlights(page, 'en', {
    days: ['Wednesday 8 May 2030', 'Sunday 12 May 2030'],
    flights: [/^07:10 TUNIS/, /^22:55 PARIS/],
    form: () => button(page, 'ADULTS +1').click(),
  });
  await fillForms(page, ['KARIM', 'SONIA']);

  /** From the hub to a group's offer on the first flight */
  const open = async (group: string) => {
    await press(page, new RegExp(`^${group}`));
    await press(page, new RegExp(`^(ADD|MODIFY), ${group}: Tunis`));
    await expect(title(page, group)).toBeVisible();
    await expectAccessible(page);
  };
  const sit = async (seat: string, name: string) => {
    await press(page, new RegExp(`^Seat ${seat}`));
    await press(page, new RegExp(`^CHOOSE ${name}`));
    await button(page, 'DONE').last().click();
  };

  await open('CHOOSE SEATS');
  await sit('10A', 'KARIM');
  await sit('11B', 'SONIA');
  await expectAccessible(page);
  // In a hurry: the second flight shows all the same
  await button(page, 'CONTINUE').last().dblclick();
  await expect(page.getByRole('button', { name: /^Seat 10A KARIM/ })).toBeHidden();
  await sit('10A', 'KARIM');
  await sit('11B', 'SONIA');
  await button(page, 'CONTINUE').last().click();
  await expect(page.getByText('ADDED X4')).toBeVisible();

  await open('MEAL SELECTION');
  await press(page, /^Grilled fish/);
  await press(page, /ADD SONIA/);
  await button(page, 'APPLY').click();
  await button(page, 'Back').last().click();
  await expect(page.getByText('ADDED X1')).toHaveCount(1);

  await open('EXCESS BAGGAGE');
  await press(page, /KARIM MAALOUF/);
  await press(page, /^ADD 10 kg KARIM/);
  await press(page, /^CLEAR 10 kg KARIM/);
  await press(page, /^ADD 10 kg KARIM/);
  await expect(page.getByRole('button', { name: /^CLEAR 10 kg KARIM/ })).toBeVisible();
  await button(page, 'Back').last().click();
  await expect(page.getByText('ADDED X1')).toHaveCount(2);

  await button(page, 'CONTINUE').last().click();
  await expect(title(page, 'FLIGHTS SUMMARY')).toBeVisible();
  await button(page, 'PASSENGERS').click();
  await expect(page.getByText('SEAT: 10A - BAG: 10KG')).toBeVisible();
  await expectAccessible(page);
  await expect(page.getByText('SEAT: 11B - GRILLED FISH')).toBeVisible();
  await expect(button(page, 'TOTAL 755.0 EUR')).toBeVisible();

  await button(page, 'CONTINUE').last().click();
  await page.frameLocator('iframe').getByRole('button', { name: 'Pay' }).click();
  await expect(title(page, 'PAYMENT SUCCESS')).toBeVisible();
  const { status, specialRequests = {} } = airline.state().bookings.Q00001;
  const services = Object.values(specialRequests).flat();
  expect([status, services.length, services.filter(({ needPayment }) => needPayment)]).toEqual(['TICKETED', 6, []]);
});
