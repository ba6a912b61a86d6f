/*
 * Asks for consent to the conditions and then turns the booking in progress into a held one. The
 * tick lives in the payment slice, the time limit in the booking slice, and the footer shows the
 * one while the sentence above shows the other. Pressing the button without the tick gives an
 * error and changes nothing else; with it, the token is cleared before the result screen opens.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { appConstants } from '../../store/appConstants';
import type { Navigation } from '../../store/navigationRef';
import { screenRoutes } from '../../store/screenRoutes';
import { useActions, useSlices } from '../../store/useStore';
import { inLanguage } from '../../texts/appLanguages';
import { translate } from '../../texts/localization';
import { CustomText, runningLine } from '../../ui/CustomText';
import { unbrokenDateAndTime } from '../../ui/dateUtils';
import { sizes } from '../../ui/normalizeSize';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { flexHelper } from '../../ui/styleUtils';

const { PAYMENT_SALE_CONDITIONS_LINKS: sale, PAYMENT_CARRIAGE_CONDITIONS_LINKS: carriage } = appConstants;

/** Holds the booking, to be paid until the airline's time limit */
export function ReservationScreen() {
  const navigation = useNavigation<Navigation>();
  // The tick is store state and not the screen's own, so going back and returning doesn't by
  // itself clear it.
  const { limit, isAccepted, language } = useSlices(({ booking, payment, initial }) => ({
    limit: booking.ticketTimeLimit,
    isAccepted: payment.conditionsOfSaleChecked,
    language: initial.defaultLanguage,
  }));
  const { paySetConditionsOfSaleChecked, showHideMainInfoModal, bkSetConversationToken } = useActions();
  const back = () => navigation.goBack();
  // Shared by both conditions links, which differ only in address and title. The address is picked
  // for the language in the store at the moment of the press.
  const open = (url: string, title: string) => navigation.navigate(screenRoutes.WEBVIEW_SCREEN, { url, title });
  const reserve = () => {
    // The button stays pressable without consent so that the press can explain what is lacking.
    // The return must come before the token is cleared, or a refused press would already have let
    // go of the booking.
    if (!isAccepted) {
      showHideMainInfoModal(translate('payment_reservation_confirm_popup'), true, 'error');
      return;
    }
    // The booking is held from here on: nothing that gives up a booking in progress reaches it
    bkSetConversationToken(0);
    // The flag makes the result screen choose its reservation texts. That screen clears the token
    // again when it's left, which changes nothing after this.
    navigation.navigate(screenRoutes.PAYMENT_RESULT_SCREEN, { reservation: true });
  };
  // Both 0 and '' stand for no limit and drop the whole sentence, so neither reaches the date
  // formatter. Otherwise three pieces form one text: the opening words, the date in blue, then a
  // full stop and the closing words.
  return (
    <TitledScreen onBack={back} title={translate('header_reservation')}>
      {limit !== 0 && limit !== '' && (
        <CustomText
          label={`${translate('payment_result_pay_later_first_text')} `}
          fontSize={13}
          fontWeight="semi-bold"
          style={styles.sentence}
        >
          <CustomText
            label={unbrokenDateAndTime(limit)}
            fontSize={13}
            fontWeight="semi-bold"
            style={flexHelper.blueText}
          />
          {`. ${translate('payment_result_pay_later_second_text')}`}
        </CustomText>
      )}
      <ScreenFooter
        visible
        footerWithPrice
        label={translate('reservation_continue')}
        onPress={reserve}
        hasCheckBox
        isChecked={isAccepted}
        readTerms={translate('payment_terms_read_terms')}
        firstLink={translate('payment_terms_sale')}
        secondLink={translate('payment_terms_transport')}
        onCheckBoxClicked={() => paySetConditionsOfSaleChecked(!isAccepted)}
        onFirstLinkClicked={() => open(inLanguage(language, sale), translate('payment_terms_of_sale'))}
        onSecondLinkClicked={() => open(inLanguage(language, carriage), translate('payment_conditions_carriage'))}
      />
    </TitledScreen>
  );
}

/**
 * The line height is worked out from 13, the font size the sentence uses, so the two must change
 * together.
 */
const styles = StyleSheet.create({
  sentence: { margin: sizes.ns_18, lineHeight: runningLine(13) },
});
