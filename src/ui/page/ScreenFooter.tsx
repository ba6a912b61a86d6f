import { StyleSheet, View } from 'react-native';
import { isNotchedIphone } from '../../platform/device';
import { useScreenReader } from '../../platform/useScreenReader';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { Button } from '../Button';
import { CustomText } from '../CustomText';
import { TermsCheckRow, type TermsCheckRowProps } from '../fields/TermsCheckRow';
import { GradientFace } from '../GradientFace';
import { normalizeSize, sizes } from '../normalizeSize';
import { Picture } from '../pictures/Picture';
import { redrawOnChange } from '../redrawOnChange';
import { customColors, customShadowStyle, flexHelper, isAndroid } from '../styleUtils';
import { totalText } from '../totalText';

type MainButtonProps = {
  label: string;
  onPress: () => void;
  isDisabled?: boolean;
  withRightArrow?: boolean;
  loyaltyGradient?: boolean;
};

type Props = MainButtonProps & {
  visible: boolean;
  /** The running total, which opens the price details */
  footerWithPrice?: boolean;
} & ({ hasReservationButton?: false } | { hasReservationButton: boolean; onReservationPressed: () => void }) &
  ({ hasCheckBox?: false } | ({ hasCheckBox: boolean } & Omit<TermsCheckRowProps, 'sizes'>));

/**
 * The bar over the bottom of a screen, with the button that leads on. Content scrolls behind it, but for screen readers:
 * they'd take what lies there for visible, and leave it.
 */
export const ScreenFooter = redrawOnChange(function ScreenFooter(props: Props) {
  const isReadAloud = useScreenReader();
  if (!props.visible) return null;
  return (
    <View pointerEvents="box-none" style={isReadAloud ? styles.below : styles.over}>
      {props.hasCheckBox && (
        <TermsCheckRow
          isChecked={props.isChecked}
          readTerms={props.readTerms}
          firstLink={props.firstLink}
          secondLink={props.secondLink}
          onCheckBoxClicked={props.onCheckBoxClicked}
          onFirstLinkClicked={props.onFirstLinkClicked}
          onSecondLinkClicked={props.onSecondLinkClicked}
        />
      )}
      {props.hasReservationButton && <PayLaterRow onPress={props.onReservationPressed} />}
      <View style={styles.bottomRow}>
        {props.footerWithPrice && <PriceBox />}
        <MainButton
          label={props.label}
          onPress={props.onPress}
          isDisabled={props.isDisabled}
          withRightArrow={props.withRightArrow}
          loyaltyGradient={props.loyaltyGradient}
        />
      </View>
    </View>
  );
});

const PayLaterRow = ({ onPress }: { onPress: () => void }) => (
  <Button onPress={() => onPress()} style={styles.payLater}>
    <Picture name="qvx_ic_paylater" size={sizes.ns_20} />
    <CustomText label={translate('booking_flight_summary_reservation_pay_later')} style={flexHelper.flex} />
    <Picture name="qvx_arrow_right" size={sizes.ns_10} />
  </Button>
);

function PriceBox() {
  const { totalAmount, selectedCurrency } = useSlices(({ payment }) => ({
    totalAmount: payment.totalAmount,
    selectedCurrency: payment.selectedCurrency,
  }));
  const { payShowHideMainPriceDetailModal } = useActions();
  // Above 9999.99 it's written smaller, and leaves the button its room
  const total = totalText(totalAmount);
  return (
    <Button disabled={!(totalAmount > 0)} onPress={() => payShowHideMainPriceDetailModal(true)} style={styles.priceBox}>
      <Picture name="qvx_ic_info_yellow" size={sizes.ns_18} />
      <View>
        <CustomText
          label={translate('payment_footer_total')}
          fontSize={11}
          fontWeight="light"
          style={flexHelper.darkGreyText}
        />
        {!Number.isNaN(totalAmount) && (
          <CustomText
            label={total}
            numberOfLines={1}
            fontSize={17 * Math.min(1, 7 / total.length)}
            fontWeight="bold"
            style={styles.price}
          >
            <CustomText label={` ${selectedCurrency}`} fontSize={9} fontWeight="bold" style={styles.price} />
          </CustomText>
        )}
      </View>
    </Button>
  );
}

const MainButton = ({ label, onPress, isDisabled = false, withRightArrow, loyaltyGradient }: MainButtonProps) => (
  <Button disabled={isDisabled} onPress={() => onPress()} style={flexHelper.flex}>
    <GradientFace
      blend={loyaltyGradient ? 'loyalty' : 'blue'}
      style={[styles.mainButton, { opacity: isDisabled ? 0.3 : 1 }]}
    >
      <CustomText label={label} fontSize={14} fontWeight="bold" style={styles.mainLabel} />
      {withRightArrow && <Picture name="right_arrow" size={sizes.ns_12} />}
    </GradientFace>
  </Button>
);

const styles = StyleSheet.create({
  below: { marginTop: 'auto' },
  over: { position: 'absolute', left: 0, right: 0, bottom: -sizes.ns_1 },
  payLater: {
    ...customShadowStyle(isAndroid ? 2 : 4, customColors.white),
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_6,
    padding: normalizeSize(10),
    marginHorizontal: normalizeSize(12),
    marginBottom: normalizeSize(12),
    borderRadius: 2,
    borderWidth: 1,
    borderColor: customColors.disabledColor,
  },
  bottomRow: {
    flexDirection: 'row',
    elevation: 1,
    shadowColor: customColors.black,
    shadowOffset: { width: 0, height: -1 },
    shadowOpacity: 0.1,
    shadowRadius: 4,
    // Behind a disabled button, too, whose face is translucent
    backgroundColor: customColors.white,
  },
  // Half of the row, or more where the amount needs it
  priceBox: {
    minWidth: '50%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_8,
    paddingHorizontal: sizes.ns_8,
    outlineOffset: -2,
  },
  price: { color: customColors.darkBlue },
  mainButton: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: sizes.ns_6,
    paddingTop: sizes.ns_18,
    paddingBottom: isNotchedIphone ? sizes.ns_24 : sizes.ns_18,
  },
  mainLabel: { flexShrink: 1, color: customColors.white, textAlign: 'center' },
});
