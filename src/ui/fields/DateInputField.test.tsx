// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setClock } from '../../platform/clock';
import type * as SystemDatePicker from '../../platform/SystemDatePicker';
import { enter, mountForTest, pass, press, textField } from '../mountForTest';
import { FlowShows } from '../overlays/FlowShows';
import { DateInputField } from './DateInputField';

/**
 * Hoisted, because `vi.mock` is moved above the imports and its factory needs this object.
 */
const device = vi.hoisted(() => ({ openDateDialog: undefined as unknown }));
vi.mock('../../platform/SystemDatePicker', async (load) => ({
  ...(await load<object>()),
  // A getter, so that each opening reads the current value: undefined leads to the sheet, a
  // function to Android's dialog. A plain property would keep what it was when the module loaded.
  get openDateDialog() {
    return device.openDateDialog;
  },
}));

beforeEach(() => {
  vi.useFakeTimers();
  // Months count from 0, so this is 15 June 2025. At ten past midnight, a date taken in UTC would
  // still be the 14th in zones ahead of it.
  setClock(() => new Date(2025, 5, 15, 0, 10).getTime());
});
afterEach(() => {
  setClock();
  device.openDateDialog = undefined;
});

type Kind = 'docExpireDate' | 'docEffectiveDate';
/**
 * Shared by the tests, so its calls add up until `mockClear`.
 */
const onValueChanged = vi.fn();
const field = (item: Kind, value = '', isDisabled = false) => (
  <DateInputField
    model={{ value, error: false, errorMessage: '', mandatory: false, validation: () => true }}
    textLabel="Date"
    item={item}
    isDisabled={isDisabled}
    onValueChanged={onValueChanged}
  />
);

/**
 * The wait lets the sheet finish appearing.
 */
const open = (name: string) => {
  press(name);
  pass(300);
};

test('the sheet offers what the field asks for now, and reports on Confirm alone', () => {
  // Begins disabled, so the first press must open nothing.
  const { draw } = mountForTest(field('docExpireDate', '', true));
  open('DATE\u00a0\u00a0');
  expect(document.querySelector('input')).toBeNull();
  draw(field('docExpireDate'));
  // The question changes while the field stays mounted. The limits must follow: an effective date
  // lies between fifty years ago and today.
  draw(field('docEffectiveDate'));
  open('DATE\u00a0\u00a0');
  const { value, min, max } = textField('Date');
  expect([value, min, max]).toEqual(['2025-06-15', '1975-06-15', '2025-06-15']);

  enter('Date', '2025-06-16');
  enter('Date', '2020-02-29');
  // The day turned to is kept for the next opening, but Cancel doesn't report it.
  press('Cancel');
  pass(300);
  expect(onValueChanged).not.toHaveBeenCalled();

  // The range is still the same, so the sheet reopens at 29 February and Confirm needs no new
  // input.
  open('DATE\u00a0\u00a0');
  press('Confirm');
  expect(onValueChanged.mock.calls).toEqual([['29.02.2020']]);
});

test('the picker opens at the day that the field holds', () => {
  mountForTest(field('docExpireDate', '01.03.2030'));
  open('DATE01.03.2030\u00a0');
  expect(textField('Date').value).toBe('2030-03-01');
});

test('Android asks in a dialog of its own, which begins afresh once dismissed, and closes under another errand', () => {
  const closeDialog = vi.fn();
  // Returns the function that closes the dialog, which the field keeps for later.
  const openDateDialog = vi.fn<NonNullable<typeof SystemDatePicker.openDateDialog>>(() => closeDialog);
  device.openDateDialog = openDateDialog;
  onValueChanged.mockClear();
  const inFlow = (shows: boolean) => <FlowShows value={shows}>{field('docExpireDate')}</FlowShows>;
  const { draw } = mountForTest(inFlow(true));
  // Opens the dialog and takes the day it was given, along with its two callbacks; the button
  // texts in between are skipped.
  const ask = () => {
    press('DATE\u00a0\u00a0');
    const [choice, , onDismissed] = openDateDialog.mock.lastCall ?? [];
    return { day: choice?.day, pick: choice?.onPicked, dismiss: onDismissed };
  };
  // Days are handed to the picker at noon, hence the 12.
  const today = new Date(2025, 5, 15, 12);
  const picked = new Date(2026, 0, 2, 12);
  const first = ask();
  act(() => first.pick?.(picked));
  // The field's value is still empty, as the mock stores nothing. So the second dialog opens at 2
  // January because the pick was remembered, and dismissing it brings the third back to today.
  const second = ask();
  act(() => second.dismiss?.());
  expect([first.day, second.day, ask().day]).toEqual([today, picked, today]);
  expect(onValueChanged.mock.calls).toEqual([['02.01.2026']]);
  expect(closeDialog).not.toHaveBeenCalled();
  // Turning `FlowShows` to false runs the effect's cleanup, which closes the dialog that was
  // opened last.
  draw(inFlow(false));
  expect(closeDialog).toHaveBeenCalledOnce();
});
