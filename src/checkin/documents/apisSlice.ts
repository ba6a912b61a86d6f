import type { RootState } from '../../store/rootReducer';
import { sliceReducer } from '../../store/sliceReducer';
import type { CheckinTraveller } from '../checkinTraveller';
import { type ApisValidationModel, isApisModelComplete } from './apisModel';

export type ApisState = {
  /** The flight's passengers, with the documents that the airline has on file */
  apisTravelerList: CheckinTraveller[];
  /** The open form; missing where none is open */
  apisList?: ApisValidationModel;
  /** The airline has said which documents the flight requires. Until then no form is complete. */
  isRequirementKnown: boolean;
  /** It's being asked. */
  loading: boolean;
};

const initialState: ApisState = {
  apisTravelerList: [],
  apisList: undefined,
  isRequirementKnown: false,
  loading: false,
};

type Requirement = { apisValidationModel: ApisValidationModel; loading: boolean };

export const apisReducer = sliceReducer(initialState, {
  APIS_SET_TRAVELER_LIST: 'apisTravelerList',
  APIS_SET_LIST: 'apisList',
  APIS_SET_LOADING: 'loading',
  APIS_SET_APIS_DATA: ({ apisValidationModel, loading }: Requirement) => ({
    apisList: apisValidationModel,
    isRequirementKnown: true,
    loading,
  }),
  APIS_RESET: () => initialState,
});

/** Everything that the flight requires was scanned or is on file: the form can be confirmed. */
export const isApisFormComplete = ({ apis, checkin }: Pick<RootState, 'apis' | 'checkin'>): boolean =>
  apis.isRequirementKnown &&
  checkin.mrzScanStatus.APIS_INITIAL &&
  apis.apisList !== undefined &&
  isApisModelComplete(apis.apisList);
