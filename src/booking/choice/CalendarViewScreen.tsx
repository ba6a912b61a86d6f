import dayjs from 'dayjs';
import { useRef } from 'react';
import { FlatList, type FlatListInstance, StyleSheet, View } from 'react-native';
import type { CheapestFlightsResponse } from '../../gateway/availabilityRecords';
import { now } from '../../platform/clock';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { formatMoney } from '../../trip/prices/money';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { readDate, upperFirst } from '../../ui/dateUtils';
import { LiveText } from '../../ui/LiveText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { PictureButton } from '../../ui/PictureButton';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { customColors, flexHelper, whiteCard } from '../../ui/styleUtils';
import type { BookingRoutes } from '../BookingNavigator';

type Fare = CheapestFlightsResponse[number]['fares'][number];

type Props = { navigation: Navigation; route: { params: BookingRoutes['CalendarViewScreen'] } };

/** What each day of a month costs */
export function CalendarViewScreen({ navigation, route }: Props) {
  const back = () => navigation.goBack();
  return (
    <TitledScreen onBack={back} headerWithPort={route.params}>
      <MonthRow />
      <Days navigation={navigation} />
    </TitledScreen>
  );
}

function MonthRow() {
  const { month, isFirstLeg } = useSlices(({ booking }) => ({
    month: booking.calendarViewCurrentMonth,
    isFirstLeg: booking.screenIndex === 0,
  }));
  const { bkCalendarViewChangeMonth } = useActions();
  const caption = translate(isFirstLeg ? 'calendar_view_your_departure_flight' : 'calendar_view_your_arrival_flight');
  return (
    <View style={styles.monthRow}>
      <CustomText label={caption} fontSize={11} fontWeight="bold" style={flexHelper.flex} />
      <View style={{ transform: [{ rotate: '180deg' }] }}>
        <PictureButton
          name="qvx_arrow_right"
          size={sizes.ns_12}
          label={translate('spoken_previous_month')}
          onPress={() => bkCalendarViewChangeMonth(-1)}
        />
      </View>
      <LiveText label={upperFirst(month)} fontSize={11} fontWeight="bold" style={styles.month} />
      <PictureButton
        name="qvx_arrow_right"
        size={sizes.ns_12}
        label={translate('spoken_next_month')}
        onPress={() => bkCalendarViewChangeMonth(1)}
      />
    </View>
  );
}

function Days({ navigation }: { navigation: Navigation }) {
  const { fares, earliest } = useSlices(({ booking }) => ({
    fares: booking.cheapestFlightList[booking.screenIndex]?.fares ?? [],
    // Nobody flies back before the departure
    earliest: booking.selectionType === 'arr' ? booking.departureDateList[0] : undefined,
  }));
  const { bkCalendarViewSelectDay } = useActions();
  const list = useRef<FlatListInstance>(null);
  const first = earliest ? readDate(earliest, 'YYYY-MM-DD') : dayjs(now()).startOf('day');
  const days = fares.filter(({ noFlight, depDate }) => !noFlight && !readDate(depDate, 'DD.MM.YYYY').isBefore(first));
  const choose = ({ depDate }: Fare, index: number) => {
    list.current?.scrollToIndex({ index, viewPosition: 0.5 });
    setTimeout(() => bkCalendarViewSelectDay('calendar', depDate, index, navigation), 1);
  };
  return (
    <FlatList
      // Another month begins with its first day
      key={fares[0]?.depDate}
      ref={list}
      data={days}
      keyExtractor={({ depDate }) => depDate}
      initialNumToRender={14}
      contentContainerStyle={styles.days}
      getItemLayout={(_, index) => ({ index, length: dayHeight + dayGap, offset: index * (dayHeight + dayGap) })}
      ListEmptyComponent={<CustomText label={translate('calendar_view_no_flight')} style={styles.empty} />}
      renderItem={({ item, index }) => <Day fare={item} onPress={() => choose(item, index)} />}
    />
  );
}

const Day = ({ fare: { depDate, best, price }, onPress }: { fare: Fare; onPress: () => void }) => (
  <Button onPress={onPress} style={styles.day}>
    <View style={styles.date}>
      <CustomText label={upperFirst(readDate(depDate, 'DD.MM.YYYY').format('ddd, DD MMM'))} />
      {best && (
        <View style={styles.badge}>
          <CustomText label={translate('calendar_view_best_price')} fontSize={8} style={flexHelper.whiteText} />
        </View>
      )}
    </View>
    <CustomText
      label={formatMoney(price.value, price.currency)}
      fontSize={14}
      fontWeight="bold"
      style={best && flexHelper.darkGreen}
    />
  </Button>
);

const dayHeight = normalizeSize(40);
const dayGap = sizes.ns_8;

const styles = StyleSheet.create({
  monthRow: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_8, padding: sizes.ns_14 },
  // The arrows stay where they are from month to month
  month: { minWidth: normalizeSize(58), textAlign: 'center' },
  days: { gap: dayGap, paddingHorizontal: sizes.ns_12, paddingBottom: sizes.ns_24 },
  empty: { marginTop: normalizeSize(40), textAlign: 'center', color: customColors.darkGrey },
  day: {
    ...whiteCard(),
    height: dayHeight,
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_10,
    paddingHorizontal: sizes.ns_14,
  },
  date: { flex: 1, alignItems: 'flex-start', gap: sizes.ns_2 },
  badge: {
    paddingVertical: sizes.ns_1,
    paddingHorizontal: sizes.ns_8,
    borderRadius: 100,
    backgroundColor: customColors.darkGreen,
  },
});
