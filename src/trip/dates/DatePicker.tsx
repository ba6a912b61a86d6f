import { StyleSheet, View } from 'react-native';
import { translate } from '../../texts/localization';
import { displayDateForSearchScreen } from '../../ui/dateUtils';
import { ChoiceButton } from '../../ui/fields/ChoiceButton';
import { type SizeSet, sizes as screenSizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import { redrawOnChange } from '../../ui/redrawOnChange';
import { customColors, flexHelper, whiteCard } from '../../ui/styleUtils';
import type { TripType } from './tripDates';

type Props = {
  /** Which of the form's dates these are */
  index: number;
  // The form's days, "YYYY-MM-DD"
  depDate: string[];
  arrDate: string[];
  tripType: TripType;
  /** Only one day can be picked */
  disableRange: boolean;
  isDatePickerChangeable: boolean;
  /** Opens the calendar */
  showCalenderModal: (index: number) => void;
  sizes?: SizeSet;
};

/** The dates of a form, each a button that opens the calendar */
export const DatePicker = redrawOnChange(function DatePicker({
  index,
  depDate,
  arrDate,
  tripType,
  disableRange,
  isDatePickerChangeable,
  showCalenderModal,
  sizes = screenSizes,
}: Props) {
  const open = {
    disabled: !isDatePickerChangeable,
    onPress: () => {
      requestAnimationFrame(() => showCalenderModal(index));
    },
  };
  return (
    <View
      style={[
        styles.card,
        { gap: sizes.ns_12, paddingHorizontal: sizes.ns_14, opacity: isDatePickerChangeable ? 1 : 0.5 },
      ]}
    >
      <Picture name="qvx_ic_calendar" size={sizes.ns_18} />
      <View style={[flexHelper.flex, flexHelper.directionRow, { gap: sizes.ns_12 }]}>
        <DateButton caption={translate('search_dep_date')} date={depDate[index]} sizes={sizes} {...open} />
        {!disableRange && tripType === 'ROUND_TRIP' && (
          <DateButton caption={translate('search_ret_date')} date={arrDate[index]} sizes={sizes} {...open} />
        )}
      </View>
    </View>
  );
});

type DateButtonProps = { caption: string; date?: string; disabled: boolean; onPress: () => void; sizes: SizeSet };

const DateButton = ({ date, ...button }: DateButtonProps) => (
  <View style={flexHelper.flex}>
    <ChoiceButton
      {...button}
      value={date ? displayDateForSearchScreen(date) : translate('booking_bundle_select')}
      isChosen={Boolean(date)}
      numberOfLines={1}
    >
      <View style={[styles.rule, { marginTop: button.sizes.ns_6 }]} />
    </ChoiceButton>
  </View>
);

const styles = StyleSheet.create({
  card: {
    ...whiteCard(4),
    flexDirection: 'row',
    alignItems: 'center',
  },
  rule: { height: 1, backgroundColor: customColors.disabledColor },
});
