import { sliceReducer } from '../store/sliceReducer';

export type InitialState = Record<never, never>;

const initialState: InitialState = {};

export const initialReducer = sliceReducer<InitialState>(initialState, {});
