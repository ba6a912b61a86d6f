/*
 * Carries out three requests: opening or closing the date picker, writing chosen days into a form,
 * and emptying a form's lists. The screen's name selects the form, and the helpers of
 * datePickerUtils turn it into the fields to read and the action to put. Opening stores the
 * selected index in the booking slice, and setDate reads it from there later to know which entry
 * of the lists to replace. What a choice does to the lists is decided in chooseDays, which touches
 * no state.
 */
import dayjs from 'dayjs';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { put } from '../../store/put';
import { reportedAs } from '../../store/reportedAs';
import { screenRoutes } from '../../store/screenRoutes';
import { slice } from '../../store/slice';
import { newest } from '../../store/watch';
import { rewriteDate } from '../../ui/dateUtils';
import { setEntry } from '../flights/setEntry';
import type { DateChoice, DatePickerPayloads } from './datePickerActions';
import {
  getNavigationParamsForDatePickerScreen,
  getTargetDateDispatchType,
  getTargetDateLists,
  getTargetTripType,
  setTargetTripType,
} from './datePickerUtils';
import type { TripType } from './tripDates';

/** A form without dates has nothing to put. */
function* putIfAny(action: AppAction | undefined) {
  if (action) yield* put(action);
}

/** Of fields that others have, too, the booking's count. */
function* allForms() {
  // The last spread wins, so the booking has to stay at the end.
  return {
    ...(yield* slice('timetable')),
    ...(yield* slice('manageBooking')),
    ...(yield* slice('booking')),
  };
}

/**
 * Entries at the same position belong together: returns[0] is the way back of departures[0].
 */
type Days = { departures: string[]; returns: string[] };

/** Writes the chosen days into a form, as its kind of trip asks. */
export const setDate = reportedAs('Date/Set Date', function* ({ payload }: { payload: DateChoice }) {
  const { flightType, screen } = payload;
  // A flight change keeps the kind of trip that it began with
  if (screen !== 'REISSUE') yield* putIfAny(setTargetTripType(screen, flightType));

  // Read only after the kind of trip was put, so that chooseDays gets the new one. Read earlier, a
  // one-way link into a round-trip form would still be handled as a round trip and keep a return.
  const forms = yield* allForms();
  const { targetDepDateList, targetArrDateList } = getTargetDateLists(screen, forms);
  const { departures, returns } = chooseDays(
    { departures: targetDepDateList, returns: targetArrDateList },
    forms.selectedComponentIndex,
    getTargetTripType(screen, forms),
    payload,
  );
  yield* putIfAny(getTargetDateDispatchType(screen, departures, returns));
  // Comes after the dates, because the check has to see the new ones.
  if (screen === 'BOOKING') yield* put({ type: actionTypes.BK_FLIGHT_SEARCH_VALIDATION });
});

/**
 * Replaces the entry at slot and returns both lists. From 10 to 15 May as a round trip: picking 10
 * and 20 gives 10 and 20, picking 12 gives 12 and ''.
 */
function chooseDays({ departures, returns }: Days, slot: number, tripType: TripType | '', choice: DateChoice): Days {
  const { start, end } = daysOf(choice);
  // Without a readable start or a kind of trip, nothing changes. An end alone is ignored.
  if (!start || !tripType) return { departures, returns };
  const chosen = setEntry(departures, slot, start);
  if (tripType === 'ONE_WAY') return { departures: chosen, returns: [] };
  if (tripType === 'MULTI_DIRECTIONAL') return { departures: chosen, returns };

  // A missing or cleared departure doesn't count as moved, so a first choice may bring its return
  // at once.
  const hasMoved = Boolean(departures[slot]) && departures[slot] !== start;
  // In the calendar a return is chosen after its departure. Only a link brings both at once.
  if (end && (!hasMoved || choice.type)) return { departures: chosen, returns: setEntry(returns, slot, end) };
  // Only this slot's return is cleared. Picking the 10th again without an end leaves the 15th in
  // place.
  return { departures: chosen, returns: hasMoved ? setEntry(returns, slot, '') : returns };
}

/** "YYYY-MM-DD" */
function daysOf({ date, type }: DateChoice) {
  // A type marks a link's days, texts with the day first. A missing end goes in as an empty text.
  if (type) {
    const [start, end] = [date.startDate, date.endDate].map((day) =>
      rewriteDate(day ?? '', 'DD-MM-YYYY', 'YYYY-MM-DD'),
    );
    return { start, end };
  }
  // An absent day is passed on as it is: dayjs would take undefined for the present moment and
  // format null as "Invalid Date".
  const [start, end] = [date.startDate, date.endDate].map((day) => day && dayjs(day).format('YYYY-MM-DD'));
  return { start, end };
}

type PickerChange = DatePickerPayloads['DATE_PICKER_HANDLER'];

/**
 * Any type other than CLOSE opens the picker.
 */
const openOrCloseDatePicker = reportedAs(
  'Date/Picker Handler',
  function* ({ payload }: AppAction<'DATE_PICKER_HANDLER'>) {
    if (payload.type === 'CLOSE') yield* closeDatePicker(payload);
    else yield* openDatePicker(payload);
  },
);

/**
 * The index is put before the forms are read, so the params already contain it. Without one, the
 * first entry is meant.
 */
function* openDatePicker({ navigation, index = 0, screen, tripType }: PickerChange) {
  yield* put({ type: actionTypes.BK_SET_SELECTED_COMPONENT_INDEX, payload: index });
  const forms = yield* allForms();
  // The given kind of trip counts for the booking alone, with the stored one as fallback. The
  // other forms are read from fields of their own, which this doesn't override.
  const targetTripType = getTargetTripType(screen, { ...forms, tripType: tripType || forms.tripType });
  const data = getNavigationParamsForDatePickerScreen(screen, { ...forms, targetTripType });
  navigation.navigate(screenRoutes.DATE_PICKER_SCREEN, { data });
}

/** The form is as it was before, but for its dates. */
function* closeDatePicker({ navigation, screen, tripType }: PickerChange) {
  // An empty kind of trip puts nothing. The state is settled before goBack, so the form underneath
  // is up to date when it shows again.
  yield* putIfAny(setTargetTripType(screen, tripType));
  if (screen === 'BOOKING') yield* put({ type: actionTypes.BK_SET_PASSENGER_SELECTION_VISIBILITY, payload: true });
  navigation.goBack();
}

const resetDateListsForScreen = reportedAs(
  'Date/Reset action',
  function* ({ payload }: AppAction<'DATE_RESET_DATE_LISTS'>) {
    // Called without days, the helper fills in two empty lists.
    yield* putIfAny(getTargetDateDispatchType(payload.screen));
  },
);

export function* dateSagaWatcher() {
  yield* newest(actionTypes.SET_DATE, setDate);
  yield* newest(actionTypes.DATE_PICKER_HANDLER, openOrCloseDatePicker);
  yield* newest(actionTypes.DATE_RESET_DATE_LISTS, resetDateListsForScreen);
}
