import type { Photo } from './BackCamera';
import { files } from './files';

/** Removes a photo from the app's cache, also one that's still being made: it goes as soon as it's there. */
export const discardPhoto = (photo: Promise<Photo | undefined>): Promise<void> =>
  photo.then((taken) => taken && files.remove(taken.uri)).catch(() => {});
