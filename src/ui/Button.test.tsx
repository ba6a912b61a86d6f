// @vitest-environment happy-dom
import { act } from 'react';
import type { Role } from 'react-native';
import { expect, test, vi } from 'vitest';
import { Button } from './Button';
import { mountForTest } from './mountForTest';

test.each<[Role, string, number]>([
  ['checkbox', ' ', 1],
  ['radio', ' ', 1],
  ['switch', 'Enter', 1],
  ['link', 'Enter', 1],
  ['link', ' ', 0],
  ['checkbox', 'a', 0],
])('the keyboard presses a %s by "%s" %s times', (role, key, times) => {
  const onPress = vi.fn();
  const { remove } = mountForTest(<Button role={role} onPress={onPress} />);
  const target = document.querySelector(`[role=${role}]`);
  for (const type of ['keydown', 'keyup'])
    act(() => void target?.dispatchEvent(new KeyboardEvent(type, { key, bubbles: true, cancelable: true })));
  expect(onPress).toHaveBeenCalledTimes(times);
  remove();
});

test('a double press belongs to the button that took its first half', () => {
  const pressed: string[] = [];
  mountForTest(
    <>
      <Button onPress={() => pressed.push('Back')} />
      <Button onPress={() => pressed.push('Menu')} />
    </>,
  );
  const [back, menu] = document.querySelectorAll('[role=button]');
  const click = (target: Element, detail: number) =>
    act(() => void target.dispatchEvent(new MouseEvent('click', { bubbles: true, detail })));
  click(back, 1);
  click(menu, 2);
  click(menu, 1);
  click(menu, 2);
  expect(pressed).toEqual(['Back', 'Menu', 'Menu']);
});
