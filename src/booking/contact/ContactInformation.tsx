import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { ContactInformationScreen } from './ContactInformationScreen';
import { ContactTermsPrivacyWeb } from './ContactTermsPrivacyWeb';

export type ContactRoutes = { ContactInformationScreen: undefined; ContactTermsPrivacyWeb: undefined };

const Stack = createNativeStackNavigator<ContactRoutes>();

/** Who can be reached about the booking */
export const ContactInformation = () => (
  <Stack.Navigator initialRouteName="ContactInformationScreen" screenOptions={{ headerShown: false }}>
    <Stack.Screen name="ContactInformationScreen" component={ContactInformationScreen} />
    <Stack.Screen name="ContactTermsPrivacyWeb" component={ContactTermsPrivacyWeb} />
  </Stack.Navigator>
);
