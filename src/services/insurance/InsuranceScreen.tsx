/*
 * Shows the insurances on offer, with the chosen one above them, and lets the traveller choose,
 * cancel or unfold one. The offers, the selection and its index come from the store, and each
 * choice goes back there through modifyInsurance, so the tick and the chosen block follow the
 * store and not the press. Which offer is unfolded is the list's own state. Leaving saves nothing
 * further: the back button and the footer do the same.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { LayoutAnimation, ScrollView, StyleSheet, View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { formatMoney } from '../../trip/prices/money';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { CircleCheckBox } from '../../ui/fields/CircleCheckBox';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { ArrowImage } from '../../ui/page/ArrowImage';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, flexHelper, LayoutAnimationConfig, whiteCard } from '../../ui/styleUtils';
import { PillButton } from '../flow/PillButton';
import type { ShownInsurance } from '../flow/ssrSlice';

/** One insurance for all travellers. It's on the booking as soon as it's chosen. */
export function InsuranceScreen() {
  const navigation = useNavigation<Navigation>();
  // Once the screen has lost focus, a second press does nothing; without the check it could pop
  // the screen beneath as well.
  const close = () => navigation.isFocused() && navigation.pop();
  return (
    <TitledScreen title={translate('header_insu_ssr')} onBack={close}>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.card}>
          <View style={styles.title}>
            <Picture name="ic_travelinsurance" size={sizes.ns_24} />
            <CustomText label={translate('header_insu_ssr')} fontSize={14} fontWeight="bold" />
          </View>
          <CustomText label={translate('ssr_insurance_info_text')} numberOfLines={8} style={flexHelper.darkGreyText} />
          <ChosenInsurance />
          <OfferList />
        </View>
      </ScrollView>
      <ScreenFooter visible footerWithPrice label={translate('ssr_continue')} onPress={close} />
    </TitledScreen>
  );
}

/**
 * The price of the chosen insurance with a button to cancel it. Cancelling hands over the whole
 * selection instead of an index.
 */
function ChosenInsurance() {
  const { selected, currency } = useSlices(({ ssr, payment }) => ({
    selected: ssr.selectedInsurance,
    currency: payment.selectedCurrency,
  }));
  const { modifyInsurance } = useActions();
  // An empty selection has no priceItem and shows nothing. The return has to stay below the hooks,
  // which must run on every render.
  if (!selected.priceItem) return null;
  return (
    <View style={styles.chosen}>
      <View style={flexHelper.flex}>
        <CustomText label={formatMoney(selected.priceItem.price.value, currency)} fontSize={16} fontWeight="bold" />
        <CustomText label={translate('ssr_insurance_for_each_passenger')} numberOfLines={3} />
      </View>
      <PillButton
        kind="clear"
        label={translate('ssr_insurance_cancel')}
        onPress={() => modifyInsurance('CANCEL', undefined, selected)}
      />
    </View>
  );
}

/**
 * Offers are told apart by their place in insuranceList: the chosen index, the open index and the
 * one sent with ADD all refer to it, so the list must be drawn in store order, without sorting or
 * filtering.
 */
function OfferList() {
  const { offers, chosen, currency } = useSlices(({ ssr, payment }) => ({
    offers: ssr.insuranceList,
    chosen: ssr.insuranceSelectedIndex,
    currency: payment.selectedCurrency,
  }));
  const { modifyInsurance } = useActions();
  // The chosen index is only the starting value. With 1 chosen, the second offer starts open, and
  // choosing the third later moves the tick but leaves the second open. At -1 all start closed.
  const [open, setOpen] = useState(chosen);
  // With 1 open, pressing 1 gives -1 and closes it, while pressing 2 opens the third offer and
  // closes the second.
  const toggle = (index: number) => {
    // This animates the next layout change only, so it has to come before the state is set.
    LayoutAnimation.configureNext(LayoutAnimationConfig);
    setOpen(index === open ? -1 : index);
  };
  // The policy code serves as key, so it must be unique within the list.
  return offers.map((offer, index) => (
    <Offer
      key={offer.policyCode}
      offer={offer}
      currency={currency}
      isChosen={index === chosen}
      isOpen={index === open}
      choose={() => modifyInsurance('ADD', index)}
      toggle={() => toggle(index)}
    />
  ));
}

/**
 * Chosen and open are independent: an offer can be unfolded for reading without being chosen.
 */
type OfferProps = {
  offer: ShownInsurance;
  currency: string;
  isChosen: boolean;
  isOpen: boolean;
  /**
   * Changes the booking's insurance by way of the store
   */
  choose: () => void;
  /**
   * Folds or unfolds the details on the screen only
   */
  toggle: () => void;
};

/** An insurance, and what it covers where that's known */
function Offer({ offer, currency, isChosen, isOpen, choose, toggle }: OfferProps) {
  const { title, description, policyCode, details, prices } = offer;
  // An empty description falls through to the policy code, which `??` would not do. The title
  // needs no such care where updateSsrListWithCms set it, as that leaves out empty texts.
  const name = title ?? (description || policyCode);
  // Only the first price entry is shown. If there's none, price is undefined and the button's
  // label gets an empty text in its place.
  const price = prices[0] && formatMoney(prices[0].price.value, currency);
  // The price sits inside the button that unfolds the details, so an offer without details shows
  // just its check box and name, even when its index is the open one.
  return (
    <View style={styles.offer}>
      <View style={styles.line}>
        <View style={flexHelper.flex}>
          <CircleCheckBox isChecked={isChosen} label={name} onPress={choose} />
        </View>
        {details && (
          <Button
            aria-expanded={isOpen}
            accessibilityLabel={`${name}, ${price ?? ''}`}
            onPress={toggle}
            style={styles.price}
          >
            <CustomText label={price} fontWeight="bold" />
            <ArrowImage source="ic_dropdown_up" opposite isActive={isOpen} width={sizes.ns_9} height={sizes.ns_9} />
          </Button>
        )}
      </View>
      {isOpen &&
        details?.map(({ label }) => (
          <View key={label} style={styles.detail}>
            <Picture name="ic_check_red" size={sizes.ns_10} />
            <CustomText label={label} style={flexHelper.flex} />
          </View>
        ))}
    </View>
  );
}

/**
 * The negative margin of `chosen` cancels the card's padding, so that the grey band reaches the
 * card's edges, and its own horizontal padding brings the content back into line. All three use
 * ns_16 and have to change together.
 */
const styles = StyleSheet.create({
  // The footer lies over the end
  page: { padding: sizes.ns_14, paddingBottom: normalizeSize(90) },
  card: { ...whiteCard(), gap: sizes.ns_12, padding: sizes.ns_16 },
  title: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_10 },
  chosen: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_10,
    marginHorizontal: -sizes.ns_16,
    paddingVertical: sizes.ns_12,
    paddingHorizontal: sizes.ns_16,
    backgroundColor: customColors.lightGrey,
  },
  offer: { gap: sizes.ns_8, paddingTop: sizes.ns_12, borderTopWidth: 1, borderColor: customColors.disabledColor },
  line: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_10 },
  price: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_6 },
  detail: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_8, marginLeft: sizes.ns_4 },
});
