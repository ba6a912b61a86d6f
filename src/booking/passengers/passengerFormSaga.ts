import equal from 'fast-deep-equal';
import { delay } from 'typed-redux-saga';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import type { Navigation } from '../../store/navigationRef';
import { put } from '../../store/put';
import { screenRoutes } from '../../store/screenRoutes';
import { slice } from '../../store/slice';
import { translate } from '../../texts/localization';
import { setEntry } from '../../trip/flights/setEntry';
import { changeContact } from '../contact/contactFormSaga';
import { isPassengerComplete, judgePassenger, markPassengers } from './judgePassenger';
import { answerPassengerEdit } from './passengerEdits';
import { updateTemporarilyStoredPassengers } from './storedPassengers';

export function* changeField({ payload: edit }: AppAction<'PASS_INFO_CHANGED'>) {
  if (edit.form === 'contact') {
    yield* changeContact(edit);
    return;
  }
  const { passengerValidationModel, storedPassengerData } = yield* slice('passenger');
  // A field may be left only after another flow has opened above its form
  if (!passengerValidationModel[edit.index]) return;
  const before = { forms: passengerValidationModel, stored: storedPassengerData };
  const { forms, stored } = answerPassengerEdit(before, edit.index, edit);
  if (!equal(stored, before.stored)) yield* put({ type: actionTypes.PASS_SET_STORED_DATA, payload: stored });
  if (!equal(forms, before.forms)) yield* put({ type: actionTypes.PASS_SET_VALIDATION_MODEL, payload: forms });
}

/** Goes on to the next passenger, or to the list of all, once the form on the screen is complete. */
export function* confirmPassenger({ payload: { nav } }: AppAction<'PASS_NEXT_SCREEN'>) {
  const { screenIndex: index, passengerList, passengerValidationModel: forms, flowEnd } = yield* slice('passenger');
  if (isPassengerComplete(forms[index])) {
    yield* countStoredPassenger(index);
    if (flowEnd) yield* put({ type: actionTypes.PASS_UPDATE_ERROR_LIST, payload: { index, nav } });
    else if (index + 1 < passengerList.length) yield* showNextPassenger(nav, index + 1);
    else yield* showAllPassengers(nav);
  } else {
    const judged = setEntry(forms, index, judgePassenger(forms[index]));
    yield* put({ type: actionTypes.PASS_SET_VALIDATION_MODEL, payload: judged });
  }
  // A second press would confirm the passenger whose form is only coming in
  yield* delay(600);
}

/** Whoever is to be kept on the phone takes a place there by now, though they're written once the booking is sent. */
function* countStoredPassenger(index: number) {
  const { currentStoredPassengers, passengerValidationModel, passengerList, storedPassengerData } =
    yield* slice('passenger');
  const counter = updateTemporarilyStoredPassengers(
    currentStoredPassengers,
    passengerValidationModel[index],
    passengerList[index],
    storedPassengerData,
  );
  yield* put({ type: actionTypes.PASS_SET_STORED_PASSENGER_LENGTH, payload: counter });
}

function* showNextPassenger(navigation: Navigation, index: number) {
  yield* put({ type: actionTypes.PASS_SET_SCREEN_INDEX, payload: index });
  // `navigate` would stay on this screen, since the next one has the same name
  navigation.push(screenRoutes.PASSENGER_SCREEN, { title: translate('header_passengers') });
}

function* showAllPassengers(navigation: Navigation) {
  yield* put({ type: actionTypes.PASS_FLOW_END });
  yield* markForms();
  navigation.reset({ index: 0, routes: [{ name: screenRoutes.PASSENGER_INFORMATIONS_SCREEN }] });
}

/** From the list, to be put right */
export function* openPassenger({ payload }: AppAction<'PASS_PRESSED'>) {
  yield* put({ type: actionTypes.PASS_SET_SCREEN_INDEX, payload: payload.index });
  payload.navigation.navigate(screenRoutes.PASSENGER_SCREEN, { title: translate('header_passengers') });
}

/** Back to the list, which marks the passenger if something is still missing. */
export function* leavePassenger({ payload: { nav } }: AppAction<'PASS_UPDATE_ERROR_LIST'>) {
  // Pressed twice, it would leave the booking, too
  if (!nav.isFocused()) return;
  yield* markForms();
  nav.goBack();
}

/** All of them: an infant's form loses its adult when another infant gets them. */
function* markForms() {
  const { passengerValidationModel } = yield* slice('passenger');
  yield* put({ type: actionTypes.PASS_SET_ERROR_ARRAY, payload: markPassengers(passengerValidationModel) });
}

/** A form has closed: the one beneath it counts again. */
export function* stepBack() {
  const { screenIndex } = yield* slice('passenger');
  yield* put({ type: actionTypes.PASS_SET_SCREEN_INDEX, payload: Math.max(screenIndex - 1, 0) });
}
