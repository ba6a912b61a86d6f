type Native = typeof import('./cameraPermission.native');

/** The browser asks by itself, once the camera starts. */
export const askForCamera: Native['askForCamera'] = async () => true;
export const isCameraAllowed: Native['isCameraAllowed'] = async () => true;
