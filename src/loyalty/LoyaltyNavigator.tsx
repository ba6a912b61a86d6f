import type { NavigatorScreenParams } from '@react-navigation/native';
import { screenRoutes } from '../store/screenRoutes';
import { useSlices } from '../store/useStore';
import { createStack } from '../ui/page/createStack';
import { type LoginRoutes, LoginStackNavigator } from './access/LoginStackNavigator';
import { LoyaltyMemberNavigator, type MemberRoutes } from './card/LoyaltyMemberNavigator';

export type LoyaltyRoutes = {
  LoyaltyMember: NavigatorScreenParams<MemberRoutes> | undefined;
  LoginScreen: NavigatorScreenParams<LoginRoutes> | undefined;
};

const Stack = createStack<LoyaltyRoutes>();

/** The member area, or the way into it. Signing in or out changes one for the other at once. */
export function LoyaltyNavigator() {
  const { loggedIn } = useSlices(({ loyalty }) => ({ loggedIn: loyalty.loggedIn }));
  return (
    <Stack.Navigator>
      {loggedIn ? (
        <Stack.Screen name={screenRoutes.LOYALTY_MEMBER_SCREEN} component={LoyaltyMemberNavigator} />
      ) : (
        <Stack.Screen name={screenRoutes.LOGIN_SCREEN} component={LoginStackNavigator} />
      )}
    </Stack.Navigator>
  );
}
