import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { upload } from '../platform/files';
import { postMrzData } from './postMrzData';

vi.mock('../platform/files');

const request = { nationality: 'FRA', cardCode: 'MRZ', scanImage: { uri: '/photos/1.jpg' } };

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

test('progress comes in whole percent, each one once, and the answer as its text', async () => {
  vi.mocked(upload).mockImplementation(async (_address, { onProgress }) => {
    for (const share of [0, 0.004, 0.331, 0.334, 0.5, 1, 1]) onProgress(share);
    return '{"Status":"Fail"}';
  });
  const seen: number[] = [];
  expect(await postMrzData(request, 'key', (percent) => seen.push(percent))).toBe('{"Status":"Fail"}');
  expect(seen).toEqual([33, 50, 100]);
});

test('after a minute without an answer the upload has failed, and what still comes changes nothing', async () => {
  let finish = (_text: string) => {};
  let report = (_share: number) => {};
  vi.mocked(upload).mockImplementation((_address, { onProgress }) => {
    report = onProgress;
    return new Promise((resolve) => {
      finish = resolve;
    });
  });
  const seen: number[] = [];
  const outcome = postMrzData(request, 'key', (percent) => seen.push(percent)).catch((failure) => failure);
  report(0.5);
  await vi.advanceTimersByTimeAsync(60_000);
  report(1);
  finish('{}');
  expect(await outcome).toMatchObject({ message: 'Request Timeout', response: undefined });
  expect(seen).toEqual([50]);
});
