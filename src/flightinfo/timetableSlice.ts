import { sliceReducer } from '../store/sliceReducer';

export type TimetableState = Record<never, never>;

const initialState: TimetableState = {};

export const timetableReducer = sliceReducer(initialState, {});
