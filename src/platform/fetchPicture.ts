/** Has a picture on the device before it's drawn. */
export async function fetchPicture(address: string): Promise<void> {
  // The app's first screen does without it
  const { Image } = await import('expo-image');
  await Image.prefetch(address);
}
