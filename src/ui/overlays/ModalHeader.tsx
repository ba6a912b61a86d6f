import { StyleSheet, View } from 'react-native';
import { currentLanguage, translate } from '../../texts/localization';
import { Button } from '../Button';
import { CustomText } from '../CustomText';
import { normalizeSize, type SizeSet, sizes as screenSizes } from '../normalizeSize';
import { Picture } from '../pictures/Picture';
import { customColors, customShadowStyle } from '../styleUtils';

type Props = { headerText: string; onPress: () => void; sizes?: SizeSet };

/** The title bar of a sheet. Its close button lies over all of it. */
export function ModalHeader({ headerText, onPress, sizes = screenSizes }: Props) {
  return (
    <View style={[customShadowStyle(2, customColors.white), { height: normalizeSize(50), zIndex: 5 }]}>
      <View
        accessible
        accessibilityRole="header"
        accessibilityLanguage={currentLanguage()}
        style={[StyleSheet.absoluteFill, styles.title, { paddingLeft: sizes.ns_18, paddingRight: 2 * sizes.ns_18 }]}
      >
        <CustomText label={headerText} fontWeight="bold" />
      </View>
      <Button
        onPress={() => onPress()}
        accessibilityLabel={translate('spoken_close')}
        style={[StyleSheet.absoluteFill, styles.close, { paddingHorizontal: sizes.ns_18 }]}
      >
        <Picture name="qvx_ic_cancel_yellow" size={sizes.ns_16} />
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  // As large as the button: screen readers go by the place, and would say "close" before what it closes
  title: { justifyContent: 'center' },
  close: { alignItems: 'flex-end', justifyContent: 'center', outlineOffset: -2 },
});
