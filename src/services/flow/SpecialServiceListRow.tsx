import { StyleSheet, View } from 'react-native';
import { appConstants } from '../../store/appConstants';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { GradientFace } from '../../ui/GradientFace';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { InlineLoading } from '../../ui/overlays/InlineLoading';
import { ArrowImage } from '../../ui/page/ArrowImage';
import { Picture } from '../../ui/pictures/Picture';
import type { PictureName } from '../../ui/pictures/pictures';
import { redrawOnChange } from '../../ui/redrawOnChange';
import { customColors } from '../../ui/styleUtils';
import { insuranceLinkWidth } from './InsuranceLink';
import type { SsrQuantityList } from './ssrSlice';
import { useSettled } from './useSettled';

type Props = { item: string; image: PictureName; label: string; quantityList: SsrQuantityList; isOpen: boolean };

/** A group of services in the hub, with how many of them the booking holds */
export const SpecialServiceListRow = redrawOnChange(function SpecialServiceListRow(props: Props) {
  const { item, image, label, quantityList, isOpen } = props;
  const { loading, settled } = useSettled(quantityList);
  const total = quantityList[item]?.totalQuantity ?? 0;
  const isInsurance = item === appConstants.SSR_GROUP_NAMES.INSU;
  return (
    <View style={styles.row}>
      {total > 0 && <Picture name="qvx_ic_checkin_check_green" size={sizes.ns_12} style={styles.check} />}
      <View style={styles.icon}>
        <Picture name={image} size={sizes.ns_22} />
      </View>
      <View style={styles.middle}>
        <CustomText label={label.toUpperCase()} fontWeight="bold" />
        {total > 0 && !loading && (
          <GradientFace style={styles.badge}>
            <View style={styles.badgeFace}>
              <CustomText
                label={`${translate('ssr_quantity_added')} x${total}`.toUpperCase()}
                fontSize={8}
                fontWeight="bold"
                style={{ color: customColors.mainBlue }}
              />
            </View>
          </GradientFace>
        )}
        {loading && !settled && (
          <View style={styles.loader}>
            <InlineLoading isVisible />
          </View>
        )}
      </View>
      {isInsurance ? (
        <View style={{ width: insuranceLinkWidth }} />
      ) : (
        <ArrowImage opposite isActive={isOpen} source="ic_dropdown_up" width={sizes.ns_9} height={sizes.ns_9} />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_3,
    minHeight: normalizeSize(54),
    paddingVertical: sizes.ns_10,
    paddingLeft: sizes.ns_5,
    paddingRight: sizes.ns_14,
  },
  check: { position: 'absolute', top: sizes.ns_4, left: sizes.ns_4 },
  icon: { width: normalizeSize(40), alignItems: 'center' },
  middle: { flex: 1, alignItems: 'flex-start', gap: sizes.ns_6 },
  badge: { borderRadius: 100, padding: 1 },
  badgeFace: {
    borderRadius: 100,
    paddingVertical: sizes.ns_2,
    paddingHorizontal: sizes.ns_8,
    backgroundColor: customColors.white,
  },
  loader: { height: sizes.ns_14, justifyContent: 'center', transform: [{ scale: 0.5 }], transformOrigin: 'left' },
});
