import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { appConstants } from '../../store/appConstants';
import type { Navigation } from '../../store/navigationRef';
import { screenRoutes } from '../../store/screenRoutes';
import { useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { InlineLoading } from '../../ui/overlays/InlineLoading';
import { Picture } from '../../ui/pictures/Picture';
import { PillButton } from './PillButton';
import { useSettled } from './useSettled';

/** The room that the hub's row leaves it */
export const insuranceLinkWidth = normalizeSize(88);

/** To the insurances, at the right end of their row in the hub */
export function InsuranceLink() {
  const navigation = useNavigation<Navigation>();
  const { quantityList } = useSlices(({ ssr }) => ({ quantityList: ssr.quantityList }));
  const { settled } = useSettled(quantityList);
  const isInsured = (quantityList[appConstants.SSR_GROUP_NAMES.INSU]?.totalQuantity ?? 0) > 0;
  const verb = translate(isInsured ? 'ssr_collapsible_modify' : 'ssr_collapsible_add');
  return (
    <View style={styles.place}>
      {settled ? (
        <>
          <PillButton
            kind={isInsured ? 'clear' : 'add'}
            label={verb}
            accessibilityLabel={`${verb}, ${translate('header_insu_ssr')}`}
            onPress={() => navigation.navigate(screenRoutes.INSURANCE_SCREEN)}
          />
          <Picture name="qvx_arrow_right" size={sizes.ns_10} />
        </>
      ) : (
        <InlineLoading isVisible />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: sizes.ns_14,
    width: insuranceLinkWidth,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: sizes.ns_4,
  },
});
