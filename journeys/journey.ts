import { test as base, expect, type Page } from '@playwright/test';
import { type Sandbox, startSandbox } from '../sandbox/startSandbox.ts';

export { expect };

/**
 * Each journey has an airline of its own, which also serves the app: `page.goto('/')` opens it, `airline` steers.
 * An error that nothing in the app catches fails the journey.
 */
export const test = base.extend<{ airline: Sandbox }>({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads from the pattern which fixtures are needed
  airline: async ({}, use) => {
    const airline = await startSandbox({ port: 0 });
    await use(airline);
    await airline.stop();
  },
  baseURL: ({ airline }, use) => use(airline.url),
  page: async ({ page }, use) => {
    const uncaught: Error[] = [];
    page.on('pageerror', (error) => uncaught.push(error));
    await use(page);
    expect(uncaught).toEqual([]);
  },
});

export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
