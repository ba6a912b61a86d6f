/*
 * Draws the form of one passenger and sends each edit to the store. The index picks the
 * passenger's form and data out of the store, and goes back with every edit together with the name
 * of the field, so nothing typed is kept here. PassengerForm decides on most of the fields; the
 * smaller components fetch what else they need and may still draw nothing. Submitting the given
 * name moves on to the surname.
 */
import { useRef } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { appConstants } from '../../store/appConstants';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { TitleField } from '../../trip/travellers/TitleField';
import { CustomText, runningLine } from '../../ui/CustomText';
import { CheckRow } from '../../ui/fields/CheckRow';
import { DateInputField } from '../../ui/fields/DateInputField';
import { DropdownMenu } from '../../ui/fields/DropdownMenu';
import { ValidatedTextInput } from '../../ui/fields/ValidatedTextInput';
import type { ValidationField } from '../../ui/fields/validationUtils';
import { sizes } from '../../ui/normalizeSize';
import { flexHelper, whiteCard } from '../../ui/styleUtils';
import { MedicalAssistance } from './MedicalAssistance';
import type { PassengerModel } from './passengerModels';

type Props = {
  /**
   * Counts in passengerList and passengerValidationModel alike, so both must have the same order.
   * Only index 0 can be asked for a membership number.
   */
  index: number;
  /** The last part of the form has grown. */
  onGrow: () => void;
};
/**
 * PassengerForm has checked that the form exists before it passes it on.
 */
type FieldProps = { index: number; form: PassengerModel };

/** The fields of one passenger. Which they are depends on its age, its nationality and its place in the booking. */
export function PassengerForm({ index, onGrow }: Props) {
  // The lists may have nothing at this index, hence the optional chaining. canSave holds while
  // there is room or if this passenger is already stored: with a limit of 10 and 9 stored,
  // everyone sees the box; with 10, only those whose id is among them.
  const { form, passengerType, wchData, canSave } = useSlices(({ passenger, ssr }) => ({
    form: passenger.passengerValidationModel[index],
    passengerType: passenger.passengerList[index]?.passengerType,
    wchData: ssr.wchData,
    // Who has taken the last place can still give it back
    canSave:
      passenger.currentStoredPassengers.currentLength < appConstants.STORED_PASSENGER_MAX_LENGTH ||
      passenger.passengerList[index]?.id in passenger.currentStoredPassengers,
  }));
  const { passValueChanged } = useActions();
  // Lets the given name hand over the focus. That field doesn't blur on submit, so the keyboard
  // can stay up on the way.
  const surname = useRef<TextInputInstance>(null);
  // Has to come after the hooks, which must run on every render, even without a form.
  if (!form) return null;

  // An infant is asked for its parent, but not for an identity number, assistance or saving.
  const isInfant = passengerType === 'INFT';
  // The const assertion keeps the literal types, which a plain object would widen to string.
  const name = {
    inputType: 'engAndSpace',
    autoCapitalize: 'characters',
    placeholderText: translate('name_surname_placeholder'),
  } as const;
  return (
    <View style={styles.card}>
      {isInfant && <ParentField index={index} form={form} />}
      {form.gender && <PassengerTitle index={index} gender={form.gender} />}
      <ValidatedTextInput
        {...name}
        model={form.givenName}
        textLabel={translate('passengers_name')}
        blurOnSubmit={false}
        onSubmitEditing={() => surname.current?.focus()}
        onValueChanged={(text, editType) => passValueChanged(text, index, 'givenName', 'passenger', editType)}
      />
      <ValidatedTextInput
        {...name}
        model={form.surname}
        textLabel={translate('passengers_surname')}
        returnKeyType="done"
        inputRef={surname}
        onValueChanged={(text, editType) => passValueChanged(text, index, 'surname', 'passenger', editType)}
      />
      <BirthDateField index={index} form={form} />
      {!isInfant && <IdentityNumberField index={index} form={form} />}
      {index === 0 && form.membershipId && <MembershipField index={index} form={form} />}
      {!isInfant && (
        <MedicalAssistance
          wchData={wchData}
          disabled={form.disabled}
          screenIndex={index}
          passValueChanged={passValueChanged}
          onGrow={onGrow}
        />
      )}
      {!isInfant && canSave && <SaveBox index={index} form={form} />}
    </View>
  );
}

