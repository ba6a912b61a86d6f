import { afterAll, beforeEach, expect, test } from 'vitest';
import { settings } from '../../src/platform/settings.ts';
import { startSandbox } from '../startSandbox.ts';

const airline = await startSandbox();
afterAll(airline.stop);
beforeEach(() => airline.reset({ now: '2025-05-01T08:00:00Z' }));

async function scan(headers: Record<string, string> = {}, cardCode = 'MRZ') {
  const form = new FormData();
  form.append('country_code', 'USA');
  form.append('card_code', cardCode);
  form.append('scan_image', new File(['a photo'], 'scan_image.jpg', { type: 'image/jpg' }));
  const answer = await fetch(`${airline.url}/api/v4/ocr`, {
    method: 'POST',
    headers: { 'Api-Key': settings.keys.ocr, ...headers },
    body: form,
  });
  return { status: answer.status, data: JSON.parse(await answer.text()) };
}

test('reads the document that lies there', async () => {
  expect((await scan()).data).toEqual({ Status: 'Fail' });
  airline.paper({ booking: 'ALG333', passenger: '2', code: 'PASSPORT' });
  expect((await scan()).data.data.MRZdata).toMatchObject({
    document_type: 'P',
    last_name: 'SAHIN',
    first_name: 'AYSE',
    nationality: 'TUR',
    sex: 'F',
    date_of_expiry: '300501',
    expiry_checknumber: '7',
    result: 'Correct MRZ',
  });
  airline.paper({ booking: 'ALG333', passenger: '3', code: 'VISA', change: { birth_checknumber: 'X' } });
  expect((await scan()).data.data.MRZdata).toMatchObject({
    document_type: 'V',
    nationality: 'D',
    birth_checknumber: 'X',
    result: 'Incorrect MRZ',
  });
});

test('refuses what isn’t the photo’s', async () => {
  expect((await scan({ 'X-Key': settings.keys.gatewayIos })).status).toBe(400);
  expect((await scan({ 'Api-Key': 'wrong' })).status).toBe(401);
  expect((await scan({}, 'mrz')).status).toBe(400);
});
