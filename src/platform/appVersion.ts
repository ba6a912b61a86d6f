import { expo } from '../../app.json';

/** As the stores and travellers call it */
export const versionName = expo.version;

/** As the airline's version service counts: the version and its build */
export const appVersion = `${versionName}.${expo.ios.buildNumber}`;
