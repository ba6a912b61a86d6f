import { delay } from 'typed-redux-saga';
import { switchOverlay } from '../store/switchOverlay';
import type { ModalType } from './appConstants';

/** Shows or hides a popup, and goes on once it has closed. The loader isn't switched by hand: `underLoader` holds it. */
export function* setModalVisibility(visible: boolean, type: Exclude<ModalType, 'MAIN'>) {
  yield* delay(0);
  return yield* switchOverlay(visible, type);
}
