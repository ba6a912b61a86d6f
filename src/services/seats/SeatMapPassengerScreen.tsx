import { useNavigation, useRoute } from '@react-navigation/native';
import { View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { sizes } from '../../ui/normalizeSize';
import { customColors } from '../../ui/styleUtils';
import { PassengerLine, PassengerSheet, PlainPrice, passengersWithLines } from '../flow/PassengerSheet';
import { PillButton } from '../flow/PillButton';
import type { SegmentPassenger } from '../flow/segmentPassenger';
import { offerSeat, proposedSeat } from './seatChoice';
import { findSeatByIndex } from './seatMap';
import type { SeatPress } from './seatMapActions';

/** Who sits on the pressed seat? It stays open, so that several passengers can be seated in turn. */
export function SeatMapPassengerScreen() {
  const navigation = useNavigation<Navigation>();
  const { item, index, segmentIndex, cellIndex, section, actionType } = useRoute().params as SeatPress;
  const { passengers, sections } = useSlices(({ ssr, seatmap }) => ({
    passengers: ssr.passengerBySegment[segmentIndex] ?? [],
    sections: seatmap.seatMapList[segmentIndex],
  }));
  const { addSeatToBasketAction, changeSeatAction, deleteSeatAction, getExpectedSeatBackAction } = useActions();
  const seat = findSeatByIndex(cellIndex, index, section, sections) ?? item;
  const { passenger: _, ...free } = seat;

  const button = (passenger: SegmentPassenger, passengerIndex: number) => {
    const act = (creator: typeof addSeatToBasketAction) => () =>
      creator(index, free, passengerIndex, segmentIndex, section, cellIndex);
    const label = (text: string) => ({ label: text, accessibilityLabel: `${text} ${passenger.givenName ?? ''}` });
    switch (offerSeat(passenger, seat, actionType)) {
      case 'add':
        return <PillButton kind="add" {...label(translate('ssr_seat_add'))} onPress={act(addSeatToBasketAction)} />;
      case 'change':
        return <PillButton kind="change" {...label(translate('ssr_seat_change'))} onPress={act(changeSeatAction)} />;
      case 'clear':
        return <PillButton kind="clear" {...label(translate('ssr_seat_clear'))} onPress={act(deleteSeatAction)} />;
      case 'isExpected':
        return (
          <CustomText
            label={translate('ssr_seat_expected')}
            fontSize={10}
            fontWeight="bold"
            style={{ color: customColors.mainOrange }}
          />
        );
      case 'expectedBack':
        return (
          proposedSeat(passengers, passenger, sections) && (
            <PillButton
              kind="back"
              {...label(translate('ssr_seat_get_expected'))}
              onPress={act(getExpectedSeatBackAction)}
            />
          )
        );
      default:
        return null;
    }
  };

  return (
    <PassengerSheet
      onClosed={() => navigation.pop()}
      footerText={translate('ssr_seat_passenger_selection_footer_text')}
      header={
        <View style={{ flexDirection: 'row', alignItems: 'baseline', gap: sizes.ns_14 }}>
          <CustomText label={`${translate('ssr_seat_seat')} ${seat.seatNumber}`} fontSize={14} fontWeight="bold" />
          <PlainPrice price={seat.price} />
        </View>
      }
    >
      {passengersWithLines(passengers).map(({ passenger, passengerIndex }) => (
        <PassengerLine key={passenger.id} passenger={passenger} badge={passenger.selectedSeat?.seatNumber}>
          {button(passenger, passengerIndex)}
        </PassengerLine>
      ))}
    </PassengerSheet>
  );
}
