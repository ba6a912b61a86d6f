import { sliceReducer } from '../../store/sliceReducer';

export type SeatmapState = {
  /** The flight whose tab is shown */
  currentIndex: number;
};

const initialState: SeatmapState = { currentIndex: 0 };

export const seatmapReducer = sliceReducer(initialState, {
  SEAT_SET_CURRENT_INDEX: 'currentIndex',
  SEAT_RESET_SEAT_MAP: () => initialState,
});
