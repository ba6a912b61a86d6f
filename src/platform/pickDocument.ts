import { getDocumentAsync } from 'expo-document-picker';

/** Lets the traveller choose a file; nothing when they think better of it. */
export async function pickDocument(type: string) {
  const { assets } = await getDocumentAsync({ type, base64: false });
  return assets?.[0];
}
