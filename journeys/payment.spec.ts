import type { Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/startSandbox.ts';
import { expectAccessible } from './accessible';
import { bookFlights } from './bookFlights';
import { fillForms, fillPhone, leaveServices } from './fillForms';
import { button, expect, test, title } from './journey';
import { openHome } from './openHome';

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true }).last();

const bankPage = (page: Page) => page.frameLocator('iframe');

/** The booking that was made here, and whether anybody gave it up */
const outcome = (airline: Sandbox) => {
  const { status } = airline.state().bookings.Q00001;
  return { status, payments: airline.log('initializePayment').length, cancelled: airline.log('cancelBooking').length };
};

test('a family books, thinks twice before it pays, and keeps its seats whatever it does next', async ({
  page,
  airline,
}) => {
  await openHome(page);
  await bookFlights(page, 'en', {
    days: ['Wednesday 8 May 2030', 'Sunday 12 May 2030'],
    flights: [/^07:10 TUNIS/, /^22:55 PARIS/],
    async form() {
      for (const kind of ['ADULTS', 'CHILDREN', 'INFANTS']) await button(page, `${kind} +1`).click();
    },
  });

  const passenger = async (name: string, birth: string, salutation?: string) => {
    await expect(field(page, 'GIVEN NAME *')).toHaveValue('');
    if (salutation) await page.getByRole('radio', { name: salutation, exact: true }).last().click();
    await field(page, 'GIVEN NAME *').fill(name);
    await field(page, 'SURNAME *').fill('MAALOUF');
    await page
      .getByRole('button', { name: /^DATE OF BIRTH/ })
      .last()
      .click();
    await page.getByRole('dialog').getByRole('textbox').fill(birth);
    await button(page, 'Confirm').click();
  };
  await passenger('KARIM', '1988-08-12', 'Mr.');
  await button(page, 'PASSENGER 2').click();
  await passenger('SONIA', '1990-01-02', 'Mrs./Miss');
  await button(page, 'PASSENGER 3').click();
  await passenger('ADAM', '2022-01-02', 'Mr.');
  await button(page, 'PASSENGER 4').click();
  await passenger('LINA', '2029-09-02');
  await page.getByRole('button', { name: /^ACCOMPANYING ADULT/ }).click();
  await expectAccessible(page);
  await page.getByRole('menuitem', { name: 'Passenger 2' }).click();
  await button(page, 'DONE').last().click();
  await expect(title(page, 'PASSENGER INFORMATION')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'CONTINUE').last().click();

  await expect(title(page, 'CONTACT INFORMATION')).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: /^COUNTRY OF RESIDENCE/ }).click();
  await page.getByRole('button', { name: /^Tunisia/ }).click();
  await fillPhone(page, 'PHONE NUMBER');
  await field(page, 'E-MAIL *').fill('karim@example.org');
  await page.getByRole('checkbox', { name: /privacy/ }).click();
  await button(page, 'CONTINUE').last().click();

  await expect(title(page, 'ADDITIONAL SERVICES')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'CONTINUE').last().click();
  await expect(title(page, 'FLIGHTS SUMMARY')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'CONTINUE').last().click();
  await bankPage(page).getByRole('button', { name: 'Decline' }).click();
  await expect(title(page, 'FLIGHTS SUMMARY')).toBeVisible();
  await button(page, 'CONTINUE').last().click();
  await expect(bankPage(page).getByRole('button', { name: 'Pay' })).toBeVisible();
  await button(page, 'Back').last().click();
  await expect(title(page, 'FLIGHTS SUMMARY')).toBeVisible();
  // In the bank's own app, say
  airline.pay('APPROVED');
  await button(page, 'CONTINUE').last().click();
  await expect(title(page, 'PAYMENT SUCCESS')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'PNR CODE: Q00001').click();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('Q00001');
  await button(page, 'Close').click();

  await button(page, 'GO TO HOME PAGE').click();
  await button(page, 'BOOK A FLIGHT').click();
  await expect(title(page, 'FLIGHT SEARCH')).toBeVisible();
  expect(outcome(airline)).toEqual({ status: 'TICKETED', payments: 2, cancelled: 0 });
});

test('a paid booking stays, though something on the way swallowed the news', async ({ page, airline }) => {
  await openHome(page);
  await bookFlights(page, 'en', { days: ['Wednesday 22 May 2030'], flights: [/^13:40 TUNIS/] });
  await fillForms(page);
  await leaveServices(page);
  await expect(title(page, 'FLIGHTS SUMMARY')).toBeVisible();
  await button(page, 'CONTINUE').last().click();
  airline.next({ call: 'retrievePaymentResult', body: '<h1>Welcome to our network</h1>' });
  await bankPage(page).getByRole('button', { name: 'Pay' }).click();
  await expect(page.getByText(/^Something went wrong/)).toBeVisible();
  await button(page, 'Close').click();

  for (const screen of ['FLIGHTS SUMMARY', 'ADDITIONAL SERVICES']) {
    await button(page, 'Back').last().click();
    await expect(title(page, screen)).toBeVisible();
  }
  await button(page, 'Back').last().click();
  await button(page, 'Yes').click();
  await expect(page.getByText(/^Your payment was successful.*Q00001$/)).toBeVisible();
  expect(outcome(airline)).toEqual({ status: 'TICKETED', payments: 1, cancelled: 0 });
});

test.describe('in French', () => {
  test.use({ locale: 'fr-FR' });

  test('a guest holds a flight, to pay later', async ({ page, airline }) => {
    await openHome(page, 'fr');
    await bookFlights(page, 'fr', { days: ['mercredi 22 mai 2030'], flights: [/^13:40 TUNIS/] });
    await fillForms(page);
    await leaveServices(page);
    await button(page, 'Réserver et payer plus tard').click();
    await expect(page.getByText('09.05.2030 \u2011 18:00')).toBeVisible();
    await expectAccessible(page);
    await button(page, 'RÉSERVER').click();
    await expect(page.getByText(/^Veuillez accepter les conditions/)).toBeVisible();
    await button(page, 'Fermer').click();
    await page.getByRole('checkbox', { name: /conditions générales/ }).click();
    // Without a network, the reference is there all the same
    airline.next({ call: 'getBookingByPnrAndSurname', cut: 'before' });
    await button(page, 'RÉSERVER').click();
    await expect(page.getByText('Votre réservation a bien été effectuée')).toBeVisible();
    await expect(button(page, 'CODE DE RÉSERVATION : Q00001')).toBeVisible();
    await button(page, "RETOUR À L'ACCUEIL").click();
    await button(page, 'RÉSERVER UN VOL').click();
    await expect(title(page, 'RECHERCHE DE VOLS')).toBeVisible();
    expect(outcome(airline)).toEqual({ status: 'RESERVED', payments: 0, cancelled: 0 });
  });
});
