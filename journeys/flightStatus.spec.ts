import { expectAccessible } from './accessible';
import { button, expect, test, title } from './journey';
import { openHome } from './openHome';

// By the clock in Tunis, where a journey begins at 14:05, the second flight to Paris is in the air
test.use({ locale: 'fr-FR', timezoneId: 'Africa/Tunis' });

test('a traveller finds the flight on which somebody comes home', async ({ page, airline }) => {
  await openHome(page, 'fr');
  airline.next({ call: 'getExternalFlightByDate', cut: 'before' });
  await button(page, 'ÉTAT DES VOLS').click();
  await button(page, 'Fermer').click();
  await button(page, 'ÉTAT DES VOLS').dblclick();
  await expect(title(page, 'ÉTAT DES VOLS')).toBeVisible();

  await button(page, 'Filtrer').dblclick();
  await page.getByRole('button', { name: /^ARRIVÉE À/ }).click();
  await page.getByRole('button', { name: /^Paris/ }).click();
  airline.next({ call: 'getExternalFlightByRoute', status: 500 });
  await button(page, 'RECHERCHER').click();
  await button(page, 'Fermer').click();
  await button(page, 'RECHERCHER').dblclick();

  const flights = page.getByRole('button', { name: /^\d\d:\d\d/ });
  await expect(flights).toHaveText([/^07:10.*Atterri/, /^13:40.*En vol/, /^19:20.*Programmé/]);
  await expectAccessible(page);
  await flights.nth(1).click();
  for (const text of ['QV403', 'EN VOL', 'Charles de Gaulle', '1490 KM']) {
    await expect(page.getByText(text, { exact: true })).toBeVisible();
  }
  await expectAccessible(page);
  await button(page, 'Retour').dblclick();
  await expect(title(page, 'ÉTAT DES VOLS')).toBeHidden();
});
