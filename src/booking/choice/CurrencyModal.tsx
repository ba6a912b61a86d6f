import { FlatList, StyleSheet, useWindowDimensions } from 'react-native';
import type { Currency } from '../../gateway/contentRecords';
import { translate } from '../../texts/localization';
import { Button } from '../../ui/Button';
import { CircleCheckBox } from '../../ui/fields/CircleCheckBox';
import { sizes } from '../../ui/normalizeSize';
import { BottomSheet } from '../../ui/overlays/BottomSheet';
import { customColors } from '../../ui/styleUtils';

type ListProps = { currencies: readonly Currency[]; selectedCurrency: string };

type Props = ListProps & {
  isVisible: boolean;
  closeModal: () => void;
  /** Gets the code of a currency that isn't chosen yet */
  flightSearch: (code: string) => void;
};

/**
 * Lets the traveller pay in another currency. The search for it begins at once: a flight that is pressed while the sheet
 * leaves would otherwise be shown at a price of the old currency under the name of the new one.
 */
export function CurrencyModal({ isVisible, closeModal, flightSearch, ...list }: Props) {
  const choose = ({ code }: Currency) => {
    closeModal();
    if (code !== list.selectedCurrency) flightSearch(code);
  };
  return (
    <BottomSheet
      isVisible={isVisible}
      outDuration={100}
      closeModal={closeModal}
      headerText={translate('currency_modal_header')}
      footerText={translate('currency_modal_footer')}
    >
      <CurrencyModalContent {...list} pressedCurrency={choose} />
    </BottomSheet>
  );
}

type ContentProps = ListProps & { pressedCurrency: (currency: Currency) => void };

function CurrencyModalContent({ currencies, selectedCurrency, pressedCurrency }: ContentProps) {
  const { height } = useWindowDimensions();
  return (
    <FlatList
      data={currencies}
      keyExtractor={({ code }) => code}
      renderItem={({ item }) => (
        // A larger place to press; for screen readers there's the box alone
        <Button
          accessible={false}
          accessibilityRole={undefined}
          onPress={() => pressedCurrency(item)}
          style={styles.row}
        >
          <CircleCheckBox
            label={item.code}
            isChecked={item.code === selectedCurrency}
            onPress={() => pressedCurrency(item)}
          />
        </Button>
      )}
      style={{ maxHeight: height / 2.4 }}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    paddingVertical: sizes.ns_10,
    paddingHorizontal: sizes.ns_18,
    borderBottomWidth: 0.5,
    borderColor: customColors.placeholder,
  },
});
