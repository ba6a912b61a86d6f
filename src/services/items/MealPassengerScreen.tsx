/*
 * Shows one meal in full, with its large picture, price and descriptions, above the passengers who
 * can take it. PassengerUnits dispatches each change at once, so the footer button has nothing to
 * hand over and does the same as the back button: it closes the screen. The store keeps the units,
 * and this screen has no state of its own.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { flexHelper } from '../../ui/styleUtils';
import { PlainPrice } from '../flow/PassengerSheet';
import { nameOf } from '../flow/segmentPassenger';
import { MealPicture } from './MealPicture';
import { type ItemParams, PassengerUnits } from './PassengerUnits';

/** The pressed meal, and who takes it */
export function MealPassengerScreen() {
  const navigation = useNavigation<Navigation>();
  // Unchecked at run time, so the navigating code must supply what PassengerUnits needs: the item,
  // its index and the segment index as text.
  const params = useRoute().params as ItemParams;
  // Either description may be missing or empty, and then its line is left out.
  const { image, price, main_description, sub_description } = params.item;
  // A second press in a hurry would leave the meals, too, with nothing saved
  const close = () => navigation.isFocused() && navigation.pop();
  // Back and APPLY share the guarded close, so a quick press on one after the other also pops just
  // once.
  return (
    <TitledScreen title={translate('header_catering_ssr')} onBack={close}>
      <ScrollView contentContainerStyle={styles.page}>
        <MealPicture address={image} style={styles.picture} />
        <View style={styles.title}>
          <CustomText label={nameOf(params.item)} fontSize={18} fontWeight="bold" style={flexHelper.flex} />
          <PlainPrice price={price} size={18} />
        </View>
        {main_description && <CustomText label={main_description} fontSize={14} fontWeight="bold" />}
        {sub_description && <CustomText label={sub_description} fontSize={14} style={flexHelper.darkGreyText} />}
        <View style={styles.passengers}>
          <PassengerUnits kind="CATERING" {...params} />
        </View>
      </ScrollView>
      <ScreenFooter visible footerWithPrice label={translate('ssr_apply')} onPress={close} />
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  // The footer lies over the end
  page: { gap: sizes.ns_4, padding: sizes.ns_16, paddingBottom: normalizeSize(90) },
  picture: { height: normalizeSize(230), marginBottom: sizes.ns_14 },
  title: { flexDirection: 'row', alignItems: 'baseline', gap: sizes.ns_10 },
  passengers: { gap: sizes.ns_8, marginTop: sizes.ns_18 },
});
