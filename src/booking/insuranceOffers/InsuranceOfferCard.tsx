/*
 * Draws one insurance offer as a card that unfolds while it is ticked. A single boolean drives the
 * checkbox, the arrow and an animated value, which in turn sets the opacity of the divider and the
 * heights of both panels. The panels stay mounted when folded, so they are put out of reach until
 * the offer is ticked. Names typed into the fields go straight to the caller's action; the card
 * itself remembers only the tick.
 */
import { useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import type { BookingPassenger } from '../../gateway/bookingRecord';
import { translate } from '../../texts/localization';
import type { ContactPersonForm } from '../../trip/travellers/contactPersonForm';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { Checkbox } from '../../ui/fields/Checkbox';
import { ValidatedTextInput } from '../../ui/fields/ValidatedTextInput';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { outOfReach } from '../../ui/outOfReach';
import { ArrowImage } from '../../ui/page/ArrowImage';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, flexHelper, customTransitionWithMemo as useTransition, whiteCard } from '../../ui/styleUtils';
import type { passValueChanged } from '../passengers/passengerActions';

export type InsuranceOffer = {
  /**
   * Also the React key in the list of offers, so two offers there need different titles.
   */
  title: string;
  /** The price with its currency, ready to be read */
  value: string;
  /**
   * Each description is the key of its row, so none may occur twice within an offer.
   */
  features: readonly { description: string }[];
};

type Props = {
  /**
   * The names appear only in the field labels. Rows are keyed by position, so two passengers may
   * share a name.
   */
  insurance: InsuranceOffer;
  passengerList: readonly Pick<BookingPassenger, 'givenName' | 'surname'>[];
  /** The contact person's, whose given name all fields hold */
  validationModel: ContactPersonForm;
  passValueChanged: typeof passValueChanged;
};

/**
 * Fixed, because the animation multiplies a known number. The panel hides its overflow, so
 * features beyond this height would be cut off.
 */
const FEATURES_HEIGHT = normalizeSize(110);
/**
 * Used for each field's box and for the whole panel, so the two always fit: two passengers make
 * twice this height, an empty list makes 0.
 */
const PASSENGER_HEIGHT = normalizeSize(96);

/** An offer that unfolds when it's ticked: what it covers, and a name for each passenger */
export function InsuranceOfferCard({ insurance, passengerList, validationModel, passValueChanged }: Props) {
  // Kept in the card, so offers are ticked independently of each other and the tick is lost on
  // unmounting.
  const [isTicked, setTicked] = useState(false);
  const opened = useTransition(isTicked, { duration: 400, easing: Easing.inOut(Easing.ease) });
  // Shared by the checkbox and the title button, so tick and fold can't drift apart.
  const toggle = () => setTicked(!isTicked);
  // The product is itself an animated value and moves without redrawing the card: for a height of
  // 200, it is 100 when opened stands at 0.5.
  const panel = (height: number) => [styles.panel, { height: Animated.multiply(opened, height) }];
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <Checkbox isChecked={isTicked} label={insurance.title} onPress={toggle} />
        <Button aria-expanded={isTicked} onPress={toggle} style={styles.title}>
          <CustomText label={insurance.title} fontWeight="semi-bold" style={flexHelper.flex} />
          <CustomText label={insurance.value} fontWeight="bold" style={flexHelper.mainRedText} />
          <ArrowImage source="ic_down_arrow" isActive={isTicked} width={sizes.ns_9} height={sizes.ns_9} />
        </Button>
      </View>
      <Animated.View style={[styles.divider, { opacity: opened }]} />
      <Animated.View {...outOfReach(!isTicked)} style={panel(FEATURES_HEIGHT)}>
        {insurance.features.map(({ description }) => (
          <View key={description} style={styles.feature}>
            <Picture name="qvx_ic_check" size={sizes.ns_10} color={customColors.mainRed} />
            <CustomText label={description} fontSize={11} />
          </View>
        ))}
      </Animated.View>
      <Animated.View {...outOfReach(!isTicked)} style={panel(PASSENGER_HEIGHT * passengerList.length)}>
        {passengerList.map(({ givenName = '', surname = '' }, position) => (
          <View key={position} style={{ height: PASSENGER_HEIGHT }}>
            <ValidatedTextInput
              model={validationModel.givenName}
              inputType="engAndSpace"
              autoCapitalize="characters"
              textLabel={`${translate('booking_passengers_passenger')} ${position + 1} - ${givenName} ${surname}`}
              onValueChanged={(text, editType) => passValueChanged(text, null, 'givenName', 'contact', editType)}
            />
          </View>
        ))}
      </Animated.View>
    </View>
  );
}

/**
 * The vertical padding belongs to the title, not the header, so that it counts as part of the area
 * to press.
 */
const styles = StyleSheet.create({
  card: { ...whiteCard(), paddingHorizontal: sizes.ns_14 },
  header: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_10 },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: sizes.ns_10, paddingVertical: sizes.ns_14 },
  divider: { height: 1, backgroundColor: customColors.disabledColor },
  panel: { overflow: 'hidden' },
  feature: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_8, paddingTop: sizes.ns_8 },
});
