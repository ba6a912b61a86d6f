import type { BaggageOption, SsrItem } from '../../gateway/serviceRecords';
import { sliceReducer } from '../../store/sliceReducer';
import { choiceFields, type Place } from '../flow/choiceFields';
import type { SegmentPassenger } from '../flow/segmentPassenger';

/** What can be bought on one flight */
export type BaggageSegmentState = {
  /** One more bag for the cabin */
  CBAG: { available: boolean; list: SsrItem[] };
  /** False: nobody could say what can be bought */
  XBAG: { available: boolean };
};

const initialState = {
  ...choiceFields,
  /** By flight; none until it's loaded */
  baggageList: [] as (BaggageSegmentState | undefined)[],
  loading: false,
  baggageLoading: false,
  getBaggages: true,
  selectedWeight: 0,
  availableBaggages: [] as readonly BaggageOption[],
  baggagePassList: [] as readonly SegmentPassenger[],
  baggageSsrPosition: -1,
};

export const baggageReducer = sliceReducer(initialState, {
  BAGGAGE_SET_CURRENT_INDEX: 'currentIndex',
  BAGGAGE_SET_LIST: 'baggageList',
  BAGGAGE_RESET_PROPS: () => initialState,
  BAGGAGE_SHOW_HIDE_LOADING: 'loading',
  BAGGAGE_START_STOP_LOADING: 'baggageLoading',
  BAGGAGE_ALLOW_GET_BAREMS: 'getBaggages',
  BAGGAGE_SET_SELECTED_WEIGHT: 'selectedWeight',
  BAGGAGE_SET_AVAILABLE_BAGGAGES: 'availableBaggages',
  BAGGAGE_SET_PASSENGER_LIST_FOR_BAGGAGE: 'baggagePassList',
  BAGGAGE_SET_SCREEN_INDEX: ({ value, position }: Place) => ({
    screenIndex: value,
    currentIndex: value,
    baggageSsrPosition: position,
  }),
  BAGGAGE_SET_PASSENGER_MODAL: 'isPassengerModalOpen',
  BAGGAGE_SET_SELECTED_INDEX: (index: number) => ({ selectedFoodDataIndex: index, isPassengerModalOpen: true }),
});
