import { useCallback, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { appConstants } from '../../store/appConstants';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { Button } from '../../ui/Button';
import { CustomText, runningLine } from '../../ui/CustomText';
import { unbrokenDateAndTime } from '../../ui/dateUtils';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { HeaderWithPNR } from '../../ui/page/HeaderWithPNR';
import { MainBox } from '../../ui/page/MainBox';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { Picture } from '../../ui/pictures/Picture';
import { flexHelper, whiteCard } from '../../ui/styleUtils';
import { ContactPerson } from './ContactPerson';
import { FlightRow } from './FlightRow';
import { PassengerInfo } from './PassengerInfo';

/** The booking, and what can still be done with it */
export function ManageBookingScreen({ navigation }: { navigation: Navigation }) {
  const { flights, passengers, counts, ticketTimeLimit, bookingId, contactPerson, canChangeContact, ports } = useSlices(
    ({ manageBooking, initial }) => ({
      flights: manageBooking.retrieveData.flights ?? [],
      passengers: manageBooking.retrieveData.passengers ?? [],
      ticketTimeLimit: manageBooking.retrieveData.ticketTimeLimit,
      counts: manageBooking.passengerTypeCounts,
      bookingId: manageBooking.bookingId,
      contactPerson: manageBooking.contactPerson,
      canChangeContact: manageBooking.manageBookingController.changeContact.active,
      ports: initial.ports,
    }),
  );
  const { mbkNavigateReservationsDetails, setDepPortList, setArrPortList } = useActions();
  const { goToCheckin, refresh } = useCheckin(navigation);
  const openDetails = () => {
    // A check-in that failed hasn't led away from here
    refresh();
    mbkNavigateReservationsDetails(navigation);
  };
  const back = () => {
    // A flight search begins afresh
    setDepPortList([{}]);
    setArrPortList([]);
    navigation.goBack();
  };
  return (
    <TitledScreen onBack={back} title={translate('header_manage_booking')}>
      <HeaderWithPNR bookingId={bookingId} />
      {ticketTimeLimit && <Deadline ticketTimeLimit={ticketTimeLimit} />}
      <ScrollView contentContainerStyle={styles.page}>
        <Heading label={translate('mbk_screen_your_flights')} />
        {flights.length > 0 && (
          <>
            {flights.map((flight) => (
              <FlightRow key={`${flight.depPort} ${flight.depDateTime}`} withPlaneInfo item={flight} ports={ports} />
            ))}
            <Tiles navigation={navigation} goToCheckin={goToCheckin} />
            <Heading label={translate('mbk_screen_passenger_information')} />
            <PassengerInfo {...counts} passengers={passengers} />
            {appConstants.IS_MBK_UPDATE_CONTACT_INFO_ENABLED && (
              <>
                <Heading label={translate('mbk_screen_contact_person')} />
                <ContactPerson
                  contactInfo={contactPerson}
                  navigation={navigation}
                  changeContactAvail={canChangeContact}
                />
              </>
            )}
            <Button onPress={openDetails} style={[whiteCard(), styles.details]}>
              <CustomText label={translate('mbk_reservation_details')} fontWeight="bold" style={flexHelper.flex} />
              <Picture name="qvx_arrow_right" size={sizes.ns_10} />
            </Button>
          </>
        )}
      </ScrollView>
    </TitledScreen>
  );
}

const Heading = ({ label }: { label: string }) => (
  <CustomText label={label} fontWeight="light" style={styles.heading} />
);

/** "15.06.2025 18:30:00" is said as "15.06.2025 - 18:30." */
function Deadline({ ticketTimeLimit }: { ticketTimeLimit: string }) {
  const deadline = `${unbrokenDateAndTime(ticketTimeLimit)}. `;
  return (
    <View style={styles.deadline}>
      <Picture name="qvx_ic_caution_manage_booking" size={normalizeSize(20)} />
      <CustomText
        label={`${translate('payment_result_pay_later_first_text')} `}
        fontSize={10}
        style={[flexHelper.flex, { lineHeight: runningLine(10) }]}
      >
        <CustomText label={deadline} fontSize={10} fontWeight="bold" />
        <CustomText label={translate('payment_result_pay_later_second_text')} fontSize={10} />
      </CustomText>
    </View>
  );
}

/** Only what the booking allows */
function Tiles({ navigation, goToCheckin }: { navigation: Navigation; goToCheckin: () => void }) {
  const { may, isHeld } = useSlices(({ manageBooking }) => ({
    may: manageBooking.manageBookingController,
    isHeld: Boolean(manageBooking.retrieveData.ticketTimeLimit),
  }));
  const { mbkNavigateChangeRoute, mbkAddServices, mbkCancelReservation, mbkPurchaseReservation } = useActions();
  const tiles = [
    {
      isShown: may.changeFlight.active,
      label: translate('mbk_screen_flight_change'),
      image: 'qvx_ic_mbk_flight_change',
      onPress: () => mbkNavigateChangeRoute(navigation),
    },
    {
      isShown: may.ancillary.active,
      label: translate('mbk_screen_additional_services'),
      image: 'qvx_ic_mbk_additional_services',
      onPress: () => mbkAddServices(navigation),
    },
    {
      isShown: may.checkin.active,
      label: translate('mbk_screen_go_to_checkin'),
      image: 'qvx_ic_mbk_checkin',
      onPress: goToCheckin,
    },
    {
      isShown: may.cancelReservation.active,
      label: translate('mbk_screen_cancel_booking'),
      image: 'qvx_ic_cancel_booking',
      onPress: () => mbkCancelReservation('calculate', navigation),
    },
    {
      isShown: isHeld,
      label: translate('mbk_screen_purchase_reservation'),
      image: 'qvx_ic_purchase_reservation',
      onPress: () => mbkPurchaseReservation(navigation),
    },
  ] as const;
  return (
    <View style={styles.tiles}>
      {tiles
        .filter(({ isShown }) => isShown)
        .map(({ isShown, ...tile }) => (
          <MainBox key={tile.image} {...tile} />
        ))}
    </View>
  );
}

/** Check-in takes services that aren't paid for off the booking: after that, `refresh` reads it again. */
function useCheckin(navigation: Navigation) {
  const { mbkToCheckin, mbkUpdatePassengerSsrs } = useActions();
  const wasAsked = useRef(false);
  const refresh = useCallback(() => {
    if (wasAsked.current) mbkUpdatePassengerSsrs();
    wasAsked.current = false;
  }, [mbkUpdatePassengerSsrs]);
  useEffect(() => navigation.addListener('focus', refresh), [navigation, refresh]);
  const goToCheckin = () => {
    wasAsked.current = true;
    mbkToCheckin(navigation);
  };
  return { goToCheckin, refresh };
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: normalizeSize(12), paddingBottom: normalizeSize(30) },
  heading: { marginTop: sizes.ns_14, marginBottom: sizes.ns_8 },
  deadline: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_8,
    padding: sizes.ns_12,
    backgroundColor: '#FFEFD8',
  },
  // The last tile has a margin, too
  tiles: { flexDirection: 'row', marginTop: sizes.ns_6, marginRight: -sizes.ns_4 },
  details: { flexDirection: 'row', alignItems: 'center', marginTop: sizes.ns_8, padding: sizes.ns_14 },
});
