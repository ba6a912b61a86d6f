import equal from 'fast-deep-equal';
import { call, delay } from 'typed-redux-saga';
import { showHideMainInfoModal } from '../../app/initialActions';
import { apiService } from '../../gateway/apiService';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { appConstants } from '../../store/appConstants';
import { callContext } from '../../store/callContext';
import { contained } from '../../store/contained';
import type { Navigation } from '../../store/navigationRef';
import { put } from '../../store/put';
import { screenRoutes } from '../../store/screenRoutes';
import { select } from '../../store/select';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { first, newest } from '../../store/watch';
import { translate } from '../../texts/localization';
import { untilActed } from '../../ui/debounce';
import { getInsuranceAndAddLowestPrice, modifyInsuranceItem, setSelectedInsurance } from '../insurance/insuranceSaga';
import { itemKinds } from '../items/itemKinds';
import { withHeldSeat } from './bookedSeats';
import { keepHeldServices, showBooking } from './heldServicesSaga';
import { serviceGroup } from './serviceGroups';
import { calculateSsrQuantity } from './serviceQuantities';
import {
  checkSsrDrawPath,
  generateRoute,
  generateSsrNavigatorRoute,
  generateSsrPath,
  type StepScreen,
} from './servicesPath';
import type { ContinuePress, SsrActionType } from './ssrActions';
import { tabWidth } from './tabWidth';
import { generatePassengerBySegment } from './unitLists';

const { BOOKING_ACTION, CHECKIN_ACTION, MANAGE_BUNDLE_ACTION } = appConstants;

export function* callSsrWatcher() {
  yield* newest(actionTypes.SSR_GET_AVAILABLE_SSR, openServices);
  yield* newest(actionTypes.SSR_HANDLE_NAVIGATION, openGroup);
  yield* newest(actionTypes.SSR_SET_INITIAL_VALUE, markInitial);
  yield* newest(actionTypes.SSR_SHOW_SUMMARY, showSummary);
  yield* newest(actionTypes.SSR_SHOW_BOOKING, followSummary);
  // A second press would send a save again whose request is out already
  yield* first(actionTypes.SSR_NEXT_SCREEN_FLOW, goOn);
  yield* first(actionTypes.SSR_TAB_PRESSED_FLOW, turnToTab);
  yield* newest(actionTypes.SSR_NAVIGATOR_GET_SSR_QUANTITIES, countServices);
  yield* newest(actionTypes.SSR_GET_INSURANCE_ADD_LOWEST, insure);
  yield* newest(actionTypes.SET_SELECTED_INSURANCE_INDEX, setSelectedInsurance);
  // Of two choices on their way, the airline may take the first one last
  yield* first(actionTypes.SSR_MODIFY_INSURANCE_ITEM, modifyInsuranceItem);
}

function* insure() {
  yield* getInsuranceAndAddLowestPrice((yield* slice('ssr')).passengers);
}

/** Asks what can be added, and opens the flow's first step. The flow has told the booking before. */
const openServices = underLoader(function* ({
  payload: { navigation, actionType },
}: AppAction<'SSR_GET_AVAILABLE_SSR'>) {
  yield* keepHeldServices();
  let path: string[];
  try {
    path = yield* findServices(actionType);
  } catch (failure) {
    yield* put({ type: actionTypes.SSR_SHOW_LOADING, payload: false });
    yield* put({ type: actionTypes.ERROR_HANDLE, payload: failure });
    // A booking can do without. The other flows stay where they are.
    if (actionType !== BOOKING_ACTION) return;
    yield* summarise();
    if (navigation.isFocused()) navigation.navigate(screenRoutes.SUMMARY_SCREEN);
    return;
  }

  if (actionType === MANAGE_BUNDLE_ACTION && path.length === 0) {
    yield* put(showHideMainInfoModal(translate('ssr_screen_no_available_ssr'), true, 'error'));
    return;
  }
  const { targetScreenName: name, params: title } = checkSsrDrawPath(path, 'initial', actionType);
  if (name) openFirstStep(navigation, name, title, actionType);
});

function openFirstStep(navigation: Navigation, name: StepScreen, title: string, actionType: SsrActionType): void {
  const params = paramsOf(name, { actionType });
  if (actionType === BOOKING_ACTION) {
    // Search, flights and passengers are settled: nobody goes back to them
    const routes = [{ name, params: paramsOf(name, { title, actionType }) }];
    navigation.getParent()?.getParent()?.reset({ index: 0, routes });
  } else if (actionType === CHECKIN_ACTION) {
    navigation.replace(name, params);
  } else {
    navigation.navigate(name, params);
  }
}

/** A step is a stack, whose first screen has the stack's name. A summary is a screen itself. */
const paramsOf = (name: string, params: object): object =>
  name === screenRoutes.SUMMARY_SCREEN || name === screenRoutes.CHECKIN_SUMMARY_SCREEN
    ? params
    : { screen: name, params };

/** The steps through which the traveller will go */
function* findServices(actionType: SsrActionType) {
  const { segmentList, passengers, specialRequests, insuranceList } = yield* slice('ssr');
  const { key, conversationToken, currency, language } = yield* callContext('ssr');
  const offers = yield* call(apiService.getSsrs, key, conversationToken, false, currency, language);
  const hasInsuranceOffers = insuranceList.length > 0;
  const path = generateSsrPath(offers, actionType, hasInsuranceOffers);
  const passengerBySegment = generatePassengerBySegment(passengers, segmentList).map((onSegment, index) =>
    onSegment.map((passenger) => withHeldSeat(passenger, segmentList[index].id, specialRequests)),
  );
  yield* put({
    type: actionTypes.SSR_INIT,
    payload: {
      passengerBySegment,
      path,
      segmentList,
      generatedRoute: generateRoute(segmentList),
      generatedNavigatorRoute: generateSsrNavigatorRoute(offers, actionType, hasInsuranceOffers),
    },
  });
  return path;
}

