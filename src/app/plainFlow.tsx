import { type ParamListBase, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TextKey } from '../texts/enTranslations';
import { translate } from '../texts/localization';
import { CustomText, runningLine } from '../ui/CustomText';
import { sizes } from '../ui/normalizeSize';
import { TitledScreen } from '../ui/page/TitledScreen';
import { customColors, flexHelper } from '../ui/styleUtils';
import type { Navigation } from './navigationRef';

/** A stack's routes in order, each with those of the stack that it opens */
type Routes = { readonly [route: string]: Routes };

const screen = {};

/** The routes of the flows that aren't built yet. Each flow takes its own with it into its folder. */
export const plainRoutes = {
  flightStatus: { FlightStatusSearchScreen: screen, FlightStatusFilterScreen: screen, FlightStatusListScreen: screen },
} satisfies Record<string, Routes>;

export type PlainRoutes = (typeof plainRoutes)[keyof typeof plainRoutes];

/** Stands in for a flow, or for a single screen, until it's built: every route is there, and leads back. */
export function plainFlow(title: TextKey, routes: Routes = screen): ComponentType {
  const names = Object.keys(routes);
  if (names.length === 0) return () => <PlainScreen title={translate(title)} />;
  let Flow: ComponentType | undefined;
  return () => {
    Flow ??= plainStack(names.map((name) => [name, plainFlow(title, routes[name])]));
    return <Flow />;
  };
}

function plainStack(screens: [name: string, component: ComponentType][]): ComponentType {
  const Stack = createNativeStackNavigator<ParamListBase>();
  return () => (
    <Stack.Navigator screenOptions={{ headerShown: false, gestureEnabled: false }}>
      {screens.map(([name, component]) => (
        <Stack.Screen key={name} name={name} component={component} />
      ))}
    </Stack.Navigator>
  );
}

function PlainScreen({ title }: { title: string }) {
  const navigation = useNavigation<Navigation>();
  const back = () => navigation.goBack();
  return (
    <TitledScreen onBack={back} title={title}>
      <View style={flexHelper.centering}>
        <CustomText label={translate('flow_not_ready')} fontWeight="light" style={styles.sentence} />
      </View>
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  sentence: {
    color: customColors.darkGrey,
    textAlign: 'center',
    lineHeight: runningLine(12),
    marginHorizontal: sizes.ns_30,
  },
});
