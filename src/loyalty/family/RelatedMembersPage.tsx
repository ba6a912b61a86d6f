import { ScrollView, StyleSheet, View } from 'react-native';
import type { RelatedMember } from '../../gateway/memberRecords';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { GradientButton } from '../../ui/GradientButton';
import { GradientFace } from '../../ui/GradientFace';
import { sizes } from '../../ui/normalizeSize';
import { flexHelper, whiteCard } from '../../ui/styleUtils';
import { ValueLine } from '../ValueLine';

/** Who belongs to the family */
export function RelatedMembersPage() {
  const { members } = useSlices(({ loyalty }) => ({ members: loyalty.relatedMembers }));
  // They couldn't be read: nobody knows whether there are any
  if (!members) return null;
  if (members.length === 0)
    return (
      <View style={flexHelper.centering}>
        <CustomText label={translate('rm_dont_have_related_members')} style={styles.empty} />
      </View>
    );
  return (
    <ScrollView bounces={false} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      {members.map((member) => (
        <MemberCard key={member.memberRelationshipId} member={member} />
      ))}
    </ScrollView>
  );
}

function MemberCard({ member }: { member: RelatedMember }) {
  const { title, name, surname, relationName = '', membershipId, totalMiles, startDate, memberRelationshipId } = member;
  const { isFamilyHead } = useSlices(({ loyalty }) => ({ isFamilyHead: loyalty.isFamilyHead }));
  const { lyRemoveRelationship } = useActions();
  return (
    <View style={styles.card}>
      <GradientFace blend="loyalty" style={styles.band}>
        <View style={flexHelper.flex}>
          <CustomText label={translate(title ?? '') || title} fontSize={9} style={flexHelper.whiteText} />
          <CustomText
            label={[name, surname].filter(Boolean).join(' ')}
            fontWeight="bold"
            style={flexHelper.whiteText}
          />
        </View>
        <View style={styles.relation}>
          <CustomText label={translate(relationName) || relationName} fontSize={9} style={flexHelper.whiteText} />
          <CustomText label={membershipId} fontWeight="bold" style={flexHelper.whiteText} />
        </View>
      </GradientFace>
      <View style={styles.lines}>
        <ValueLine label={translate('rm_total_points')} value={totalMiles} />
        <ValueLine label={translate('rm_relationship_start_date')} value={startDate} />
        {isFamilyHead && (
          <View style={styles.remove}>
            <GradientButton
              isOval
              isWhiteBackground
              loyaltyGradient
              fontSize={10}
              label={translate('rm_remove')}
              paddingVertical={sizes.ns_6}
              paddingHorizontal={sizes.ns_18}
              onPress={() => lyRemoveRelationship(memberRelationshipId)}
            />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { ...flexHelper.darkGreyText, ...flexHelper.centerText, marginHorizontal: sizes.ns_20 },
  content: { gap: sizes.ns_10, padding: sizes.ns_12 },
  card: whiteCard(),
  band: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: sizes.ns_10,
    padding: sizes.ns_14,
    borderTopLeftRadius: 6,
    borderTopRightRadius: 6,
  },
  relation: { alignItems: 'flex-end' },
  lines: { gap: sizes.ns_8, padding: sizes.ns_14 },
  remove: { alignSelf: 'flex-end' },
});
