/*
 * Keeps the state of choosing seats: the maps by flight, the selected cell, the basket and the
 * loading flags. The table given to sliceReducer ties each action to its change, written as a
 * field name, a list of field names, or a function that returns the fields to change. Cell, row
 * and section start at -1, which is no valid list index.
 */
import { sliceReducer } from '../../store/sliceReducer';
import { choiceFields, type Place } from '../flow/choiceFields';
import type { LocalBasketEntry } from '../flow/localBasket';
import type { SeatLegendItem, SeatMapCell, SeatMapSection } from './seatMap';

/**
 * The food index is taken out of the shared choice fields here, so the seat state never holds it.
 */
const { selectedFoodDataIndex: _, ...common } = choiceFields;

const initialState = {
  ...common,
  /** By flight; none until it's loaded */
  seatMapList: [] as (SeatMapSection[] | undefined)[],
  /** What the colours mean */
  infoModalSeats: [] as SeatLegendItem[],
  seatBasket: [] as readonly LocalBasketEntry[],
  seatMapResponse: '',
  selectedSeatData: '' as SeatMapCell | '',
  loading: false,
  firstLoad: false,
  apiLoading: false,
  cellIndex: -1,
  rowIndex: -1,
  sectionIndex: -1,
  expectedSeatModal: false,
  seatArray: [] as readonly SeatMapCell[],
  seatSsrPosition: -1,
  seatMapLoaded: false,
};

export const seatmapReducer = sliceReducer(initialState, {
  SEAT_SET_CURRENT_INDEX: 'currentIndex',
  SEAT_MAP_SET_LIST: 'seatMapList',
  SEAT_INFO_MODAL_SEATS: 'infoModalSeats',
  SEAT_RESET: () => ({ currentIndex: 0 }),
  // Puts back every field, maps and basket included, whereas SEAT_RESET only returns to index 0.
  SEAT_RESET_SEAT_MAP: () => initialState,
  SEAT_UPDATE_BASKET: 'seatBasket',
  SEAT_MAP_OPEN_PASSENGER_MODAL: ['selectedSeatData', 'cellIndex', 'rowIndex', 'sectionIndex'],
  SEAT_MAP_CLOSE_PASSENGER_MODAL: () => ({ isPassengerModalOpen: false }),
  SEAT_MAP_SET_SELECTED_PASSENGER_FOR_SEAT: ({ index }: { index: number }) => ({ selectedIndex: index }),
  SEAT_MAP_SUCCESS: () => ({ loading: false, firstLoad: true }),
  // Screen and current index move together: value 2 with position 5 gives 2, 2 and 5.
  SEAT_MAP_SET_SCREEN_INDEX: ({ value, position }: Place) => ({
    screenIndex: value,
    currentIndex: value,
    seatSsrPosition: position,
  }),
  SEAT_SET_FIRST_LOAD: 'firstLoad',
  SEAT_SET_MODIFY_LOADING: 'apiLoading',
  SEAT_SET_EXPECTED_SEAT_MODAL: 'expectedSeatModal',
  SEAT_SET_SEAT_ARRAY: ({ value, position }: { value: readonly SeatMapCell[]; position: number }) => ({
    seatArray: value,
    seatSsrPosition: position,
  }),
  SEAT_SET_SEAT_MAP_LOADED: 'seatMapLoaded',
});
