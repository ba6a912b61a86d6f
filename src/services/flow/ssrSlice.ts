import { sliceReducer } from '../../store/sliceReducer';

export type SsrState = Record<never, never>;

const initialState: SsrState = {};

export const ssrReducer = sliceReducer(initialState, {});
