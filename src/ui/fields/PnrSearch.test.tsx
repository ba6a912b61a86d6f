// @vitest-environment happy-dom
import { act } from 'react';
import { expect, test, vi } from 'vitest';
import { enter, mountForTest, textField } from '../mountForTest';
import { PnrSearch } from './PnrSearch';

const field = { value: '', error: false, errorMessage: '', mandatory: true, validation: () => true };
const model = { bookingId: field, name: field, surname: field };

const submit = (name: string) =>
  act(() => textField(name).dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true })));

test('the keyboard leads from field to field and searches at the end, the way the screen wants it by then', () => {
  const early = vi.fn();
  const late = vi.fn(() => document.activeElement);
  const onValueChanged = vi.fn();
  const form = (onPress: () => void, withName: boolean) => (
    <PnrSearch validationModel={model} withName={withName} editable onValueChanged={onValueChanged} onPress={onPress} />
  );
  const { draw } = mountForTest(form(early, false));
  submit('PNR NO *');
  expect(document.activeElement).toBe(textField('SURNAME *'));

  draw(form(late, true));
  submit('PNR NO *');
  expect(document.activeElement).toBe(textField('NAME *'));
  submit('NAME *');
  enter('SURNAME *', 'HADDAD');
  expect(onValueChanged).toHaveBeenLastCalledWith('HADDAD', 'surname', 'onChange');
  submit('SURNAME *');
  expect(early).not.toHaveBeenCalled();
  // The keyboard has closed before the search begins
  expect(late).toHaveReturnedWith(document.body);
});
