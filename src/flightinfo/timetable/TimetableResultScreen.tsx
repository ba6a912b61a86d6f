import { useCallback, useRef } from 'react';
import { FlatList, type FlatListInstance, StyleSheet, View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { ScrollableDateList } from '../../trip/dates/ScrollableDateList';
import type { Journey } from '../../trip/flights/journeyList';
import { CustomText, runningLine } from '../../ui/CustomText';
import { sizes } from '../../ui/normalizeSize';
import { InlineLoading } from '../../ui/overlays/InlineLoading';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { useAtRest } from '../../ui/page/useAtRest';
import { customColors, flexHelper } from '../../ui/styleUtils';
import { TimetableRow } from './TimetableRow';
import { TimetableSwitch } from './TimetableSwitch';

type Props = { navigation: Navigation };

/** What flies on a day, there and back, with the days around it */
export function TimetableResultScreen({ navigation }: Props) {
  const isAtRest = useAtRest();
  return (
    <TitledScreen onBack={() => navigation.goBack()} title={translate('header_timetable_result')}>
      {isAtRest && <Timetable navigation={navigation} />}
    </TitledScreen>
  );
}

function Timetable({ navigation }: Props) {
  const { way, strip, isLoading, isRoundTrip } = useSlices(({ timetable }) => ({
    way: timetable.ttScreenIndex,
    strip: timetable.ttJourneyList[timetable.ttScreenIndex],
    isLoading: timetable.ttScrollerLoading[timetable.ttScreenIndex],
    isRoundTrip: timetable.ttJourneyList.length > 1,
  }));
  const { ttFlightSearch, ttSetScreenIndex } = useActions();
  const days = useRef<FlatListInstance>(null);
  const search = useCallback(
    (date: string, index: number) => ttFlightSearch('update', date, index, navigation),
    [ttFlightSearch, navigation],
  );
  return (
    <>
      {isRoundTrip && (
        <View style={styles.tabs}>
          <TimetableSwitch
            options={[
              { label: translate('timetable_departure'), value: 0 },
              { label: translate('timetable_return'), value: 1 },
            ]}
            value={way}
            onChange={ttSetScreenIndex}
          />
        </View>
      )}
      <ScrollableDateList
        listRef={days}
        journey={strip}
        screenIndex={way}
        scrollerLoading={isLoading}
        timetableScreen
        flightSearch={search}
      />
      <Flights way={way} day={strip?.journeys[strip.currentIndex]} isLoading={isLoading} />
    </>
  );
}

type FlightsProps = { way: number; day?: Journey; isLoading: boolean };

function Flights({ way, day, isLoading }: FlightsProps) {
  const [from, to] = useSlices(({ port }) => {
    const names = [port.timetableDepPortList, port.timetableArrPortList].map(
      ([airport]) => airport?.portName || airport?.port || '',
    );
    return way === 0 ? names : names.reverse();
  });
  if (day?.flights) {
    return (
      <FlatList
        // Each day's begin at the top
        key={`${way} ${day.date}`}
        data={day.flights}
        keyExtractor={(_, position) => String(position)}
        renderItem={({ item }) => <TimetableRow flight={item} from={from} to={to} />}
        contentContainerStyle={styles.flights}
      />
    );
  }
  if (isLoading) return <InlineLoading isVisible />;
  return (
    <View style={flexHelper.centering}>
      <CustomText label={translate('timetable_we_could_not_find')} fontWeight="light" style={styles.empty} />
    </View>
  );
}

const styles = StyleSheet.create({
  tabs: { padding: sizes.ns_12 },
  flights: { gap: sizes.ns_6, padding: sizes.ns_12 },
  empty: {
    marginHorizontal: sizes.ns_30,
    textAlign: 'center',
    lineHeight: runningLine(12),
    color: customColors.darkGrey,
  },
});
