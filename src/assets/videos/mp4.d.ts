/**
 * Types an imported `.mp4` as a source that `expo-video` plays.
 */
declare module '*.mp4' {
  const video: import('expo-video').VideoSource;
  export default video;
}
