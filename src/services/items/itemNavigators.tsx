import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { createStack } from '../../ui/page/createStack';
import { customColors } from '../../ui/styleUtils';
import { ServiceTabsScreen } from '../flow/ServiceTabsScreen';
import { serviceGroups } from '../flow/serviceGroups';
import type { ServiceScreenParams } from '../flow/useServiceParams';
import { ItemListPage } from './ItemListPage';
import { ItemPassengerScreen } from './ItemPassengerScreen';
import { type ItemKind, itemKinds } from './itemKinds';
import { MealPassengerScreen } from './MealPassengerScreen';
import type { ItemParams } from './PassengerUnits';

const sheet: NativeStackNavigationOptions = {
  presentation: 'transparentModal',
  contentStyle: { backgroundColor: customColors.transparent },
};

type Screens = 'CateringScreen' | 'VipScreen' | 'SpeqScreen' | 'PetScreen';
type Sheets = 'CateringPassengerScreen' | 'VipPassengerScreen' | 'SpeqPassengerScreen' | 'PetPassengerScreen';

export type ItemRoutes = Record<Screens, ServiceScreenParams | undefined> & Record<Sheets, ItemParams>;

/** What the flights offer of a kind, and over it the passengers who take one of the items */
function itemNavigator(kind: ItemKind, PassengerScreen: ComponentType, options?: NativeStackNavigationOptions) {
  const Stack = createStack<ItemRoutes>();
  const ItemScreen = () => (
    <ServiceTabsScreen group={kind} renderPage={(route) => <ItemListPage kind={kind} route={route} />} />
  );
  return () => (
    <Stack.Navigator>
      <Stack.Screen name={serviceGroups[kind].screen} component={ItemScreen} />
      <Stack.Screen
        name={itemKinds[kind].sheet}
        component={PassengerScreen}
        options={{ animation: 'slide_from_bottom', ...options }}
      />
    </Stack.Navigator>
  );
}

export const CateringNavigator = itemNavigator('CATERING', MealPassengerScreen);
export const VipNavigator = itemNavigator('VIP', () => <ItemPassengerScreen kind="VIP" />, sheet);
export const SpeqNavigator = itemNavigator('SPEQ', () => <ItemPassengerScreen kind="SPEQ" />, sheet);
export const PetNavigator = itemNavigator('PET', () => <ItemPassengerScreen kind="PET" />, sheet);
