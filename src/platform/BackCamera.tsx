import { CameraView } from 'expo-camera';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { AppState, StyleSheet } from 'react-native';
import { askForCamera, isCameraAllowed } from './cameraPermission';
import { discardPhoto } from './discardPhoto';
import { pickPicture } from './pickPicture';

export type Photo = { uri: string; width: number; height: number };

/** Takes a photo; the quality goes from 0 to 1. Without a camera a picture takes its place, if the traveller has one. */
export type Camera = { takePhoto: (quality: number) => Promise<Photo | undefined> };

type Props = {
  ref: Ref<Camera>;
  flash: 'off' | 'auto';
  /** Photos can be taken from now on */
  onReady: () => void;
};

/** In milliseconds: no phone takes that long. */
const LIMIT = 10_000;

/** A camera that has hung itself up says nothing. It counts as failed, so that the traveller can try again. */
function photoInTime(photo: Promise<Photo>): Promise<Photo> {
  return new Promise((resolve, reject) => {
    const giveUp = () => {
      reject(new Error('The camera has given no photo'));
      discardPhoto(photo);
    };
    const timer = setTimeout(giveUp, LIMIT);
    photo.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

/** What the camera on the device's back sees. Without the traveller's permission there's nothing. */
export function BackCamera({ ref, flash, onReady }: Props) {
  const [isAllowed, setIsAllowed] = useState(false);
  useEffect(() => {
    askForCamera().then(setIsAllowed, () => {});
    // Whoever was led to the settings comes back to a camera
    const turn = AppState.addEventListener('change', async (state) => {
      if (state === 'active' && (await isCameraAllowed())) setIsAllowed(true);
    });
    return () => turn.remove();
  }, []);
  const view = useRef<CameraView>(null);
  const isMissing = useRef(false);
  const doWithout = () => {
    isMissing.current = true;
    onReady();
  };
  useImperativeHandle(ref, () => ({
    takePhoto: async (quality) => {
      if (isMissing.current) return pickPicture();
      if (!view.current) throw new Error('The camera is closed');
      return photoInTime(view.current.takePictureAsync({ quality }));
    },
  }));
  return (
    isAllowed && (
      <CameraView
        ref={view}
        facing="back"
        flash={flash}
        mute
        onCameraReady={onReady}
        onMountError={doWithout}
        style={StyleSheet.absoluteFill}
      />
    )
  );
}
