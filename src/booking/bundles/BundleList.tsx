import { StyleSheet, View } from 'react-native';
import { translate } from '../../texts/localization';
import { BundleListContent } from '../../trip/flights/BundleListContent';
import type { OfferedBundle } from '../../trip/flights/journeyList';
import { GradientButton } from '../../ui/GradientButton';
import { sizes } from '../../ui/normalizeSize';
import { Accordion } from '../../ui/page/Accordion';
import { customColors } from '../../ui/styleUtils';
import { BundleListRow } from './BundleListRow';

type Props = {
  bundleData: readonly OfferedBundle[];
  /** The fare without a bundle */
  departureFareValue: number;
  pressedBundle: (index: number) => void;
};

/** The bundles of a fare, of which the second opens by itself */
export const BundleList = ({ bundleData, departureFareValue, pressedBundle }: Props) => (
  <Accordion
    data={bundleData}
    initialActiveIndex={1}
    spaceBetweenItems={sizes.ns_3}
    renderHeader={(item, index, _, isOpen) => (
      <BundleListRow item={item} index={index} departureFareValue={departureFareValue} isOpen={isOpen} />
    )}
    renderContent={(item, index) => (
      <View style={styles.content}>
        <BundleListContent content={item} />
        <GradientButton
          isOval
          indexBasedAction
          index={index}
          label={translate('booking_bundle_select')}
          textColor={customColors.white}
          onPress={pressedBundle}
        />
      </View>
    )}
  />
);

const styles = StyleSheet.create({
  content: {
    gap: sizes.ns_18,
    marginHorizontal: sizes.ns_14,
    paddingVertical: sizes.ns_14,
    borderTopWidth: 1,
    borderColor: customColors.disabledColor,
  },
});
