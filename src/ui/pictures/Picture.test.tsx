// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { mountForTest } from '../mountForTest';
import { Picture } from './Picture';

test('a picture draws its blends itself, since the browser finds none on a hidden screen', () => {
  mountForTest(
    <>
      <Picture name="qvx_ic_background" />
      <Picture name="qvx_ic_background" />
    </>,
  );
  // A blend counts only when a path of the same svg is painted with it; otherwise undefined makes
  // the first expectation fail.
  const own = [...document.querySelectorAll('svg')].map((svg) => {
    const blend = svg.querySelector('linearGradient')?.id;
    return blend && svg.querySelector(`path[fill="url(#${blend})"]`) ? blend : undefined;
  });
  expect(own).toEqual([expect.any(String), expect.any(String)]);
  // Both pictures share a name, so their ids must differ by place.
  expect(own[0]).not.toBe(own[1]);
});
