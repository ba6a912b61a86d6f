import type { Camera } from '../platform/BackCamera';
import { files } from '../platform/files';
import { gallery } from '../platform/gallery';
import { logFailure } from '../platform/logFailure';
import { scaledCopy } from '../platform/scaledCopy';
import type { Navigation } from '../store/navigationRef';
import { CaptureScreen } from '../ui/page/CaptureScreen';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from '../ui/styleUtils';

const frame = { width: 1.5 * SCREEN_WIDTH, height: 1.5 * SCREEN_HEIGHT };

const mayKeep = async () => (await gallery.permission()).granted || (await gallery.request()).granted;

/** Keeps a photo among the device's own, and a smaller copy beside it. The app itself keeps neither. */
async function keepPhoto(camera: Camera): Promise<void> {
  const taken: string[] = [];
  try {
    const photo = await camera.takePhoto(1);
    if (!photo) return;
    taken.push(photo.uri);
    if (!(await mayKeep())) return;
    await gallery.save(photo.uri);
    const copy = await scaledCopy(photo, frame);
    taken.push(copy.uri);
    await gallery.save(copy.uri);
  } catch (failure) {
    logFailure(failure);
  } finally {
    await Promise.allSettled(taken.map(files.remove));
  }
}

/** Takes photos for the device's own collection. No screen leads here yet, and it's meant to stay. */
export const PhotoCaptureScreen = ({ navigation }: { navigation: Navigation }) => (
  <CaptureScreen flash="off" onCapture={keepPhoto} onBack={() => navigation.goBack()} />
);
