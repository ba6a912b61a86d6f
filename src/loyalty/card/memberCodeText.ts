import { translate } from '../../texts/localization';
import type { LoyaltyState } from '../loyaltySlice';

/** Who the member is, as the airline's machines read it from the card */
export function memberCodeText(member: LoyaltyState['memberData']): string {
  const { givenName, middleName, surname, membershipId, status, tierMile } = member;
  return [
    [givenName, middleName, surname].filter(Boolean).join(' '),
    `${translate('qr_code_membership_id')} ${membershipId}`,
    `${translate('qr_code_membership_status')} ${status ?? ''}`,
    `${translate('qr_code_membership_card_expire_date')} ${tierMile?.expireDate ?? ''}`,
  ].join(', ');
}
