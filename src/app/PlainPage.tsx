import { StyleSheet, View } from 'react-native';
import { CustomText } from '../ui/CustomText';
import { normalizeSize } from '../ui/normalizeSize';
import { customColors } from '../ui/styleUtils';
import { useKitFonts } from '../ui/useKitFonts';
import { UploadTrial } from './UploadTrial';

/** Stands where the app's first screen will be. */
export function PlainPage() {
  if (!useKitFonts()) return <View style={styles.page} />;
  return (
    <View style={styles.page}>
      <CustomText label="Quilvara" fontSize={24} fontWeight="bold" accessibilityRole="header" style={styles.name} />
      {__DEV__ && <UploadTrial />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeSize(24),
    padding: normalizeSize(12),
    backgroundColor: customColors.mainBlue,
  },
  name: { color: customColors.white },
});
