import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { screenRoutes } from '../../app/screenRoutes';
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
  const { days, flights, ports } = useSlices(({ flightStatus, initial }) => ({
    days: flightStatus.scrollableData,
    flights: flightStatus.flightList[flightStatus.selectedDateIndex],
    ports: initial.ports,
  }));
  const { updateDefaultPortConditionally, fsFlightDateSelection } = useActions();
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
        <ScrollView key={keyOf(flights)} contentContainerStyle={styles.list}>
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

/** Other flights begin at the top, with all of them closed. */
const keyOf = (flights: ListedFlight[]) =>
  flights.map(({ flightNumber, updDepDateTimeLt }) => flightNumber + updDepDateTimeLt.slice(0, 10)).join();

const styles = StyleSheet.create({
  list: { paddingVertical: sizes.ns_10 },
  empty: { marginHorizontal: normalizeSize(40), textAlign: 'center', lineHeight: runningLine(12) },
});
