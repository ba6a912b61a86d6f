import { StyleSheet } from 'react-native';
import { CustomText } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { customColors } from '../../ui/styleUtils';

/** In the place of what a flight doesn't offer */
export const NoOffer = ({ text }: { text: string }) => (
  <CustomText label={text} fontSize={14} fontWeight="light" style={styles.text} />
);

const styles = StyleSheet.create({
  text: {
    marginTop: normalizeSize(60),
    marginHorizontal: sizes.ns_30,
    textAlign: 'center',
    color: customColors.darkGrey,
  },
});
