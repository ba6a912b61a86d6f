// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { mountForTest, pass } from './mountForTest';
import { createClock, runTiming, customTransitionWithMemo as useTransition } from './styleUtils';

// Under the name "test", animations end before they begin.
vi.hoisted(() => vi.stubEnv('NODE_ENV', 'development'));

beforeEach(() => {
  vi.useFakeTimers();
});

test('a flag that turns back half-way sends its value back from where it is', () => {
  let position = 0;
  const Arrow = ({ open }: { open: boolean }) => {
    useTransition(open, { duration: 200 }).addListener(({ value }) => {
      position = value;
    });
    return null;
  };
  const { draw } = mountForTest(<Arrow open={false} />);
  draw(<Arrow open />);
  pass(100);
  // The default easing is linear, so 100 of 200 ms is about half the way.
  expect(position).toBeCloseTo(0.5, 1);
  const turned = position;
  draw(<Arrow open={false} />);
  pass(32);
  // A motion that began again from 0 would fail here; from 0.5, 32 of 200 ms lead down to about
  // 0.42.
  expect(position).toBeGreaterThan(0.1);
  expect(position).toBeLessThan(turned);
  draw(<Arrow open />);
  pass(300);
  expect(position).toBe(1);
});

test('an entrance runs once, over 800 ms when no time is given', () => {
  const clock = createClock();
  let position = 0;
  // A duration of 0 counts as none given, hence 800 ms.
  runTiming(clock, 24, 0, 0).addListener(({ value }) => {
    position = value;
  });
  pass(400);
  // The easing is symmetrical, so half the time gives half of 24.
  expect(Math.round(position)).toBe(12);
  // The same destination starts nothing new: 850 ms have passed in all, while a restarted run
  // would still be under way.
  runTiming(clock, 24, 0, 0);
  pass(450);
  expect(position).toBe(0);
});
