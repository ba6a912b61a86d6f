import { View } from 'react-native';
import type { Navigation } from '../../app/navigationRef';
import { screenRoutes } from '../../app/screenRoutes';
import { settings } from '../../platform/settings';
import type { CountryRecord } from '../../texts/countries';
import { getCountryByShortCode } from '../../texts/countryUtils';
import { translate } from '../../texts/localization';
import { countryOfDialCode, phoneFormatter } from '../../texts/phoneUtils';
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
 * Whether the text grew or shrank at its end alone. Grouping anew sends the caret there: someone who corrects a digit
 * in the middle would type the next one at the end. Their number is grouped once they leave the field.
 */
const continues = (text: string, before: string) => text.startsWith(before) || before.startsWith(text);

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
        label={label && model.mandatory ? `${label} *` : label}
        fontSize={10}
        fontWeight="light"
        style={model.error ? flexHelper.errorRedText : flexHelper.blackText}
      />
      <View style={{ flexDirection: 'row', gap: sizes.ns_10 }}>
        <View style={{ flex: 3 }}>
          <CustomTextInput
            value={shownCode}
            flagImage={country?.image}
            isButton
            withoutErrorLine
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
            withoutErrorLine
            keyboardType="phone-pad"
            returnKeyType="done"
            autoComplete="tel-national"
            accessibilityLabel={label}
            screenType={screenType}
            sizes={sizes}
            onValueChanged={(text, editType) => {
              const isCorrecting = editType === 'onChange' && !continues(text, model.value);
              const value = isCorrecting ? text : phoneFormatter(text, dialCode);
              // Forms judge a field on leaving it only when its value is one that they know
              if (editType === 'endEdit' && value !== model.value) phoneNumberValue(value, 'onChange');
              phoneNumberValue(value, editType);
              phoneNumberValue(dialCode, 'countryCode');
            }}
          />
        </View>
      </View>
      <FieldError
        error={model.error}
        errorMessage={model.errorMessage}
        textAlign={screenType === 'checkin' ? 'left' : 'right'}
        sizes={sizes}
      />
    </View>
  );
});
