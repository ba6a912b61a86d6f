/*
 * Lists a booking's flights with how far the bundle's free seats are chosen on each, and lets one
 * flight be picked. Whenever the screen gains focus it asks for a load, whose result comes back
 * through the `manageBooking` slice. A press stores the flight's index there, too, and the footer
 * passes on nothing but the navigation, as the workflow reads the index itself. `stateOf` turns
 * the two counts of a flight into its icon, text, colour and whether it can be pressed.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { BundleSegment } from '../../services/flow/segmentLists';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { CustomText, runningLine } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { SegmentRow } from '../../ui/page/SegmentRow';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, flexHelper, whiteCard } from '../../ui/styleUtils';

/** The flights, and on which of them the bundle's free seats are still to be chosen */
export function ManageBundleSegmentSelection({ navigation }: { navigation: Navigation }) {
  // `chosen` is a position in `segments`, not an id, so it holds only for a list in the same
  // order. With -1 no flight is chosen, and the footer is disabled.
  const { segments, chosen, ports } = useSlices(({ manageBooking, initial }) => ({
    segments: manageBooking.manageBundleSegmentList,
    chosen: manageBooking.manageBundleSelectedFlightIndex,
    ports: initial.ports,
  }));
  const { mbkManageBundle, mbkSetBundleFlightIndex, mbkBundleFlightSelectionContinue } = useActions();
  // The screen stays mounted beneath the seats, so an effect on mount wouldn't run on the way
  // back. Loading on focus brings the counts up to date, such as from 0 of 4 to 1 of 4 after one
  // seat.
  useFocusEffect(
    useCallback(() => {
      // The callback has to be memoised: a new function at each render would start the effect
      // again, and the load it dispatches changes the slice and so causes the next render. The
      // braces keep it from returning a value, which would be taken for a cleanup.
      mbkManageBundle(navigation);
    }, [mbkManageBundle, navigation]),
  );
  return (
    <TitledScreen onBack={() => navigation.goBack()} title={translate('header_manage_bundle')}>
      <ScrollView contentContainerStyle={styles.page}>
        <CustomText label={translate('mbk_manage_bundle_package_management')} fontWeight="light" />
        <View style={[whiteCard(4), styles.explanation]}>
          <Picture name="qvx_ic_seat_ssr" size={normalizeSize(30)} />
          <View style={flexHelper.flex}>
            <CustomText label={translate('mbk_manage_bundle_select_seat')} fontWeight="bold" />
            <CustomText
              label={translate('mbk_manage_bundle_select_seat_sub_text')}
              fontSize={10}
              style={{ lineHeight: runningLine(10) }}
            />
          </View>
        </View>
        {segments.map((segment, index) => {
          // `text` is a key for `translate`, not yet the words themselves.
          const { isOpen, icon, text, color } = stateOf(segment);
          return (
            <View key={segment.id}>
              <SegmentRow
                withDots
                haveIcon
                icon={icon}
                item={segment}
                index={index}
                selectedIndex={chosen}
                disabled={!isOpen}
                onPress={mbkSetBundleFlightIndex}
                ports={ports}
                marginHorizontal={0}
                marginBottom={sizes.ns_4}
              />
              <CustomText label={translate(text)} fontSize={10} style={{ color }} />
            </View>
          );
        })}
      </ScrollView>
      <ScreenFooter
        visible
        withRightArrow
        label={translate('mbk_manage_bundle_footer_text')}
        isDisabled={chosen === -1}
        onPress={() => mbkBundleFlightSelectionContinue(navigation)}
      />
    </TitledScreen>
  );
}

/** A flight on which the bundle holds nothing can't be chosen. */
function stateOf({ totalBundleCount: total, selectedBundleCount: selected }: BundleSegment) {
  // `as const` keeps the icon's name and the text keys as literal types instead of plain strings.
  const done = { icon: 'qvx_ic_checkin_check_green' } as const;
  const red = customColors.infoRed;
  // Seats are left to choose: with 4 in the bundle and 1 chosen, the flight is open and shows the
  // caution sign.
  if (total > selected)
    return { isOpen: true, icon: 'qvx_ic_caution', text: 'mbk_manage_bundle_some_passenger', color: red } as const;
  // Needs both counts at zero. Such a flight shares the check mark with a finished one, but its
  // red text and the disabled row tell them apart.
  if (total === 0 && selected === 0)
    return { ...done, isOpen: false, text: 'mbk_manage_bundle_this_flight_does_not', color: red } as const;
  // What remains has its seats chosen, such as 4 of 4. It stays open, so the traveller can go back
  // to them.
  return {
    ...done,
    isOpen: true,
    text: 'mbk_manage_bundle_all_seat_selection',
    color: customColors.darkGreen,
  } as const;
}

const styles = StyleSheet.create({
  // The footer lies over the end
  page: { gap: sizes.ns_12, padding: sizes.ns_12, paddingBottom: normalizeSize(120) },
  explanation: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_12, padding: sizes.ns_14 },
});
