import type { Page } from '@playwright/test';
import axe from 'axe-core';
import { expect } from './journey';

/** WCAG 2.2 AA, but for the contrast: the airline's look sets the colours. */
const options = {
  runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'],
  rules: { 'color-contrast': { enabled: false }, 'label-content-name-mismatch': { enabled: true } },
  resultTypes: ['violations'],
  // The bank's page isn't the app's
  iframes: false,
} satisfies axe.RunOptions;

/** On a map, pins stand as close as the places do; the list below it leads there, too. */
const exceptions = { exclude: ['.maplibregl-marker'] };

/**
 * Looks for what would lock somebody out of the screen that shows. The journey goes on, and fails at its end with all
 * that was found on the way.
 */
export async function expectAccessible(page: Page): Promise<void> {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe.source);
  const found = await page.evaluate(
    async ([context, options]) => {
      const { violations } = await (window as unknown as { axe: typeof axe }).axe.run(context, options);
      return violations.map(({ help, nodes }) => [help, ...nodes.slice(0, 3).map(({ html }) => html)].join('\n'));
    },
    [exceptions, options] as const,
  );
  expect.soft(found).toEqual([]);
}
