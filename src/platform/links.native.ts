import { Linking, Platform } from 'react-native';
import { keyValues } from './keyValues';

/** Lies on the device only while the app starts itself afresh. */
const FOLLOWED = 'openingLinkIsFollowed';

let isFollowed = false;

/** The link that has opened the app. After a restart in another language, the system names it once more. */
async function openingLink(): Promise<string | null | undefined> {
  // Android may open the app anew while its script still runs, and then names another one
  if (Platform.OS === 'android') isFollowed = false;
  if (await keyValues.get(FOLLOWED)) {
    isFollowed = true;
    await keyValues.remove([FOLLOWED]);
  }
  return isFollowed ? null : Linking.getInitialURL();
}

export const links = {
  /** Hands over the link that has opened the app, if any, and each that comes later. Gives what ends it. */
  listen(onLink: (address: string) => void): () => void {
    let hasNewer = false;
    openingLink().then(
      (address) => address && !hasNewer && onLink(address),
      () => {},
    );
    const later = Linking.addEventListener('url', ({ url }) => {
      hasNewer = true;
      onLink(url);
    });
    return () => later.remove();
  },

  /** The link that has opened the app has led where it should. */
  followed(): void {
    isFollowed = true;
  },

  /** Before the app starts itself afresh. It does so even if the device keeps nothing. */
  remember: async (): Promise<void> => {
    if (isFollowed) await keyValues.set(FOLLOWED, 'true').catch(() => {});
  },
};
