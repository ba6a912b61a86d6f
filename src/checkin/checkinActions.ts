import type { Navigation } from '../app/navigationRef';

export type CheckinPayloads = {
  CI_CALL_CHECKIN: { navigation: Pick<Navigation, 'navigate'> };
  CI_PERFORM_CHECKIN: Navigation;
  CI_BOARDING_PASS_OPERATIONS: undefined;
  CI_RESET: undefined;
};
