/*
 * Books, changes and cancels insurance, and keeps the store in line with what the booking holds.
 * The first saga insures at the lowest price and fills the list of offers; the later ones work on
 * that list and on the stored insurance response. A change first writes its own result to that
 * response, then a fresh reading replaces it, and the selection is derived from it at the end,
 * after success and failure alike. Failures while adding the first insurance are only logged,
 * while those of a later change go to failSave.
 */
import { call, type SagaGenerator } from 'typed-redux-saga';
import { apiService } from '../../gateway/apiService';
import type { BookingPassenger, BookingRecord } from '../../gateway/bookingRecord';
import { logFailure } from '../../platform/logFailure';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { appConstants } from '../../store/appConstants';
import { callContext } from '../../store/callContext';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { failSave, readBooking, showAnswer } from '../flow/heldServicesSaga';
import { updateSsrListWithCms } from '../flow/unitLists';
import {
  checkPassengerHaveInsurance,
  findBestPriceForInsurance,
  generateInsuranceListWithSelectedPolicy,
  generatePassengerForInsurance,
  updateSelectedInsuranceItem,
} from './insuranceRules';

/** Insures the passengers as cheaply as can be. The booking with its insurance, or nothing where there is none. */
export function* getInsuranceAndAddLowestPrice(
  passengers: readonly BookingPassenger[],
): SagaGenerator<Partial<BookingRecord>> {
  try {
    // Without a qualifying passenger no request is made; the empty result tells the caller that
    // there is nothing to merge.
    if (!checkPassengerHaveInsurance(passengers)) return {};
    const { key, conversationToken, currency, language } = yield* callContext('ssr');
    const offers = yield* call(apiService.getInsurance, key, conversationToken, currency, language);
    const policyCode = findBestPriceForInsurance(offers);
    if (!policyCode) return {};
    const body = { policyCode, passengers: generatePassengerForInsurance(passengers) };
    // Booked before anything is put into the store, so a failed request leaves the list and the
    // selection as they were.
    const booking = yield* call(apiService.postInsurance, key, conversationToken, body, undefined, currency, language);
    const { selectedIndex, selectedItem } = generateInsuranceListWithSelectedPolicy(policyCode, offers);
    const { cmsSsrData } = yield* slice('initial');
    // The index was found in the offers but is used on this list, so both must have the same
    // order.
    const insuranceList = updateSsrListWithCms(offers, cmsSsrData[appConstants.SSR_GROUP_NAMES.INSU]);
    // The list has to be in the store before the index is put, since setSelectedInsurance reads it
    // there to mark the offer.
    yield* put({ type: actionTypes.SSR_SET_INSURANCE_LIST, payload: insuranceList });
    yield* put({ type: actionTypes.SSR_SET_SELECTED_INSURANCE, payload: selectedItem });
    yield* put({ type: actionTypes.SET_SELECTED_INSURANCE_INDEX, payload: { index: selectedIndex } });
    yield* put({ type: actionTypes.SSR_SET_SPECIAL_REQUESTS, payload: booking.specialRequests ?? {} });
    // An answer that doesn't name the insurance still counts as booked, with the code that was
    // just sent.
    return { ...booking, insurance: booking.insurance ?? { policyCode } };
  } catch (failure) {
    logFailure(failure);
    return {};
  }
}

/** Marks the chosen offer. */
export function* setSelectedInsurance({ payload: { index } }: AppAction<'SET_SELECTED_INSURANCE_INDEX'>) {
  // Puts the list and not the index, so handling the index action doesn't set off the same action
  // again.
  const { insuranceList } = yield* slice('ssr');
  const { updatedInsuranceList } = updateSelectedInsuranceItem(insuranceList, index);
  yield* put({ type: actionTypes.SSR_SET_INSURANCE_LIST, payload: updatedInsuranceList });
}

/** Books the offer at this place, or takes the chosen one off the booking. What shows is what the booking then holds. */
export const modifyInsuranceItem = underLoader(function* ({ payload }: AppAction<'SSR_MODIFY_INSURANCE_ITEM'>) {
  try {
    yield* changeInsurance(payload);
    // Replaces the response that changeInsurance stored. If this reading fails, that earlier
    // response stays and is what gets chosen below.
    const booking = yield* readBooking();
    yield* showAnswer(booking);
    yield* put({ type: actionTypes.SSR_SET_INSURANCE_RESPONSE, payload: booking });
  } catch (failure) {
    yield* failSave(failure);
  }
  // Stands after the try so that it also runs when the change failed: the selection then follows
  // the last stored response, not the offer that was pressed.
  yield* chooseBookedInsurance();
});

function* chooseBookedInsurance() {
  // Read only now, because the steps before may have replaced the response. If no offer has the
  // booked code, the index becomes -1 and the selected item empty. The quantities are asked for
  // last, once the selection is in the store.
  const { insuranceResponse, insuranceList } = yield* slice('ssr');
  const policyCode = insuranceResponse.insurance?.policyCode ?? '';
  const { selectedIndex, selectedItem } = generateInsuranceListWithSelectedPolicy(policyCode, insuranceList);
  yield* put({ type: actionTypes.SET_SELECTED_INSURANCE_INDEX, payload: { index: selectedIndex } });
  yield* put({ type: actionTypes.SSR_SET_SELECTED_INSURANCE, payload: selectedItem });
  yield* put({ type: actionTypes.SSR_NAVIGATOR_GET_SSR_QUANTITIES });
}

function* changeInsurance({ type, index = -1, item }: AppAction<'SSR_MODIFY_INSURANCE_ITEM'>['payload']) {
  const { insuranceList, passengers, insuranceResponse } = yield* slice('ssr');
  const { key, conversationToken, currency, language } = yield* callContext('ssr');
  if (type === 'ADD') {
    // ADD needs an index within the list: with the default of -1 there is no offer to take the
    // code from, and the error ends in the caller's catch.
    const { policyCode } = insuranceList[index];
    const body = { policyCode, passengers: generatePassengerForInsurance(passengers) };
    const booking = yield* call(apiService.postInsurance, key, conversationToken, body, undefined, currency, language);
    // Stands, even if the booking can't be read again
    yield* showAnswer(booking);
    const response = { ...booking, insurance: booking.insurance ?? { policyCode } };
    yield* put({ type: actionTypes.SSR_SET_INSURANCE_RESPONSE, payload: response });
  } else {
    const body = { policyCode: item?.policyCode ?? '' };
    yield* call(apiService.deleteInsurance, key, conversationToken, body, undefined, currency, language);
    // The answer to the deletion isn't used. Taking the insurance out of the stored response is
    // what makes chooseBookedInsurance drop the selection, even if the booking can't be read
    // afterwards.
    const response = { ...insuranceResponse, insurance: undefined };
    yield* put({ type: actionTypes.SSR_SET_INSURANCE_RESPONSE, payload: response });
  }
}
