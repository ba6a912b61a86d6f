import { expectAccessible } from './accessible';
import { button, expect, test, title } from './journey';
import { openHome } from './openHome';

test.describe('in French', () => {
  test.use({ locale: 'fr-FR' });

  test('a traveller cancels a booking, though the network fails at first', async ({ page, airline }) => {
    await openHome(page, 'fr');
    await button(page, 'GÉRER MA RÉSERVATION').click();
    await page.getByRole('textbox', { name: /^CODE DE RÉSERVATION/ }).fill('MNG111');
    await page.getByRole('textbox', { name: 'NOM *', exact: true }).fill('Lopez');
    await button(page, 'RECHERCHER').click();
    await button(page, 'ANNULER LE VOL').click();
    await page.getByRole('link', { name: 'Conditions de remboursement' }).click();
    await expect(page.frameLocator('iframe').getByText(/remboursée .* sous dix jours/)).toBeVisible();
    await button(page, 'Retour').last().click();
    await expect(title(page, 'ANNULER LA RÉSERVATION')).toBeVisible();
    await expectAccessible(page);
    airline.next({ call: 'cancelBooking', cut: 'before' });
    await button(page, 'CONTINUER').last().click();
    await button(page, 'Oui').click();
    await button(page, 'Fermer').click();
    await button(page, 'CONTINUER').last().click();
    await button(page, 'Oui').dblclick();
    await expect(title(page, 'ANNULATION CONFIRMÉE')).toBeVisible();
    await expectAccessible(page);
    await expect(page.getByRole('button', { name: /^TUNIS PARIS/ })).toBeVisible();
    await expect(page.getByRole('button', { name: /^PARIS TUNIS/ })).toBeVisible();
    expect(airline.state().bookings.MNG111.status).toBe('CANCELLED');

    await button(page, "RETOUR À L'ACCUEIL").click();
    await button(page, 'SERVICES+').click();
    await button(page, 'CHOIX DU SIÈGE').click();
    await expect(button(page, 'RECHERCHER')).toBeVisible();
  });
});

test('a traveller pays a booking that was held', async ({ page, airline }) => {
  await openHome(page);
  await button(page, 'MANAGE BOOKING').click();
  await page.getByRole('textbox', { name: 'PNR NO *' }).fill('AB12C3');
  await page.getByRole('textbox', { name: 'SURNAME *' }).fill('Martin');
  await button(page, 'SEARCH').click();
  const pay = page.frameLocator('iframe');
  for (const answer of ['Decline', 'Pay']) {
    await button(page, 'PURCHASE RESERVATION').dblclick();
    await pay.getByRole('button', { name: answer }).click();
  }
  await expect(title(page, 'PAYMENT SUCCESS')).toBeVisible();
  expect(airline.state().payments.map(({ status, amount }) => [status, amount])).toEqual([
    ['DECLINED', 250.5],
    ['APPROVED', 250.5],
  ]);

  await button(page, 'GO TO HOME PAGE').click();
  await button(page, 'SERVICES+').click();
  await button(page, 'SEAT SELECTION').click();
  await expect(button(page, 'CANCEL FLIGHT')).toBeVisible();
  await expect(button(page, 'PURCHASE RESERVATION')).toHaveCount(0);
});
