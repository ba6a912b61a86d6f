import { combineReducers } from 'redux';
import { firebaseReducer } from '../app/firebaseSlice';
import { initialReducer } from '../app/initialSlice';
import { bookingReducer } from '../booking/bookingSlice';
import { passengerReducer } from '../booking/passengers/passengerSlice';
import { checkinReducer } from '../checkin/checkinSlice';
import { apisReducer } from '../checkin/documents/apisSlice';
import { pointsOfSaleReducer } from '../flightinfo/offices/pointsOfSaleSlice';
import { flightStatusReducer } from '../flightinfo/status/flightStatusSlice';
import { timetableReducer } from '../flightinfo/timetable/timetableSlice';
import { loyaltyReducer } from '../loyalty/loyaltySlice';
import { manageBookingReducer } from '../manage/manageBookingSlice';
import { baggageReducer } from '../services/baggage/baggageSlice';
import { ssrReducer } from '../services/flow/ssrSlice';
import { cateringReducer, petReducer, speqReducer, vipReducer } from '../services/items/itemSlices';
import { seatmapReducer } from '../services/seats/seatmapSlice';
import { paymentReducer } from '../trip/payment/paymentSlice';
import { portReducer } from '../trip/ports/portSlice';
import { summaryReducer } from '../trip/prices/summarySlice';
import { normalizeReducer } from '../ui/normalizeSlice';
import { actionTypes } from './actionTypes';
import { slicesOfFlow } from './slicesOfFlow';

const slices = {
  loyalty: loyaltyReducer,
  initial: initialReducer,
  seatmap: seatmapReducer,
  booking: bookingReducer,
  checkin: checkinReducer,
  apis: apisReducer,
  payment: paymentReducer,
  passenger: passengerReducer,
  ssr: ssrReducer,
  summary: summaryReducer,
  port: portReducer,
  manageBooking: manageBookingReducer,
  catering: cateringReducer,
  baggage: baggageReducer,
  vip: vipReducer,
  normalize: normalizeReducer,
  speq: speqReducer,
  pet: petReducer,
  flightStatus: flightStatusReducer,
  pointsOfSale: pointsOfSaleReducer,
  timetable: timetableReducer,
  firebase: firebaseReducer,
};

const reduceSlices = combineReducers(slices);

export type RootState = ReturnType<typeof reduceSlices>;

export const initialState: RootState = reduceSlices(undefined, { type: '' });

const flowSwitches: string[] = [actionTypes.INITIAL_OPEN_FLOW, actionTypes.INITIAL_RETURN_TO_FLOW];

/**
 * The whole application state: one slice a feature, each written by its own reducer alone. Only a flow that opens above
 * another one begins with new slices, and the other one gets its own back as they were. An action from a flow that
 * doesn't show changes none of the shown one's.
 */
export const rootReducer: typeof reduceSlices = (state, action) => {
  if (flowSwitches.includes(action.type) && 'payload' in action)
    return reduceSlices({ ...state, ...action.payload }, action);
  const next = reduceSlices(state, action);
  return state && 'flow' in action ? slicesOfFlow(state as RootState, next) : next;
};

export type Slices = typeof slices;
