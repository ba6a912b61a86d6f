/*
 * A reducer with an empty state and no handlers.
 */
import { sliceReducer } from '../store/sliceReducer';

export type PointsOfSaleState = Record<never, never>;

const initialState: PointsOfSaleState = {};

export const pointsOfSaleReducer = sliceReducer(initialState, {});
