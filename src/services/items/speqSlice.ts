import { sliceReducer } from '../../store/sliceReducer';

export type SpeqState = {
  /** The flight whose tab is shown */
  currentIndex: number;
};

const initialState: SpeqState = { currentIndex: 0 };

export const speqReducer = sliceReducer(initialState, {
  SPEQ_SET_CURRENT_INDEX: 'currentIndex',
  SPEQ_RESET_PROPS: () => initialState,
});
