import { expectAccessible } from './accessible';
import { button, expect, test, title } from './journey';
import { openHome } from './openHome';

test.describe('on a French phone', () => {
  test.use({ locale: 'fr-FR' });

  test('a traveller looks up what flies, there and back, on other days too', async ({ page, airline }) => {
    await openHome(page, 'fr');
    await button(page, 'Menu').click();
    await button(page, 'HORAIRES').dblclick();
    await expect(button(page, 'RECHERCHER')).toBeDisabled();
    await button(page, 'ARRIVÉE À CHOISIR').click();
    await page.getByRole('button', { name: /^Paris/ }).dblclick();
    await button(page, 'DÉPART CHOISIR').click();
    await button(page, 'lundi 20 mai 2030').click();
    await button(page, 'samedi 25 mai 2030').click();
    await button(page, 'VALIDER').click();

    // One of the two ways is refused
    airline.next({ call: 'ttFlightSchedule', match: '"depPort":"CDG"', status: 500 });
    await button(page, 'RECHERCHER').click();
    await expect(page.getByText('Une erreur est survenue. Veuillez réessayer.')).toBeVisible();
    await button(page, 'Fermer').click();
    await button(page, 'RECHERCHER').click();

    const shows = async (day: string, flight: string) => {
      await expect(button(page, day)).toHaveAttribute('aria-pressed', 'true');
      await expect(page.getByText(flight)).toBeVisible();
    };
    await shows('20.05.2030 lundi', 'QV401');
    await expectAccessible(page);
    await page.getByRole('radio', { name: 'RETOUR' }).click();
    await shows('25.05.2030 samedi', 'QV402');
    await button(page, '26.05.2030 dimanche').click();
    await shows('26.05.2030 dimanche', 'QV402');

    // Another way out keeps the day of the way back
    await page.getByRole('radio', { name: 'ALLER' }).click();
    await button(page, '21.05.2030 mardi').click();
    await shows('21.05.2030 mardi', 'QV401');
    await page.getByRole('radio', { name: 'RETOUR' }).click();
    await shows('26.05.2030 dimanche', 'QV402');

    await button(page, 'Retour').dblclick();
    await expect(button(page, 'DÉPART 20.05.2030')).toBeVisible();
    await button(page, 'Retour').click();
    await expect(title(page, 'HORAIRES')).toBeHidden();
  });
});
