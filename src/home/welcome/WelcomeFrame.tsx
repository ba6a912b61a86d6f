import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isNotchedIphone } from '../../platform/device';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import { customColors } from '../../ui/styleUtils';

/** The blue ground with the airline's name, on which a new traveller is received */
export const WelcomeFrame = ({ children }: { children: ReactNode }) => (
  <View style={styles.screen}>
    <Picture name="qvx_ic_background" style={StyleSheet.absoluteFill} />
    <Picture name="qvx_logo_quilvara" color={customColors.white} style={styles.logo} label="Quilvara" />
    {children}
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: customColors.mainBlue, overflow: 'hidden' },
  logo: {
    alignSelf: 'center',
    width: normalizeSize(200),
    height: sizes.ns_20,
    marginTop: normalizeSize(isNotchedIphone ? 44 : 28),
  },
});
