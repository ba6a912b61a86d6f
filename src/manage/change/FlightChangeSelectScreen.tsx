import { useCallback, useRef, useState } from 'react';
import { Animated, type FlatListInstance, StyleSheet } from 'react-native';
import { appConstants } from '../../store/appConstants';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { ScrollableDateList } from '../../trip/dates/ScrollableDateList';
import { FlightInfoModal } from '../../trip/flights/FlightInfoModal';
import { FlightList } from '../../trip/flights/FlightList';
import { CustomText } from '../../ui/CustomText';
import { sizes } from '../../ui/normalizeSize';
import { InlineLoading } from '../../ui/overlays/InlineLoading';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { useAtRest } from '../../ui/page/useAtRest';
import { createClock, flexHelper, runTiming } from '../../ui/styleUtils';
import type { FlightChangeRoutes } from './FlightChangeNavigation';

type Props = { navigation: Navigation; route: { params: FlightChangeRoutes['FlightChangeSelectScreen'] } };

/** The flights that can take the place of the old one, with the days around */
export function FlightChangeSelectScreen({ navigation, route }: Props) {
  const isAtRest = useAtRest();
  return (
    <TitledScreen onBack={() => navigation.goBack()} headerWithPort={route.params}>
      {isAtRest ? <Flights navigation={navigation} /> : <InlineLoading isVisible />}
    </TitledScreen>
  );
}

function Flights({ navigation }: Pick<Props, 'navigation'>) {
  const { strip, isLoading, isDayFixed, isChosen, ports, defaultLanguage } = useSlices(
    ({ manageBooking, payment, initial }) => ({
      strip: manageBooking.journeyList[0],
      isLoading: manageBooking.scrollerLoading[0],
      isDayFixed: !manageBooking.manageBookingController.changeFlight.changeableData?.depDate,
      isChosen: payment.paymentFooterVisible,
      ports: initial.ports,
      defaultLanguage: initial.defaultLanguage,
    }),
  );
  const { mbkSearchFlight, mbkFlightSelected, mbkOpenFlightInfoModal, mbkFlightChangeOperation } = useActions();
  const days = useRef<FlatListInstance>(null);
  const [opacity] = useState(() => runTiming(createClock(), 0, 1, 500));
  const search = useCallback(
    (date: string, index: number) => mbkSearchFlight('update', date, index, navigation),
    [mbkSearchFlight, navigation],
  );
  return (
    <Animated.View style={[flexHelper.flex, { opacity }]}>
      <InfoSheet />
      <ScrollableDateList
        listRef={days}
        journey={strip}
        screenIndex={0}
        scrollerLoading={isLoading}
        isDayFixed={isDayFixed}
        flightSearch={search}
      />
      <FlightList
        journey={strip}
        scrollerLoading={isLoading}
        ports={ports}
        defaultLanguage={defaultLanguage}
        actionType={appConstants.MANAGE_ACTION}
        flightSelected={(index, fareTypeIndex) => mbkFlightSelected(index, navigation, fareTypeIndex)}
        infoModalPressed={(option) => mbkOpenFlightInfoModal(option, true)}
        header={
          <CustomText label={translate('select_select_dep_flight')} fontWeight="semi-bold" style={styles.caption} />
        }
      />
      <ScreenFooter
        visible={isChosen}
        label={translate('select_footer_text')}
        onPress={() => mbkFlightChangeOperation('CALCULATE', navigation)}
      />
    </Animated.View>
  );
}

function InfoSheet() {
  const { isVisible, rowInfoModalData } = useSlices(({ manageBooking }) => ({
    isVisible: manageBooking.isFlightInfoModalOpen,
    rowInfoModalData: manageBooking.rowInfoModalData,
  }));
  const { mbkOpenFlightInfoModal } = useActions();
  const close = useCallback(() => mbkOpenFlightInfoModal({}, false), [mbkOpenFlightInfoModal]);
  return <FlightInfoModal isVisible={isVisible} closeModal={close} rowInfoModalData={rowInfoModalData} />;
}

const styles = StyleSheet.create({
  caption: { marginHorizontal: sizes.ns_12, marginTop: sizes.ns_14, marginBottom: sizes.ns_10 },
});
