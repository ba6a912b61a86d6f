import { getDocumentAsync } from 'expo-document-picker';
import { Image } from 'react-native';
import type { Photo } from './BackCamera';

/** Lets the traveller choose one of the device's pictures. Nothing where they don't. */
export async function pickPicture(): Promise<Photo | undefined> {
  const { assets } = await getDocumentAsync({ type: 'image/*', base64: false });
  const uri = assets?.[0]?.uri;
  if (!uri) return undefined;
  return new Promise((resolve, reject) => {
    Image.getSize(uri, (width, height) => resolve({ uri, width, height }), reject);
  });
}
