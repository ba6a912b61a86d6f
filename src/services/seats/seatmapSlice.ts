import { sliceReducer } from '../../store/sliceReducer';
import type { SeatLegendItem, SeatMapSection } from './seatMap';

export type SeatmapState = {
  /** The flight whose tab is shown */
  currentIndex: number;
  /** By flight; none until it's loaded */
  seatMapList: (SeatMapSection[] | undefined)[];
  /** What the colours mean */
  infoModalSeats: SeatLegendItem[];
};

const initialState: SeatmapState = { currentIndex: 0, seatMapList: [], infoModalSeats: [] };

export const seatmapReducer = sliceReducer(initialState, {
  SEAT_SET_CURRENT_INDEX: 'currentIndex',
  SEAT_MAP_SET_LIST: 'seatMapList',
  SEAT_INFO_MODAL_SEATS: 'infoModalSeats',
  SEAT_RESET: () => ({ currentIndex: 0 }),
  SEAT_RESET_SEAT_MAP: () => initialState,
});
