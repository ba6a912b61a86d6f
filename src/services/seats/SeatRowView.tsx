import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SeatMapColumn } from '../../gateway/serviceRecords';
import { appConstants } from '../../store/appConstants';
import { translate } from '../../texts/localization';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import { redrawOnChange } from '../../ui/redrawOnChange';
import { flexHelper } from '../../ui/styleUtils';
import type { SsrActionType } from '../flow/ssrActions';
import { decideSeatColor } from './decideSeatColor';
import { HELD, isClosed, isFixed, type SeatMapCell } from './seatMap';

export const ROW_HEIGHT = normalizeSize(28);
const SEAT = normalizeSize(24);

/** The letters above a section */
export const SeatColumnHeader = redrawOnChange(function SeatColumnHeader({ data }: { data: readonly SeatMapColumn[] }) {
  return (
    <View style={styles.row}>
      {data.map(({ number, type, label }) => (
        <View key={number} style={styles.cell}>
          {type !== 'AISLE' && <CustomText label={label} fontWeight="bold" style={flexHelper.darkGreyText} />}
        </View>
      ))}
    </View>
  );
});

type Props = {
  number: number;
  seats: readonly SeatMapCell[];
  actionType?: SsrActionType;
  onSeatPressed: (seat: SeatMapCell, cellIndex: number) => void;
};

export const SeatRowView = memo(
  function SeatRowView({ number, seats, actionType, onSeatPressed }: Props) {
    return (
      <View style={styles.row}>
        {seats.map((seat, cellIndex) => (
          <View key={cellIndex} style={styles.cell}>
            {seat.type === 'AISLE' && (
              <CustomText
                label={`${number}`}
                fontSize={10}
                fontWeight="light"
                // Lets a screen reader go from row to row, without a stop at every seat
                accessibilityRole="header"
                style={flexHelper.darkGreyText}
              />
            )}
            {seat.type === 'SEAT' && (
              <Seat seat={seat} actionType={actionType} onPress={() => onSeatPressed(seat, cellIndex)} />
            )}
          </View>
        ))}
      </View>
    );
  },
  // The rest never changes while the map is shown
  (before, after) => before.seats === after.seats,
);

/** Nobody here can take it. Of a bundle's seats only those that cost nothing are included. */
const isBlocked = (seat: SeatMapCell, actionType?: SsrActionType): boolean =>
  isClosed(seat) ||
  (actionType === appConstants.MANAGE_BUNDLE_ACTION && (seat.status === HELD || (seat.price?.value ?? 0) > 0));

type SeatProps = { seat: SeatMapCell; actionType?: SsrActionType; onPress: () => void };

function Seat({ seat, actionType, onPress }: SeatProps) {
  const { seatNumber, sellCode, passenger, title = '', price } = seat;
  if (passenger) return <SeatWithPassenger seatNumber={seatNumber} passenger={passenger} onPress={onPress} />;
  if (isBlocked(seat, actionType)) return <Picture name="qvx_ic_seat" size={SEAT} color="#d4d4d4" />;
  const spoken = [translate('ssr_seat_seat'), seatNumber, title, price && [price.value, price.currency].join(' ')];
  return (
    <Button accessibilityLabel={spoken.filter(Boolean).join(' ')} onPress={onPress} hitSlop={0} style={styles.seat}>
      <Picture name="qvx_ic_seat" size={SEAT} color={decideSeatColor(sellCode)} />
    </Button>
  );
}

type TakenProps = { seatNumber: string; passenger: NonNullable<SeatMapCell['passenger']>; onPress: () => void };

function SeatWithPassenger({ seatNumber, passenger, onPress }: TakenProps) {
  const { givenName = '', surname = '', selectedSeat } = passenger;
  const initials = getShortName(givenName.toUpperCase(), surname.toUpperCase());
  return (
    <Button
      accessibilityLabel={`${translate('ssr_seat_seat')} ${seatNumber} ${givenName} ${surname} ${initials}`}
      // Paid for or given by check-in, it can't be given back
      disabled={selectedSeat && isFixed(selectedSeat)}
      onPress={onPress}
      hitSlop={0}
      style={styles.seat}
    >
      <Picture name="qvx_ic_seat_selected" size={SEAT} style={{ opacity: selectedSeat?.expectedSeat ? 0.5 : 1 }} />
      <View style={[StyleSheet.absoluteFill, styles.initials]}>
        <CustomText label={initials} fontSize={10} fontWeight="bold" style={flexHelper.whiteText} />
      </View>
    </Button>
  );
}

export const getShortName = (first: string, second: string): string => `${first.charAt(0)}${second.charAt(0)}`;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center', height: ROW_HEIGHT },
  cell: { width: normalizeSize(34), height: ROW_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  // The whole cell takes presses, and none reaches into its neighbour
  seat: {
    alignSelf: 'stretch',
    height: ROW_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    padding: sizes.ns_1,
  },
  initials: { alignItems: 'center', justifyContent: 'center' },
});
