/** @vitest-environment happy-dom */
import { act, createRef, useEffect, useImperativeHandle } from 'react';
import { expect, test, vi } from 'vitest';
import { mountForTest } from '../ui/mountForTest';
import { BackCamera, type Camera, type Photo } from './BackCamera';
import { files } from './files';

const device = vi.hoisted(() => ({ shots: [] as PromiseWithResolvers<unknown>[], isAllowed: true }));
vi.mock('./files');
vi.mock('./cameraPermission', () => {
  const isAllowed = async () => device.isAllowed;
  return { askForCamera: isAllowed, isCameraAllowed: isAllowed };
});
vi.mock('expo-camera', () => ({
  CameraView: ({ ref, onCameraReady }: { ref: React.Ref<object>; onCameraReady: () => void }) => {
    const takePictureAsync = () => {
      const shot = Promise.withResolvers();
      device.shots.push(shot);
      return shot.promise;
    };
    useImperativeHandle(ref, () => ({ takePictureAsync }));
    useEffect(onCameraReady);
    return null;
  },
}));

test('a camera that has hung itself up fails, and its photo goes when it comes after all', async () => {
  vi.mocked(files.remove).mockResolvedValue();
  const camera = createRef<Camera>();
  await act(async () => void mountForTest(<BackCamera ref={camera} flash="off" onReady={() => {}} />));
  vi.useFakeTimers();
  const photo: Photo = { uri: 'photo.jpg', width: 4000, height: 3000 };
  const take = () => camera.current?.takePhoto(1).catch(({ message }) => message);

  const hung = take();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(await hung).toBe('The camera has given no photo');
  const next = take();
  device.shots[1].resolve(photo);
  expect(await next).toBe(photo);
  expect(files.remove).not.toHaveBeenCalled();
  device.shots[0].resolve({ ...photo, uri: 'late.jpg' });
  await vi.advanceTimersByTimeAsync(0);
  expect(vi.mocked(files.remove).mock.calls).toEqual([['late.jpg']]);
});

test('whoever allows the camera in the settings finds it when they come back', async () => {
  device.isAllowed = false;
  const onReady = vi.fn();
  await act(async () => void mountForTest(<BackCamera ref={null} flash="off" onReady={onReady} />));
  expect(onReady).not.toHaveBeenCalled();
  device.isAllowed = true;
  await act(async () => document.dispatchEvent(new Event('visibilitychange')));
  expect(onReady).toHaveBeenCalled();
});
