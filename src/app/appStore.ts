import { createAppStore } from '../store/createAppStore';

/** Lives as long as the process, with all workflows listening, also where the app is started without a screen. */
export const appStore = createAppStore();
