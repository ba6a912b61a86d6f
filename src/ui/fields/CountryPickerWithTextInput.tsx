/*
 * Shows the country whose code the model holds, with flag and name, and opens the picker screen
 * when pressed. It doesn't store the choice itself: the picked record goes to `onCountryChage`,
 * and the field shows the new country once the model holds its code.
 */
import type { Navigation } from '../../store/navigationRef';
import { screenRoutes } from '../../store/screenRoutes';
import type { CountryRecord } from '../../texts/countries';
import { countryNameIn, getCountryName, getCountryNameByTriCode } from '../../texts/countryUtils';
import { Button } from '../Button';
import { useNewest } from '../debounce';
import type { SizeSet } from '../normalizeSize';
import { redrawOnChange } from '../redrawOnChange';
import type { CountryPickerParams } from './CountryPickerScreen';
import { ValidatedTextInput } from './ValidatedTextInput';
import type { ValidationField } from './validationUtils';

type Props = {
  /** Holds the country's code */
  model?: ValidationField;
  /** The code has three letters */
  iso3?: boolean;
  label?: string;
  placeholderText?: string;
  /** Of the country's name: "en" or "fr" */
  defaultLanguage: string;
  /**
   * Blocks the press and takes the arrow away.
   */
  isDisabled?: boolean;
  greyedBackground?: boolean;
  navigation: Pick<Navigation, 'navigate'>;
  /**
   * Receives the whole record, so the form chooses which of its codes to keep.
   */
  onCountryChage: (country: CountryRecord) => void;
  sizes?: SizeSet;
};

/** A form's field for a country, chosen on a screen of its own. */
export const CountryPickerWithTextInput = redrawOnChange(function CountryPickerWithTextInput({
  model,
  iso3,
  label,
  placeholderText,
  defaultLanguage,
  isDisabled,
  greyedBackground,
  navigation,
  onCountryChage,
  sizes,
}: Props) {
  // The picker keeps the params it was opened with, while the form below may be redrawn. Reading
  // the handler at the moment of the pick avoids calling an outdated one.
  const report = useNewest(onCountryChage);
  // The flag must match the kind of code in the model, as each kind has its own lookup.
  const found = iso3 ? getCountryNameByTriCode(model?.value) : getCountryName(model?.value);
  // A result without an image counts as no country, so neither flag nor name is passed on.
  const country = found && 'image' in found ? found : undefined;
  const open = () => {
    const params: CountryPickerParams = { onPressItem: (picked) => report.current(picked) };
    navigation.navigate(screenRoutes.COUNTRY_PICKER_SCREEN, params);
  };
  return (
    <Button disabled={isDisabled} onPress={open}>
      <ValidatedTextInput
        model={model}
        textLabel={label}
        placeholderText={placeholderText}
        flagImage={country?.image}
        countryPicker={country && countryNameIn(defaultLanguage, country)}
        rightIcon={isDisabled ? undefined : 'ic_down_arrow'}
        isButton
        greyedBackground={greyedBackground}
        sizes={sizes}
      />
    </Button>
  );
});
