import { plainFlow } from '../../app/plainFlow';

export const CheckinApisModal = plainFlow('header_check_in_apis');
