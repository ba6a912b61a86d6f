import { sliceReducer } from '../store/sliceReducer';

export type NormalizeState = Record<never, never>;

const initialState: NormalizeState = {};

export const normalizeReducer = sliceReducer<NormalizeState>(initialState, {});
