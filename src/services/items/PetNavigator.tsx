import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screenRoutes } from '../../app/screenRoutes';
import { ServiceTabsScreen } from '../flow/ServiceTabsScreen';

type PetRoutes = { PetScreen: undefined };

const Stack = createNativeStackNavigator<PetRoutes>();

export const PetNavigator = () => (
  <Stack.Navigator screenOptions={{ headerShown: false, gestureEnabled: false }}>
    <Stack.Screen name={screenRoutes.PET_SELECTION_SCREEN} component={PetScreen} />
  </Stack.Navigator>
);

const PetScreen = () => <ServiceTabsScreen group="PET" renderPage={() => null} />;
