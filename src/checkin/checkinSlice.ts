import type { SpecialRequestMap } from '../gateway/bookingRecord';
import type { ConversationToken } from '../gateway/callArguments';
import type { BoardingPassRecord, CheckinPassenger } from '../gateway/checkinRecords';
import type { SegmentPassenger } from '../services/flow/segmentPassenger';
import { sliceReducer } from '../store/sliceReducer';
import { nameWithSpaceValidation, pnrValidation, type ValidationField } from '../ui/fields/validationUtils';

export type CheckinState = {
  /** Goes with every call about this check-in */
  checkinConversationToken: ConversationToken;
  /** Everybody on the flight's booking, with the seat that they'll be checked in to */
  passengers: (CheckinPassenger & SegmentPassenger)[];
  specialRequests: SpecialRequestMap;
  /** The form that finds the booking */
  validationModel: Record<'bookingId' | 'name' | 'surname', ValidationField>;
  /** A scanned document is being read */
  mrzLoading: boolean;
  /** A document's photo is being taken */
  mrzCaptureLoading: boolean;
  /** Asks whether to check in now */
  performCheckinModalVisibility: boolean;
  /** The boarding passes that the phone keeps */
  cachedBoardingPassList: BoardingPassRecord[];
};

const initialState: CheckinState = {
  checkinConversationToken: '',
  passengers: [],
  specialRequests: {},
  validationModel: {
    bookingId: {
      value: '',
      error: false,
      errorMessage: 'online_checkin_pnrErr',
      mandatory: true,
      validation: pnrValidation,
    },
    name: {
      value: '',
      error: false,
      errorMessage: 'online_checkin_surnameErr',
      mandatory: false,
      validation: () => true,
    },
    surname: {
      value: '',
      error: false,
      errorMessage: 'online_checkin_surnameErr',
      mandatory: true,
      validation: nameWithSpaceValidation,
    },
  },
  mrzLoading: false,
  mrzCaptureLoading: false,
  performCheckinModalVisibility: false,
  cachedBoardingPassList: [],
};

export const checkinReducer = sliceReducer(initialState, {
  CI_CALL_CHECKIN_SUCCESS: ({ conversationToken }: { conversationToken: ConversationToken }) => ({
    checkinConversationToken: conversationToken,
  }),
  CI_UPDATE_PASSENGERS: 'passengers',
  CI_SET_SPECIAL_REQUESTS: 'specialRequests',
  CI_SET_PNR_SEARCH_MODAL: 'validationModel',
  CI_SET_MRZ_LOADING: 'mrzLoading',
  CI_SET_CAPTURE_LOADING: 'mrzCaptureLoading',
  CI_SET_PERFORM_CHECKIN_MODAL_VISIBILITY: 'performCheckinModalVisibility',
  CI_SET_BOARDING_PASS_LIST_TO_PROPS: 'cachedBoardingPassList',
});
