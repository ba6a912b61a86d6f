/*
 * Shows the flights of one leg, with the strip of days above them, the chosen way out where there
 * is one, and the sheets for flight details and currency. The screen first finds out which leg it
 * belongs to, then hands that number to its parts. They read the store through a selector that
 * stops following it once another leg is current. Presses go out as actions carrying the leg or
 * the navigation, and what they change comes back through the store. Two of these screens can be
 * mounted at once over the same state, so a part that read the store directly would change under
 * the screen covering it.
 */
import equal from 'fast-deep-equal';
import { useCallback, useDeferredValue, useEffect, useRef, useState } from 'react';
import { type FlatListInstance, View } from 'react-native';
import { useSelector, useStore } from 'react-redux';
import { appConstants } from '../../store/appConstants';
import type { Navigation } from '../../store/navigationRef';
import type { RootState } from '../../store/rootReducer';
import { useActions } from '../../store/useStore';
import { ScrollableDateList } from '../../trip/dates/ScrollableDateList';
import { chosenFlight } from '../../trip/flights/chosenFlight';
import { FlightInfoModal } from '../../trip/flights/FlightInfoModal';
import { FlightList } from '../../trip/flights/FlightList';
import { FlightSummaryCollapsible } from '../../trip/flights/FlightSummaryCollapsible';
import { sizes } from '../../ui/normalizeSize';
import { InlineLoading } from '../../ui/overlays/InlineLoading';
import { TitledScreen } from '../../ui/page/TitledScreen';
import type { BookingRoutes } from '../BookingNavigator';
import { CurrencyModal } from './CurrencyModal';
import { FlightListHeader } from './FlightListHeader';

type Props = { navigation: Navigation; route: { params: BookingRoutes['SelectFlightScreen'] } };

/** Where a leg's flight is chosen. Each leg has a screen of its own, the way back on top of the way out. */
export function SelectFlightScreen({ navigation, route }: Props) {
  const leg = useOwnLeg();
  const { bkHandleBackPressForSelectScreen } = useActions();
  // The work is in the cleanup, so it runs however the screen is removed: by the header's button,
  // a gesture or a pop from elsewhere. The action has to keep its identity between renders, or the
  // cleanup would also run while the screen is still open.
  useEffect(
    () => () => {
      bkHandleBackPressForSelectScreen();
    },
    [bkHandleBackPressForSelectScreen],
  );
  const back = () => navigation.goBack();
  return (
    <TitledScreen onBack={back} headerWithPort={route.params}>
      {leg === undefined ? <InlineLoading isVisible /> : <LegFlights leg={leg} navigation={navigation} />}
    </TitledScreen>
  );
}

/** The leg that was current when the screen opened. It comes a frame later: so the screen moves in before it's filled. */
function useOwnLeg(): number | undefined {
  // The store is read once instead of being subscribed to. When the way back opens and screenIndex
  // goes from 0 to 1, the screen beneath must remain that of leg 0.
  const store = useStore<RootState>();
  const [leg, setLeg] = useState<number>();
  useEffect(() => {
    const frame = requestAnimationFrame(() => setLeg(store.getState().booking.screenIndex));
    // A screen closed within its first frame must not set state any more.
    return () => cancelAnimationFrame(frame);
  }, [store]);
  return leg;
}

/** What a leg's screen shows. While the next leg's lies over it, it stays as it is. */
const useLeg = <T extends object>(leg: number, pick: (state: RootState) => T): T =>
  useSelector(
    (state: RootState) => ({ ...pick(state), isCovered: state.booking.screenIndex !== leg }),
    (shown, next) => next.isCovered || equal(shown, next),
  );

type LegProps = { leg: number; navigation: Navigation };

/**
 * Reads everything that depends on the leg in one selection, so that strip, loading state and
 * texts freeze and thaw together.
 */
