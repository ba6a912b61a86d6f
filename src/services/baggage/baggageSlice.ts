import type { SsrItem } from '../../gateway/serviceRecords';
import { sliceReducer } from '../../store/sliceReducer';

/** What can be bought on one flight */
export type BaggageSegmentState = {
  /** One more bag for the cabin */
  CBAG: { available: boolean; list: SsrItem[] };
  /** False: nobody could say what can be bought */
  XBAG: { available: boolean };
};

export type BaggageState = {
  /** The flight whose tab is shown */
  currentIndex: number;
  /** By flight; none until it's loaded */
  baggageList: (BaggageSegmentState | undefined)[];
};

const initialState: BaggageState = { currentIndex: 0, baggageList: [] };

export const baggageReducer = sliceReducer(initialState, {
  BAGGAGE_SET_CURRENT_INDEX: 'currentIndex',
  BAGGAGE_SET_LIST: 'baggageList',
  BAGGAGE_RESET_PROPS: () => initialState,
});
