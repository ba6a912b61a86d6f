import { StyleSheet, View } from 'react-native';
import { translate } from '../../texts/localization';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { LiveText } from '../../ui/LiveText';
import { normalizeSize, type SizeSet, sizes as screenSizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import { redrawOnChange } from '../../ui/redrawOnChange';
import { customColors, customShadowStyle, flexHelper, whiteCard } from '../../ui/styleUtils';
import type { PassengerCounts, PassengerKind } from './passengerCounts';

type Props = PassengerCounts & {
  sizes?: SizeSet;
  /** Says what was pressed. The counts change only when others are given. */
  modifyPassengerCounts?: (count: 1 | -1, passengerType: PassengerKind) => void;
  /** A booking that's being changed keeps its travellers. */
  screen?: 'manageBooking';
  /** Dimmed */
  disabled?: boolean;
};

/** How many travel: adults, children and infants */
export const PassengerCountSelector = redrawOnChange(function PassengerCountSelector({
  adultCount,
  childCount,
  infantCount,
  sizes = screenSizes,
  modifyPassengerCounts,
  screen,
  disabled,
}: Props) {
  const kinds = [
    { kind: 'adult', caption: translate('passenger_modal_adult'), count: adultCount },
    { kind: 'child', caption: translate('passenger_modal_child'), count: childCount },
    { kind: 'infant', caption: translate('passenger_modal_infant'), count: infantCount },
  ] as const;
  return (
    <View style={[styles.card, { padding: sizes.ns_14 }]}>
      <View style={[styles.row, { gap: sizes.ns_12, marginBottom: sizes.ns_10 }]}>
        <Picture name="ic_passengers" size={sizes.ns_18} />
        <CustomText label={translate('booking_search_passengers')} fontWeight="bold" />
      </View>
      <View style={[styles.row, { gap: sizes.ns_8 }]}>
        {kinds.map(({ kind, caption, count }) => {
          const step = (change: 1 | -1) => (
            <Button
              // Spoken the same in every language
              accessibilityLabel={`${caption} ${change > 0 ? '+1' : '-1'}`}
              disabled={screen === 'manageBooking'}
              onPress={() => modifyPassengerCounts?.(change, kind)}
              style={styles.step}
            >
              <Picture name={change > 0 ? 'ic_plus' : 'ic_minus'} size={sizes.ns_14} />
            </Button>
          );
          return (
            <View key={kind} style={[flexHelper.flex, { gap: sizes.ns_6 }]}>
              <CustomText
                label={caption}
                fontSize={10}
                fontWeight="light"
                style={[flexHelper.darkGreyText, flexHelper.centerText]}
              />
              <View style={[styles.row, styles.stepper, disabled && styles.dimmed]}>
                {step(-1)}
                <LiveText label={count} fontSize={14} fontWeight="bold" />
                {step(1)}
              </View>
            </View>
          );
        })}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  card: whiteCard(4),
  row: { flexDirection: 'row', alignItems: 'center' },
  stepper: {
    height: normalizeSize(32),
    borderRadius: 100,
    borderWidth: 1,
    borderColor: customColors.disabledColor,
    ...customShadowStyle(2, customColors.white),
  },
  step: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', borderRadius: 100 },
  dimmed: { opacity: 0.5 },
});