/** The adult on whose lap an infant travels. A single adult needs no question. */
function ParentField({ index, form }: FieldProps) {
  const { adultCount } = useSlices(({ passenger }) => ({ adultCount: passenger.adultArray.length }));
  const { passValueChanged } = useActions();
  if (adultCount < 2) return null;
  // Adults are numbered from 1, so an adultCount of 3 gives 1, 2 and 3.
  const adults = Array.from({ length: adultCount }, (_, position) => position + 1);
  return (
    <DropdownMenu
      options={adults.map((number) => `${translate('passengers_infant_parent_passenger')} ${number}`)}
      onPick={(position) => {
        // The form holds a text with the adult's number, not an id: position 1 gives "Passenger 2"
        // in English. It is built from a different key than the option in the menu.
        const parent = `${translate('booking_passengers_passenger_text')} ${adults[position]}`;
        passValueChanged(parent, index, 'parentId', 'passenger');
      }}
    >
      <ValidatedTextInput
        isButton
        model={form.parentId}
        textLabel={translate('passengers_parent')}
        placeholderText={translate('passengers_enter')}
        rightIcon="ic_down_arrow"
      />
    </DropdownMenu>
  );
}

/**
 * Takes the field itself, not the form, since PassengerForm draws this only for a form that has
 * one.
 */
function PassengerTitle({ index, gender }: { index: number; gender: ValidationField }) {
  const { passValueChanged } = useActions();
  return (
    <TitleField
      model={gender}
      caption={translate('passengers_gender')}
      titles={{ M: translate('passengers_mr'), F: translate('passengers_mrs_miss') }}
      onPick={(title) => passValueChanged(title, index, 'gender', 'passenger', 'endEdit')}
    />
  );
}

function BirthDateField({ index, form }: FieldProps) {
  // Everything the date field needs to limit the birth date. A child of at most 12 who returns on
  // 20 May 2030 may be born from 21 May 2018 on; one way, with the flight on 10 May, from 11 May
  // 2018. A return date left over from a search must therefore not count on a one-way trip.
  const { passenger, journey, initialAgeLimits } = useSlices(({ passenger, booking, initial }) => ({
    passenger: passenger.passengerList[index],
    journey: {
      departureDate: booking.departureDateList[0],
      // The search form keeps the return, should the traveller want one again
      returnDate: booking.tripType === 'ROUND_TRIP' ? booking.returnDateList[0] : undefined,
      isJourneyDomestic: booking.isJourneyDomestic || undefined,
      bookingCreateDate: booking.bookingCreateDate,
    },
    initialAgeLimits: initial.initialAgeLimits,
  }));
  const { passValueChanged } = useActions();
  return (
    <DateInputField
      {...journey}
      item={passenger}
      initialAgeLimits={initialAgeLimits}
      flowType={appConstants.BOOKING_ACTION}
      model={form.birthDate}
      textLabel={translate('passengers_date_of_birth')}
      placeholderText={translate('passengers_date_of_birth_placeholder')}
      onValueChanged={(date) => passValueChanged(date, index, 'birthDate', 'passenger')}
    />
  );
}

/** Some nationalities have to give it. What the birth date tells of it is filled in already. */
function IdentityNumberField({ index, form }: FieldProps) {
  const { passValueChanged } = useActions();
  // A form without this field is treated like one where it is optional: nothing is drawn.
  if (!form.passengerIIN?.mandatory) return null;
  return (
    <ValidatedTextInput
      model={form.passengerIIN}
      inputType="onlyNumber"
      keyboardType="number-pad"
      returnKeyType="done"
      maxLength={12}
      textLabel={translate('passengers_identity_number')}
      placeholderText={translate('passengers_enter')}
      onValueChanged={(text, editType) => passValueChanged(text, index, 'passengerIIN', 'passenger', editType)}
    />
  );
}

/**
 * Reached only for the first passenger, and only if the form has a membershipId.
 */
function MembershipField({ index, form }: FieldProps) {
  const { passValueChanged } = useActions();
  return (
    <View>
      <CustomText
        label={translate('passengers_membership_info_label')}
        fontSize={9}
        fontWeight="light"
        style={[flexHelper.darkGreyText, { lineHeight: runningLine(9), marginBottom: sizes.ns_8 }]}
      />
      <ValidatedTextInput
        model={form.membershipId}
        inputType="onlyNumber"
        keyboardType="number-pad"
        returnKeyType="done"
        textLabel={translate('passengers_membership_id')}
        placeholderText={translate('passengers_enter')}
        onValueChanged={(text, editType) => passValueChanged(text, index, 'membershipId', 'passenger', editType)}
      />
    </View>
  );
}

function SaveBox({ index, form }: FieldProps) {
  const { passValueChanged } = useActions();
  // Unlike the text fields, this one holds a boolean, which is the tick itself.
  const isChecked = form.savePassengerInformation.value;
  // Unticking works even when all places are taken, because canSave also accepts a passenger who
  // is already stored.
  const toggle = () => passValueChanged(!isChecked, index, 'savePassengerInformation', 'passenger', 'endEdit');
  return <CheckRow label={translate('passenger_set_passenger_data')} isChecked={isChecked} onPress={toggle} />;
}

/**
 * The gap lies only between fields that are drawn, so a component that returns null leaves no
 * hole.
 */
const styles = StyleSheet.create({
  card: { ...whiteCard(), gap: sizes.ns_8, padding: sizes.ns_14 },
});
