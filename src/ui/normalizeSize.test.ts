/*
 * Checks scaling against a table of screens, running the function it returns for each screen over
 * the drawn sizes in that row.
 */
import { expect, test } from 'vitest';
import { scaling } from './normalizeSize';

// Pixel ratio, width, height, then drawn sizes and what they become
test.each([
  [1.5, 359, 640, { 6: 5, 16: 14 }],
  [1.5, 360, 640, { 12: 12 }],
  [1.5, 360, 735, { [-30]: -31 }],
  [1.5, 360, 900, { 10: 12 }],
  [1.5, 768, 1024, { 10: 13 }],
  [1.5, 800, 1280, { 10: 19, 0.3: 1 }],
  [2, 359, 900, { 20: 19 }],
  [2, 360, 640, { 50: 53 }],
  [2, 375, 667, { 12: 14, 10: 12 }],
  [2.625, 411, 731, { 50: 57, 90: 103 }],
  [2, 390, 844, { 10: 14 }],
  [2, 768, 1024, { 10: 15, 0.3: 0 }],
  [2, 834, 1194, { 10: 19 }],
  [3, 640, 360, { 10: 10 }],
  [3, 360, 640, { 25: 27 }],
  [3, 360, 735, { 10: 12 }],
  [3, 360, 780, { 1: 1, 2: 3, 10: 13 }],
  [3.5, 360, 800, { 1.5: 2, 10: 10 }],
  [3.5, 411, 640, { 10: 12 }],
  [4, 411, 667, { [-90]: -112 }],
])('scales at a pixel ratio of %s on %s × %s', (pixelRatio, width, height, expected) => {
  const scaled = scaling(pixelRatio, width, height);
  // Object keys are strings, so each size goes through Number before it is scaled. The results are
  // gathered under the same keys and compared as a whole: in the first row, 6 must become 5 and 16
  // must become 14.
  expect(Object.fromEntries(Object.keys(expected).map((n) => [n, scaled(Number(n))]))).toEqual(expected);
});
