import { expect, test } from 'vitest';
import { fittingSize } from './fittingSize';

test('the longer two names are, the smaller they’re written, as far as they can be read', () => {
  const pairs = ['TunisParis', 'MonastirFrancfort', 'Las Palmas de Gran CanariaSaint-Pétersbourg', ''];
  expect(pairs.map((names) => fittingSize(names, 130, 7, 12))).toEqual([12, 11, 7, 12]);
});
