import { sliceReducer } from '../store/sliceReducer';

export type FirebaseState = Record<never, never>;

const initialState: FirebaseState = {};

export const firebaseReducer = sliceReducer(initialState, {});
