import { sliceReducer } from '../../store/sliceReducer';

export type PetState = Record<never, never>;

const initialState: PetState = {};

export const petReducer = sliceReducer(initialState, {});
