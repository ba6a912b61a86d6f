import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { MemberTabs } from '../MemberTabs';
import { InvitationPage } from './InvitationPage';
import { RelatedMembersPage } from './RelatedMembersPage';
import { RequestsPage } from './RequestsPage';

/** The member's family. Only its head invites, answers and removes. */
export function RelationshipManagementScreen({ navigation }: { navigation: Navigation }) {
  const { isFamilyHead, tab } = useSlices(({ loyalty }) => ({
    isFamilyHead: loyalty.isFamilyHead,
    tab: loyalty.isFamilyHead ? loyalty.familyAccountManagementSelectedTab : 'management',
  }));
  const { lySetFamilyAccountManagementSelectedTab } = useActions();
  return (
    <TitledScreen onBack={() => navigation.pop()} title={translate('rm_header_relationship_management')}>
      {isFamilyHead && (
        <MemberTabs
          tabs={[
            { label: translate('loyalty_family_management'), value: 'management' },
            { label: translate('loyalty_family_invite'), value: 'invite' },
            { label: translate('loyalty_family_requests'), value: 'requests' },
          ]}
          selected={tab}
          onSelect={lySetFamilyAccountManagementSelectedTab}
        />
      )}
      {tab === 'management' && <RelatedMembersPage />}
      {tab === 'invite' && <InvitationPage navigation={navigation} />}
      {tab === 'requests' && <RequestsPage />}
    </TitledScreen>
  );
}
