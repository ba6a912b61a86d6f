import type { Navigation } from '../app/navigationRef';
import type { Camera } from '../platform/BackCamera';
import { gallery } from '../platform/gallery';
import { scaledCopy } from '../platform/scaledCopy';
import { CaptureScreen } from '../ui/page/CaptureScreen';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from '../ui/styleUtils';

const frame = { width: 1.5 * SCREEN_WIDTH, height: 1.5 * SCREEN_HEIGHT };

const mayKeep = async () => (await gallery.permission()).granted || (await gallery.request()).granted;

/** Keeps a photo among the device's own, and a smaller copy beside it. Where that fails, nothing is kept. */
async function keepPhoto(camera: Camera): Promise<void> {
  try {
    const photo = await camera.takePhoto(1);
    if (!(await mayKeep())) return;
    await gallery.save(photo.uri);
    await gallery.save((await scaledCopy(photo, frame)).uri);
  } catch {}
}

/** Takes photos for the device's own collection. */
export const PhotoCaptureScreen = ({ navigation }: { navigation: Navigation }) => (
  <CaptureScreen flash="off" onCapture={keepPhoto} onBack={() => navigation.goBack()} />
);
