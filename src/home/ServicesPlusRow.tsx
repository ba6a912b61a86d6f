import { StyleSheet, View } from 'react-native';
import { type CatalogueType, decideImage, decideLabel } from '../services/flow/servicesCatalogue';
import { Button } from '../ui/Button';
import { CustomText } from '../ui/CustomText';
import { normalizeSize, sizes } from '../ui/normalizeSize';
import { Picture } from '../ui/pictures/Picture';
import { customColors, customShadowStyle, flexHelper } from '../ui/styleUtils';

export const ServicesPlusRow = ({ type, onPress }: { type: CatalogueType; onPress: () => void }) => (
  <Button onPress={() => onPress()} style={styles.row}>
    <View style={styles.picture}>
      <Picture name={decideImage(type)} size={sizes.ns_22} />
    </View>
    <CustomText label={decideLabel(type)} fontWeight="bold" style={flexHelper.flex} />
    <Picture name="qvx_arrow_right" size={sizes.ns_10} />
  </Button>
);

const styles = StyleSheet.create({
  picture: { width: normalizeSize(40), height: normalizeSize(40), alignItems: 'center', justifyContent: 'center' },
  row: {
    ...customShadowStyle(2, customColors.white),
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_8,
    paddingVertical: sizes.ns_6,
    paddingLeft: sizes.ns_6,
    paddingRight: sizes.ns_14,
    borderRadius: 4,
  },
});
