import { expect, vi } from 'vitest';
import { testNavigation } from '../../app/testNavigation';
import { apiService } from '../../gateway/apiService';
import { settings } from '../../platform/settings';
import { testStore } from '../../store/testStore';
import { type SsrActionType, ssrContinuePress } from './ssrActions';

type Opening = {
  actionType?: SsrActionType;
  bookingId?: string;
  surname?: string;
  /** Lays more over the passengers that check-in hands over */
  seated?: object[];
};

/** For tests: the services of a booking, opened as its flow opens them, and the ways in and out of a group */
export async function openServices({
  actionType = 'MANAGE',
  bookingId = 'ABC123',
  surname = 'Doe',
  seated = [],
}: Opening = {}) {
  const wanted = { bookingId, surname, recalculate: true };
  const { data, conversationToken = '' } = await apiService.getBookingByPnrAndSurname(settings.keys.gatewayIos, wanted);
  const { specialRequests = {}, flights, passengers } = data;
  const segmentList = flights.flatMap(({ segments }) => segments);
  const store = testStore();
  const { dispatch, getState: state, settled } = store;
  const navigation = testNavigation();
  const context = {
    specialRequests,
    bookingId,
    segmentList,
    x_conversation_token: conversationToken,
    passengers: passengers.map((passenger, index) => ({ ...passenger, ...seated[index] })),
  };

  dispatch({ type: 'PAY_SWITCH_CURRENCY', payload: 'EUR' });
  dispatch({ type: 'PAY_SIMPLE_DISPLAY_OPERATIONS', payload: data });
  if (actionType === 'CHECKIN') {
    dispatch({ type: 'SSR_SET_PASS_SEGMENT_SPECIAL_REQUEST_FOR_CHECKIN', payload: context });
  } else {
    dispatch({ type: 'SSR_INIT_FOR_MANAGE_BOOKING', payload: context });
  }
  dispatch({ type: 'SSR_GET_AVAILABLE_SSR', payload: { navigation, actionType } });
  await vi.waitFor(() => expect(state().ssr.generatedRoute).not.toEqual([]));
  await settled();

  /** Leaves the last flight of a group: back to where the traveller came from, or on to the flow's next step. */
  const leave = async (group: string, doesGoBack = true) => {
    const { length } = segmentList;
    const last = segmentList[length - 1].id;
    const asks = actionType === 'CHECKIN' && !doesGoBack;
    const { pop, navigate } = navigation;
    pop.mockClear();
    navigate.mockClear();
    dispatch(
      ssrContinuePress(group, navigation, group, length - 1, length, false, last, actionType, doesGoBack, null, asks),
    );
    await vi.waitFor(() => {
      const hasLed = pop.mock.calls.length + navigate.mock.calls.length > 0;
      if (!hasLed && !state().initial.mainInfoModalVisibility) throw new Error('It leads nowhere');
    });
    await settled();
  };
  return { store, dispatch, state, navigation, segmentList, settled, leave };
}
