// @vitest-environment happy-dom
import { act } from 'react';
import { expect, test, vi } from 'vitest';
import { CustomText } from '../CustomText';
import { mountForTest, pass } from '../mountForTest';
import { Carousel } from './Carousel';

test('pages turn by themselves, until somebody turns one', () => {
  vi.useFakeTimers();
  // happy-dom lays nothing out, and at a width of 0 the carousel draws no list. Here each place is
  // 300 wide.
  vi.spyOn(HTMLElement.prototype, 'getBoundingClientRect').mockReturnValue(new DOMRect(0, 0, 300, 100));
  const settled: number[] = [];
  mountForTest(
    <Carousel
      pages={['one', 'two', 'three']}
      interval={3000}
      onSettle={(page) => settled.push(page)}
      renderPage={(page) => <CustomText label={page} />}
    />,
  );
  const list = document.querySelector<HTMLElement>('[tabindex="0"]');
  if (!list) throw new Error('No list');
  /** As the browser would, once the list has been told or pushed */
  const arrive = (place: number) => {
    list.scrollLeft = 300 * place;
    act(() => void list.dispatchEvent(new Event('scroll')));
    // Longer than the 120 ms without scrolling that count as coming to rest.
    pass(500);
  };
  const asked = vi.spyOn(list, 'scroll');
  pass(3000);
  // It begins at place 1, behind the copy of the last page, so the next is place 2: 2 × 300 = 600.
  expect(asked).toHaveBeenLastCalledWith(expect.objectContaining({ left: 600 }));
  arrive(2);
  pass(3000);
  expect(asked).toHaveBeenLastCalledWith(expect.objectContaining({ left: 900 }));
  arrive(3);
  // Place 2 is neither where it rested nor where it was going by itself, so this counts as
  // somebody's turn.
  arrive(2);
  asked.mockClear();
  pass(10_000);
  expect(asked).not.toHaveBeenCalled();
  // Pages, not places: 2, 3 and 2, each less one for the leading copy.
  expect(settled).toEqual([1, 2, 1]);
});
