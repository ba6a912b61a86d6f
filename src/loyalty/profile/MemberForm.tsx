import { type ReactNode, useRef } from 'react';
import { StyleSheet, type TextInputInstance, View, type ViewInstance } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import type { TextKey } from '../../texts/enTranslations';
import { translate } from '../../texts/localization';
import { TitleField } from '../../trip/travellers/TitleField';
import { CustomText } from '../../ui/CustomText';
import { CountryPickerWithTextInput } from '../../ui/fields/CountryPickerWithTextInput';
import { DateInputField } from '../../ui/fields/DateInputField';
import { PhoneNumberInput2 } from '../../ui/fields/PhoneNumberInput2';
import { useReadyPhone } from '../../ui/fields/useReadyPhone';
import { ValidatedTextInput, type ValidatedTextInputProps } from '../../ui/fields/ValidatedTextInput';
import { sizes } from '../../ui/normalizeSize';
import { whiteCard } from '../../ui/styleUtils';
import type { LoyaltyState } from '../loyaltySlice';
import type { MemberEdit } from './memberEdits';

export type MemberField = MemberEdit['type'];

type Props = {
  personalInfoValidationModel: LoyaltyState['signUpValidationModel'];
  memberFormValueChanged: (text: string, type: MemberField, editType?: MemberEdit['editType']) => void;
  /** A member's names and nationality can't be changed. */
  loyaltyMemberScreen: boolean;
  navigation: Navigation;
  /** Of the countries' names */
  defaultLanguage: string;
  /** Hands over the place of a field. */
  onPlace: (name: MemberField, place: ViewInstance | null) => void;
};

type TextProps = Partial<ValidatedTextInputProps>;

const capitals: TextProps = { autoCapitalize: 'characters' };
const letters: TextProps = { ...capitals, inputType: 'engAndSpace' };
const pin: TextProps = {
  noCapital: true,
  secureTextEntry: true,
  autoComplete: 'new-password',
  inputType: 'numAndChar',
  maxLength: 10,
};

/** Who a member is and how to reach them, for those who join and those who are members already */
export function MemberForm({
  personalInfoValidationModel: form,
  memberFormValueChanged: report,
  loyaltyMemberScreen: isMember,
  navigation,
  defaultLanguage,
  onPlace,
}: Props) {
  const isPhoneReady = useReadyPhone();
  const surname = useRef<TextInputInstance>(null);
  const reTypePassword = useRef<TextInputInstance>(null);
  const fixed: TextProps = { editable: !isMember, greyedBackground: isMember };

  const place = (name: MemberField, field: ReactNode) => <View ref={(view) => onPlace(name, view)}>{field}</View>;
  const text = (name: MemberField, label: TextKey, input: TextProps) =>
    place(
      name,
      <ValidatedTextInput
        model={form[name]}
        textLabel={translate(label)}
        placeholderText={translate('loyalty_placeholder_enter')}
        returnKeyType="done"
        onValueChanged={(value, editType) => report(value, name, editType)}
        {...input}
      />,
    );
  const country = (name: 'nationality' | 'country', label: TextKey, isDisabled = false) =>
    place(
      name,
      <CountryPickerWithTextInput
        model={form[name]}
        label={translate(label)}
        placeholderText={translate('loyalty_placeholder_select')}
        defaultLanguage={defaultLanguage}
        isDisabled={isDisabled}
        greyedBackground={isDisabled}
        navigation={navigation}
        onCountryChage={({ value }) => report(value.toUpperCase(), name)}
      />,
    );

  return (
    <>
      <Heading text={translate('loyalty_member_form_passenger_info')} />
      <View style={styles.card}>
        {place(
          'gender',
          <TitleField
            loyaltyGradient
            model={{ ...form.gender, errorMessage: 'input_loyalty_title_error' }}
            caption={translate('loyalty_member_form_title')}
            titles={{ M: translate('loyalty_member_form_mr'), F: translate('loyalty_member_form_mrs') }}
            onPick={(title) => report(title, 'gender', 'endEdit')}
          />,
        )}
        {text('givenName', 'loyalty_member_form_name', {
          ...letters,
          ...fixed,
          returnKeyType: 'next',
          blurOnSubmit: false,
          onSubmitEditing: () => surname.current?.focus(),
        })}
        {text('surname', 'loyalty_member_form_surname', { ...letters, ...fixed, inputRef: surname })}
        {place(
          'birthDate',
          <DateInputField
            loyaltyColor
            item="2years"
            model={form.birthDate}
            textLabel={translate('loyalty_member_form_date_of_birth')}
            placeholderText={translate('loyalty_placeholder_date')}
            onValueChanged={(date) => report(date, 'birthDate')}
          />,
        )}
        {country('nationality', 'loyalty_member_form_nationality', isMember)}
      </View>
      <Heading text={translate('loyalty_member_form_contact_info')} />
      <View style={styles.card}>
        {text('email', 'loyalty_member_form_email', {
          noCapital: true,
          inputType: 'engAndNoSpace',
          keyboardType: 'email-address',
          autoComplete: 'email',
        })}
        {place(
          'phoneNumber',
          <PhoneNumberInput2
            model={form.phoneNumber}
            label={translate('loyalty_member_form_phone_number')}
            placeholderText={translate('loyalty_placeholder_enter')}
            countryPickerHeader={translate('header_country_picker')}
            editable={isPhoneReady}
            navigation={navigation}
            phoneNumberValue={(value, editType) => report(value, 'phoneNumber', editType)}
            onCountryCodeChange={({ value }) => report(value, 'phoneNumber', 'phoneCountry')}
          />,
        )}
        {country('country', 'loyalty_member_country')}
        {text('city', 'loyalty_member_city', letters)}
        {text('postalCode', 'loyalty_member_postal_code', capitals)}
        {text('address', 'loyalty_member_address', capitals)}
        {text('newPassword', 'loyalty_personal_information_new_password', {
          ...pin,
          returnKeyType: 'next',
          blurOnSubmit: false,
          onSubmitEditing: () => reTypePassword.current?.focus(),
        })}
        {text('reTypePassword', 'loyalty_personal_information_retype_new_password', {
          ...pin,
          inputRef: reTypePassword,
        })}
      </View>
    </>
  );
}

const Heading = ({ text }: { text: string }) => (
  <CustomText label={text} fontWeight="bold" accessibilityRole="header" style={styles.heading} />
);

const styles = StyleSheet.create({
  heading: { marginTop: sizes.ns_6 },
  card: { ...whiteCard(), gap: sizes.ns_8, padding: sizes.ns_14 },
});
