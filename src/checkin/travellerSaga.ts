import { appConstants } from '../app/appConstants';
import { showHideMainInfoModal } from '../app/initialActions';
import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';
import { put } from '../store/put';
import { slice } from '../store/slice';
import { translate } from '../texts/localization';
import { setEntry } from '../trip/flights/setEntry';
import { openApisForm } from './documents/openApisForm';
import { resetMrzScan } from './documents/scanSaga';
import { checkForSelectedPassengers } from './travellerRules';

const { INITIAL_NUMBER } = appConstants.CHECK_TYPES;

/** Chooses a passenger or leaves them out. Where documents are required, their form chooses the passenger. */
export function* pressTraveller({ payload }: AppAction<'CI_SET_TRAVELER_LIST'>) {
  const { passenger, index, navigation } = payload;
  // A second, quick press: the first one's form is open
  if (!navigation.isFocused()) return;
  if (!passenger.isElligibleForCheckin) {
    yield* put(showHideMainInfoModal(translate('check_in_eligibility_alert'), true, 'unavailable'));
    return;
  }

  const { lastlySelectedPassengerIndex: last } = yield* slice('checkin');
  if (last !== INITIAL_NUMBER && last !== index) yield* resetMrzScan({ payload: { passengerIndex: index } });
  yield* put({ type: actionTypes.CI_SET_LASTLY_SELECTED_PASSENGER_INDEX, payload: index });

  const { passengers, availableFlights, selectedFlightIndex } = yield* slice('checkin');
  const pressed = passengers[index];
  if (!pressed) return;
  if (availableFlights[selectedFlightIndex]?.apisRequired && !pressed.selected) {
    yield* openApisForm(index, navigation);
    return;
  }
  const chosen = setEntry(passengers, index, { ...pressed, selected: !pressed.selected });
  yield* put({ type: actionTypes.CI_UPDATE_PASSENGERS, payload: chosen });
  yield* put({
    type: actionTypes.CI_SET_IS_CONTINUE_BUTTON_DISABLED,
    payload: !checkForSelectedPassengers(chosen),
  });
}
