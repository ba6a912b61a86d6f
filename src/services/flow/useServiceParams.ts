import { useRoute } from '@react-navigation/native';
import type { SsrActionType } from './ssrActions';

/** What a screen of services is told when it opens. `navPrefix`: by the hub, not as a step of the flow */
export type ServiceScreenParams = { actionType?: SsrActionType; navPrefix?: boolean };

export const useServiceParams = (): ServiceScreenParams => (useRoute().params ?? {}) as ServiceScreenParams;
