import { sliceReducer } from '../../store/sliceReducer';

export type VipState = {
  /** The flight whose tab is shown */
  currentIndex: number;
};

const initialState: VipState = { currentIndex: 0 };

export const vipReducer = sliceReducer(initialState, {
  VIP_SET_CURRENT_INDEX: 'currentIndex',
  VIP_RESET_PROPS: () => initialState,
});
