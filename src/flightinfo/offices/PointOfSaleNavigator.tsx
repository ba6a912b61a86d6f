import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { PointOfSale } from '../../gateway/contentRecords';
import { PointOfSaleDetailScreen } from './PointOfSaleDetailScreen';
import { PointOfSaleScreen } from './PointOfSaleScreen';

export type PointOfSaleRoutes = {
  PointOfSaleScreen: undefined;
  PointOfSaleDetailScreen: { point: PointOfSale };
};

const Stack = createNativeStackNavigator<PointOfSaleRoutes>();

/** The offices that sell the airline's flights, and each of them by itself */
export const PointOfSaleNavigator = () => (
  <Stack.Navigator screenOptions={{ headerShown: false, fullScreenGestureEnabled: false }}>
    <Stack.Screen name="PointOfSaleScreen" component={PointOfSaleScreen} />
    <Stack.Screen name="PointOfSaleDetailScreen" component={PointOfSaleDetailScreen} />
  </Stack.Navigator>
);
