import { call, delay, race } from 'typed-redux-saga';
import { makeLink } from '../../app/messages/linkSaga';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { put } from '../../store/put';
import { screenRoutes } from '../../store/screenRoutes';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { createFlightsForInfoScreen } from './preInfoFlights';

/** Shows what is chosen, once there's nothing more to choose. */
export const goToPreInfoScreen = underLoader(function* ({
  payload: { navigation },
}: AppAction<'BK_GO_TO_PRE_INFO_SCREEN'>) {
  yield* preparePreInfo();
  navigation.navigate(screenRoutes.PRE_INFORMATION_SCREEN);
});

/** Gathers the chosen flights, with a link to them. */
export function* preparePreInfo() {
  const { cmsBundleData } = yield* slice('initial');
  const chosen = createFlightsForInfoScreen(yield* slice('booking'), cmsBundleData);
  yield* put({ type: actionTypes.BK_SET_PRE_INFO_FLIGHT_LIST, payload: chosen });
  yield* prepareShareLink();
}

/** Milliseconds. Few travellers share their flights, and all of them wait. */
const LINK_PATIENCE = 1500;

/** Has the link to the chosen flights ready. Where that takes too long or fails, it's made when it's asked for. */
function* prepareShareLink() {
  const { link } = yield* race({ link: call(makeLink, yield* slice('booking')), late: delay(LINK_PATIENCE) });
  if (link) yield* put({ type: actionTypes.SET_DYNAMIC_LINK, payload: { dynamicLink: link } });
}
