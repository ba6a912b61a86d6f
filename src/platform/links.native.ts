import { Linking } from 'react-native';
import { keyValues } from './keyValues';

/** Lies on the device only while the app starts itself afresh. */
const FOLLOWED = 'openingLinkIsFollowed';

let isFollowed = false;

/** The link that has opened the app. After a restart in another language, the system names it once more. */
async function openingLink(): Promise<string | null | undefined> {
  if (await keyValues.get(FOLLOWED)) {
    isFollowed = true;
    await keyValues.remove([FOLLOWED]);
  }
  return isFollowed ? null : Linking.getInitialURL();
}

export const links = {
  /** Hands over the link that has opened the app, if any, and each that comes later. Gives what ends it. */
  listen(onLink: (address: string) => void): () => void {
    openingLink().then(
      (address) => address && onLink(address),
      () => {},
    );
    const later = Linking.addEventListener('url', ({ url }) => onLink(url));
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
