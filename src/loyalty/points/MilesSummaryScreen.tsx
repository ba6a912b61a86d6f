import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { today } from '../../ui/dateUtils';
import { GradientButton } from '../../ui/GradientButton';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { Accordion } from '../../ui/page/Accordion';
import { ArrowImage } from '../../ui/page/ArrowImage';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { customColors, flexHelper } from '../../ui/styleUtils';
import { ValueLine } from '../ValueLine';
import { TierProgress } from './TierProgress';

/** Where the member stands: the card, the points, and those that are about to go */
export function MilesSummaryScreen({ navigation }: { navigation: Navigation }) {
  const { response, expiring, signupDate } = useSlices(({ loyalty }) => ({
    response: loyalty.memberCardData.response,
    expiring: loyalty.memberCardData.milesToBeExpiredResponse ?? [],
    signupDate: loyalty.memberData.signupDate,
  }));
  const { lyGetMyPoints } = useActions();
  return (
    <TitledScreen onBack={() => navigation.goBack()} title={translate('header_miles_summary')}>
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <TierProgress />
        <Section isOpen title={translate('loyalty_miles_summary_your_total_points')}>
          <ValueLine label={translate('loyalty_miles_summary_total_award_points')} value={response?.awardMiles} />
          <ValueLine label={translate('loyalty_miles_summary_total_tier_points')} value={response?.tierPoints} />
          <ValueLine label={translate('loyalty_miles_summary_tier_level')} value={response?.tierLevel} />
          <View style={styles.more}>
            <GradientButton
              isOval
              loyaltyGradient
              label={translate('miles_summary_view_more')}
              fontSize={11}
              textColor={customColors.white}
              paddingVertical={sizes.ns_8}
              paddingHorizontal={sizes.ns_18}
              onPress={() => lyGetMyPoints(navigation, 'MyPoints')}
            />
          </View>
        </Section>
        <Section title={translate('loyalty_miles_summary_general_information')}>
          <ValueLine label={translate('loyalty_miles_summary_membership_start_date')} value={signupDate} />
          <ValueLine label={translate('loyalty_miles_summary_point_query_date')} value={today('DD.MM.YYYY')} />
        </Section>
        <Section title={translate('loyalty_miles_summary_expiration_date')}>
          <CustomText
            label={translate(
              expiring.length > 0
                ? 'loyalty_miles_summary_your_points_will_expire'
                : 'loyalty_miles_summary_dont_have_points_to_expire',
            )}
            fontSize={11}
            style={flexHelper.darkGreyText}
          />
          {expiring.map(({ expiryDate, miles }, index) => (
            <ValueLine key={index} label={expiryDate} value={miles?.toFixed(2)} />
          ))}
        </Section>
      </ScrollView>
    </TitledScreen>
  );
}

/** Unfolds by itself, whatever the others do */
const Section = ({ title, isOpen, children }: { title: string; isOpen?: boolean; children: ReactNode }) => (
  <Accordion
    data={[{ title, children }]}
    initialActiveIndex={isOpen ? 0 : undefined}
    renderHeader={(section, _index, _transition, isActive) => (
      <View style={styles.header}>
        <CustomText label={section.title} fontSize={9.5} fontWeight="bold" style={flexHelper.flex} />
        <ArrowImage source="ic_down_arrow" isActive={isActive} width={sizes.ns_9} height={sizes.ns_9} />
      </View>
    )}
    renderContent={(section) => <View style={styles.section}>{section.children}</View>}
  />
);

const styles = StyleSheet.create({
  content: { gap: sizes.ns_3, paddingBottom: normalizeSize(120) },
  header: { flexDirection: 'row', alignItems: 'center', gap: sizes.ns_10, padding: sizes.ns_14 },
  section: {
    gap: sizes.ns_10,
    marginHorizontal: sizes.ns_14,
    paddingVertical: sizes.ns_14,
    borderTopWidth: 1,
    borderColor: customColors.disabledColor,
  },
  more: { alignSelf: 'flex-end' },
});
