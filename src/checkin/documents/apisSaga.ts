import { call } from 'typed-redux-saga';
import { apiService } from '../../gateway/apiService';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { callContext } from '../../store/callContext';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { newest } from '../../store/watch';
import { whileLoading } from '../../store/whileLoading';
import { getDoubleCodeByTrioCode } from '../../texts/countryUtils';
import { setEntry } from '../../trip/flights/setEntry';
import { updateValidationModel } from '../../ui/fields/validationUtils';
import type { CheckinTraveller } from '../checkinTraveller';
import {
  type ApisValidationModel,
  confirmedTraveller,
  countryCode,
  groupsOf,
  setApisValidationModel,
} from './apisModel';
import { isApisFormComplete } from './apisSlice';

/** Asks which documents the flight requires of this nationality, and gives the form with their fields. */
export function* requireDocuments(model: ApisValidationModel, traveller: CheckinTraveller, nationality: string) {
  const { availableFlights, selectedFlightIndex } = yield* slice('checkin');
  const { key, conversationToken, currency, language } = yield* callContext('checkin');
  const twoLetters = nationality.length === 3 ? getDoubleCodeByTrioCode(nationality) : nationality.toUpperCase();
  if (typeof twoLetters !== 'string') throw new Error(`No country has the code "${nationality}"`);
  const body = { segmentId: availableFlights[selectedFlightIndex].id, nationality: twoLetters };
  const groups = yield* call(apiService.createCheckinApis, key, conversationToken, body, currency, language);
  return setApisValidationModel(groups, traveller, nationality, model);
}

/** For the form that has just opened. Without a nationality, the first scan tells it. */
export function* getApisInfo({ payload: { index, nationality } }: Pick<AppAction<'CI_GET_CHECKIN_APIS'>, 'payload'>) {
  const { apisList: opened } = yield* slice('apis');
  if (opened && nationality) yield* completeForm(opened, index, nationality);
}

const markForm = (isLoading: boolean): AppAction => ({ type: actionTypes.APIS_SET_LOADING, payload: isLoading });

const completeForm = whileLoading(
  markForm,
  function* (opened: ApisValidationModel, index: number, nationality: string) {
    const { apisTravelerList } = yield* slice('apis');
    try {
      const apisValidationModel = yield* requireDocuments(opened, apisTravelerList[index], nationality);
      // The form was left meanwhile, or a document has told more
      const isCurrent = (yield* slice('apis')).apisList === opened;
      if (isCurrent)
        yield* put({ type: actionTypes.APIS_SET_APIS_DATA, payload: { apisValidationModel, loading: false } });
    } catch (failure) {
      // What was scanned when the form was open before shows nothing without this answer. The next first scan asks again.
      const { isRequirementKnown } = yield* slice('apis');
      if (!isRequirementKnown) yield* put({ type: actionTypes.CI_RESET_MRZ_SCAN_STATUS });
      throw failure;
    }
  },
);

/** An edit by hand, for an airline that allows them */
function* editApisForm({ payload }: AppAction<'APIS_VALUE_CHANGED'>) {
  const { value, type, index, doc } = payload;
  const { apisList } = yield* slice('apis');
  if (!apisList) return;
  if (!doc && type === 'nationality' && countryCode(value) !== apisList.MAIN.nationality?.value) {
    const { MAIN } = apisList;
    const nationality = { ...MAIN.nationality, value: countryCode(value), error: false };
    const edited = { ...apisList, MAIN: { ...MAIN, nationality } };
    yield* put({ type: actionTypes.APIS_SET_LIST, payload: edited });
    try {
      yield* getApisInfo({ payload: { index, nationality: value } });
    } catch (failure) {
      // The documents in the form are those that the nationality before requires
      const isOpen = (yield* slice('apis')).apisList === edited;
      if (isOpen) yield* put({ type: actionTypes.APIS_SET_LIST, payload: apisList });
      throw failure;
    }
    return;
  }
  yield* put({ type: actionTypes.APIS_SET_LIST, payload: withEdit(apisList, payload) });
}

/** A passenger's own data are the same in every group; a document's belong to it alone. */
function withEdit(model: ApisValidationModel, { value, type, doc }: AppAction<'APIS_VALUE_CHANGED'>['payload']) {
  const isCountry = type === 'docIssueLocation' || type === 'docHolderNationality';
  const values: Record<string, string> = { [type]: doc && isCountry ? countryCode(value) : value };
  if (type === 'gender') values.title = value === 'M' ? 'MR' : 'MRS';
  const groups = groupsOf(model).map(([code, group]) => {
    if (doc && code !== doc) return [code, group];
    const edited = Object.entries(group).map(([id, field]) => {
      const next = values[id];
      if (next === undefined) return [id, field];
      return [id, { ...field, value: next, error: !doc && code === 'MAIN' && !field.validation(next) }];
    });
    return [code, Object.fromEntries(edited)];
  });
  return Object.fromEntries(groups) as ApisValidationModel;
}

/** Chooses the passenger for the check-in, with the documents that the form shows. */
function* confirmApisForm({ payload: { navigation, index } }: AppAction<'APIS_CONFIRM_INFORMATION'>) {
  const apis = yield* slice('apis');
  const checkin = yield* slice('checkin');
  const { apisList } = apis;
  // A second press: the form is closing
  if (!apisList || !navigation.isFocused()) return;
  const traveller = checkin.passengers[index];
  if (!isApisFormComplete({ apis, checkin })) {
    const judged = groupsOf(apisList).map(([code, group]) => [code, updateValidationModel(group)]);
    yield* put({ type: actionTypes.APIS_SET_LIST, payload: Object.fromEntries(judged) });
    const payload = setEntry(checkin.passengers, index, { ...traveller, apisChecked: false });
    yield* put({ type: actionTypes.CI_UPDATE_PASSENGERS, payload });
    return;
  }
  const payload = setEntry(checkin.passengers, index, confirmedTraveller(traveller, apisList));
  yield* put({ type: actionTypes.CI_UPDATE_PASSENGERS, payload });
  yield* put({ type: actionTypes.CI_SET_IS_CONTINUE_BUTTON_DISABLED, payload: false });
  navigation.pop();
}

export function* callApisWatcher() {
  yield* newest(actionTypes.APIS_VALUE_CHANGED, editApisForm);
  yield* newest(actionTypes.APIS_CONFIRM_INFORMATION, confirmApisForm);
}
