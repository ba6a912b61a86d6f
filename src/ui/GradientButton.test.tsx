// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { GradientButton, type GradientButtonProps } from './GradientButton';
import { mountForTest, pass, press } from './mountForTest';

beforeEach(() => {
  vi.useFakeTimers();
});

test('a burst of presses acts once, 400 ms after its last, with the inputs of that moment', () => {
  const early = vi.fn();
  const late = vi.fn();
  const { draw } = mountForTest(<GradientButton label="Pay" item="first" onPress={early} />);
  for (let i = 0; i < 3; i++) {
    press('Pay');
    pass(100);
  }
  draw(<GradientButton label="Pay" item="second" onPress={late} />);
  pass(299);
  expect(late).not.toHaveBeenCalled();
  pass(1);
  expect(late.mock.calls).toEqual([['second']]);
  pass(1000);
  expect(late).toHaveBeenCalledOnce();
  expect(early).not.toHaveBeenCalled();
});

test('a press counts though its screen has closed', () => {
  const onPress = vi.fn();
  const { remove } = mountForTest(<GradientButton label="Pay" onPress={onPress} />);
  press('Pay');
  remove();
  pass(400);
  expect(onPress).toHaveBeenCalledOnce();
});

test('hands over what its kind of press asks for', () => {
  const onPress = vi.fn();
  const bundleOnPress = vi.fn();
  const cases: [GradientButtonProps<unknown>, unknown[]][] = [
    [{ onPress, index: 2, indexBasedAction: true, bundleBasedAction: true }, [2]],
    [{ onPress, index: 2, bundleBasedAction: true, bundleOnPress }, [2, bundleOnPress]],
    [{ onPress, item: 'bag' }, ['bag']],
    [{ onPress, item: 0 }, []],
    [{ onPress }, []],
  ];
  for (const [props, handed] of cases) {
    const { remove } = mountForTest(<GradientButton label="Go" {...props} />);
    press('Go');
    pass(400);
    expect(onPress).toHaveBeenLastCalledWith(...handed);
    remove();
  }
});

test('takes no press while disabled', () => {
  const onPress = vi.fn();
  mountForTest(<GradientButton label="Go" isDisabled onPress={onPress} />);
  press('Go');
  pass(400);
  expect(onPress).not.toHaveBeenCalled();
});
