import type { Page } from '@playwright/test';
import { expectAccessible } from './accessible';
import { bookFlights } from './bookFlights';
import { button, expect, test, title } from './journey';
import { openHome } from './openHome';

test.use({ locale: 'fr-FR' });

/** Without a pointer, which would wait until the banner stands still: on a busy machine it may be gone by then. */
const openBanner = (page: Page) => page.getByRole('alert').getByRole('button').dispatchEvent('click');

test('a message arrives, is opened and read, and then thrown away', async ({ page, airline }) => {
  await openHome(page, 'fr');
  airline.push({ data: { title: 'Votre vol', message1: 'Porte B4,', message2: 'à 14 h.' } });
  const banner = page.getByRole('alert');
  await expect(banner).toContainText('Porte B4, à 14 h.');
  await openBanner(page);

  const message = page.getByRole('button', { name: /^Lisez-moi.: Votre vol$/ });
  await expect(message).toBeVisible();
  await expectAccessible(page);
  await message.click();
  await expect(page.getByRole('heading', { name: 'Votre vol' })).toBeVisible();
  await page.getByRole('button', { name: 'Retour' }).last().click();
  await page.getByRole('button', { name: 'Tout effacer' }).click();
  await expect(page.getByText("Il n'y a aucune notification")).toBeVisible();
});

test.describe('in English', () => {
  test.use({ locale: 'en-GB' });

  test('an offer that is looked at during a booking leaves that one as it was', async ({ page, airline }) => {
    await openHome(page);
    await bookFlights(page, 'en', {
      days: ['Wednesday 8 May 2030', 'Sunday 12 May 2030'],
      flights: [/^07:10/, /^22:55/],
    });
    const name = page.getByRole('textbox', { name: 'GIVEN NAME *' });
    await name.fill('KARIM');

    const trip = { tripType: 'rt', depPort: 'TUN', arrPort: 'CDG', depDate: '15-05-2030', arrDate: '19-05-2030' };
    airline.push({ data: { actionType: 'booking', ...trip }, notification: { title: 'Paris', body: 'From 99 TND' } });
    await openBanner(page);
    await button(page, 'SEARCH').click();
    await page.getByRole('button', { name: /^07:10 TUNIS/ }).click();
    await button(page, 'SELECT').first().click();
    await expect(page.getByText('Select your return flight')).toBeVisible();
    // The way out is chosen once more. It never takes the place of the way back.
    await page.getByRole('link', { name: 'Edit' }).click();
    await page.getByRole('button', { name: /^13:40 TUNIS/ }).click();
    await button(page, 'SELECT').first().click();
    await page.getByRole('button', { name: /^22:55 PARIS/ }).click();
    await button(page, 'SELECT').first().click();
    await expect(title(page, 'FLIGHT REVIEW')).toBeVisible();
    await expect(page.getByRole('button', { name: /^TUNIS PARIS .*13:40/ })).toBeVisible();
    await expect(page.getByRole('button', { name: /^PARIS TUNIS .*22:55/ })).toBeVisible();

    for (const heading of ['FLIGHT REVIEW', 'PARIS TUNIS', 'TUNIS PARIS', 'FLIGHT SEARCH']) {
      await expect(title(page, heading)).toBeVisible();
      await button(page, 'Back').click();
    }
    await expect(name).toHaveValue('KARIM');
    expect(airline.log('cancelBooking')).toEqual([]);
  });
});
