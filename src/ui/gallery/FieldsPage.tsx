/*
 * Draws input fields that can be typed into, with the validated ones held in a single model keyed
 * by field name. An input reports its text and edit type to answer, which hands the held model to
 * answerFieldEvent and stores the result, and the changed entry flows back to the input as its
 * model. Fields whose callback has the right shape are wired by bind; the country, phone and
 * booking fields adapt theirs by hand. Pressing the button of PnrSearch passes the whole model
 * through updateValidationModel, so fields in other samples take part as well.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { currentLanguage, translate } from '../../texts/localization';
import {
  CountryPickerWithTextInput,
  CustomTextInput,
  DateInputField,
  DropdownMenu,
  PhoneNumberInput2,
  PnrSearch,
  SearchInput,
  ValidatedTextInput,
} from '../coreComponents';
import {
  answerFieldEvent,
  datePickerValdition,
  nameWithSpaceValidation,
  passwordValidation,
  phoneNumberValidation,
  pnrValidation,
  updateValidationModel,
  type ValidationField,
} from '../fields/validationUtils';
import { sizes } from '../normalizeSize';
import { customColors, whiteCard } from '../styleUtils';
import { Sample } from './Sample';

/**
 * Builds a mandatory field with no error showing. The validation function is only stored here, not
 * run, so a starting value is not judged until an event or a PnrSearch press reaches it.
 */
const field = (errorMessage: string, validation: ValidationField['validation'], value = ''): ValidationField => ({
  value,
  error: false,
  errorMessage,
  mandatory: true,
  validation,
});

/**
 * Overrides stand after the spread, since the later key wins. The surname starts with error set,
 * which shows that state without any typing, and its PnrSearch counterpart has an entry of its own
 * so that the two inputs do not mirror each other.
 */
const form = {
  givenName: field('input_passenger_name_error', nameWithSpaceValidation, 'KARIM'),
  surname: { ...field('input_passenger_surname_error', nameWithSpaceValidation), error: true },
  birthDate: field('input_passenger_date_of_birth_error', datePickerValdition),
  nationality: field('input_passenger_nationality_error', datePickerValdition, 'TN'),
  issuedIn: { ...field('apis_docIssueLoc_message', datePickerValdition), mandatory: false },
  password: field('input_loyalty_new_password_error', passwordValidation, 'secret'),
  phoneNumber: { ...field('input_contact_phone_number_error', phoneNumberValidation), countryCode: '' },
  bookingId: field('input_loyalty_missing_points_booking_number_error', pnrValidation),
  name: { ...field('input_passenger_name_error', () => true), mandatory: false },
  bookingSurname: field('input_passenger_surname_error', nameWithSpaceValidation),
};
/**
 * Derived from form, so a new entry there is at once a valid name, and a misspelt one given to
 * bind or answer fails to compile.
 */
type Name = keyof typeof form;

