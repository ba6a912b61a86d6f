import { setOnLoadingDone } from '../app/initialActions';
import { testNavigation } from '../app/testNavigation';
import { ssrContinuePress } from '../services/flow/ssrActions';
import { offerSeat } from '../services/seats/seatChoice';
import { findSeatIndexes } from '../services/seats/seatMap';
import { changeSeatAction, getSeatMap } from '../services/seats/seatMapActions';
import type { AppAction } from '../store/appAction';
import { testStore } from '../store/testStore';
import {
  ciCallCheckin,
  ciSetSearchValueChange,
  ciSetSelectedFlightIndex,
  ciSummaryContinuePressed,
  ciSummaryReCalculate,
  ciValidatePassengerAndContinue,
  onContinueCheckin,
  setCheckinRules,
  setSelectedIndex,
  setSelectedTraveler,
} from './checkinActions';

/** For tests: an app in which a traveller walks through a check-in */
export function openCheckin() {
  const store = testStore();
  const screens = ['CheckinSearchScreen'];
  const navigation = testNavigation({
    navigate: (screen) => screens.at(-1) !== screen && screens.push(screen),
    replace: (screen) => screens.splice(-1, 1, screen),
    pop: () => screens.pop(),
  });
  const act = async (...actions: AppAction[]) => {
    for (const action of actions) {
      store.dispatch(action);
      await store.settled();
    }
  };
  const state = () => store.getState().checkin;
  const find = (bookingId: string, surname: string) =>
    act(
      ciSetSearchValueChange(bookingId, 'bookingId', 'onChange'),
      ciSetSearchValueChange(surname, 'surname', 'onChange'),
      ciCallCheckin(navigation),
    );
  const onMap = (name: string, seatNumber: string) => {
    const { ssr, seatmap } = store.getState();
    const [passengers] = ssr.passengerBySegment;
    const at = passengers.findIndex(({ givenName }) => givenName === name);
    const seat = findSeatIndexes(seatmap.seatMapList[0] ?? [], seatNumber);
    if (!seat) throw new Error(`There is no seat ${seatNumber}`);
    return [passengers[at], at, seat] as const;
  };
  const app = {
    store,
    screens,
    navigation,
    act,
    state,
    find,
    total: () => store.getState().payment.totalAmount,
    message: () => store.getState().initial.mainInfoModalVisibility && store.getState().initial.mainInfoModalText,
    chooseFlight: () => act(ciSetSelectedFlightIndex(0), setSelectedIndex(navigation)),
    async choose(...names: string[]) {
      for (const name of names) {
        const index = state().passengers.findIndex(({ givenName }) => givenName === name);
        await act(setSelectedTraveler(state().passengers[index], index, navigation));
      }
    },
    onwards: () => act(ciValidatePassengerAndContinue(navigation)),
    acceptRules: () => act(setCheckinRules(true), onContinueCheckin(navigation)),
    offer: (name: string, seatNumber: string) => {
      const [passenger, , seat] = onMap(name, seatNumber);
      return offerSeat(passenger, seat, 'CHECKIN');
    },
    /** On the map, which then opens */
    async sit(name: string, seatNumber: string) {
      await act(getSeatMap(store.getState().ssr.segmentList[0].id, '0', 'CHECKIN'));
      const [, at, seat] = onMap(name, seatNumber);
      await act(changeSeatAction(seat.rowIndex, seat, at, 0, seat.sectionIndex, seat.cellIndex));
    },
    /** Leaves the map: back to the passengers, or on to the summary */
    async leaveSeats(doesGoBack = false) {
      const ways = [false, undefined, 'CHECKIN', doesGoBack, null, !doesGoBack] as const;
      await act(ssrContinuePress('SEAT', navigation, 'SEAT', 0, 1, ...ways));
      if (screens.at(-1) === 'CheckinSummaryScreen') await act(ciSummaryReCalculate());
    },
    async confirm() {
      store.dispatch(ciSummaryContinuePressed(navigation));
      // The question has gone
      await act(setOnLoadingDone());
    },
  };
  return app;
}

/** The same, up to the summary: Carlos has chosen a seat that isn't paid. */
export async function chooseSeat(bookingId: string) {
  const app = openCheckin();
  await app.find(bookingId, 'Lopez');
  await app.chooseFlight();
  await app.choose('CARLOS');
  await app.onwards();
  await app.acceptRules();
  await app.sit('CARLOS', '20A');
  await app.leaveSeats();
  return app;
}
