import { expo } from '../../app.json';

/** As the airline's version service counts: the version and its build */
export const appVersion = `${expo.version}.${expo.ios.buildNumber}`;
