import type { ApisGroup } from '../../gateway/checkinRecords';
import { appConstants } from '../../store/appConstants';
import { getTriCodeByDoubleCode } from '../../texts/countryUtils';
import type { TextKey } from '../../texts/enTranslations';
import {
  checkButtonisEnabled,
  datePickerValdition,
  engCharValidation,
  genderValidation,
  idValidation,
  type ValidationField,
} from '../../ui/fields/validationUtils';
import type { CheckinTraveller, DocumentValues } from '../checkinTraveller';

type Group = Record<string, ValidationField>;

/** The travel-document form of one passenger: who they are, and a group for each document that the flight requires */
export type ApisValidationModel = { MAIN: Group; [code: string]: Group | undefined };

const { APIS_TYPES } = appConstants;

const field = (
  errorMessage: TextKey,
  validation: ValidationField['validation'],
  mandatory = true,
): ValidationField => ({
  value: '',
  error: false,
  errorMessage,
  mandatory,
  validation,
});

const templates: Record<string, ValidationField> = {
  docId: field('apis_docId_message', idValidation),
  docExpireDate: field('apis_docExpire_message', datePickerValdition),
  docIssueLocation: field('apis_docIssueLoc_message', datePickerValdition),
  docEffectiveDate: field('apis_docEffective_message', datePickerValdition),
  docHolderNationality: field('apis_docHolderNationality_message', datePickerValdition),
  docIssueCountry: field('apis_docHolderNationality_message', datePickerValdition),
  // The booking's names, which nobody can edit here: whatever letters they have
  givenName: field('apis_givenName_message', genderValidation),
  surname: field('apis_surname_message', genderValidation),
  birthDate: field('apis_birthdate_message', datePickerValdition),
  gender: field('apis_gender_message', genderValidation),
  title: field('apis_title_message', genderValidation, false),
  passengerType: field('apis_passengerType_message', engCharValidation),
  nationality: field('apis_nationality_message', datePickerValdition),
};

/** A field that nobody knows only has to be there. */
const newField = (id: string, value = '', mandatory = templates[id]?.mandatory ?? true): ValidationField => ({
  ...(templates[id] ?? field('apis_docId_message', datePickerValdition)),
  value,
  mandatory,
});

/** The three-letter code; none for a text that is no country's */
export function countryCode(code: string | undefined): string {
  try {
    return getTriCodeByDoubleCode(code) ?? '';
  } catch {
    return '';
  }
}

const mainFields = ['givenName', 'nationality', 'surname', 'gender', 'title', 'birthDate', 'passengerType'] as const;

/** The form as it opens, before anybody knows which documents are required */
export const newApisModel = (traveller: CheckinTraveller): ApisValidationModel => ({
  MAIN: Object.fromEntries(
    mainFields.map((id) => [id, newField(id, id === 'nationality' ? countryCode(traveller[id]) : traveller[id])]),
  ),
});

const kept = ['docId', 'docIssueLocation', 'docHolderNationality', 'docExpireDate', 'docEffectiveDate'] as const;

/** What the airline has on file fills the form, but isn't sent before it's confirmed. The first of a kind counts. */
export function assignDocumentsToPassenger(traveller: CheckinTraveller): CheckinTraveller {
  const documentValues = { ...traveller.documentValues };
  for (const document of traveller.documents ?? []) {
    if (!document.docType || documentValues[document.docType]) continue;
    const values = kept.flatMap((id) => (document[id] ? [[id, document[id]]] : []));
    documentValues[document.docType] = Object.fromEntries(values);
  }
  return { ...traveller, documentValues };
}

/** A code may come more than once: each time with more fields. */
function mergeGroups(groups: readonly ApisGroup[]): Map<string, ApisGroup['fields']> {
  const merged = new Map<string, ApisGroup['fields']>();
  for (const { code, fields } of groups) {
    const known = merged.get(code) ?? [];
    merged.set(code, [...known, ...fields.filter(({ fieldId }) => !known.some((one) => one.fieldId === fieldId))]);
  }
  return merged;
}

/** The form with the documents that the flight requires of this nationality. What's filled in stays. */
export function setApisValidationModel(
  groups: readonly ApisGroup[],
  traveller: CheckinTraveller,
  nationality: string,
  { MAIN, ...before }: ApisValidationModel,
): ApisValidationModel {
  const requested = countryCode(nationality);
  const main = MAIN.nationality?.value ? MAIN : { ...MAIN, nationality: newField('nationality', requested) };
  const isTheirs = countryCode(traveller.nationality) === requested;
  const model: ApisValidationModel = { MAIN: main };
  for (const [code, fields] of mergeGroups(groups)) {
    const onFile = isTheirs ? traveller.documentValues?.[code] : undefined;
    const known = before[code] ?? {};
    const added = fields
      .filter(({ fieldId }) => !known[fieldId])
      .map(({ fieldId, mandatory = false }) => [
        fieldId,
        newField(
          fieldId,
          onFile?.[fieldId] ?? bookedValue(fieldId, code, traveller, requested, main),
          mandatory && fieldId !== 'title',
        ),
      ]);
    model[code] = { ...known, ...Object.fromEntries(added) };
  }
  return model;
}

function bookedValue(id: string, code: string, traveller: CheckinTraveller, requested: string, main: Group): string {
  if (id === 'docHolderNationality' || (id === 'docIssueLocation' && code === APIS_TYPES.NATIONAL_ID))
    return countryCode(traveller.nationality) || requested;
  return main[id]?.value ?? '';
}

export const groupsOf = (model: ApisValidationModel): [code: string, group: Group][] =>
  Object.entries(model).map(([code, group = {}]) => [code, group]);

/** Every group has what it needs. */
export const isApisModelComplete = (model: ApisValidationModel): boolean =>
  groupsOf(model).every(([, group]) => checkButtonisEnabled(group));

/** The passenger with all that the form says. Documents that it doesn't have are theirs no longer. */
export function confirmedTraveller(
  traveller: CheckinTraveller,
  { MAIN, ...groups }: ApisValidationModel,
): CheckinTraveller {
  const values = (group: Group): DocumentValues =>
    Object.fromEntries(Object.entries(group).map(([id, { value }]) => [id, value]));
  const { nationality, gender, birthDate } = values(MAIN);
  return {
    ...traveller,
    nationality,
    gender,
    title: gender,
    birthDate,
    selected: true,
    apisChecked: true,
    documentValues: Object.fromEntries(Object.entries(groups).map(([code, group = {}]) => [code, values(group)])),
  };
}
