import type { Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/startSandbox.ts';
import { expectAccessible } from './accessible';
import { button, expect, test, title } from './journey';
import { openHome } from './openHome';

/** Lays a traveller's documents under the camera, one after the other, and photographs them for the open form. */
async function scan(page: Page, airline: Sandbox, passenger: string, codes: ('PASSPORT' | 'VISA')[]) {
  for (const [index, code] of codes.entries()) {
    airline.paper({ booking: 'ALG333', passenger, code });
    await button(page, 'SCAN DOC').last().click();
    await button(page, 'Take a photo').click();
    await expect(button(page, 'RESCAN DOC')).toHaveCount(index + 1);
  }
  await button(page, 'CONTINUE').last().click();
}

test('two travellers show their documents, take a seat, check in, and board without a network', async ({
  page,
  airline,
}) => {
  // Three photos, a payment, two starts
  test.slow();
  await openHome(page);
  await button(page, 'ONLINE CHECK-IN').click();
  await expectAccessible(page);
  await page.getByRole('textbox', { name: 'PNR NO *' }).fill('alg333');
  await page.getByRole('textbox', { name: 'SURNAME *' }).fill('Martin');
  await button(page, 'SEARCH').click();
  await page.getByRole('radio', { name: /QV-701/ }).click();
  await expectAccessible(page);
  await button(page, 'CONTINUE').click();

  const traveller = (name: RegExp) => page.getByRole('checkbox', { name });
  await traveller(/^Paul/).click();
  await button(page, 'Close').click();
  await expectAccessible(page);
  await scan(page, airline, '1', ['PASSPORT', 'VISA']);
  await expect(traveller(/^Paul/)).toBeChecked();
  // No camera any more: a picture file takes the photo's place
  await page.evaluate(() => {
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('None there', 'NotFoundError'));
  });
  page.on('filechooser', (chooser) => chooser.setFiles('src/assets/icons/icon.png'));
  await traveller(/^Ayşe/).click();
  await scan(page, airline, '2', ['PASSPORT']);
  // Anna stays at home
  await traveller(/^Anna/).click();
  await button(page, 'Back').last().click();
  await expect(traveller(/^Anna/)).not.toBeChecked();

  await button(page, 'CONTINUE').last().click();
  await page.getByRole('checkbox', { name: /Dangerous Goods/ }).click();
  await expectAccessible(page);
  await button(page, 'CONTINUE').last().click();
  await page.getByRole('button', { name: /20A/ }).click();
  await page.getByRole('button', { name: 'CHANGE' }).first().click();
  await expectAccessible(page);
  await button(page, 'DONE').click();
  await button(page, 'CONTINUE').last().click();
  await expect(title(page, 'FLIGHT SUMMARY')).toBeVisible();
  await expect(page.getByRole('button', { name: /^TOTAL 9.5/ }).last()).toBeVisible();
  await button(page, 'CONTINUE').last().click();
  await button(page, 'Yes').click();
  await page.frameLocator('iframe').getByRole('button', { name: 'Pay' }).click();

  await expect(page.getByText(/completed successfully/)).toBeVisible();
  const [{ body }] = airline.log('performCheckin');
  const expires = { docExpireDate: '06.05.2035' };
  const french = { docHolderNationality: 'FRA', ...expires };
  expect(body).toMatchObject({
    passengerInfoList: [
      {
        documentList: [
          { docType: 'PASSPORT', ...french },
          { docType: 'VISA', ...french },
        ],
      },
      { documentList: [{ docType: 'PASSPORT', docHolderNationality: 'TUR', ...expires }] },
    ],
  });
  await button(page, 'Paul Martin').click();
  const barcode = page.getByRole('img', { name: 'Barcode of the boarding pass' });
  // It's kept on the phone
  await expect(barcode).toHaveAttribute('src', /^data:/);
  await expectAccessible(page);
  await button(page, 'GO TO HOME PAGE').click();
  await expect(button(page, 'My boarding passes')).toBeVisible();

  // The next morning, at the gate
  await page.route(/\/(pax-gateway|web\/api)\//, (route) => route.abort());
  airline.clearLog();
  await page.reload();
  await button(page, 'NOT NOW').click();
  await button(page, 'My boarding passes').click();
  await button(page, 'Paul Martin 20A').click();
  await expect(barcode).toBeVisible();
  await expect.poll(() => barcode.evaluate((picture: HTMLImageElement) => picture.naturalWidth)).toBeGreaterThan(100);
  expect(airline.log()).toEqual([]);
});
