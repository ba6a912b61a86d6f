import type { Page } from '@playwright/test';
import { button } from './journey';

/** From the first start to the home screen, as a guest from Tunis who pays in dinars */
export async function openHome(page: Page): Promise<void> {
  await page.goto('/');
  await button(page, 'Language').click();
  await page.getByRole('radio', { name: 'ENGLISH' }).click();
  await button(page, 'Currency').click();
  await page.getByRole('radio', { name: 'TND' }).click();
  await button(page, 'Usual airport').click();
  await page.getByRole('button', { name: /^Tunis/ }).click();
  await button(page, 'CONTINUE').click();
  await button(page, 'NOT NOW').click();
}