export function FieldsPage() {
  // Comes from the navigator around the page and is handed to the pickers. Gallery registers
  // CountryPickerScreen in that same stack.
  const navigation = useNavigation<Navigation>();
  // Typed by ValidationField and not by form itself, so that an update may set countryShortcode, a
  // key that no entry starts with.
  const [model, setModel] = useState<Record<Name, ValidationField>>(form);
  // Keeps the index that DropdownMenu picks, not the text, since titles is translated afresh on
  // each render. Index 0 is passengers_mr.
  const [title, setTitle] = useState(0);
  const titles = [translate('passengers_mr'), translate('passengers_mrs_miss')];
  const language = currentLanguage() ?? 'en';
  // Takes the name first and returns the handler for that field. The updater form matters: if
  // onChange and endEdit arrive before the next render, the second builds on the result of the
  // first instead of overwriting it. Callers that have only a value get onChange, so picking
  // France ends in answerFieldEvent(held, 'nationality', 'FR', 'onChange') if the picker gives fr.
  const answer =
    (name: Name) =>
    (value: string, editType: 'onChange' | 'endEdit' | 'onFocus' = 'onChange') =>
      setModel((held) => answerFieldEvent(held, name, value, editType));
  const bind = (name: Name) => ({ model: model[name], onValueChanged: answer(name) });
  // Padding and gap come after the spread, so they win over any that whiteCard returns.
  const card = { ...whiteCard(), padding: sizes.ns_14, gap: sizes.ns_4 };
  // PnrSearch calls its field surname while the model calls it bookingSurname, so the name is
  // translated both ways: once in validationModel and once in onValueChanged. Without the second
  // step, typing there would change the passenger's surname in the first card. The names bookingId
  // and name pass through unchanged.
  return (
    <>
      <Sample name="ValidatedTextInput">
        <View style={card}>
          <ValidatedTextInput
            {...bind('givenName')}
            textLabel={translate('pnr_search_name')}
            placeholderText={translate('name_surname_placeholder')}
            inputType="engAndSpace"
            autoCapitalize="characters"
          />
          <ValidatedTextInput
            {...bind('surname')}
            textLabel={translate('pnr_search_surname')}
            placeholderText={translate('name_surname_placeholder')}
            inputType="engAndSpace"
            autoCapitalize="characters"
          />
          <ValidatedTextInput {...bind('password')} textLabel={translate('loyalty_login_password')} visibilityOption />
        </View>
      </Sample>
      <Sample name="DateInputField, CountryPickerWithTextInput">
        <View style={card}>
          <DateInputField
            {...bind('birthDate')}
            item="2years"
            loyaltyColor
            textLabel={translate('check_in_date')}
            placeholderText={translate('check_in_date_placeholder')}
          />
          <CountryPickerWithTextInput
            model={model.nationality}
            label={translate('check_in_nationality')}
            placeholderText={translate('check_in_select')}
            defaultLanguage={language}
            navigation={navigation}
            onCountryChage={({ value }) => answer('nationality')(value.toUpperCase())}
          />
          <CountryPickerWithTextInput
            model={model.issuedIn}
            label={translate('check_in_passportIssuePlace')}
            placeholderText={translate('check_in_enter')}
            defaultLanguage={language}
            isDisabled
            navigation={navigation}
            onCountryChage={() => {}}
          />
        </View>
      </Sample>
      <Sample name="PhoneNumberInput2">
        <View style={card}>
          <PhoneNumberInput2
            model={model.phoneNumber}
            label={translate('contact_phone_number')}
            placeholderText={translate('check_in_enter')}
            phoneNumberValue={(value, editType) => {
              // Edits of type countryCode stop here, because onCountryCodeChange stores the dial
              // code itself; the test also narrows editType to the three kinds that answer
              // accepts. Choosing a country replaces the number held so far, so digits typed under
              // one dial code do not stay under another, while the error flag is carried over.
              if (editType !== 'countryCode') answer('phoneNumber')(value, editType);
            }}
            onCountryCodeChange={({ dialCode, value }) =>
              setModel((held) => ({
                ...held,
                phoneNumber: { ...held.phoneNumber, value: '', countryCode: dialCode, countryShortcode: value },
              }))
            }
            navigation={navigation}
          />
        </View>
      </Sample>
      <Sample name="CustomTextInput">
        <View style={card}>
          <CustomTextInput textLabel="checkin" value="KARIM" screenType="checkin" editable={false} />
          <CustomTextInput textLabel="icon, right icon" icon="qvx_ic_calendar" rightIcon="ic_down_arrow" isButton />
        </View>
      </Sample>
      <Sample name="DropdownMenu">
        <View style={card}>
          <DropdownMenu options={titles} onPick={setTitle}>
            <CustomTextInput value={titles[title]} rightIcon="ic_down_arrow" isButton />
          </DropdownMenu>
        </View>
      </Sample>
      <Sample name="SearchInput">
        <SearchInput icon="ic_search_icon" placeholderText={translate('country_picker_search_placeholder')} />
      </Sample>
      <Sample name="PnrSearch">
        <View style={{ marginHorizontal: -sizes.ns_12, backgroundColor: customColors.mainBlue }}>
          <PnrSearch
            validationModel={{ bookingId: model.bookingId, name: model.name, surname: model.bookingSurname }}
            onValueChanged={(value, name, editType) =>
              answer(name === 'surname' ? 'bookingSurname' : name)(value, editType)
            }
            onPress={() => setModel(updateValidationModel)}
            withName
          />
        </View>
      </Sample>
    </>
  );
}
