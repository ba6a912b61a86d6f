import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { translate } from '../../texts/localization';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';

type Props = { selectedCurrency: string; disable: boolean; showHideModal: (isOpen: true) => void };

/** In which currency prices are shown; a press opens the list of others. */
export const CurrencySelection = memo(function CurrencySelection({ selectedCurrency, disable, showHideModal }: Props) {
  return (
    <Button disabled={disable} onPress={() => showHideModal(true)} style={[styles.row, disable && styles.disabled]}>
      <CustomText label={`${translate('booking_select_departure_currency')} `} fontSize={11} fontWeight="light">
        <CustomText label={selectedCurrency} fontSize={11} fontWeight="bold" style={styles.code} />
      </CustomText>
      <Picture name="ic_down_arrow" size={sizes.ns_8} />
    </Button>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: sizes.ns_4 },
  disabled: { opacity: 0.5 },
  code: { textDecorationLine: 'underline' },
});
