import { delay } from 'typed-redux-saga';
import type { ModalType } from '../store/appConstants';
import { switchOverlay } from '../store/switchOverlay';

/** Shows or hides a popup, and goes on once it has closed. The loader isn't switched by hand: `underLoader` holds it. */
export function* setModalVisibility(visible: boolean, type: Exclude<ModalType, 'MAIN'>) {
  yield* delay(0);
  return yield* switchOverlay(visible, type);
}
