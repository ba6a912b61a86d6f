import { FlatList, StyleSheet } from 'react-native';
import type { PassengerType } from '../../gateway/bookingRecord';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import { redrawOnChange } from '../../ui/redrawOnChange';
import { customColors, flexHelper } from '../../ui/styleUtils';
import { customFormat, type StoredPassenger } from './storedPassengers';

type Props = {
  storedPassengerData: readonly StoredPassenger[];
  /** The stored passenger that fills this form, -1 for none */
  selectedIndex: number;
  screenIndex: number;
  currentPassengerType: PassengerType;
  onStoredPassengerPressed: (stored: StoredPassenger, position: number) => void;
};

/** Who can fill the form with a press. A passenger fills one form at a time. */
export const StoredPassengerChips = redrawOnChange(function StoredPassengerChips({
  storedPassengerData,
  selectedIndex,
  screenIndex,
  currentPassengerType,
  onStoredPassengerPressed,
}: Props) {
  const offered = storedPassengerData
    .map((stored, position) => ({ stored, position }))
    .filter(({ stored }) => stored.passengerType === currentPassengerType && stored.visible?.value);
  if (!offered.length) return null;
  return (
    <FlatList
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.chips}
      data={offered}
      keyExtractor={({ position }) => String(position)}
      renderItem={({ item: { stored, position } }) => {
        const { givenName, surname, selectedScreenIndex = screenIndex } = stored;
        const isChosen = position === selectedIndex;
        const isElsewhere = selectedScreenIndex !== screenIndex;
        return (
          <Button
            disabled={isElsewhere}
            aria-selected={isChosen}
            onPress={() => onStoredPassengerPressed(stored, position)}
            style={[styles.chip, isChosen && styles.chosen, isElsewhere && { opacity: 0.4 }]}
          >
            <CustomText
              label={customFormat(`${givenName} ${surname}`)}
              fontSize={10}
              fontWeight="bold"
              style={isChosen ? flexHelper.whiteText : flexHelper.blueText}
            />
            {isChosen && <Picture name="qvx_ic_check" size={sizes.ns_9} color={customColors.white} />}
          </Button>
        );
      }}
    />
  );
});

const styles = StyleSheet.create({
  // To the screen's edges
  row: { flexGrow: 0, marginHorizontal: -sizes.ns_12 },
  chips: { gap: sizes.ns_8, paddingHorizontal: sizes.ns_12 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_6,
    paddingVertical: sizes.ns_6,
    paddingHorizontal: sizes.ns_14,
    borderWidth: 1,
    borderRadius: 100,
    borderColor: customColors.mainBlue,
    backgroundColor: customColors.white,
  },
  chosen: { backgroundColor: customColors.mainBlue },
});
