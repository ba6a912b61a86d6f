import type { RefObject } from 'react';
import { call, delay, race, type SagaGenerator } from 'typed-redux-saga';
import type { Camera, Photo } from '../../platform/BackCamera';
import { discardPhoto } from '../../platform/discardPhoto';
import type { Navigation } from '../../store/navigationRef';

type Capture = { cameraRef: RefObject<Camera | null>; navigation: Navigation };

/** The photo of a paper, from the camera's screen. Whoever leaves the screen before it's there wants none any more. */
export function* takePhoto({ cameraRef, navigation }: Capture, quality: number): SagaGenerator<Photo | undefined> {
  // A second press: the screen is closing
  if (!cameraRef.current || !navigation.isFocused()) return undefined;
  const shot = cameraRef.current.takePhoto(quality);
  const { photo } = yield* race({ photo: call(() => shot), left: call(untilLeft, navigation) });
  if (!photo) discardPhoto(shot);
  return photo;
}

function* untilLeft(navigation: Navigation) {
  while (navigation.isFocused()) yield* delay(100);
}
