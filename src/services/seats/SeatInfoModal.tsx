import { ScrollView, StyleSheet, View } from 'react-native';
import { scrollByKey } from '../../platform/scrollByKey';
import { useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { sizes } from '../../ui/normalizeSize';
import { BottomSheet } from '../../ui/overlays/BottomSheet';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, flexHelper } from '../../ui/styleUtils';
import { PlainPrice } from '../flow/PassengerSheet';
import { decideSeatColor } from './decideSeatColor';
import type { SeatLegendItem } from './seatMap';

/** What the colours of the map mean, and what such a seat costs */
export function SeatInfoModal({ visible, closeModal }: { visible: boolean; closeModal: () => void }) {
  const { infoModalSeats } = useSlices(({ seatmap }) => ({ infoModalSeats: seatmap.infoModalSeats }));
  return (
    <BottomSheet
      isVisible={visible}
      closeModal={closeModal}
      headerText={translate('seat_info')}
      footerText={translate('seat_info_footer_text')}
    >
      <ScrollView
        {...scrollByKey}
        bounces={false}
        style={styles.list}
        contentContainerStyle={{ paddingHorizontal: sizes.ns_18 }}
      >
        {infoModalSeats.map((seat, index) => (
          <SeatInfoModalRow key={seat.sellCode} {...seat} isLast={index === infoModalSeats.length - 1} />
        ))}
      </ScrollView>
    </BottomSheet>
  );
}

function SeatInfoModalRow({ title, sellCode, price, isLast }: SeatLegendItem & { isLast: boolean }) {
  const isOurs = sellCode === 'XXSELECTEDXX' || sellCode === 'XXEXPECTEDXX';
  return (
    <View style={[styles.row, isLast && { borderBottomWidth: 0 }]}>
      <Picture
        name={isOurs ? 'qvx_ic_seat_selected' : 'qvx_ic_seat'}
        size={sizes.ns_22}
        color={decideSeatColor(sellCode)}
        style={{ opacity: sellCode === 'XXEXPECTEDXX' ? 0.5 : 1 }}
      />
      <CustomText label={(title || sellCode).toUpperCase()} fontWeight="bold" style={flexHelper.flex} />
      <PlainPrice price={price} size={13} />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { backgroundColor: customColors.white },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_12,
    paddingVertical: sizes.ns_6,
    borderBottomWidth: 1,
    borderBottomColor: customColors.disabledColor,
  },
});
