import { sliceReducer } from '../../store/sliceReducer';

export type CateringState = {
  /** The flight whose tab is shown */
  currentIndex: number;
};

const initialState: CateringState = { currentIndex: 0 };

export const cateringReducer = sliceReducer(initialState, {
  CATERING_SET_CURRENT_INDEX: 'currentIndex',
  CATERING_RESET_PROPS: () => initialState,
});
