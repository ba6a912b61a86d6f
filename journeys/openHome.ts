import type { Page } from '@playwright/test';
import { button, expect } from './journey';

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

/** An answer to a question of the first start. Its list folds a moment later, and what's below moves up. */
export async function choose(page: Page, question: string, answer: string): Promise<void> {
  await button(page, question).click();
  const option = page.getByRole('radio', { name: answer });
  await option.click();
  await expect(option).toBeHidden();
}

/** From the first start to the home screen, as a guest from Tunis. A French phone greets in French. */
export async function openHome(page: Page, language: 'en' | 'fr' = 'en', currency = 'TND'): Promise<void> {
  const text = words[language];
  await page.goto('/');
  await choose(page, text.language, text.name);
  await choose(page, text.currency, currency);
  await button(page, text.airport).click();
  await page.getByRole('button', { name: /^Tunis/ }).click();
  await button(page, text.onwards).click();
  await button(page, text.later).click();
}
