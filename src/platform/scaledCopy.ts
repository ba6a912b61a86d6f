import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import type { Photo } from './BackCamera';

/** A copy of the photo as a JPEG that fits into the given frame. A smaller photo isn't enlarged. The quality goes to 1. */
export async function scaledCopy({ uri, width, height }: Photo, frame: { width: number; height: number }, quality = 1) {
  const scale = Math.min(1, frame.width / width, frame.height / height);
  const copy = ImageManipulator.manipulate(uri).resize({ width: Math.round(width * scale) });
  return (await copy.renderAsync()).saveAsync({ format: SaveFormat.JPEG, compress: quality });
}
