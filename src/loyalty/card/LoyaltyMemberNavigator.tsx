import { screenRoutes } from '../../store/screenRoutes';
import { sheetOptions } from '../../ui/overlays/SheetScreen';
import { createStack } from '../../ui/page/createStack';
import { RelationshipManagementScreen } from '../family/RelationshipManagementScreen';
import { MilesSummaryScreen } from '../points/MilesSummaryScreen';
import { MissingPointsScreen } from '../points/MissingPointsScreen';
import { MyPointsFilterScreen } from '../points/MyPointsFilterScreen';
import { MyPointsResultScreen } from '../points/MyPointsResultScreen';
import { MyInformationScreen } from '../profile/MyInformationScreen';
import { MyTicketsFilterScreen } from '../tickets/MyTicketsFilterScreen';
import { MyTicketsResultScreen } from '../tickets/MyTicketsResultScreen';
import { DigitalCardScreen } from './DigitalCardScreen';
import { MemberScreen } from './MemberScreen';

export type MemberRoutes = {
  MemberScreen: undefined;
  MyTicketsFilterScreen: undefined;
  MyTicketsResultScreen: undefined;
  MyInformationScreen: undefined;
  MY_POINTS_FILTER_SCREEN: undefined;
  MyPointsResultScreen: undefined;
  MissingPointsScreen: undefined;
  MilesSummaryScreen: undefined;
  DigitalCardScreen: undefined;
  RelationshipManagementScreen: undefined;
};

const Stack = createStack<MemberRoutes>();

/** All that a member has: card, tickets, points, family, and their own data */
export const LoyaltyMemberNavigator = () => (
  <Stack.Navigator initialRouteName={screenRoutes.MEMBER_SCREEN}>
    <Stack.Screen name={screenRoutes.MEMBER_SCREEN} component={MemberScreen} />
    <Stack.Screen
      name={screenRoutes.MY_TICKETS_FILTER_SCREEN}
      component={MyTicketsFilterScreen}
      options={sheetOptions}
    />
    <Stack.Screen name={screenRoutes.MY_TICKETS_RESULT_SCREEN} component={MyTicketsResultScreen} />
    <Stack.Screen name={screenRoutes.MY_INFORMATION_SCREEN} component={MyInformationScreen} />
    <Stack.Screen name={screenRoutes.MY_POINTS_FILTER_SCREEN} component={MyPointsFilterScreen} options={sheetOptions} />
    <Stack.Screen name="MyPointsResultScreen" component={MyPointsResultScreen} />
    <Stack.Screen name="MissingPointsScreen" component={MissingPointsScreen} />
    <Stack.Screen name="MilesSummaryScreen" component={MilesSummaryScreen} />
    <Stack.Screen name={screenRoutes.DIGITAL_CARD_SCREEN} component={DigitalCardScreen} />
    <Stack.Screen name={screenRoutes.RELATIONSHIP_MANAGEMENT_SCREEN} component={RelationshipManagementScreen} />
  </Stack.Navigator>
);
