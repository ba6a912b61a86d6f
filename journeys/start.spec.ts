import { expectAccessible } from './accessible';
import { button, expect, test } from './journey';
import { choose } from './openHome';

test.describe('on a French phone', () => {
  test.use({ locale: 'fr-FR' });

  test('from the first start to home, in the language of choice', async ({ page, airline }) => {
    await page.goto('/');
    await expect(page.getByRole('heading', { name: 'BIENVENUE' })).toBeVisible();
    await expectAccessible(page);

    // The picker can be left without a choice
    await button(page, 'Aéroport habituel').click();
    await button(page, 'Retour').click();
    await button(page, 'Aéroport habituel').click();
    await page.getByRole('button', { name: /^Tunis/ }).click();
    await expect(button(page, 'Aéroport habituel TUNIS')).toBeVisible();
    // A thumb in a hurry presses twice, and must not hit the next question
    await button(page, 'Devise').dblclick();
    await page.getByRole('radio', { name: 'EUR' }).dblclick();
    await expect(page.getByRole('radio')).toHaveCount(0);
    await expect(button(page, 'Devise EUR')).toBeVisible();
    await expect(button(page, 'CONTINUER')).toBeHidden();
    await choose(page, 'Langue', 'ENGLISH');

    // The app starts again in English, and knows all its texts by now
    airline.clearLog();
    await button(page, 'CONTINUER').dblclick();
    await expect(page.getByRole('heading', { name: 'WELCOME' })).toBeVisible();
    await expectAccessible(page);
    expect(airline.log('getCMSTranslations')).toEqual([]);
    expect(airline.log('getVersion')).toHaveLength(1);

    await button(page, 'LOG IN').click();
    await button(page, 'Back').click();
    await button(page, 'NOT NOW').dblclick();
    await expect(button(page, 'BOOK A FLIGHT')).toBeVisible();
  });
});

test('an offered update can wait, a necessary one can’t', async ({ page, airline }) => {
  // Where the video can't be played, the app goes on without it
  await page.route('**/*.mp4', (route) => route.abort());
  airline.content({ version: { status: 'SHOULD_UPDATE' } });
  await page.goto('/');
  await expect(button(page, 'Update')).toBeVisible();
  await button(page, 'Later').click();
  await expect(page.getByRole('heading', { name: 'WELCOME' })).toBeVisible();
  await expect(button(page, 'Update')).toBeHidden();

  airline.content({ version: { status: 'MUST_UPDATE' } });
  await page.reload();
  await expect(button(page, 'Update')).toBeVisible();
  await expect(page.getByRole('button')).toHaveCount(1);
});

test('maintenance shows the airline’s words and nothing else', async ({ page, airline }) => {
  airline.content({ maintenance: { status: true, content: { label: ['Back at', '18:00'] } } });
  const video = page.waitForResponse('**/*.mp4');
  await page.goto('/');
  await expect(page.getByRole('alert')).toHaveText('Back at18:00');
  await video;
  await page.locator('video').evaluate((it: HTMLVideoElement) => it.ended || new Promise((end) => (it.onended = end)));
  await expect(page.getByRole('button')).toHaveCount(0);
  expect(airline.log('getVersion')).toEqual([]);
});

test('a first start without the airline’s answers says so and can be tried again', async ({ page, airline }) => {
  // Nobody waits for a video that never comes
  await page.route('**/*.mp4', () => {});
  airline.next({ call: 'getPorts', cut: 'before' });
  await page.goto('/');
  await button(page, 'TRY AGAIN').click();
  await button(page, 'Currency').click();
  await expect(page.getByRole('radio', { name: 'EUR' })).toBeVisible();
});

test('a boarding pass opens while the app still waits for the airline, and stays open', async ({ page, airline }) => {
  const place = { cityName: 'Tunis' };
  const fligthInformation = { arrivalDate: '07/05/2030', departureLocation: place, arrivalLocation: place };
  const pass = { passengerName: 'DOE/JOHN', seatName: '11A', barcodeData: 'M1', fligthInformation };
  await page.addInitScript((passes) => localStorage.setItem('boardingPassList', passes), JSON.stringify([pass]));
  airline.next({ call: 'getApiChangesTime', delay: -1 });
  airline.content({ version: { status: 'SHOULD_UPDATE' } });
  await page.goto('/');
  await button(page, 'My boarding passes').click();
  await button(page, 'John Doe 11A').click();
  await expect.poll(() => airline.log('getVersion')[0]?.status).toBe(200);
  await expect(page.getByRole('img', { name: 'Barcode of the boarding pass' })).toBeVisible();
  await expect(page.getByText('undefined')).toHaveCount(0);
  // The offer to update waits, too: it would lie above the way back
  await button(page, 'Back').click();
  await button(page, 'Later').click();
  await expect(button(page, 'Currency')).toBeVisible();
});
