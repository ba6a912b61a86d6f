import { parseBody } from 'hono/utils/body';
import { expect, test } from 'vitest';
import { multipart } from './multipart';

test('a form put together by hand reads like any other', async () => {
  const file = { field: 'scan_image', name: 'scan_image.jpg', type: 'image/jpg' };
  const { before, after } = multipart('edge', { country_code: 'FRA', card_code: 'MRZ' }, file);
  const photo = new Uint8Array([255, 216, 13, 10, 45, 45]);
  const form = await parseBody(
    new Request('http://localhost', {
      method: 'POST',
      headers: { 'Content-Type': 'multipart/form-data; boundary=edge' },
      body: new Blob([before, photo, after]),
    }),
  );

  expect(Object.keys(form)).toEqual(['country_code', 'card_code', 'scan_image']);
  expect(form).toMatchObject({
    country_code: 'FRA',
    card_code: 'MRZ',
    scan_image: { name: 'scan_image.jpg', type: 'image/jpg' },
  });
  if (!(form.scan_image instanceof File)) throw new Error('The photo is no file');
  expect(new Uint8Array(await form.scan_image.arrayBuffer())).toEqual(photo);
});
