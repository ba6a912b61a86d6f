import type { AppAction } from '../../store/appAction';

export function* getApisInfo(_: Pick<AppAction<'CI_GET_CHECKIN_APIS'>, 'payload'>) {}

export function* callApisWatcher() {}
