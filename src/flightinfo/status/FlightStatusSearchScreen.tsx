import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import type { RootState } from '../../store/rootReducer';
import { screenRoutes } from '../../store/screenRoutes';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { CustomText, runningLine } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { FilterButton } from '../../ui/page/FilterButton';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { flexHelper } from '../../ui/styleUtils';
import { FlightStatusDateScroller } from './FlightStatusDateScroller';
import { FlightStatusFlightList } from './FlightStatusFlightList';
import type { FlightStatusRoutes } from './FlightStatusNavigator';
import type { ListedFlight } from './flightStatusDays';

type Props = NativeStackScreenProps<FlightStatusRoutes, 'FlightStatusSearchScreen'>;

/** How the flights of yesterday, today and tomorrow are getting on */
export function FlightStatusSearchScreen({ navigation }: Props) {
  const { days, ports } = useSlices(({ flightStatus, initial }) => ({
    days: flightStatus.scrollableData,
    ports: initial.ports,
  }));
  const { updateDefaultPortConditionally, fsFlightDateSelection } = useActions();
  // Also where it finds the very same flights, a search brings a new list
  const flights = useSelector(({ flightStatus }: RootState) => flightStatus.flightList[flightStatus.selectedDateIndex]);
  const listCount = useListCount(flights);
  useEffect(() => void updateDefaultPortConditionally('FLIGHT_STATUS'), [updateDefaultPortConditionally]);
  return (
    <TitledScreen
      onBack={navigation.goBack}
      title={translate('flight_status_header')}
      rightComponent={() => (
        <FilterButton onPress={() => navigation.navigate(screenRoutes.FLIGHT_STATUS_FILTER_SCREEN)} />
      )}
    >
      <FlightStatusDateScroller data={days} onPress={fsFlightDateSelection} />
      {flights?.length ? (
        <ScrollView key={listCount} contentContainerStyle={styles.list}>
          <FlightStatusFlightList data={flights} ports={ports} />
        </ScrollView>
      ) : (
        <View style={flexHelper.centering}>
          <CustomText label={translate('timetable_we_could_not_find')} fontWeight="semi-bold" style={styles.empty} />
        </View>
      )}
    </TitledScreen>
  );
}

/** How many lists have shown: another day's or a new search's begins at the top, with all flights closed. */
function useListCount(flights?: ListedFlight[]): number {
  const [shown, setShown] = useState({ flights, count: 0 });
  if (shown.flights !== flights) setShown({ flights, count: shown.count + 1 });
  return shown.count;
}

const styles = StyleSheet.create({
  list: { paddingVertical: sizes.ns_10 },
  empty: { marginHorizontal: normalizeSize(40), textAlign: 'center', lineHeight: runningLine(12) },
});
