/*
 * Builds a reducer from an empty state and no handlers.
 */
import { sliceReducer } from '../../store/sliceReducer';

export type SummaryState = Record<never, never>;

const initialState: SummaryState = {};

export const summaryReducer = sliceReducer(initialState, {});
