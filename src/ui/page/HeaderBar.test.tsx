// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { mountForTest, pass, press } from '../mountForTest';
import { HeaderBar } from './HeaderBar';

beforeEach(() => {
  vi.useFakeTimers();
});

test('back acts on the first press of a burst, and every press begins the quiet anew', () => {
  const back = vi.fn();
  mountForTest(<HeaderBar title="Flights" onLeftButtonPressed={back} />);
  press('Back');
  // The press only asks for an animation frame; the 20 ms below let it come.
  expect(back).not.toHaveBeenCalled();
  pass(20);
  expect(back).toHaveBeenCalledTimes(1);

  pass(280);
  press('Back');
  pass(550);
  // At 850 ms this is more than 600 after the first press, but only 550 after the second, which
  // was dropped and yet began the quiet anew.
  press('Back');
  pass(50);
  expect(back).toHaveBeenCalledTimes(1);

  // Makes 650 ms since the last press, so the next one counts.
  pass(600);
  press('Back');
  pass(20);
  expect(back).toHaveBeenCalledTimes(2);
});

test('back runs the handler that the screen has one frame after the press', () => {
  const early = vi.fn();
  const late = vi.fn();
  const { draw } = mountForTest(<HeaderBar title="Passenger" onLeftButtonPressed={early} />);
  press('Back');
  // Swaps the handler between the press and its frame, as a field that loses the focus may do.
  draw(<HeaderBar title="Passenger" onLeftButtonPressed={late} />);
  pass(20);
  expect(late).toHaveBeenCalledOnce();
  expect(early).not.toHaveBeenCalled();
});
