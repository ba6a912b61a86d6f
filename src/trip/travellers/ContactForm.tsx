/*
 * Shows the fields for a booking's contact person and reports each change to the caller. It keeps
 * no values of its own: they come in through the validation model, and each edit goes out through
 * one callback with the field's name and the kind of edit. Three parts depend on the props: the
 * menu of adults, the second phone number and the box for offers.
 */
import { useRef } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import type { BookingPassenger } from '../../gateway/bookingRecord';
import { appConstants } from '../../store/appConstants';
import type { Navigation } from '../../store/navigationRef';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { CheckRow } from '../../ui/fields/CheckRow';
import { CountryPickerWithTextInput } from '../../ui/fields/CountryPickerWithTextInput';
import { DropdownMenu } from '../../ui/fields/DropdownMenu';
import { PhoneNumberInput2 } from '../../ui/fields/PhoneNumberInput2';
import { useReadyPhone } from '../../ui/fields/useReadyPhone';
import { ValidatedTextInput } from '../../ui/fields/ValidatedTextInput';
import { sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, flexHelper } from '../../ui/styleUtils';
import type { ContactEditType } from './contactEdits';
import type { ContactPersonForm } from './contactPersonForm';

type Props = {
  /**
   * Holds each field's value; a field shows a change only after the caller has passed a new model.
   */
  validationModel: ContactPersonForm;
  /**
   * The index is null and the form "contact" in every call from here. The type names the field,
   * and the edit type tells a change of the number from a change of its country code.
   */
  passValueChanged: (
    text: string,
    index: null,
    type: keyof ContactPersonForm,
    form: 'contact',
    editType: ContactEditType,
  ) => void;
  navigation: Navigation;
  /** Of the countries' names */
  defaultLanguage: string;
  /** "MANAGE" asks for one phone number alone */
  flow?: string;
  // With several adults, one of them can be chosen
  adultCount?: number;
  /**
   * May hold travellers of all types; the menu picks out the adults itself.
   */
  passengerList?: readonly BookingPassenger[];
  /**
   * Gets the position in the whole passenger list, not among the adults. The menu is left out if
   * this is missing, even with several adults.
   */
  pressedContactPass?: (position: number) => void;
  // Whether the traveller wants to hear of offers
  withCheckBox?: boolean;
  /**
   * The box shows this value and doesn't turn it over by itself.
   */
  isCheckedMarket?: boolean;
  /**
   * Gets the value that the box should have next, the opposite of the present one.
   */
  shareMarketInd?: (isChecked: boolean) => void;
};

