/*
 * Lays out a price in blocks, each an icon beside its price lines: first one for each kind of
 * traveller that has a price, then one for charges and bundles. DetailedPriceDisplay decides which
 * blocks appear, PriceDetailModalPassengerRow turns one traveller's price into lines, and Block
 * frames both. Amounts are shown as they come; nothing is added up here.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { translate } from '../../texts/localization';
import { sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import type { PictureName } from '../../ui/pictures/pictures';
import { customColors, flexHelper } from '../../ui/styleUtils';
import type { PassengerTypePrice, PriceDetailData } from './farePrices';
import { PriceLine } from './PriceLine';

/**
 * The order here is the order on screen. The type is both the key into the prices and React's key,
 * so it must be unique and name a field of PriceDetailData.
 */
const passengers = [
  { type: 'adult', icon: 'ic_passenger', label: 'price_detail_modal_adult' },
  { type: 'child', icon: 'ic_child', label: 'price_detail_modal_child' },
  { type: 'infant', icon: 'ic_infant', label: 'price_detail_modal_infant' },
] as const;

/** The price while flights are being chosen: by kind of traveller, then what everybody pays together */
export function DetailedPriceDisplay({ prices }: { prices: Partial<PriceDetailData> }) {
  const charges = prices.extraCharges?.totalAmount;
  const bundles = prices.bundlePrice;
  // An amount of 0 counts as absent. With charges of 4 and a bundle of 0 the block has one line;
  // with both at 0 it goes altogether, icon and border included.
  const hasCharges = charges !== undefined && charges.value > 0;
  const hasBundles = bundles !== undefined && bundles.price > 0;
  return (
    <>
      {passengers.map(({ type, icon, label }) => {
        const price = prices[type];
        // A kind of traveller without a price gives undefined, which React renders as nothing.
        return price && <PriceDetailModalPassengerRow key={type} icon={icon} label={translate(label)} price={price} />;
      })}
      {(hasCharges || hasBundles) && (
        <Block icon="qvx_ic_baggage_ssr">
          {hasCharges && (
            <PriceLine
              label={translate('price_detail_modal_service_fee')}
              amount={charges.value}
              currency={charges.currency}
            />
          )}
          {hasBundles && (
            <PriceLine
              label={translate('price_detail_modal_bundle_price')}
              amount={bundles.price}
              currency={bundles.currency}
            />
          )}
        </Block>
      )}
    </>
  );
}

type PassengerProps = { icon: PictureName; label: string; price: PassengerTypePrice };

function PriceDetailModalPassengerRow({ icon, label, price }: PassengerProps) {
  // The quantity goes into the label only and multiplies nothing: a base fare of 200 for 2 adults
  // is shown as 200, not 400.
  const { baseFare, surcharge, tax, quantity, currency } = price;
  const surchargeLabel = translate('price_detail_modal_surcharge');
  const taxLabel = translate('price_detail_modal_taxes');
  return (
    <Block icon={icon}>
      <PriceLine label={`${quantity} ${label}`} amount={baseFare} currency={currency} />
      {surcharge > 0 && <PriceLine kind="part" label={surchargeLabel} amount={surcharge} currency={currency} />}
      {tax > 0 && <PriceLine kind="part" label={taxLabel} amount={tax} currency={currency} />}
    </Block>
  );
}

const Block = ({ icon, children }: { icon: PictureName; children: ReactNode }) => (
  <View style={styles.block}>
    <Picture name={icon} size={sizes.ns_18} />
    <View style={[flexHelper.flex, { gap: sizes.ns_6 }]}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  block: {
    flexDirection: 'row',
    gap: sizes.ns_10,
    paddingVertical: sizes.ns_10,
    borderBottomWidth: 1,
    borderColor: customColors.disabledColor,
  },
});