function LegFlights({ leg, navigation }: LegProps) {
  const { strip, isLoading, ports, defaultLanguage } = useLeg(leg, ({ booking, initial }) => ({
    strip: booking.journeyList[leg],
    isLoading: booking.scrollerLoading[leg],
    ports: initial.ports,
    defaultLanguage: initial.defaultLanguage,
  }));
  const { bkFlightSearch, bkFlightSelected, bkOpenFlightInfoModal, bkGoToCalendarView } = useActions();
  const days = useRef<FlatListInstance>(null);
  // The flights are what's waited for: the days above them follow
  const daysShown = { journey: useDeferredValue(strip), scrollerLoading: useDeferredValue(isLoading) };
  // The leg goes along so that a day pressed on a screen that is just being covered can be told
  // from one pressed on the current leg. The callback stays the same between renders, which spares
  // the list of days needless work.
  const search = useCallback(
    (date: string, index: number) => bkFlightSearch('update', date, index, null, null, leg),
    [bkFlightSearch, leg],
  );
  const openCalendar = () => {
    // Puts the current day in the middle of the strip. An empty list has no index to scroll to, so
    // it is left alone.
    if (strip?.journeys.length) days.current?.scrollToIndex({ index: strip.currentIndex, viewPosition: 0.5 });
    // Leaving waits for the next frame, so that the scrolling is asked for before the calendar
    // begins to open.
    requestAnimationFrame(() => bkGoToCalendarView(navigation));
  };
  return (
    <>
      <InfoSheet leg={leg} />
      <CurrencySheet leg={leg} />
      <ScrollableDateList listRef={days} {...daysShown} screenIndex={leg} flightSearch={search} />
      <FlightList
        journey={strip}
        scrollerLoading={isLoading}
        ports={ports}
        defaultLanguage={defaultLanguage}
        actionType={appConstants.BOOKING_ACTION}
        flightSelected={(index, fareTypeIndex) => bkFlightSelected(index, fareTypeIndex, navigation)}
        infoModalPressed={(option) => bkOpenFlightInfoModal(option, true)}
        header={
          <>
            {leg === 1 && <ChosenDeparture leg={leg} navigation={navigation} />}
            <FlightListHeader
              numberOfFlights={isLoading ? undefined : (strip?.journeys[strip.currentIndex]?.data?.length ?? 0)}
              isFirstLeg={leg === 0}
              openCalendar={openCalendar}
            />
          </>
        }
      />
    </>
  );
}

/** The way out, above the flights back */
function ChosenDeparture({ leg, navigation }: LegProps) {
  // The ports are for display; the rest is the choice that chosenFlight and the summary both read.
  // Here leg is the screen this stands on, and it decides when the values freeze.
  const { ports, ...choice } = useLeg(leg, ({ booking, initial }) => ({
    journeyList: booking.journeyList,
    flightSelectionIndexList: booking.flightSelectionIndexList,
    fareIndexList: booking.fareIndexList,
    bundleIndexList: booking.bundleIndexList,
    ports: initial.ports,
  }));
  // The 0 is the way out, whatever screen this is shown on.
  const departure = chosenFlight(choice, 0);
  // With no flight chosen for the way out there is nothing to sum up, and the list begins with its
  // header.
  if (!departure) return null;
  return (
    <View style={{ marginTop: sizes.ns_12 }}>
      <FlightSummaryCollapsible
        {...choice}
        data={departure.flights}
        ports={ports}
        onlyFirstItem
        hasFareTypeDisplay
        withEditButton
        navigation={navigation}
      />
    </View>
  );
}

function InfoSheet({ leg }: { leg: number }) {
  // Both legs' screens share one open flag in the store. As the covered screen doesn't follow it,
  // the sheet opens on the upper screen alone.
  const { isVisible, rowInfoModalData } = useLeg(leg, ({ booking }) => ({
    isVisible: booking.isFlightInfoModalOpen,
    rowInfoModalData: booking.rowInfoModalData,
  }));
  const { bkOpenFlightInfoModal } = useActions();
  // Closing sends an empty record together with the flag, so the details of the last flight don't
  // linger in the store.
  const close = useCallback(() => bkOpenFlightInfoModal({}, false), [bkOpenFlightInfoModal]);
  return <FlightInfoModal isVisible={isVisible} closeModal={close} rowInfoModalData={rowInfoModalData} />;
}

function CurrencySheet({ leg }: { leg: number }) {
  // The open flag is shared between the legs here too, and is held back on a covered screen in the
  // same way.
  const { isVisible, currencies, selectedCurrency } = useLeg(leg, ({ payment, initial }) => ({
    isVisible: payment.isCurrencyModalOpen,
    currencies: initial.currencyList,
    selectedCurrency: payment.selectedCurrency,
  }));
  // A change of currency searches again with no date or index of its own: the three nulls stand
  // where a pressed day would be, and the currency takes the place that is null when a day is
  // pressed.
  const { bkFlightSearch, payShowHideCurrencyModal } = useActions();
  return (
    <CurrencyModal
      isVisible={isVisible}
      currencies={currencies}
      selectedCurrency={selectedCurrency}
      closeModal={() => payShowHideCurrencyModal(false)}
      flightSearch={(currency) => bkFlightSearch('update', null, null, null, currency, leg)}
    />
  );
}
