import { expect, test } from './journey';

test.use({ locale: 'fr-FR' });

test('a message arrives, is opened and read, and then thrown away', async ({ page, airline }) => {
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'BIENVENUE' })).toBeVisible();
  airline.push({ data: { title: 'Votre vol', message1: 'Porte B4,', message2: 'à 14 h.' } });
  const banner = page.getByRole('alert');
  await expect(banner).toContainText('Porte B4, à 14 h.');
  await banner.getByRole('button').click();

  await page.getByRole('button', { name: 'Lisez-moi: Votre vol' }).click();
  await expect(page.getByRole('heading', { name: 'Votre vol' })).toBeVisible();
  await page.getByRole('button', { name: 'Retour' }).last().click();
  await page.getByRole('button', { name: 'Tout effacer' }).click();
  await expect(page.getByText("Il n'y a aucune notification")).toBeVisible();
});
