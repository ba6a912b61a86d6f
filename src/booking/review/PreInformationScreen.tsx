/*
 * Draws the review of the chosen flights from what the booking slice already holds under its
 * `preInfo` fields; nothing is worked out here. `preparePreInfo` fills those fields before the
 * saga navigates to this screen. Sharing and continuing are handed on as actions, so the
 * components keep no state of their own.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { type ByLanguage, inLanguage } from '../../texts/appLanguages';
import { translate } from '../../texts/localization';
import { FlightSummaryCollapsible } from '../../trip/flights/FlightSummaryCollapsible';
import { CustomText } from '../../ui/CustomText';
import { GradientButton } from '../../ui/GradientButton';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { customColors, flexHelper } from '../../ui/styleUtils';

/** The chosen flights and their total, a last look before they're booked */
export function PreInformationScreen({ navigation }: { navigation: Navigation }) {
  // Going back is done right here, but continuing is left to the action, which gets `navigation`
  // along for that.
  const { bkHandleContinueButtonForSelectScreen } = useActions();
  const back = () => navigation.goBack();
  return (
    <TitledScreen onBack={back} title={translate('header_pre_information')}>
      <ChosenFlights />
      <ScreenFooter
        visible
        footerWithPrice
        withRightArrow
        label={translate('select_footer_text')}
        onPress={() => bkHandleContinueButtonForSelectScreen(navigation)}
      />
    </TitledScreen>
  );
}

/**
 * Flights, packages and segment codes come from the same legs in the same order. A leg without a
 * bundle still has a package with an empty name, which keeps later packages in their places.
 */
function ChosenFlights() {
  const { flights, packages, segmentCodes, ports } = useSlices(({ booking, initial }) => ({
    flights: booking.preInfoFlightList,
    packages: booking.preInfoFlightPackages,
    segmentCodes: booking.preInfoFlightSegmentCodes,
    ports: initial.ports,
  }));
  // With no flights the title and the share button are left out too, while the header and the
  // footer stay.
  if (!flights.length) return null;
  return (
    <>
      <CustomText label={translate('pre_info_your_flights')} fontWeight="light" style={styles.title} />
      <ScrollView style={flexHelper.flex} contentContainerStyle={styles.content}>
        <FlightSummaryCollapsible
          simpleCollapsible
          hasFareTypeDisplay
          hasBundleSummary
          data={flights}
          packages={packages}
          segmentCodes={segmentCodes}
          ports={ports}
          spaceBetweenItems={sizes.ns_6}
        />
        <ShareButton />
      </ScrollView>
    </>
  );
}

/**
 * Widths before scaling: `normalizeSize` adapts the 80 or 90 to the screen.
 */
const shareWidths: ByLanguage<number> = { en: 80, fr: 90 };

function ShareButton() {
  // All that is selected here except `language` ends up in `booking`, and so in the payload of the
  // share action. A field needed just for drawing has to be taken out by name, as `language` is.
  const { language, ...booking } = useSlices(({ booking, initial }) => ({
    preInfoFlightList: booking.preInfoFlightList,
    adultCount: booking.adultCount,
    childCount: booking.childCount,
    infantCount: booking.infantCount,
    language: initial.defaultLanguage,
  }));
  const { shareDynamicLink } = useActions();
  return (
    <View style={[styles.share, { width: normalizeSize(inLanguage(language, shareWidths)) }]}>
      <GradientButton
        isOval
        isWhiteBackground
        image="ic_share"
        imageStyle={styles.shareIcon}
        flexDirection="row"
        label={translate('dynamic_link_share')}
        fontSize={10}
        textColor={customColors.mainBlue}
        paddingVertical={sizes.ns_5}
        paddingHorizontal={sizes.ns_8}
        onPress={() => shareDynamicLink(booking)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginHorizontal: sizes.ns_12, marginTop: sizes.ns_14, marginBottom: sizes.ns_8 },
  // The footer stands over the end
  content: { paddingBottom: normalizeSize(120) },
  share: { alignSelf: 'center', marginTop: sizes.ns_12 },
  shareIcon: { marginRight: sizes.ns_4 },
});
