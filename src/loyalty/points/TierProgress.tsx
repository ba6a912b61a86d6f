import { StyleSheet, View } from 'react-native';
import { useSlices } from '../../store/useStore';
import { currentLanguage, translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import { flexHelper, whiteCard } from '../../ui/styleUtils';
import { LoyaltyCard } from '../card/LoyaltyCard';
import { ProgressBar } from './ProgressBar';

/** The member's card, and what is still missing for the next one */
export function TierProgress() {
  const { memberData, tier } = useSlices(({ loyalty }) => ({
    memberData: loyalty.memberData,
    tier: loyalty.memberCardData.memberTierDetails,
  }));
  const title = [
    translate('loyalty_miles_summary_you_have'),
    tier?.currentTierName ?? memberData.tierMile?.name,
    translate('loyalty_miles_summary_card'),
  ].join(' ');
  const heading = (
    <CustomText label={title} fontSize={14} fontWeight="bold" accessibilityRole="header" style={styles.title} />
  );
  if (!tier?.nextTierName)
    return (
      <View style={styles.top}>
        <LoyaltyCard memberData={memberData} ratio={0.75} />
        {heading}
      </View>
    );

  const { currentTierCode, nextTierName, points, pointsForUpgrade } = tier;
  const upgrade = `${nextTierName} ${translate('loyalty_miles_summary_upgrade_transactions')}`;
  const isWhite = currentTierCode === 'WHT';
  return (
    <View style={styles.top}>
      {heading}
      <View style={styles.box}>
        <View style={styles.cards}>
          <Picture name={isWhite ? 'qvx_card_white_with_border' : 'qvx_card_silver'} style={styles.card} />
          <Picture name="qvx_ic_right_arrow_card" size={sizes.ns_18} />
          <Picture name={isWhite ? 'qvx_card_silver' : 'qvx_card_gold'} style={styles.card} />
        </View>
        <CustomText label={upgrade} fontWeight="bold" style={[flexHelper.loyaltyColouredText, flexHelper.centerText]} />
        <ProgressBar label={upgrade} share={points / (points + pointsForUpgrade) || 0} />
        <View accessible accessibilityLanguage={currentLanguage()} style={styles.missing}>
          <CustomText
            label={`${pointsForUpgrade ?? ''} `}
            fontSize={18}
            fontWeight="bold"
            style={flexHelper.loyaltyColouredText}
          />
          <CustomText
            label={translate('loyalty_miles_summary_points_needed')}
            fontSize={10}
            style={[flexHelper.darkGreyText, flexHelper.centerText]}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  top: { alignItems: 'center', gap: sizes.ns_18, padding: sizes.ns_12, paddingTop: sizes.ns_18 },
  title: { textAlign: 'center' },
  box: { ...whiteCard(3), alignSelf: 'stretch', alignItems: 'center', gap: sizes.ns_14, padding: sizes.ns_14 },
  cards: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_10 },
  // Where both don't fit on a line, the text has one to itself
  missing: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', alignItems: 'baseline' },
  card: { flex: 1, height: normalizeSize(70) },
});
