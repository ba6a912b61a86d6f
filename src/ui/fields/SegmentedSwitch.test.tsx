// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { mountForTest, press } from '../mountForTest';
import { SegmentedSwitch } from './SegmentedSwitch';

const options = [
  { label: 'ONE WAY', value: 'ONE_WAY' },
  { label: 'ROUND TRIP', value: 'ROUND_TRIP' },
];
const chosen = () =>
  [...document.querySelectorAll('[aria-checked=true]')].map((option) => option.textContent).join(', ');

test('reports every tap, and every option that its screen moves it to', () => {
  const onPress = vi.fn();
  const { draw } = mountForTest(<SegmentedSwitch options={options} onPress={onPress} value={0} />);
  expect(chosen()).toBe('ONE WAY');
  expect(onPress).not.toHaveBeenCalled();
  press('ROUND TRIP');
  press('ROUND TRIP');
  expect(chosen()).toBe('ROUND TRIP');
  expect(onPress.mock.calls).toEqual([['ROUND_TRIP'], ['ROUND_TRIP']]);

  draw(<SegmentedSwitch options={options} onPress={onPress} value={1} />);
  expect(onPress).toHaveBeenCalledTimes(3);
  draw(<SegmentedSwitch options={options} onPress={onPress} value={0} />);
  expect(chosen()).toBe('ONE WAY');
  expect(onPress).toHaveBeenLastCalledWith('ONE_WAY');
});

test('stays where it is when its screen points beyond the options, or when there is no choice', () => {
  const onPress = vi.fn();
  const { draw } = mountForTest(<SegmentedSwitch options={options} onPress={onPress} value={0} />);
  draw(<SegmentedSwitch options={options} onPress={onPress} value={2} />);
  expect(chosen()).toBe('ONE WAY');
  draw(<SegmentedSwitch options={options.slice(0, 1)} onPress={onPress} />);
  press('ONE WAY');
  expect(onPress).not.toHaveBeenCalled();
});
