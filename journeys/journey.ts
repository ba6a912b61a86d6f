import { test as base, expect, type Page } from '@playwright/test';
import { type Sandbox, startSandbox } from '../sandbox/startSandbox.ts';

export { expect };

/**
 * Journeys through the app in a browser. The main road of each errand is also walked as the phones' app, in `phones/`.
 *
 * Each journey has an airline of its own, which also serves the app: `page.goto('/')` opens it, `airline` steers.
 * It always begins on the same day, for the airline and for the app: fares and free seats differ from day to day.
 * An error that nothing in the app catches fails the journey.
 */
export const test = base.extend<{ airline: Sandbox }>({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads from the pattern which fixtures are needed
  airline: async ({}, use) => {
    const airline = await startSandbox({ port: 0, now: '2030-05-06T14:05' });
    await use(airline);
    await airline.stop();
  },
  baseURL: ({ airline }, use) => use(airline.url),
  page: async ({ page, airline }, use) => {
    await page.addInitScript((ahead) => {
      const { now } = Date;
      Date.now = () => now() + ahead;
    }, airline.time() - Date.now());
    const uncaught: Error[] = [];
    page.on('pageerror', (error) => uncaught.push(error));
    await use(page);
    expect(uncaught).toEqual([]);
  },
});

export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

export const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
