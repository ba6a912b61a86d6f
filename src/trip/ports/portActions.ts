import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import type { Navigation } from '../../store/navigationRef';
import type { PickerPort } from './portListUtils';
import type { ChosenPort, PortSelectionType } from './portSlice';
import type { PortScreen } from './targetPortLists';

export type PortPayloads = {
  SET_PORTS: {
    /** Without one, the form is as if nothing had been chosen */
    item?: ChosenPort;
    type: PortSelectionType;
    screen: PortScreen;
    /** Closes the picker */
    navigation?: Pick<Navigation, 'goBack'> | null;
  };
  RECENT_PORTS: { type: PortSelectionType; port: ChosenPort };
  FAV_PORT_OPERATIONS: { type: PortSelectionType; port: PickerPort };
  SHOW_PORT_LIST_OPERATIONS: { needUpdate: boolean };
  SWITCH_PORTS: { index: number; screen: PortScreen };
  COMPONENT_TO_PORT_PICKER_SCREEN: {
    type: PortSelectionType;
    index: number;
    navigation: Pick<Navigation, 'navigate'>;
    screen: PortScreen;
  };
  SEARCH_PORTS: { text: string; type: PortSelectionType };
  ORGANIZE_SHOW_PORT_LIST: undefined;
  UPDATE_DEFAULT_PORT_CONDITIONALLY: { screen: PortScreen };
};

export const setDepPortList = (payload: ChosenPort[]): AppAction => ({ type: actionTypes.SET_DEP_PORT_LIST, payload });

export const setArrPortList = (payload: ChosenPort[]): AppAction => ({ type: actionTypes.SET_ARR_PORT_LIST, payload });

/** Ends a search in the picker. */
export const organizeShowPortList = (): AppAction => ({ type: actionTypes.ORGANIZE_SHOW_PORT_LIST });

export const searchPorts = (text: string, type: PortSelectionType): AppAction => ({
  type: actionTypes.SEARCH_PORTS,
  payload: { text, type },
});

/** Opens the picker for one of a form's airports. */
export const componentToPortPickerScreen = (
  type: PortSelectionType,
  index: number,
  navigation: Pick<Navigation, 'navigate'>,
  screen: PortScreen,
): AppAction => ({
  type: actionTypes.COMPONENT_TO_PORT_PICKER_SCREEN,
  payload: { type, index, navigation, screen },
});

export const switchPorts = (index: number, screen: PortScreen): AppAction => ({
  type: actionTypes.SWITCH_PORTS,
  payload: { index, screen },
});

/** Makes an airport a favourite, or no longer one. */
export const favPortOperations = (type: PortSelectionType, port: PickerPort): AppAction => ({
  type: actionTypes.FAV_PORT_OPERATIONS,
  payload: { type, port },
});

/** Given a navigation object, the choice also closes the picker. */
export const setPort = (
  item: ChosenPort,
  type: PortSelectionType,
  screen: PortScreen,
  navigation?: Pick<Navigation, 'goBack'> | null,
): AppAction => ({
  type: actionTypes.SET_PORTS,
  payload: { item, type, screen, navigation },
});

/** Starts a form from the traveller's own airport. */
export const updateDefaultPortConditionally = (screen: PortScreen): AppAction => ({
  type: actionTypes.UPDATE_DEFAULT_PORT_CONDITIONALLY,
  payload: { screen },
});
