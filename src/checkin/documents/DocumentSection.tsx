import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DocumentType } from '../../gateway/checkinRecords';
import type { Navigation } from '../../store/navigationRef';
import type { TextKey } from '../../texts/enTranslations';
import { translate } from '../../texts/localization';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { CountryPickerWithTextInput } from '../../ui/fields/CountryPickerWithTextInput';
import { DateInputField } from '../../ui/fields/DateInputField';
import { ValidatedTextInput } from '../../ui/fields/ValidatedTextInput';
import { GradientFace } from '../../ui/GradientFace';
import { sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, flexHelper, whiteCard } from '../../ui/styleUtils';
import type { ApisValidationModel } from './apisModel';

type FieldId = 'docId' | 'docIssueLocation' | 'docExpireDate' | 'docHolderNationality' | 'docEffectiveDate';

type Section = {
  title: TextKey;
  /** In order, with their labels. Others aren't shown. */
  fields: [id: FieldId, label: TextKey][];
  idPlaceholder: TextKey;
  hasNumberPad?: boolean;
};

const sections: Record<DocumentType, Section> = {
  PASSPORT: {
    title: 'check_in_passport',
    idPlaceholder: 'passport_placeholder',
    fields: [
      ['docId', 'check_in_passportNo'],
      ['docIssueLocation', 'check_in_passportIssuePlace'],
      ['docExpireDate', 'check_in_passportExpiryDate'],
      ['docHolderNationality', 'check_in_passportNationality'],
      ['docEffectiveDate', 'check_in_passportIssueDate'],
    ],
  },
  VISA: {
    title: 'check_in_visa',
    idPlaceholder: 'check_in_enter',
    fields: [
      ['docId', 'check_in_visa_no'],
      ['docExpireDate', 'check_in_visaExpiry'],
      ['docIssueLocation', 'check_in_visaIssue'],
      ['docEffectiveDate', 'check_in_visaIssueDate'],
    ],
  },
  NATIONAL_ID: {
    title: 'check_in_passportNo',
    idPlaceholder: 'check_in_enter',
    hasNumberPad: true,
    fields: [
      ['docId', 'check_in_national_id'],
      ['docIssueLocation', 'check_in_passportIssuePlace'],
      ['docExpireDate', 'check_in_passportExpiryDate'],
      ['docHolderNationality', 'check_in_passportNationality'],
      ['docEffectiveDate', 'check_in_passportIssueDate'],
    ],
  },
};

type Props = {
  type: DocumentType;
  group: ApisValidationModel['MAIN'];
  isScanned: boolean;
  onScan: (type: DocumentType) => void;
  onChange: (value: string, field: FieldId, type: DocumentType) => void;
  isDisabled: boolean;
  defaultLanguage: string;
  navigation: Navigation;
};

/** One travel document. What it says shows once it was scanned. */
export const DocumentSection = memo(function DocumentSection(props: Props) {
  const { type, group, isScanned, onScan } = props;
  const { title, fields } = sections[type];
  return (
    <View style={[whiteCard(), styles.card]}>
      <View style={styles.head}>
        <CustomText label={translate(title)} fontSize={18} style={styles.title} />
        <Button onPress={() => onScan(type)} style={styles.scan}>
          <GradientFace style={styles.scanFace}>
            <CustomText
              label={translate(isScanned ? 'checkin_rescan' : 'checkin_scan')}
              fontSize={11}
              fontWeight="bold"
              style={flexHelper.whiteText}
            />
            <Picture name="ic_document_scan" size={sizes.ns_16} color={customColors.white} />
          </GradientFace>
        </Button>
      </View>
      {isScanned &&
        fields.map(
          ([id, label]) => group[id] && <DocumentField key={id} {...props} id={id} label={translate(label)} />,
        )}
    </View>
  );
});

function DocumentField({ id, label, ...props }: Props & { id: FieldId; label: string }) {
  const { type, group, onChange, isDisabled, defaultLanguage, navigation } = props;
  const { idPlaceholder, hasNumberPad } = sections[type];
  const model = group[id];
  const report = (value: string) => onChange(value, id, type);
  if (id === 'docId') {
    return (
      <ValidatedTextInput
        noCapital
        model={model}
        textLabel={label}
        placeholderText={translate(idPlaceholder)}
        inputType="numAndChar"
        maxLength={hasNumberPad ? undefined : 22}
        keyboardType={hasNumberPad ? 'number-pad' : 'default'}
        editable={!isDisabled}
        onValueChanged={report}
      />
    );
  }
  if (id === 'docExpireDate' || id === 'docEffectiveDate') {
    return (
      <DateInputField
        model={model}
        item={id}
        minMax="docExpireDate"
        textLabel={label}
        placeholderText={translate('check_in_enter')}
        isDisabled={isDisabled}
        onValueChanged={report}
      />
    );
  }
  return (
    <CountryPickerWithTextInput
      iso3
      model={model}
      label={label}
      placeholderText={translate('check_in_enter')}
      defaultLanguage={defaultLanguage}
      isDisabled={isDisabled}
      navigation={navigation}
      onCountryChage={({ value }) => report(value.toUpperCase())}
    />
  );
}

const styles = StyleSheet.create({
  card: { padding: sizes.ns_14, gap: sizes.ns_8 },
  // On a narrow phone, the button goes below a long title
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end', gap: sizes.ns_8 },
  title: { flexGrow: 1, flexShrink: 1 },
  scan: { borderRadius: 100 },
  scanFace: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_6,
    paddingVertical: sizes.ns_8,
    paddingHorizontal: sizes.ns_10,
    borderRadius: 100,
  },
});
