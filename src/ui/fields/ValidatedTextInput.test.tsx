// @vitest-environment happy-dom
import { act, useState } from 'react';
import { expect, test, vi } from 'vitest';
import { enter, mountForTest, press, textField } from '../mountForTest';
import { ValidatedTextInput, type ValidatedTextInputProps } from './ValidatedTextInput';

function mountField(props: ValidatedTextInputProps, value = '') {
  const onValueChanged = vi.fn();
  const model = { value, error: false, errorMessage: '', mandatory: true, validation: () => true };
  mountForTest(<ValidatedTextInput model={model} textLabel="Name" onValueChanged={onValueChanged} {...props} />);
  return onValueChanged;
}

test.each([
  ['onlyChar', 'Ab', 'a b'],
  ['numAndChar', 'a1', 'a-1'],
  ['onlyNumber', '12', '12a'],
  ['charAndSpace', 'Ab\u00a0c', 'é'],
  ['engAndSpace', 'Ab c', "O'Hara"],
  ['engLetters', 'a 1_@./#&+-', 'a,b'],
  ['engAndNoSpace', 'Q7K-MD', 'Q7 K'],
])('%s takes "%s" and refuses "%s" whole', (inputType, right, wrong) => {
  const onValueChanged = mountField({ inputType }, 'x');
  enter('Name *', wrong);
  expect(onValueChanged).not.toHaveBeenCalled();
  expect(textField('Name *').value).toBe('x');
  enter('Name *', right);
  enter('Name *', '');
  expect(onValueChanged.mock.calls).toEqual([
    [right, 'onChange'],
    ['', 'onChange'],
  ]);
});

test('where no blank may stand, those around a pasted or suggested text go at once', () => {
  const onValueChanged = mountField({ inputType: 'engAndNoSpace' }, 'amina');
  enter('Name *', 'amina ');
  enter('Name *', ' amina@ly.example ');
  expect(onValueChanged.mock.calls).toEqual([['amina@ly.example', 'onChange']]);
});

test('a text that came from elsewhere and doesn’t fit can be shortened, not added to', () => {
  const onValueChanged = mountField({ inputType: 'engAndSpace' }, 'SAINT-DENIS');
  enter('Name *', 'SAINT-DENISE');
  enter('Name *', 'SAINT-DENI');
  enter('Name *', 'SAINT');
  expect(onValueChanged.mock.calls.map(([text]) => text)).toEqual(['SAINT-DENI', 'SAINT']);
});

test('the end of editing tells the last text that was taken', () => {
  const onValueChanged = mountField({ inputType: 'onlyChar' });
  act(() => textField('Name *').focus());
  enter('Name *', 'ab');
  enter('Name *', 'ab1');
  act(() => textField('Name *').blur());
  expect(onValueChanged.mock.calls).toEqual([
    ['', 'onFocus'],
    ['ab', 'onChange'],
    ['ab', 'endEdit'],
  ]);
});

test('a blank that the keyboard adds shows until the field is left, and only a password keeps it', () => {
  const Field = (props: ValidatedTextInputProps) => {
    const [value, setValue] = useState('');
    const model = { value, error: false, errorMessage: '', mandatory: false, validation: () => true };
    // As forms do with names
    return <ValidatedTextInput model={model} onValueChanged={(text) => setValue(text.toUpperCase())} {...props} />;
  };
  mountForTest(
    <>
      <Field textLabel="Name" />
      <Field textLabel="Password" visibilityOption />
    </>,
  );
  const type = (name: string, text: string) => {
    act(() => textField(name).focus());
    enter(name, text);
    return textField(name).value;
  };
  expect(type('Name', 'Amina ')).toBe('AMINA ');
  expect(type('Name', 'AMINA L')).toBe('AMINA L');
  expect(type('Name', ' AMINA LY ')).toBe(' AMINA LY ');
  act(() => textField('Name').blur());
  expect(textField('Name').value).toBe('AMINA LY');
  type('Password', 'open sesame ');
  act(() => textField('Password').blur());
  expect(textField('Password').value).toBe('OPEN SESAME ');
});

test('an eye shows a password, unless it must stay hidden', () => {
  mountField({ visibilityOption: true, textLabel: 'Password' });
  mountField({ visibilityOption: true, textLabel: 'PIN', secureTextEntry: true });
  press('Show password');
  press('Show password');
  expect([textField('Password *').type, textField('PIN *').type]).toEqual(['text', 'password']);
});

test('a screen reader says the error with its field, until it’s mended', () => {
  const field = (error: boolean) => {
    const model = { value: '', error, errorMessage: 'Who flies?', mandatory: true, validation: () => true };
    return <ValidatedTextInput model={model} textLabel="Name" />;
  };
  const { draw } = mountForTest(field(true));
  const description = () => document.getElementById(textField('Name *').getAttribute('aria-describedby') ?? '');
  expect(textField('Name *').getAttribute('aria-invalid')).toBe('true');
  expect(description()?.textContent).toBe('Who flies?');
  draw(field(false));
  expect(textField('Name *').getAttribute('aria-invalid')).toBeNull();
  expect(description()).toBeNull();
});