/** Who is asked about a booking, and how they're reached */
export function ContactForm({
  validationModel: { givenName, surname, country, phoneNumber, secondPhoneNumber, email },
  passValueChanged,
  navigation,
  defaultLanguage,
  flow,
  adultCount = 0,
  passengerList = [],
  pressedContactPass,
  withCheckBox,
  isCheckedMarket = false,
  shareMarketInd,
}: Props) {
  // Lets the keyboard's submit key on the first name move on to the surname. That field doesn't
  // blur on submit, so the keyboard stays up in between.
  const surnameInput = useRef<TextInputInstance>(null);
  // Until this is true, both phone numbers are locked.
  const isPhoneReady = useReadyPhone();
  // Makes the handler for one field: report('email') turns a text and its edit type into
  // passValueChanged(text, null, 'email', 'contact', editType).
  const report = (type: keyof ContactPersonForm) => (text: string, editType: ContactEditType) =>
    passValueChanged(text, null, type, 'contact', editType);
  // Shared by both name fields. Without "as const" the values would widen to string and no longer
  // fit props that accept certain words only.
  const name = {
    inputType: 'engAndSpace',
    autoCapitalize: 'characters',
    placeholderText: translate('name_surname_placeholder'),
  } as const;
  // Shared by both phone numbers, which differ in their model and in what they report.
  const phone = {
    label: translate('contact_phone_number'),
    placeholderText: translate('phone_number_placeholder'),
    countryPickerHeader: translate('header_country_picker'),
    editable: isPhoneReady,
    navigation,
  };
  // A picked country is complete at once, so it's reported in capitals as "endEdit". A new country
  // code goes out under the same field as its number and is told apart by the edit type alone:
  // "phoneCountry" for the first number, "secondPhoneCountry" for the second.
  return (
    <View style={{ gap: sizes.ns_8 }}>
      {adultCount > 1 && pressedContactPass && (
        <ContactPersonMenu passengerList={passengerList} onPick={pressedContactPass} />
      )}
      <ValidatedTextInput
        {...name}
        model={givenName}
        textLabel={translate('contact_name')}
        blurOnSubmit={false}
        onSubmitEditing={() => surnameInput.current?.focus()}
        onValueChanged={report('givenName')}
      />
      <ValidatedTextInput
        {...name}
        model={surname}
        textLabel={translate('contact_last_name')}
        returnKeyType="done"
        inputRef={surnameInput}
        onValueChanged={report('surname')}
      />
      <CountryPickerWithTextInput
        model={country}
        label={translate('contact_country_of_residence')}
        placeholderText={translate('passengers_select')}
        defaultLanguage={defaultLanguage}
        navigation={navigation}
        onCountryChage={({ value }) => report('country')(value.toUpperCase(), 'endEdit')}
      />
      <PhoneNumberInput2
        {...phone}
        model={phoneNumber}
        phoneNumberValue={report('phoneNumber')}
        onCountryCodeChange={({ value }) => report('phoneNumber')(value, 'phoneCountry')}
      />
      {flow !== appConstants.MANAGE_ACTION && (
        <PhoneNumberInput2
          {...phone}
          model={secondPhoneNumber}
          phoneNumberValue={report('secondPhoneNumber')}
          onCountryCodeChange={({ value }) => report('secondPhoneNumber')(value, 'secondPhoneCountry')}
        />
      )}
      <ValidatedTextInput
        noCapital
        model={email}
        inputType="engAndNoSpace"
        keyboardType="email-address"
        autoComplete="email"
        returnKeyType="done"
        textLabel={translate('contact_email')}
        placeholderText={translate('email_placeholder')}
        onValueChanged={report('email')}
      />
      {withCheckBox && (
        <CheckRow
          label={translate('contact_benefit_best_offers')}
          isChecked={isCheckedMarket}
          onPress={() => shareMarketInd?.(!isCheckedMarket)}
        />
      )}
    </View>
  );
}

type ContactPersonMenuProps = { passengerList: readonly BookingPassenger[]; onPick: (position: number) => void };

/**
 * Offers the adults by name and hands back the one picked, as a position in the full list.
 */
function ContactPersonMenu({ passengerList, onPick }: ContactPersonMenuProps) {
  // The filter keeps the passenger objects themselves, not copies; the search by identity below
  // relies on that.
  const adults = passengerList.filter(({ passengerType }) => passengerType === 'ADLT');
  const caption = translate('contact_select_contact_person');
  // The menu counts among the adults, the caller among all passengers. With a child first and two
  // adults after it, picking the second adult gives position 1 here and 2 for the caller. As
  // objects are compared and not names, two adults of the same name aren't mixed up.
  return (
    <DropdownMenu
      options={adults.map(({ givenName, surname }) => `${givenName} ${surname}`)}
      onPick={(position) => onPick(passengerList.indexOf(adults[position]))}
    >
      <View style={styles.menu}>
        <CustomText label={caption.toUpperCase()} fontSize={9} fontWeight="light" style={flexHelper.flex} />
        <Picture name="ic_down_arrow" size={sizes.ns_9} />
      </View>
    </DropdownMenu>
  );
}

const styles = StyleSheet.create({
  menu: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_8,
    padding: sizes.ns_12,
    borderRadius: 4,
    backgroundColor: customColors.lightGrey,
  },
});
