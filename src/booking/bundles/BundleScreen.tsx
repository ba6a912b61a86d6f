import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { appConstants } from '../../store/appConstants';
import type { Navigation } from '../../store/navigationRef';
import { screenRoutes } from '../../store/screenRoutes';
import { useActions, useSlices } from '../../store/useStore';
import { inLanguage } from '../../texts/appLanguages';
import { translate } from '../../texts/localization';
import { chosenFare } from '../../trip/flights/chosenFlight';
import { Button, thumb } from '../../ui/Button';
import { CustomText, runningLine } from '../../ui/CustomText';
import { sizes } from '../../ui/normalizeSize';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { customColors } from '../../ui/styleUtils';
import { useOnePick } from '../../ui/useOnePick';
import type { BookingRoutes } from '../BookingNavigator';
import { BundleList } from './BundleList';

type Props = { navigation: Navigation; route: { params: BookingRoutes['BundleScreen'] } };

/** What the chosen fare can be booked with */
export function BundleScreen({ navigation, route }: Props) {
  const { bkBundleSelected, bkHandleBundleGoBack } = useActions();
  const fare = useSlices(({ booking }) => chosenFare(booking, booking.screenIndex));
  // Going back gives the fare up while its bundles can still be seen
  const [{ packages = [], lowestPrice } = {}] = useState(fare);
  const select = useOnePick((index: number) => bkBundleSelected(index, navigation));
  const language = useSlices(({ initial }) => initial.defaultLanguage);
  const openDetails = () =>
    navigation.navigate(screenRoutes.WEBVIEW_SCREEN, {
      url: inLanguage(language, appConstants.bundleDetailLink),
      title: translate('booking_bundle_details'),
    });
  const back = () => bkHandleBundleGoBack(navigation);
  return (
    <TitledScreen onBack={back} headerWithPort={route.params}>
      <ScrollView contentContainerStyle={{ paddingVertical: sizes.ns_14 }}>
        <CustomText label={translate('booking_select_bundle')} fontSize={10} fontWeight="light" style={styles.text} />
        <BundleList bundleData={packages} departureFareValue={lowestPrice?.value ?? 0} pressedBundle={select} />
        <Button accessibilityRole="link" onPress={openDetails} style={styles.details}>
          <CustomText label={translate('booking_bundle_details')} style={styles.link} />
        </Button>
      </ScrollView>
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  text: {
    marginHorizontal: sizes.ns_24,
    marginBottom: sizes.ns_10,
    lineHeight: runningLine(10),
    textAlign: 'center',
    color: customColors.darkGrey,
  },
  details: { alignSelf: 'center', justifyContent: 'center', minHeight: thumb, marginTop: sizes.ns_6 },
  link: { color: customColors.linkBlueColor, textDecorationLine: 'underline' },
});
