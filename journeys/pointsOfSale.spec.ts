import { expectAccessible } from './accessible';
import { button, expect, test, title } from './journey';
import { openHome } from './openHome';

test.describe('on a French phone', () => {
  test.use({ locale: 'fr-FR' });

  test('a traveller finds an office by its name, and another one on the map', async ({ page, airline }) => {
    await openHome(page, 'fr');
    await button(page, 'Menu').click();
    // Nothing happens but that the row can be pressed again
    airline.next({ call: 'getPointsOfSale', status: 500 });
    await button(page, 'POINTS DE VENTE').click();
    await expect.poll(() => airline.log('getPointsOfSale').length).toBe(1);
    await button(page, 'POINTS DE VENTE').dblclick();

    await page.getByRole('textbox', { name: 'RECHERCHER' }).fill('aéroport');
    const airport = page.getByRole('button', { name: /^TUNIS, TUNISIE/ });
    await expect(airport).toHaveCount(1);
    await expectAccessible(page);
    await airport.dblclick();
    await expect(page.getByText('HALL DES DÉPARTS, 1080 TUNIS')).toBeVisible();
    await expect(button(page, 'NOUS APPELER')).toBeVisible();
    await expectAccessible(page);

    await button(page, 'Retour').dblclick();
    await expect(airport).toHaveCount(1);
    await button(page, 'Viaggi Aurelia, Rome').click();
    await expect(page.getByText('VIA DEI PINI 7, 00187 ROMA')).toBeVisible();
    await button(page, 'Retour').click();
    await button(page, 'Retour').click();
    await expect(title(page, 'POINT DE VENTE')).toBeHidden();
  });
});
