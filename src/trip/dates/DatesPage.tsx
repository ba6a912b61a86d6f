/*
 * Shows the date field and the strip of days in several states, fed with fixed data and callbacks
 * that do nothing, so a press starts no search. One set of field props and one five-day journey
 * form the base, and a sample overrides just what its state needs.
 */
import { type ComponentProps, useRef } from 'react';
import { type FlatListInstance, View } from 'react-native';
import { translate } from '../../texts/localization';
import { Sample } from '../../ui/gallery/Sample';
import { sizes } from '../../ui/normalizeSize';
import type { JourneyList } from '../flights/journeyList';
import { DatePicker } from './DatePicker';
import { ScrollableDateList } from './ScrollableDateList';

const nothing = () => {};
const field: ComponentProps<typeof DatePicker> = {
  index: 0,
  depDate: ['2027-04-03'],
  arrDate: [''],
  tripType: 'ROUND_TRIP',
  disableRange: false,
  isDatePickerChangeable: true,
  showCalenderModal: nothing,
};

/**
 * The label must not be empty here: a day's offer is drawn as a price only if its label has text.
 */
const priced = (priceLabel: string) => ({ label: priceLabel, priceLabel, currencyLabel: 'TND' });
const unpriced = (label: string) => ({ label, priceLabel: '', currencyLabel: '' });

/**
 * Built anew on each call, so samples share no day objects. The days cover an amount, the focused
 * amount, two texts without a price and a day without info.
 */
const days = (): JourneyList[number] => ({
  currentIndex: 1,
  journeys: [
    { date: '2027-04-02', info: priced('11240.5') },
    { date: '2027-04-03', info: priced('1986.5'), focused: true },
    { date: '2027-04-04', info: unpriced(translate('select_no_flight')) },
    { date: '2027-04-05', info: unpriced(translate('select_no_seats')) },
    { date: '2027-04-06' },
  ],
});

/**
 * The spread comes last, so a sample's props win over these defaults. With currentIndex 4 of five
 * days the row starts at index min(3, 2) = 2.
 */
const Strip = (props: Partial<ComponentProps<typeof ScrollableDateList>>) => (
  <ScrollableDateList
    journey={days()}
    screenIndex={0}
    flightSearch={nothing}
    scrollerLoading={false}
    listRef={useRef<FlatListInstance>(null)}
    {...props}
  />
);

/** The dates of a form, and the days above its flights */
export const DatesPage = () => (
  <>
    <Sample name="DatePicker">
      <DatePicker {...field} />
      <DatePicker {...field} disableRange />
      <DatePicker {...field} isDatePickerChangeable={false} />
    </Sample>
    <Sample name="ScrollableDateList">
      <View style={{ marginHorizontal: -sizes.ns_12, gap: sizes.ns_12 }}>
        <Strip />
        <Strip screenIndex={1} scrollerLoading />
        <Strip journey={{ ...days(), currentIndex: 4 }} />
        <Strip journey={{ ...days(), journeys: days().journeys.map(({ info, ...day }) => day) }} timetableScreen />
      </View>
    </Sample>
  </>
);
