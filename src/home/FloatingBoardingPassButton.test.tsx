/** @vitest-environment happy-dom */
import { act } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { mountForTest, pass } from '../ui/mountForTest';
import { FloatingBoardingPassButton } from './FloatingBoardingPassButton';

vi.hoisted(() => {
  // Under the name "test", animations end before they begin.
  vi.stubEnv('NODE_ENV', 'development');
  // The button measures the screen once, when it's loaded
  Object.defineProperties(document.documentElement, { clientWidth: { value: 400 }, clientHeight: { value: 800 } });
});

const button = () => document.querySelector<HTMLElement>('[aria-label="My boarding passes"]');
const place = () => button()?.parentElement?.style.transform;

/** Moves by the given steps, 100 ms each, and lets go where it has stopped. A browser then reports a click, too. */
function drag(...steps: [x: number, y: number][]) {
  const send = (type: string, [x, y]: [number, number]) => {
    const event = new MouseEvent(type, { bubbles: true, cancelable: true, button: 0, buttons: 1 });
    Object.defineProperties(event, { pageX: { value: x }, pageY: { value: y } });
    act(() => button()?.dispatchEvent(event));
  };
  send('mousedown', [0, 0]);
  for (const step of steps) {
    pass(100);
    send('mousemove', step);
  }
  const last = steps.at(-1) ?? [0, 0];
  send('mouseup', last);
  send('click', last);
}

beforeEach(() => {
  vi.useFakeTimers();
});

test('follows the finger, and rests at the edge that it was going to', () => {
  const onPress = vi.fn();
  mountForTest(<FloatingBoardingPassButton onPress={onPress} />);
  const atRight = 'translateX(299px) translateY(200px) scaleX(1)';
  const atLeft = 'translateX(-34px) translateY(200px) scaleX(-1)';
  const settled = () => {
    pass(5000);
    return place();
  };
  expect(place()).toBe(atRight);

  drag([0, 10], [0, 110]);
  expect(place()).toBe('translateX(299px) translateY(300px) scaleX(1)');
  expect(settled()).toBe(atRight);

  // Not half-way, and the finger had stopped: back. The same in one go: onwards.
  drag([-10, 0], [-130, 0], [-130, 0]);
  expect(settled()).toBe(atRight);
  drag([-10, 0], [-130, 0]);
  expect(settled()).toBe(atLeft);

  drag([10, 0], [200, 0]);
  expect(settled()).toBe(atRight);
  expect(onPress).not.toHaveBeenCalled();

  // A tap on the moving button halts it, and doesn't keep it from its edge
  drag([-10, 0], [-130, 0]);
  pass(50);
  drag();
  expect(onPress).toHaveBeenCalledOnce();
  expect(settled()).toBe(atLeft);
});
