import { sliceReducer } from '../../store/sliceReducer';

export type ApisState = Record<never, never>;

const initialState: ApisState = {};

export const apisReducer = sliceReducer(initialState, {});
