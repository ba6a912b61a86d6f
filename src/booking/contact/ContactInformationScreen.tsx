import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { screenRoutes } from '../../store/screenRoutes';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { ContactForm } from '../../trip/travellers/ContactForm';
import { FormScroll } from '../../ui/fields/FormScroll';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { whiteCard } from '../../ui/styleUtils';
import { DisabledPassengerModal } from './DisabledPassengerModal';

/** Whom the airline reaches about the booking, and what they agree to */
export function ContactInformationScreen() {
  const navigation = useNavigation<Navigation>();
  const shown = useSlices(({ passenger, booking, initial }) => ({
    form: passenger.contactPersonValidationForm,
    passengerList: passenger.passengerList,
    isCheckedMarket: passenger.isCheckedMarket,
    isCheckedTermsPrivacy: passenger.isCheckedTermsPrivacy,
    adultCount: booking.adultCount,
    defaultLanguage: initial.defaultLanguage,
    privacyPolicy: initial.cmsWebviewContent.privacyPolicy,
  }));
  const { setContactPersonFromPass, passValueChanged, passShareMarketInd, setTermsAndPrivacy, passPostPassengerInfo } =
    useActions();
  useEffect(() => void setContactPersonFromPass(), [setContactPersonFromPass]);

  const back = () => {
    // Pressed twice, it would leave the passengers, too
    if (navigation.isFocused()) navigation.goBack();
  };
  const { privacyPolicy, isCheckedTermsPrivacy } = shown;
  const readPolicy = () => {
    if (!privacyPolicy) return;
    const { link, title } = privacyPolicy;
    navigation.navigate(screenRoutes.WEBVIEW_SCREEN, { url: link, title });
  };
  return (
    <TitledScreen onBack={back} title={translate('header_contact_information')}>
      <FormScroll contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <ContactForm
            withCheckBox
            validationModel={shown.form}
            passValueChanged={passValueChanged}
            navigation={navigation}
            defaultLanguage={shown.defaultLanguage}
            adultCount={shown.adultCount}
            passengerList={shown.passengerList}
            pressedContactPass={setContactPersonFromPass}
            isCheckedMarket={shown.isCheckedMarket}
            shareMarketInd={passShareMarketInd}
          />
        </View>
      </FormScroll>
      <ScreenFooter
        visible
        withRightArrow
        label={translate('contact_continue')}
        onPress={() => passPostPassengerInfo(navigation)}
        hasCheckBox
        isChecked={isCheckedTermsPrivacy}
        readTerms={translate('contact_read_terms')}
        firstLink={translate('contact_privacy_policy')}
        onCheckBoxClicked={() => setTermsAndPrivacy(!isCheckedTermsPrivacy)}
        onFirstLinkClicked={readPolicy}
      />
      <DisabledPassengerModal />
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  content: { padding: sizes.ns_12, paddingBottom: normalizeSize(160) },
  card: { ...whiteCard(), padding: sizes.ns_14 },
});
