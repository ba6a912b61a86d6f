import { sliceReducer } from '../../store/sliceReducer';

export type CateringState = Record<never, never>;

const initialState: CateringState = {};

export const cateringReducer = sliceReducer(initialState, {});
