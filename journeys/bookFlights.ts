import type { Page } from '@playwright/test';
import { button } from './journey';

type Words = {
  book: string;
  to: string;
  days: string;
  chosen: string;
  search: string;
  select: string;
  onwards: string;
};

const words: Record<'en' | 'fr', Words> = {
  en: {
    book: 'BOOK A FLIGHT',
    to: 'TO SELECT',
    days: 'DEPARTURE SELECT',
    chosen: 'DONE',
    search: 'SEARCH',
    select: 'SELECT',
    onwards: 'CONTINUE',
  },
  fr: {
    book: 'RÉSERVER UN VOL',
    to: 'ARRIVÉE À CHOISIR',
    days: 'DÉPART CHOISIR',
    chosen: 'VALIDER',
    search: 'RECHERCHER',
    select: 'CHOISIR',
    onwards: 'CONTINUER',
  },
};

type Trip = {
  /** As the calendar names them: one, or there and back */
  days: string[];
  /** How the flights' cards begin */
  flights: RegExp[];
  /** What the form asks besides */
  form?: () => Promise<void>;
};

/** From the home screen to a created booking from Tunis to Paris, with the forms of its passengers open */
export async function bookFlights(page: Page, language: 'en' | 'fr', { days, flights, form }: Trip): Promise<void> {
  const text = words[language];
  await button(page, text.book).click();
  if (days.length === 1) await page.getByRole('radio', { name: /^(ONE WAY|ALLER SIMPLE)$/ }).click();
  await button(page, text.to).click();
  await page.getByRole('button', { name: /^Paris/ }).click();
  await button(page, text.days).click();
  for (const day of days) await button(page, day).click();
  await button(page, text.chosen).click();
  await form?.();
  await button(page, text.search).click();
  for (const flight of flights) {
    await page.getByRole('button', { name: flight }).click();
    await button(page, text.select).first().click();
  }
  await button(page, text.onwards).click();
}
