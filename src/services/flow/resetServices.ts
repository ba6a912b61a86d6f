import { all } from 'typed-redux-saga';
import { actionTypes } from '../../store/actionTypes';
import { put } from '../../store/put';

/** Every flow that opens the services begins afresh with them. What it knows of the booking stays. */
export const resetServices = () =>
  all([
    put({ type: actionTypes.RESET_SSR_PROPS }),
    put({ type: actionTypes.SEAT_RESET_SEAT_MAP }),
    put({ type: actionTypes.BAGGAGE_RESET_PROPS }),
    put({ type: actionTypes.VIP_RESET_PROPS }),
    put({ type: actionTypes.SPEQ_RESET_PROPS }),
    put({ type: actionTypes.PET_RESET_PROPS }),
    put({ type: actionTypes.CATERING_RESET_PROPS }),
  ]);
