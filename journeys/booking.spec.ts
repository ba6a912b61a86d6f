import type { Sandbox } from '../sandbox/startSandbox.ts';
import { expectAccessible } from './accessible';
import { button, expect, test, title } from './journey';
import { openHome } from './openHome';

/** The flights that the airline holds for the traveller, with their price. Those of other people have other references. */
const booked = (airline: Sandbox) =>
  Object.values(airline.state().bookings)
    .filter(({ bookingId }) => bookingId.startsWith('Q0'))
    .map(({ flights, priceOverview }) => {
      const { value, currency } = priceOverview?.totalAmount[0] ?? {};
      return [...flights.flatMap(({ segments }) => segments.map(({ id }) => id)), value, currency].join(' ');
    });

test.describe('on a small French phone', () => {
  test.use({ locale: 'fr-FR', viewport: { width: 360, height: 640 } });

  test('a guest books a flight one way', async ({ page, airline }) => {
    await openHome(page, 'fr', 'EUR');
    await button(page, 'RÉSERVER UN VOL').click();
    await expect(button(page, 'DÉPART DE TUNIS - TUN')).toBeVisible();
    await page.getByRole('radio', { name: 'ALLER SIMPLE' }).click();
    await expectAccessible(page);
    await button(page, 'ARRIVÉE À CHOISIR').click();
    await expect(page.getByRole('button', { name: /^Paris/ })).toBeVisible();
    await expectAccessible(page);
    await page.getByRole('button', { name: /^Paris/ }).click();
    await expect(button(page, 'RECHERCHER')).toBeDisabled();
    await button(page, 'DÉPART CHOISIR').click();
    await button(page, 'mercredi 8 mai 2030').click();
    await expectAccessible(page);
    await button(page, 'VALIDER').click();
    await button(page, 'RECHERCHER').click();

    const flight = page.getByRole('button', { name: /^13:40 TUNIS.* 132 EUR$/ });
    await expect(flight).toBeVisible();
    await expectAccessible(page);
    await flight.click();
    await expect(button(page, 'CHOISIR')).toBeVisible();
    await expectAccessible(page);
    await button(page, 'CHOISIR').click();
    await expect(title(page, 'VOTRE SÉLECTION')).toBeVisible();
    await expect(page.getByRole('button', { name: /^TUNIS PARIS .*13:40$/ })).toBeVisible();
    await expect(button(page, 'TOTAL 152.0 EUR')).toBeVisible();
    await expectAccessible(page);
    await button(page, 'CONTINUER').click();
    await expect(title(page, 'PASSAGER')).toBeVisible();
    await expectAccessible(page);
    expect(booked(airline)).toEqual(['QV403-20300508 152 EUR']);
  });
});

test('a family books a round trip with bundles, in a hurry and with a bad network', async ({ page, airline }) => {
  await openHome(page);
  await button(page, 'BOOK A FLIGHT').dblclick();
  await button(page, 'TO SELECT').dblclick();
  await page.getByRole('button', { name: /^Paris/ }).dblclick();
  await button(page, 'DEPARTURE SELECT').dblclick();
  await button(page, 'Wednesday 8 May 2030').click();
  await button(page, 'Sunday 12 May 2030').click();
  await button(page, 'DONE').dblclick();
  await button(page, 'ADULTS +1').click();
  await button(page, 'CHILDREN +1').click();
  await button(page, 'INFANTS +1').click();

  await page.context().setOffline(true);
  await button(page, 'SEARCH').dblclick();
  await expect(page.getByText('Please check your internet connection.')).toBeVisible();
  await page.context().setOffline(false);
  await button(page, 'Close').click();
  await button(page, 'SEARCH').dblclick();

  await page.getByRole('button', { name: /^07:10 TUNIS/ }).dblclick();
  await button(page, 'SELECT').dblclick();
  const back = page.getByRole('button', { name: /^22:55 PARIS/ });
  await expect(back).toBeVisible();
  await expectAccessible(page);
  await back.dblclick();
  await button(page, 'SELECT').dblclick();
  await expect(title(page, 'FLIGHT REVIEW')).toBeVisible();
  await expect(button(page, 'TOTAL 3484.66 TND')).toBeVisible();
  await button(page, 'CONTINUE').dblclick();
  await expect(title(page, 'PASSENGER')).toBeVisible();
  expect(booked(airline)).toEqual(['QV401-20300508 QV406-20300512 3484.66 TND']);
});
