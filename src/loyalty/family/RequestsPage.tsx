import { ScrollView, StyleSheet, View } from 'react-native';
import type { RequestedRelationship } from '../../gateway/memberRecords';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { GradientButton } from '../../ui/GradientButton';
import { sizes } from '../../ui/normalizeSize';
import { customColors, flexHelper, whiteCard } from '../../ui/styleUtils';
import { ValueLine } from '../ValueLine';
import { getRelationshipStatusTranslate } from './relationships';

/** Invitations that the member has sent or received */
export function RequestsPage() {
  const requests = useSlices(({ loyalty }) => loyalty.requestedRelationshipList);
  return (
    <ScrollView bounces={false} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      {requests.map((request, index) => (
        <RequestCard key={index} request={request} />
      ))}
    </ScrollView>
  );
}

function RequestCard({ request }: { request: RequestedRelationship }) {
  const { membershipId, name, surname, sendDate, status, mainAccountId } = request;
  const { own } = useSlices(({ loyalty }) => ({ own: loyalty.memberData.membershipId }));
  const { lyEvaluateRelationship } = useActions();
  const compact = { isOval: true, fontSize: 10, paddingVertical: sizes.ns_6, paddingHorizontal: sizes.ns_18 };
  return (
    <View style={styles.card}>
      <ValueLine label={translate('rm_request_membershipId')} value={membershipId} />
      <ValueLine label={translate('rm_request_name')} value={name} />
      <ValueLine label={translate('rm_request_surname')} value={surname} />
      <ValueLine label={translate('rm_request_date_of_add')} value={sendDate} />
      <View style={styles.status}>
        <CustomText
          label={translate('rm_request_status')}
          fontSize={11}
          fontWeight="light"
          style={[flexHelper.flex, flexHelper.darkGreyText]}
        />
        <CustomText
          label={getRelationshipStatusTranslate(status)}
          fontSize={11}
          fontWeight="bold"
          style={flexHelper.errorRedText}
        />
      </View>
      {String(own) !== mainAccountId && (
        <View style={styles.answers}>
          <GradientButton
            {...compact}
            isWhiteBackground
            loyaltyGradient
            label={translate('rm_request_deny')}
            onPress={() => lyEvaluateRelationship(false, membershipId)}
          />
          <GradientButton
            {...compact}
            loyaltyGradient
            label={translate('rm_request_confirm')}
            textColor={customColors.white}
            onPress={() => lyEvaluateRelationship(true, membershipId)}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: sizes.ns_10, padding: sizes.ns_12 },
  card: { ...whiteCard(), gap: sizes.ns_8, padding: sizes.ns_14 },
  status: { flexDirection: 'row', alignItems: 'center' },
  answers: { flexDirection: 'row', justifyContent: 'flex-end', gap: sizes.ns_10 },
});
