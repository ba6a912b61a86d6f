import type { RefObject } from 'react';
import type { Camera } from '../../platform/BackCamera';
import type { appConstants } from '../../store/appConstants';
import type { Navigation } from '../../store/navigationRef';
import { CaptureScreen } from '../../ui/page/CaptureScreen';

type Scan = keyof typeof appConstants.CAMERA_ACTION_TYPES;

/** Takes the photo, and closes the screen */
type OnCapture = (
  camera: RefObject<Camera | null>,
  navigation: Navigation,
  nationality: string,
  scan: Scan,
  passengerIndex: number,
) => void;

export type CameraParams =
  | { actionType: Scan; nationality?: string; passengerIndex: number; onPress: OnCapture }
  /** Not of a travel document */
  | { actionType: ''; onPress: (camera: RefObject<Camera | null>, navigation: Navigation) => void };

/** Whoever opens it says what happens with the photo. */
export function CameraScreen({ navigation, route }: { navigation: Navigation; route: { params: CameraParams } }) {
  const { params } = route;
  const capture = (current: Camera) => {
    const camera = { current };
    if (params.actionType === '') params.onPress(camera, navigation);
    else params.onPress(camera, navigation, params.nationality ?? '', params.actionType, params.passengerIndex);
  };
  return <CaptureScreen flash="auto" onCapture={capture} onBack={() => navigation.goBack()} />;
}
