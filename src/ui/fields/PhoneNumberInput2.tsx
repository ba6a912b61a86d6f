import { useId } from 'react';
import { View } from 'react-native';
import { settings } from '../../platform/settings';
import unknownFlag from '../../resources/flags/unknown.png';
import type { Navigation } from '../../store/navigationRef';
import { screenRoutes } from '../../store/screenRoutes';
import type { CountryRecord } from '../../texts/countries';
import { getCountryByShortCode } from '../../texts/countryUtils';
import { translate } from '../../texts/localization';
import { countryOfDialCode, countryWrittenIn, phoneFormatter } from '../../texts/phoneUtils';
import { CustomText } from '../CustomText';
import { useNewest } from '../debounce';
import { sizes as screenSizes } from '../normalizeSize';
import { redrawOnChange } from '../redrawOnChange';
import { customColors, flexHelper } from '../styleUtils';
import type { CountryPickerParams } from './CountryPickerScreen';
import { CustomTextInput } from './CustomTextInput';
import { FieldError } from './FieldError';
import { ValidatedTextInput, type ValidatedTextInputProps } from './ValidatedTextInput';
import type { EditType, ValidationField } from './validationUtils';

type Props = Pick<
  ValidatedTextInputProps,
  'placeholderText' | 'sizes' | 'inputRef' | 'onSubmitEditing' | 'blurOnSubmit' | 'editable' | 'screenType'
> & {
  model: ValidationField;
  label?: string;
  /** Each event comes with the number in its country's groups, then once more with the dial code as "countryCode" */
  phoneNumberValue: (value: string, editType: EditType) => void;
  onCountryCodeChange: (country: CountryRecord) => void;
  countryPickerHeader?: string;
  navigation: Pick<Navigation, 'navigate'>;
};

/**
 * Whether a single digit came or went before the end. Grouping the number anew sends the caret to its end, where the
 * next digit would then be typed: such a number is grouped once the field is left. Pasted ones aren't typed on.
 */
function isCorrection(text: string, before: string): boolean {
  if (text.startsWith(before) || before.startsWith(text)) return false;
  let start = 0;
  while (text[start] === before[start]) start++;
  let end = 0;
  while (end < text.length - start && text.at(-1 - end) === before.at(-1 - end)) end++;
  return text.length - start - end < 2;
}

/** A phone number with the country that it's dialled in. */
export const PhoneNumberInput2 = redrawOnChange(function PhoneNumberInput2({
  model,
  label,
  phoneNumberValue,
  onCountryCodeChange,
  countryPickerHeader,
  navigation,
  screenType,
  sizes = screenSizes,
  ...number
}: Props) {
  const errorLine = useId();
  const caption = label && model.mandatory ? `${label} *` : label;
  const reportCountry = useNewest(onCountryCodeChange);
  // What the button shows is what the number is dialled with
  const dialCode = model.countryCode || settings.home.dialCode;
  const country = getCountryByShortCode(model.countryShortcode) ?? countryOfDialCode(dialCode);
  const chooseCountry = () => {
    const params: CountryPickerParams = {
      CountryCode: 'add',
      title: countryPickerHeader,
      onPressItem: (picked) => reportCountry.current(picked),
    };
    navigation.navigate(screenRoutes.COUNTRY_PICKER_SCREEN, params);
  };
  const shownCode = `+${dialCode.replace('+', '')}`;
  return (
    <View style={{ backgroundColor: customColors.white }}>
      <CustomText
        label={caption}
        fontSize={10}
        fontWeight="light"
        style={model.error ? flexHelper.errorRedText : flexHelper.blackText}
      />
      <View style={{ flexDirection: 'row', gap: sizes.ns_10 }}>
        <View style={{ flex: 3 }}>
          <CustomTextInput
            value={shownCode}
            flagImage={country?.image ?? unknownFlag}
            isButton
            errorLine={errorLine}
            onPress={chooseCountry}
            accessibilityLabel={`${translate('spoken_dial_code')} ${shownCode}`}
            screenType={screenType}
            sizes={sizes}
          />
        </View>
        <View style={{ flex: 8 }}>
          <ValidatedTextInput
            {...number}
            model={model}
            errorLine={errorLine}
            keyboardType="phone-pad"
            returnKeyType="done"
            autoComplete="tel-national"
            accessibilityLabel={caption}
            screenType={screenType}
            sizes={sizes}
            onValueChanged={(text, editType) => {
              const isCorrecting = editType === 'onChange' && isCorrection(text, model.value);
              // A pasted or filled-in number may bring its own country. Dialled in the shown one, it'd be somebody else's
              const own = isCorrecting || editType === 'onFocus' ? undefined : countryWrittenIn(text, dialCode);
              if (own) reportCountry.current(own);
              const value = isCorrecting ? text : phoneFormatter(text, dialCode);
              // Forms judge a field on leaving it only when its value is one that they know
              if (editType === 'endEdit' && value !== model.value) phoneNumberValue(value, 'onChange');
              phoneNumberValue(value, editType);
              phoneNumberValue(own?.dialCode ?? dialCode, 'countryCode');
            }}
          />
        </View>
      </View>
      <FieldError
        id={errorLine}
        error={model.error}
        errorMessage={model.errorMessage}
        textAlign={screenType === 'checkin' ? 'left' : 'right'}
        sizes={sizes}
      />
    </View>
  );
});
