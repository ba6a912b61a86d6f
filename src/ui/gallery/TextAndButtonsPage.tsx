/*
 * Draws text, buttons and count labels in a range of sizes, weights and looks. The only state is a
 * count of presses, raised by the last text of the first sample and by the first GradientButton.
 * It is shown in that text and in the heading of the button sample, so a press on either changes
 * both. The other buttons share a handler that does nothing, as they are here for their look. Some
 * labels go through translate and change with the language, while the literal ones stay the same.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { translate } from '../../texts/localization';
import { CustomText, runningLine } from '../CustomText';
import { CountView, CustomButton, GradientButton, GradientFace } from '../coreComponents';
import { normalizeSize } from '../normalizeSize';
import { customColors, flexHelper } from '../styleUtils';
import { Row, Sample } from './Sample';

/**
 * Fills onPress where a press should leave the page as it is, so the count in the heading moves
 * for one button alone.
 */
const nothing = () => {};
const blueText = { color: customColors.darkBlue };
/**
 * Without the const assertion textDecorationLine would widen to string, which the style type
 * refuses because it accepts only certain words. A color may be any string, so blueText needs no
 * assertion.
 */
const linkText = { color: customColors.linkBlueColor, textDecorationLine: 'underline' } as const;

export function TextAndButtonsPage() {
  // Both handlers add one to the count of the render that made them, and each press brings a new
  // render with new handlers. One press on the text and then one on the button make the heading
  // read 2 calls.
  const [presses, setPresses] = useState(0);
  // The currency is nested inside the price so that both run on as one line of text in two sizes;
  // the space that ends the price label is the gap between them. Buttons that share a Row are
  // wrapped in flex views where they should divide its width, and the two without a wrapper keep
  // their own width. The button that shows an image carries an accessibilityLabel, since a picture
  // alone gives a screen reader no words. The white, bordered button is laid on a GradientFace,
  // against which it can be seen.
  return (
    <>
      <Sample name="CustomText">
        <CustomText label="Tunis 07:10" fontSize={24} fontWeight="bold" style={blueText} />
        <CustomText label="Tunis 07:10" fontSize={18} fontWeight="bold" style={blueText} />
        <CustomText label="459.0 " fontSize={16} fontWeight="bold" style={blueText}>
          <CustomText label="TND" fontSize={12} fontWeight="bold" style={blueText} />
        </CustomText>
        <CustomText label={translate('select_footer_text')} fontSize={14} fontWeight="bold" style={blueText} />
        <CustomText label={translate('header_flight_summary')} fontWeight="bold" />
        <CustomText label={translate('checkin_apis_exit_modal_text')} style={{ lineHeight: runningLine(12) }} />
        <CustomText label="DATE OF BIRTH" fontSize={10} fontWeight="light" />
        <CustomText label="One checked bag, 23 kg" fontSize={9} />
        <CustomText label="lang FR: 12 / 1.2" lang="FR" />
        <CustomText label="1000234568" fontSize={20} fontWeight="card" />
        <CustomText label={`onPress: ${presses}`} onPress={() => setPresses(presses + 1)} style={linkText} />
      </Sample>
      <Sample name={`GradientButton: ${presses} calls`}>
        <GradientButton
          label={translate('home_home_book_a_flight')}
          textColor="white"
          isOval
          onPress={() => setPresses(presses + 1)}
        />
        <GradientButton
          label={translate('home_online_checkin')}
          textColor={customColors.darkBlue}
          isOval
          isWhiteBackground
          onPress={nothing}
        />
        <Row>
          <View style={flexHelper.flex}>
            <GradientButton
              label={translate('side_drawer_login')}
              textColor="white"
              isOval
              loyaltyGradient
              onPress={nothing}
            />
          </View>
          <View style={flexHelper.flex}>
            <GradientButton
              label={translate('passenger_stored_passenger_remove')}
              textColor="white"
              isOval
              isBlueBack
              onPress={nothing}
            />
          </View>
        </Row>
        <GradientButton label="disabled, rounded" textColor="white" isDisabled onPress={nothing} />
        <GradientButton label="withoutRadius" textColor="white" withoutRadius withoutShadow onPress={nothing} />
        <Row>
          <GradientButton
            image="qvx_ic_success"
            label=""
            accessibilityLabel="Image alone"
            loginCardText=" loginCardText"
            isOval
            onPress={nothing}
          />
          <GradientButton
            label={`+ ${translate('ssr_add_item')}`}
            textColor="white"
            fontSize={10}
            paddingVertical={normalizeSize(6)}
            isOval
            onPress={nothing}
          />
        </Row>
      </Sample>
      <Sample name="CustomButton">
        <CustomButton label="OK" onPress={nothing} />
        <Row>
          <View style={flexHelper.flex}>
            <CustomButton label="Plus tard" fontSize={11} isGreyColor onPress={nothing} />
          </View>
          <View style={flexHelper.flex}>
            <CustomButton label="OK" isWhiteBackground onPress={nothing} />
          </View>
          <GradientFace style={[flexHelper.flex, { padding: 7, borderRadius: 4 }]}>
            <CustomButton
              label={translate('guest_notnow')}
              fontSize={11}
              textColor="white"
              withBorder
              onPress={nothing}
            />
          </GradientFace>
        </Row>
      </Sample>
      <Sample name="CountView">
        <Row>
          <CountView label="x2" />
          <CountView label="12A" />
          <CountView />
        </Row>
      </Sample>
    </>
  );
}
