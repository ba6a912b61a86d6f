import { sliceReducer } from '../store/sliceReducer';

export type CheckinState = {
  /** A scanned document is being read */
  mrzLoading: boolean;
  /** A document's photo is being taken */
  mrzCaptureLoading: boolean;
  /** Asks whether to check in now */
  performCheckinModalVisibility: boolean;
};

const initialState: CheckinState = {
  mrzLoading: false,
  mrzCaptureLoading: false,
  performCheckinModalVisibility: false,
};

export const checkinReducer = sliceReducer(initialState, {
  CI_SET_MRZ_LOADING: 'mrzLoading',
  CI_SET_CAPTURE_LOADING: 'mrzCaptureLoading',
  CI_SET_PERFORM_CHECKIN_MODAL_VISIBILITY: 'performCheckinModalVisibility',
});
