import { createStack, leftBySwipe } from '../../ui/page/createStack';
import { ContactInformationScreen } from './ContactInformationScreen';
import { ContactTermsPrivacyWeb } from './ContactTermsPrivacyWeb';

export type ContactRoutes = { ContactInformationScreen: undefined; ContactTermsPrivacyWeb: undefined };

const Stack = createStack<ContactRoutes>();

/** Who can be reached about the booking */
export const ContactInformation = () => (
  <Stack.Navigator initialRouteName="ContactInformationScreen">
    <Stack.Screen name="ContactInformationScreen" component={ContactInformationScreen} />
    <Stack.Screen name="ContactTermsPrivacyWeb" component={ContactTermsPrivacyWeb} options={leftBySwipe} />
  </Stack.Navigator>
);
