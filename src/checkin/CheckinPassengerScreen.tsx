import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { appConstants } from '../store/appConstants';
import type { Navigation } from '../store/navigationRef';
import { useActions, useSlices } from '../store/useStore';
import { translate } from '../texts/localization';
import { Button } from '../ui/Button';
import { CustomText } from '../ui/CustomText';
import { normalizeSize, sizes } from '../ui/normalizeSize';
import { LoadingModal } from '../ui/overlays/LoadingModal';
import { ScreenFooter } from '../ui/page/ScreenFooter';
import { SegmentRow } from '../ui/page/SegmentRow';
import { TitledScreen } from '../ui/page/TitledScreen';
import { customColors, firstLetterUppercaseForLongString, flexHelper, whiteCard } from '../ui/styleUtils';
import { CheckinCheckBox } from './CheckinCheckBox';
import { chosenFlight } from './checkinSlice';
import type { CheckinTraveller } from './checkinTraveller';

/** Who flies, and who of them checks in now */
export function CheckinPassengerScreen() {
  const navigation = useNavigation<Navigation>();
  const { flight, passengers, isNobodyChosen, isLoading, ports } = useSlices(({ checkin, initial }) => ({
    flight: chosenFlight(checkin),
    passengers: checkin.passengers,
    isNobodyChosen: checkin.isContinueButtonDisabled,
    isLoading: checkin.checkinPassengerLoading,
    ports: initial.ports,
  }));
  const { setSelectedTraveler, ciValidatePassengerAndContinue, ciDeletePassengerSeats, resetPassengerAppeared } =
    useActions();
  const back = () => {
    navigation.goBack();
    ciDeletePassengerSeats();
    resetPassengerAppeared();
  };
  return (
    <TitledScreen onBack={back} title={translate('header_check_in')}>
      <ScrollView contentContainerStyle={styles.content}>
        <SegmentRow item={flight} index={0} ports={ports} disabled onPress={() => {}} />
        <CustomText label={translate('check_in_select_passenger')} style={styles.label} />
        {passengers.map((passenger, index) => (
          <PassengerRow
            key={passenger.id}
            passenger={passenger}
            onPress={() => setSelectedTraveler(passenger, index, navigation)}
          />
        ))}
      </ScrollView>
      <ScreenFooter
        visible
        withRightArrow
        label={translate('check_in_continue')}
        isDisabled={isNobodyChosen}
        onPress={() => ciValidatePassengerAndContinue(navigation)}
      />
      <LoadingModal loading={isLoading} />
    </TitledScreen>
  );
}

type RowProps = { passenger: CheckinTraveller; onPress: () => void };

function PassengerRow({ passenger, onPress }: RowProps) {
  const { givenName, surname, selected = false, isChecked = false, isElligibleForCheckin: isEligible } = passenger;
  const { apisChecked, selectedSeat, seatInfo, passengerType } = passenger;
  const seat = selectedSeat ?? seatInfo?.[0];
  const canBeChosen = Boolean(isEligible) && !isChecked;
  const name = [givenName, surname].map(firstLetterUppercaseForLongString).join(' ');
  return (
    <Button
      disabled={isChecked}
      onPress={onPress}
      {...(canBeChosen && { accessibilityRole: 'checkbox', 'aria-checked': selected })}
      style={styles.row}
    >
      {canBeChosen ? <CheckinCheckBox isChecked={selected} /> : <View style={styles.noBox} />}
      <CustomText label={name} fontWeight="bold" style={[flexHelper.flex, !isEligible && styles.dimmed]} />
      {apisChecked && (
        <CustomText label={`${translate('check_in_apis')} `} fontSize={10} fontWeight="bold" style={styles.green} />
      )}
      {isChecked && (
        <View style={styles.badge}>
          <CustomText label={translate('check_in_checkedIn')} fontSize={8} fontWeight="bold" style={styles.green} />
        </View>
      )}
      {seat && <CustomText label={seat.seatNumber} fontSize={14} fontWeight="bold" style={styles.seat} />}
      {passengerType === appConstants.PASSENGER_TYPES.INFT && !isChecked && (
        <CustomText label={translate('check_in_infant')} fontSize={10} fontWeight="bold" style={styles.green} />
      )}
    </Button>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: sizes.ns_12, paddingBottom: normalizeSize(90) },
  label: { marginHorizontal: sizes.ns_12, marginTop: sizes.ns_6, marginBottom: sizes.ns_12 },
  row: {
    ...whiteCard(),
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: normalizeSize(44),
    marginHorizontal: sizes.ns_12,
    marginBottom: sizes.ns_6,
    paddingHorizontal: sizes.ns_14,
    paddingVertical: sizes.ns_10,
    gap: sizes.ns_8,
  },
  noBox: { width: sizes.ns_20 },
  dimmed: { opacity: 0.7 },
  green: { color: customColors.darkGreen },
  badge: {
    borderWidth: 1,
    borderRadius: 100,
    borderColor: customColors.darkGreen,
    paddingHorizontal: sizes.ns_8,
    paddingVertical: sizes.ns_2,
  },
  seat: { color: customColors.darkBlue },
});
