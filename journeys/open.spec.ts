import { expect, test } from './journey';

test('the app opens', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'Quilvara' })).toBeVisible();
});
