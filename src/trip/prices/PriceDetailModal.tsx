/*
 * Shows the price sheet while a flag in the payment slice is set, and closes it through the action
 * that clears this flag. PriceDetails chooses between two layouts by displayType and puts the
 * total below the scrolling part. All amounts come from the store, so they have to be there before
 * the sheet opens.
 */
import { ScrollView, View } from 'react-native';
import { scrollByKey } from '../../platform/scrollByKey';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { sizes } from '../../ui/normalizeSize';
import { BottomSheet } from '../../ui/overlays/BottomSheet';
import { customColors } from '../../ui/styleUtils';
import { totalText } from '../../ui/totalText';
import { DetailedPriceDisplay } from './DetailedPriceDisplay';
import { PriceLine } from './PriceLine';
import { SimplePriceDisplay } from './SimplePriceDisplay';

/** What the booking in hand costs, over any screen. Each footer with a price opens it. */
export function PriceDetailModal({ onModalHide }: { onModalHide: () => void }) {
  const isVisible = useSlices(({ payment }) => payment.mainPriceDetailModalVisible);
  const { payShowHideMainPriceDetailModal } = useActions();
  return (
    <BottomSheet
      isVisible={isVisible}
      closeModal={() => payShowHideMainPriceDetailModal(false)}
      headerText={translate('price_detail_modal_header')}
      footerText={translate('price_detail_modal_footer')}
      onModalHide={onModalHide}
    >
      <PriceDetails />
    </BottomSheet>
  );
}

/** The total stays in sight under a long list. */
function PriceDetails() {
  // The currency selected here serves the simple layout and the total. The detailed layout gets
  // none, because its prices carry their own.
  const { displayType, detailed, simple, totalAmount, currency, cmsSsrData } = useSlices(({ payment, initial }) => ({
    displayType: payment.displayType,
    detailed: payment.priceDetailModalData,
    simple: payment.priceDetailModalDataForSimpleDisplay,
    totalAmount: payment.totalAmount,
    currency: payment.selectedCurrency,
    cmsSsrData: initial.cmsSsrData,
  }));
  // The list doesn't grow beyond its content, and the outer view may shrink, so a long list
  // scrolls while the total keeps its place. A total of 0 or less is left out.
  return (
    <View style={{ flexShrink: 1, paddingHorizontal: sizes.ns_18, backgroundColor: customColors.white }}>
      <ScrollView {...scrollByKey} style={{ flexGrow: 0 }}>
        {displayType === 'detailed' ? (
          <DetailedPriceDisplay prices={detailed} />
        ) : (
          <SimplePriceDisplay prices={simple} currency={currency} cmsSsrData={cmsSsrData} />
        )}
      </ScrollView>
      {totalAmount > 0 && (
        <View style={{ paddingVertical: sizes.ns_12 }}>
          <PriceLine
            kind="total"
            label={translate('price_detail_modal_total')}
            amount={totalText(totalAmount)}
            currency={currency}
          />
        </View>
      )}
    </View>
  );
}
