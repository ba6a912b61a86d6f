import { useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { appConstants } from '../../store/appConstants';
import type { Navigation } from '../../store/navigationRef';
import { useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { sizes } from '../../ui/normalizeSize';
import { ArrowImage } from '../../ui/page/ArrowImage';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, flexHelper, LayoutAnimationConfig, whiteCard } from '../../ui/styleUtils';
import type { SummaryPassenger } from '../prices/summarySlice';
import { PassengerSummaryRow } from './PassengerSummaryRow';

type ListedPassenger = Pick<SummaryPassenger, 'givenName' | 'surname'> & Partial<SummaryPassenger>;

type Props = {
  actionType: string;
  /** Else those of the booking's summary */
  passengers?: readonly ListedPassenger[];
  /** While it's being paid, services can't be edited from here */
  isFromPayment?: boolean;
  navigation: Pick<Navigation, 'goBack'>;
};

/** Who flies, and what is booked for each of them, on a card that unfolds */
export function PassengerSummaryCollapsible({ actionType, passengers, isFromPayment, navigation }: Props) {
  const { passengerInfo, cancelled, ports } = useSlices(({ summary, manageBooking, initial }) => ({
    passengerInfo: summary.passengerInfo,
    cancelled: manageBooking.mbkCancelReservationData.passengers,
    ports: initial.ports,
  }));
  const [isOpen, setOpen] = useState(false);
  const toggle = () => {
    LayoutAnimation.configureNext(LayoutAnimationConfig);
    setOpen(!isOpen);
  };
  const isCancelled = actionType === appConstants.MANAGE_CANCEL_BOOKING;
  const listed: readonly ListedPassenger[] = (isCancelled ? cancelled : passengers) ?? passengerInfo;
  return (
    <View style={styles.card}>
      <Button aria-expanded={isOpen} onPress={toggle} style={styles.header}>
        <Picture name="ic_passengers" size={sizes.ns_18} />
        <CustomText label={translate('summary_passengers')} fontWeight="bold" style={flexHelper.flex} />
        <ArrowImage source="ic_dropdown_up" opposite isActive={isOpen} width={sizes.ns_9} height={sizes.ns_9} />
      </Button>
      {isOpen && (
        <View style={styles.passengers}>
          {listed.map((passenger, index) => (
            <PassengerSummaryRow
              key={passenger.id ?? index}
              name={`${passenger.givenName ?? ''} ${passenger.surname ?? ''}`.trim().toUpperCase()}
              flights={passenger.flights}
              needsAssistance={needsAssistance(passenger)}
              ports={ports}
              onEditServices={isFromPayment ? undefined : () => navigation.goBack()}
            />
          ))}
        </View>
      )}
    </View>
  );
}

/** Assistance is booked before all else, so the first service tells it. */
function needsAssistance({ flights = [] }: ListedPassenger): boolean {
  const services = flights.find(({ newSsr }) => newSsr?.length)?.newSsr;
  return Boolean(services && services[0].code in appConstants.WCH_CODES);
}

const styles = StyleSheet.create({
  card: {
    ...whiteCard(),
    shadowOpacity: 0.1,
    marginHorizontal: sizes.ns_12,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_14,
    padding: sizes.ns_18,
    borderRadius: 6,
    outlineOffset: -2,
  },
  passengers: {
    gap: sizes.ns_18,
    marginHorizontal: sizes.ns_18,
    paddingVertical: sizes.ns_14,
    borderTopWidth: 1,
    borderColor: customColors.disabledColor,
  },
});
