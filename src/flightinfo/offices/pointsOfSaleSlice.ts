/*
 * Keeps the loaded offices, those that the search left and the one picked. A load replaces both
 * lists, which ends an earlier search; a search replaces only the shown one.
 */
import type { PointOfSale } from '../../gateway/contentRecords';
import { sliceReducer } from '../../store/sliceReducer';

export type PointsOfSaleState = {
  /** All offices, as last loaded */
  pointsOfSaleArray: PointOfSale[];
  /** Those that the list shows */
  pointsOfSaleSearchedArray: PointOfSale[];
  /**
   * An empty string until an office is picked.
   */
  selectedPoint: PointOfSale | '';
  loading: boolean;
};

const initialState: PointsOfSaleState = {
  pointsOfSaleArray: [],
  pointsOfSaleSearchedArray: [],
  selectedPoint: '',
  loading: false,
};

export const pointsOfSaleReducer = sliceReducer(initialState, {
  SET_POINTS_OF_SALE_TO_PROPS: (offices: PointOfSale[]) => ({
    pointsOfSaleArray: offices,
    pointsOfSaleSearchedArray: offices,
  }),
  SET_POINT_OF_SALE_SEARCHED_ARRAY: 'pointsOfSaleSearchedArray',
  SET_SELECTED_POINT: 'selectedPoint',
});
