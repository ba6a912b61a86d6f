// @vitest-environment happy-dom
import { act, useState } from 'react';
import { expect, test, vi } from 'vitest';
import { countriesByIso2 } from '../../texts/countries';
import { enter, mountForTest, press, textField } from '../mountForTest';
import { PhoneNumberInput2 } from './PhoneNumberInput2';
import { answerFieldEvent } from './validationUtils';

test('a typed number comes in its country’s groups, then with the dial code that the button shows', () => {
  const navigate = vi.fn();
  const phoneNumberValue = vi.fn();
  const onCountryCodeChange = vi.fn();
  const field = (countryCode: string, value = '') => (
    <PhoneNumberInput2
      model={{ value, error: false, errorMessage: '', mandatory: true, validation: () => true, countryCode }}
      label="Phone"
      phoneNumberValue={phoneNumberValue}
      onCountryCodeChange={onCountryCodeChange}
      navigation={{ navigate }}
    />
  );
  const { draw } = mountForTest(field(''));
  enter('Phone *', '20123456');
  expect(phoneNumberValue.mock.calls).toEqual([
    ['20 123 456', 'onChange'],
    ['216', 'countryCode'],
  ]);

  press('Dial code +216');
  const [route, params] = navigate.mock.calls[0];
  expect([route, params.CountryCode]).toEqual(['CountryPickerScreen', 'add']);
  const france = countriesByIso2.get('fr');
  params.onPressItem(france);
  expect(onCountryCodeChange).toHaveBeenCalledWith(france);

  draw(field('+33'));
  press('Dial code +33');
  enter('Phone *', '612345678');
  expect(phoneNumberValue.mock.calls.slice(2)).toEqual([
    ['6 12 34 56 78', 'onChange'],
    ['+33', 'countryCode'],
  ]);

  // Anybody's number in France, but this one is written as Mali's
  enter('Phone *', '+223 20 21 22 23');
  expect(onCountryCodeChange).toHaveBeenLastCalledWith(countriesByIso2.get('ml'));
  expect(phoneNumberValue.mock.calls.slice(4)).toEqual([
    ['20 21 22 23', 'onChange'],
    ['223', 'countryCode'],
  ]);
  // "00" leads abroad from France, but not from the United States
  enter('Phone *', '0012015550123');
  expect(phoneNumberValue.mock.calls.slice(6)).toEqual([
    ['201 555 0123', 'onChange'],
    ['1', 'countryCode'],
  ]);

  // Whoever comes back to such a number finds it as they left it
  draw(field('216', '+33612345678'));
  onCountryCodeChange.mockClear();
  act(() => textField('Phone *').focus());
  expect(onCountryCodeChange).not.toHaveBeenCalled();

  draw(field('999'));
  expect(document.querySelector('img')?.src).toContain('unknown');
});

test('a digit corrected in the middle leaves the caret there: the number is grouped, and judged, on leaving', () => {
  const Form = () => {
    const phone = { error: false, errorMessage: 'Wrong', mandatory: true, validation: () => false };
    const [model, setModel] = useState({ phone: { ...phone, value: '20 123 456' } });
    return (
      <PhoneNumberInput2
        model={model.phone}
        label="Phone"
        phoneNumberValue={(value, editType) => {
          if (editType !== 'countryCode') setModel((held) => answerFieldEvent(held, 'phone', value, editType));
        }}
        onCountryCodeChange={() => {}}
        navigation={{ navigate: () => {} }}
      />
    );
  };
  mountForTest(<Form />);
  act(() => textField('Phone *').focus());
  enter('Phone *', '20 13 456');
  enter('Phone *', '2013 456');
  enter('Phone *', '20173 456');
  expect(textField('Phone *').value).toBe('20173 456');
  act(() => textField('Phone *').blur());
  expect(textField('Phone *').value).toBe('20 173 456');
  expect(document.body.textContent).toContain('Wrong');

  // Over the old number
  enter('Phone *', '98765432');
  expect(textField('Phone *').value).toBe('98 765 432');
});
