import type { appConstants } from '../../store/appConstants';
import type { ChosenPort, PortState } from './portSlice';

/** The kind of form that asks for airports */
export type PortScreen = keyof typeof appConstants.SCREEN_TYPES;

/** Of each form the lists that hold its airports, and the actions that replace them */
const forms = {
  BOOKING: ['depPortList', 'SET_DEP_PORT_LIST', 'arrPortList', 'SET_ARR_PORT_LIST'],
  TIMETABLE: [
    'timetableDepPortList',
    'SET_TIMETABLE_DEP_PORT_LIST',
    'timetableArrPortList',
    'SET_TIMETABLE_ARR_PORT_LIST',
  ],
  FLIGHT_STATUS: [
    'statusDepPortList',
    'SET_FLIGHT_STATUS_DEP_PORT_LIST',
    'statusArrPortList',
    'SET_FLIGHT_STATUS_ARR_PORT_LIST',
  ],
  REISSUE: [
    'flightChangeDepPortList',
    'SET_FLIGHT_CHANGE_DEP_PORT_LIST',
    'flightChangeArrPortList',
    'SET_FLIGHT_CHANGE_ARR_PORT_LIST',
  ],
  MISSING_POINTS: [
    'missingPointsDepPortList',
    'SET_MISSING_POINTS_DEP_PORT_LIST',
    'missingPointsArrPortList',
    'SET_MISSING_POINTS_ARR_PORT_LIST',
  ],
  // The traveller's own airport leads nowhere in particular
  CONFIG: ['configDefaultDepPort', 'SET_DEFAULT_DEP_PORT'],
} as const;

/** Where a form's airports lie */
export function getTargetPortDispatchType(screen: PortScreen) {
  const [, targetDepPortDispatchType, , targetArrPortDispatchType] = forms[screen];
  return { targetDepPortDispatchType, targetArrPortDispatchType };
}

export function getTargetPortLists(
  screen: PortScreen,
  port: PortState,
): { targetDepPortList: ChosenPort[]; targetArrPortList: ChosenPort[] } {
  const [departures, , arrivals] = forms[screen];
  return { targetDepPortList: port[departures], targetArrPortList: arrivals ? port[arrivals] : [] };
}
