import type { AppAction } from '../../store/appAction';

export function* captureMrz(_: AppAction<'CI_CAPTURE_MRZ'>) {}

/** Forgets what was scanned, and the open form. */
export function* resetMrzScan(_: Pick<AppAction<'CI_RESET_MRZ_SCAN_DATA'>, 'payload'>) {}
