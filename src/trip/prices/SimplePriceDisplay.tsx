/*
 * Lays out a booking's price as a column of lines, one for each row with an amount. The rows come
 * keyed by fare part or service code; they are filtered, ordered and labelled here.
 */
import { View } from 'react-native';
import type { SsrContent } from '../../gateway/contentRecords';
import { sizes } from '../../ui/normalizeSize';
import { customColors } from '../../ui/styleUtils';
import { getPriceLabel, type SimplePriceDetailData } from './bookingPrices';
import { PriceLine } from './PriceLine';

type Props = { prices: SimplePriceDetailData; currency: string; cmsSsrData: SsrContent };

/** The price of a booking: its fare, then its services */
export function SimplePriceDisplay({ prices, currency, cmsSsrData }: Props) {
  // A discount is below 0 and stays; only rows of exactly 0 go.
  const rows = Object.entries(prices).filter(([, { amount }]) => amount !== 0);
  // Both filters keep the order of the rows within their group.
  const inOrder = [...rows.filter(([, { isSsr }]) => !isSsr), ...rows.filter(([, { isSsr }]) => isSsr)];
  return (
    <View
      style={{
        gap: sizes.ns_10,
        paddingVertical: sizes.ns_14,
        borderBottomWidth: 1,
        borderColor: customColors.disabledColor,
      }}
    >
      {inOrder.map(([key, { amount, count }]) => {
        const label = getPriceLabel(key, cmsSsrData);
        return (
          <PriceLine key={key} label={count > 0 ? `${count} × ${label}` : label} amount={amount} currency={currency} />
        );
      })}
    </View>
  );
}
