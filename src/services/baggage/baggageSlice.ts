import { sliceReducer } from '../../store/sliceReducer';

export type BaggageState = {
  /** The flight whose tab is shown */
  currentIndex: number;
};

const initialState: BaggageState = { currentIndex: 0 };

export const baggageReducer = sliceReducer(initialState, {
  BAGGAGE_SET_CURRENT_INDEX: 'currentIndex',
  BAGGAGE_RESET_PROPS: () => initialState,
});
