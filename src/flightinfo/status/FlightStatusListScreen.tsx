/*
 * Shows every flight in the store with all its details, in one scrolling list. The store keeps a
 * list for each day, and these are joined in their order: [[a, b], [c]] becomes a, b, c.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { sizes } from '../../ui/normalizeSize';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { customColors } from '../../ui/styleUtils';
import type { FlightStatusRoutes } from './FlightStatusNavigator';
import { FlightStatusRow } from './FlightStatusRow';

type Props = NativeStackScreenProps<FlightStatusRoutes, 'FlightStatusListScreen'>;

/** The flights of all days, one after the other */
export function FlightStatusListScreen({ navigation }: Props) {
  const { flightList, ports } = useSlices(({ flightStatus, initial }) => ({
    flightList: flightStatus.flightList,
    ports: initial.ports,
  }));
  // The position serves as key, so two flights with the same number don't clash. That suits rows
  // that hold no state of their own here.
  return (
    <TitledScreen onBack={navigation.goBack} title={translate('flight_status_header')} ground={customColors.emptyBody}>
      <FlatList
        data={flightList.flat()}
        keyExtractor={(_, position) => String(position)}
        renderItem={({ item }) => (
          <View style={styles.flight}>
            <FlightStatusRow item={item} ports={ports} />
          </View>
        )}
        initialNumToRender={9}
        showsVerticalScrollIndicator={false}
      />
    </TitledScreen>
  );
}

/**
 * The space belongs to the list, as FlightStatusRow brings no outer padding.
 */
const styles = StyleSheet.create({ flight: { padding: sizes.ns_14 } });
