// @vitest-environment happy-dom
import { act } from 'react';
import { expect, test } from 'vitest';
import { mountForTest } from '../../ui/mountForTest';
import { PillButton } from './PillButton';

test('a double press doesn’t take back what its first half has chosen', () => {
  const pressed: string[] = [];
  const pill = (label: string) => <PillButton kind="change" label={label} onPress={() => pressed.push(label)} />;
  const { draw } = mountForTest(pill('CHANGE'));
  const click = (detail: number) =>
    act(() => {
      const event = new MouseEvent('click', { bubbles: true, detail });
      document.querySelector('[role=button]')?.dispatchEvent(event);
    });
  click(1);
  draw(pill('CLEAR'));
  click(2);
  expect(pressed).toEqual(['CHANGE']);
  click(1);
  expect(pressed).toEqual(['CHANGE', 'CLEAR']);
});
