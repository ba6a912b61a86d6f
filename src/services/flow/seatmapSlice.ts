import { sliceReducer } from '../../store/sliceReducer';

export type SeatmapState = Record<never, never>;

const initialState: SeatmapState = {};

export const seatmapReducer = sliceReducer(initialState, {});
