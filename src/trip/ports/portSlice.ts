import type { NamedPortMatrixEntry } from '../../app/initialSlice';
import type { Port } from '../../gateway/contentRecords';
import { sliceReducer } from '../../store/sliceReducer';
import type { PickerPort, ShowPortList } from './portListUtils';

/** Which airport of a form */
export type PortSelectionType = 'departure' | 'return';

/** The airport that a form holds. An empty record is a choice still to make. */
export type ChosenPort = Partial<NamedPortMatrixEntry & Pick<Port, 'code'>> & { starred?: boolean };

/** The airports of every form: where it starts and where it leads, one entry a pair of airports that it asks for */
export type PortState = {
  /** The search form goes on with its dates */
  isDatePickerVisible: boolean;
  depPortList: ChosenPort[];
  arrPortList: ChosenPort[];
  timetableDepPortList: ChosenPort[];
  timetableArrPortList: ChosenPort[];
  statusDepPortList: ChosenPort[];
  statusArrPortList: ChosenPort[];
  missingPointsDepPortList: ChosenPort[];
  missingPointsArrPortList: ChosenPort[];
  flightChangeDepPortList: ChosenPort[];
  flightChangeArrPortList: ChosenPort[];
  /** All that can be reached from the departure chosen last, by pair of airports */
  arrPortsByDepartureSelection: PickerPort[][];
  /** What the picker shows; an empty list until it's loaded */
  showPortList: ShowPortList | [];
  /** The traveller's own airport, in a list of one */
  configDefaultDepPort: ChosenPort[];
};

const initialState: PortState = {
  isDatePickerVisible: false,
  depPortList: [{}],
  arrPortList: [],
  timetableDepPortList: [{}],
  timetableArrPortList: [],
  statusDepPortList: [{}],
  statusArrPortList: [],
  missingPointsDepPortList: [{}],
  missingPointsArrPortList: [],
  flightChangeDepPortList: [{}],
  flightChangeArrPortList: [],
  arrPortsByDepartureSelection: [],
  showPortList: [],
  configDefaultDepPort: [{}],
};

export const portReducer = sliceReducer(initialState, {
  SET_DEFAULT_DEP_PORT: 'configDefaultDepPort',
  SET_DEP_PORT_LIST: 'depPortList',
  SET_ARR_PORT_LIST: 'arrPortList',
  SET_ARR_PORT_LIST_AND_VISIBILITY: (arrPortList: ChosenPort[]) => ({ arrPortList, isDatePickerVisible: true }),
  SET_DATE_PICKER_VISIBILITY: 'isDatePickerVisible',
  SET_TIMETABLE_DEP_PORT_LIST: 'timetableDepPortList',
  SET_TIMETABLE_ARR_PORT_LIST: 'timetableArrPortList',
  SET_FLIGHT_STATUS_DEP_PORT_LIST: 'statusDepPortList',
  SET_FLIGHT_STATUS_ARR_PORT_LIST: 'statusArrPortList',
  SET_FLIGHT_CHANGE_DEP_PORT_LIST: 'flightChangeDepPortList',
  SET_FLIGHT_CHANGE_ARR_PORT_LIST: 'flightChangeArrPortList',
  SET_MISSING_POINTS_DEP_PORT_LIST: 'missingPointsDepPortList',
  SET_MISSING_POINTS_ARR_PORT_LIST: 'missingPointsArrPortList',
  SET_SHOW_PORT_LIST: 'showPortList',
  UPDATE_ARR_PORTS_BY_DEPARTURE_SELECTION: 'arrPortsByDepartureSelection',
  RESET_PORT_PROPS: () => initialState,
});
