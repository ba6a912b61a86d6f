import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import { normalizeSize } from '../ui/normalizeSize';
import { SCREEN_WIDTH } from '../ui/styleUtils';

/** A message's own picture, whole. One that doesn't load leaves its place empty. */
export const NotificationPicture = ({ address, title }: { address: string; title: string }) => (
  <Image source={address} accessibilityLabel={title} contentFit="contain" transition={200} style={styles.picture} />
);

const styles = StyleSheet.create({
  picture: {
    alignSelf: 'center',
    width: SCREEN_WIDTH - normalizeSize(30),
    maxWidth: '100%',
    height: SCREEN_WIDTH - normalizeSize(150),
    borderRadius: 4,
  },
});
