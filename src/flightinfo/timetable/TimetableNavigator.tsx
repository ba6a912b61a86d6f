import { PortPickerScreen, type SharedRoutes } from '../../app/sharedScreens';
import { screenRoutes } from '../../store/screenRoutes';
import { createStack } from '../../ui/page/createStack';
import { TimetableResultScreen } from './TimetableResultScreen';
import { TimetableSearchScreen } from './TimetableSearchScreen';

export type TimetableRoutes = Pick<SharedRoutes, 'PortPickerScreen'> & {
  TimetableSearchScreen: undefined;
  TimetableResultScreen: undefined;
};

const Stack = createStack<TimetableRoutes>();

/** What flies between two airports, whether or not there are seats */
export const TimetableNavigator = () => (
  <Stack.Navigator>
    <Stack.Screen name={screenRoutes.TIMETABLE_SEARCH_SCREEN} component={TimetableSearchScreen} />
    <Stack.Screen name={screenRoutes.PORT_PICKER_SCREEN} component={PortPickerScreen} />
    <Stack.Screen name={screenRoutes.TIMETABLE_RESULT_SCREEN} component={TimetableResultScreen} />
  </Stack.Navigator>
);