/** From the hub to what a group offers on one flight. The group's screen loads the first flight itself. */
function* openGroup({ payload: { type, index, navigation, segmentId, route } }: AppAction<'SSR_HANDLE_NAVIGATION'>) {
  const group = serviceGroup(type);
  if (!group) return;
  const actionType = route.params?.actionType;
  if (index !== 0) yield* put(group.load(segmentId, index, actionType));
  yield* put(group.tab(index));
  navigation.navigate(group.route, { screen: group.screen, params: { navPrefix: true, actionType } });
}

function* markInitial({ payload: { index } }: AppAction<'SSR_SET_INITIAL_VALUE'>) {
  const { ssrData } = yield* slice('ssr');
  const payload = ssrData.map((entry, place) => (place === index ? { ...entry, initial: true } : entry));
  yield* put({ type: actionTypes.SSR_SET_SSR_DATA, payload });
}

/** To a flight that was pressed in a list of them. What was chosen on the phone is saved first. */
const turnToTab = contained(function* ({ payload }: AppAction<'SSR_TAB_PRESSED_FLOW'>) {
  const { ssrType, contentRef, index } = payload;
  const group = serviceGroup(ssrType);
  if (!group) return;
  const kind = Object.entries(itemKinds).find(([name]) => name === ssrType)?.[1];
  const hasChosen = kind && (yield* select(kind.basket)).length > 0;
  if (hasChosen && group.save) yield* group.save({ doesGoBack: false, checkAllSeatSelected: false });
  yield* put(group.tab(index));
  contentRef?.current?.scrollToIndex({ index, animated: true, viewPosition: 1 });
});

/** Continue and back: to the next flight, back to where the traveller came from, or to the next step */
function* goOn({ payload: press }: AppAction<'SSR_NEXT_SCREEN_FLOW'>) {
  const { currentIndex, length, shouldGoBack, doesGoBack } = press;
  if (currentIndex !== length - 1 && !doesGoBack) yield* showNextFlight(press);
  else if (shouldGoBack || doesGoBack) yield* leaveGroup(press);
  else yield* openNextStep(press);
}

function* showNextFlight({ ssrType, currentIndex, segmentId = '', actionType, scrollRef }: ContinuePress) {
  const group = serviceGroup(ssrType);
  if (!group) return;
  yield* put(group.load(segmentId, currentIndex + 1, actionType));
  yield* put(group.tab(currentIndex + 1));
  scrollRef?.current?.scrollTo({ x: currentIndex * tabWidth(), animated: true });
  // The second half of a double press would leave the flight that it never saw
  yield* delay(400);
}

function* save({ current, actionType, checkAllSeatSelected = false }: ContinuePress, doesGoBack: boolean) {
  // What was pressed last may act only now. After a busy moment it's overdue: browsers let a wait of 0 ms overtake it
  yield* delay(untilActed() + 1);
  const group = serviceGroup(current);
  return group?.save ? yield* group.save({ actionType, doesGoBack, checkAllSeatSelected }) : undefined;
}

/** Whether everything was saved or not: the hub then shows what the booking holds. */
function* leaveGroup(press: ContinuePress) {
  yield* save(press, press.doesGoBack ?? false);
  yield* countServices();
  // The save may have found the session ended, which leads home
  if (press.navigation.isFocused()) press.navigation.pop();
}

function* openNextStep(press: ContinuePress) {
  const { current, actionType = BOOKING_ACTION, navigation } = press;
  const { ssrPathList } = yield* slice('ssr');
  const { targetScreenName: screen, params: title } = checkSsrDrawPath(ssrPathList, current, actionType);
  const saved = yield* save(press, true);
  if (saved?.error || !screen || !navigation.isFocused()) return;
  if (actionType === BOOKING_ACTION && screen !== screenRoutes.CHECKIN_SUMMARY_SCREEN) {
    navigation.navigate(screenRoutes.BOOKING_SCREEN, { screen, params: paramsOf(screen, { title, actionType }) });
  } else if (actionType === CHECKIN_ACTION) {
    navigation.navigate(screenRoutes.CHECKIN_SUMMARY_SCREEN, { title, actionType });
  }
}

/** What the hub shows as added */
export function* countServices() {
  const { segmentList, specialRequests, insuranceResponse, passengers, quantityList } = yield* slice('ssr');
  const payload = calculateSsrQuantity(segmentList, specialRequests, insuranceResponse, passengers);
  if (!equal(payload, quantityList)) yield* put({ type: actionTypes.SSR_NAVIGATOR_SET_SSR_QUANTITIES, payload });
}

function* showSummary() {
  yield* summarise();
  yield* put({ type: actionTypes.SUM_RE_CALCULATE });
}

/** Whoever comes back from a summary finds the same services at the same price. */
function* followSummary({ payload: booking }: AppAction<'SSR_SHOW_BOOKING'>) {
  if (booking.bookingId !== (yield* slice('ssr')).bookingId) return;
  yield* showBooking(booking);
  yield* countServices();
}

/** The summary knows a booking by what the services know of it. */
function* summarise() {
  const { bookingId, segmentList, passengerBySegment, passengers } = yield* slice('ssr');
  const passengerList = passengerBySegment[0] ?? passengers;
  yield* put({ type: actionTypes.SUM_INIT, payload: { bookingId } });
  yield* put({ type: actionTypes.SUM_SET_SUMMARY_DATA, payload: { passengerList, segmentList } });
}
