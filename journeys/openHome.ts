import type { Page } from '@playwright/test';
import { button } from './journey';

const words = {
  en: {
    language: 'Language',
    name: 'ENGLISH',
    currency: 'Currency',
    airport: 'Usual airport',
    onwards: 'CONTINUE',
    later: 'NOT NOW',
  },
  fr: {
    language: 'Langue',
    name: 'FRENCH',
    currency: 'Devise',
    airport: 'Aéroport habituel',
    onwards: 'CONTINUER',
    later: 'PLUS TARD',
  },
};

/** From the first start to the home screen, as a guest from Tunis. A French phone greets in French. */
export async function openHome(page: Page, language: 'en' | 'fr' = 'en', currency = 'TND'): Promise<void> {
  const text = words[language];
  await page.goto('/');
  await button(page, text.language).click();
  await page.getByRole('radio', { name: text.name }).click();
  await button(page, text.currency).click();
  await page.getByRole('radio', { name: currency }).click();
  await button(page, text.airport).click();
  await page.getByRole('button', { name: /^Tunis/ }).click();
  await button(page, text.onwards).click();
  await button(page, text.later).click();
}
