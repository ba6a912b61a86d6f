import { sliceReducer } from '../../store/sliceReducer';

export type SpeqState = Record<never, never>;

const initialState: SpeqState = {};

export const speqReducer = sliceReducer(initialState, {});
