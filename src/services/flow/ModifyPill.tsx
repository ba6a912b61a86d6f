import { StyleSheet } from 'react-native';
import { translate } from '../../texts/localization';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, customShadowStyle } from '../../ui/styleUtils';

type Props = { onPress: () => void; withArrow?: boolean; accessibilityLabel?: string };

/** Where something is added already */
export const ModifyPill = ({ withArrow, ...press }: Props) => (
  <Button {...press} style={styles.pill}>
    <CustomText label={translate('ssr_collapsible_modify')} fontSize={10} fontWeight="bold" />
    {withArrow && <Picture name="qvx_arrow_right" size={sizes.ns_10} />}
  </Button>
);

const styles = StyleSheet.create({
  pill: {
    ...customShadowStyle(2, customColors.white),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: sizes.ns_4,
    minWidth: normalizeSize(62),
    minHeight: normalizeSize(24),
    paddingHorizontal: sizes.ns_12,
    borderRadius: 100,
    borderWidth: 1,
    borderColor: customColors.disabledColor,
  },
});
