import { sliceReducer } from '../store/sliceReducer';

export type LoyaltyState = Record<never, never>;

const initialState: LoyaltyState = {};

export const loyaltyReducer = sliceReducer(initialState, {});
