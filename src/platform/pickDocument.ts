import { getDocumentAsync } from 'expo-document-picker';

/** Lets the traveller choose one of the device's files. Nothing where they don't. */
export async function pickDocument(): Promise<{ name: string; uri: string } | undefined> {
  const { assets } = await getDocumentAsync({ base64: false });
  return assets?.[0];
}
