import { fileURLToPath } from 'node:url';
import { createViteServer } from 'vitest/node';
import { expect, test } from './journey';

let sources: Awaited<ReturnType<typeof createViteServer>>;

// Serves the app's own modules one by one, so that a page can call one without a screen
test.beforeAll(async () => {
  sources = await createViteServer({
    configFile: false,
    root: fileURLToPath(new URL('..', import.meta.url)),
    logLevel: 'error',
    appType: 'custom',
    server: { port: 0, host: '127.0.0.1', cors: true, hmr: false, watch: null },
    resolve: { extensions: ['.web.ts', '.ts'] },
  });
  await sources.listen();
});
test.afterAll(() => sources.close());

test('a document’s photo goes out as a form, with its progress', async ({ page, airline }) => {
  await page.goto('/sandbox');
  // The app's settings look for the build's environment
  await page.evaluate(() => Object.assign(globalThis, { process: { env: {} } }));
  const module = `${sources.resolvedUrls?.local[0]}src/gateway/postMrzData.ts`;
  const { text, progress } = await page.evaluate(async (address) => {
    const { postMrzData } = await import(address);
    const progress: number[] = [];
    const uri = URL.createObjectURL(new Blob([new Uint8Array(5_000_000)]));
    const request = { nationality: 'FRA', cardCode: 'MRZ', scanImage: { uri } };
    const text: string = await postMrzData(request, 'development', (percent: number) => progress.push(percent));
    return { text, progress };
  }, module);

  expect(JSON.parse(text)).toEqual({ Status: 'Fail' });
  expect(progress.every(Number.isInteger)).toBe(true);
  expect(progress.at(-1)).toBe(100);

  const [{ headers, body }] = airline.log('postMrzData');
  expect(body).toEqual([
    { name: 'country_code', value: 'FRA' },
    { name: 'card_code', value: 'MRZ' },
    { name: 'scan_image', fileName: 'scan_image.jpg', type: 'image/jpg', size: 5_000_000 },
  ]);
  expect(headers['api-key']).toBe('development');
  expect(headers['content-type']).toMatch(/^multipart\/form-data; boundary=/);
  expect(Object.keys(headers).filter((name) => /^x-/.test(name))).toEqual([]);
});
