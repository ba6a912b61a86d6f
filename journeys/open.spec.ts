import { expect, test } from './journey';

test('the app opens with its first questions', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'WELCOME' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Language' })).toBeVisible();
});
