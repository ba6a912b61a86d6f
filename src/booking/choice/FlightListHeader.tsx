import { StyleSheet, View } from 'react-native';
import { useActions, useSlices } from '../../store/useStore';
import { counted, translate } from '../../texts/localization';
import { Button } from '../../ui/Button';
import { CustomText, emptyLine } from '../../ui/CustomText';
import { GradientFace } from '../../ui/GradientFace';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import { flexHelper } from '../../ui/styleUtils';
import { CurrencySelection } from './CurrencySelection';

type Props = {
  /** Missing while they're being searched */
  numberOfFlights?: number;
  /** The currency is chosen on the first leg, for all of them */
  isFirstLeg: boolean;
  openCalendar: () => void;
};

/** How many flights there are, and the ways to cheaper days and to other currencies */
export function FlightListHeader({ numberOfFlights, isFirstLeg, openCalendar }: Props) {
  const selectedCurrency = useSlices(({ payment }) => payment.selectedCurrency);
  const { payShowHideCurrencyModal } = useActions();
  return (
    <View style={styles.row}>
      <CustomText
        label={numberOfFlights === undefined ? emptyLine : flightCount(numberOfFlights)}
        fontSize={11}
        fontWeight="bold"
        style={styles.count}
      />
      <Button onPress={openCalendar}>
        <GradientFace style={styles.calendar}>
          <Picture name="qvx_ic_calendar" size={sizes.ns_14} color="white" />
          <CustomText
            label={translate('booking_calendar_view_label')}
            fontSize={11}
            fontWeight="bold"
            style={flexHelper.whiteText}
          />
        </GradientFace>
      </Button>
      <CurrencySelection
        selectedCurrency={selectedCurrency}
        disable={!isFirstLeg}
        showHideModal={payShowHideCurrencyModal}
      />
    </View>
  );
}

const flightCount = (count: number) =>
  counted(count, translate('select_flight_num_of_flight'), translate('select_flight_num_of_flights'));

const calendarHeight = normalizeSize(23);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: sizes.ns_12,
    marginVertical: sizes.ns_10,
  },
  // What stands beside it doesn't move when the number comes
  count: { minWidth: normalizeSize(52) },
  calendar: {
    height: calendarHeight,
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_4,
    paddingHorizontal: sizes.ns_8,
    borderRadius: calendarHeight / 2,
  },
});
