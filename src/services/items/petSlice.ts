import { sliceReducer } from '../../store/sliceReducer';

export type PetState = {
  /** The flight whose tab is shown */
  currentIndex: number;
};

const initialState: PetState = { currentIndex: 0 };

export const petReducer = sliceReducer(initialState, {
  PET_SET_CURRENT_INDEX: 'currentIndex',
  PET_RESET_PROPS: () => initialState,
});
