import type { PointOfSale } from '../../gateway/contentRecords';
import { createStack, leftBySwipe } from '../../ui/page/createStack';
import { PointOfSaleDetailScreen } from './PointOfSaleDetailScreen';
import { PointOfSaleScreen } from './PointOfSaleScreen';

export type PointOfSaleRoutes = {
  PointOfSaleScreen: undefined;
  PointOfSaleDetailScreen: { point: PointOfSale };
};

const Stack = createStack<PointOfSaleRoutes>();

/** The offices that sell the airline's flights, and each of them by itself */
export const PointOfSaleNavigator = () => (
  <Stack.Navigator>
    <Stack.Screen name="PointOfSaleScreen" component={PointOfSaleScreen} />
    <Stack.Screen name="PointOfSaleDetailScreen" component={PointOfSaleDetailScreen} options={leftBySwipe} />
  </Stack.Navigator>
);
