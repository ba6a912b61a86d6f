import { ScrollView, StyleSheet, View } from 'react-native';
import type { MemberData } from '../../gateway/memberRecords';
import type { Navigation } from '../../store/navigationRef';
import { screenRoutes } from '../../store/screenRoutes';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, flexHelper, whiteCard } from '../../ui/styleUtils';
import { LoyaltyCard } from './LoyaltyCard';
import type { MemberRoutes } from './LoyaltyMemberNavigator';
import { LoyaltyMenuCard } from './LoyaltyMenuCard';

/** The member's home: the card, the miles, and the way to everything else */
export function MemberScreen({ navigation }: { navigation: Navigation }) {
  const memberData = useSlices(({ loyalty }) => loyalty.memberData);
  const { lyGetReservationList, lyLoadFamilyManagement, lyMemberCardData } = useActions();
  const open = (route: keyof MemberRoutes) => () => navigation.navigate(route);
  return (
    <TitledScreen onBack={() => navigation.goBack()} title={translate('header_loyalty_member')}>
      <View style={flexHelper.flex}>
        <Picture name="qvx_loyalty_member_bg" style={StyleSheet.absoluteFill} />
        <ScrollView bounces={false} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          <LoyaltyCard memberData={memberData} />
          <Miles awardMiles={memberData.awardMiles} />
          <Button onPress={open(screenRoutes.DIGITAL_CARD_SCREEN)} style={styles.pill}>
            <CustomText
              label={translate('loyalty_member_digital_card')}
              fontSize={10}
              fontWeight="bold"
              style={flexHelper.loyaltyColouredText}
            />
          </Button>
          <LoyaltyMenuCard
            icon="qvx_loyalty_my_tickets"
            label={translate('loyalty_member_my_tickets')}
            subLabel={translate('loyalty_member_my_tickets_sub_label')}
            onPress={() => lyGetReservationList(navigation, 'MemberScreen')}
          />
          <LoyaltyMenuCard
            icon="qvx_loyalty_my_information"
            label={translate('loyalty_member_personal_information')}
            subLabel={translate('loyalty_member_personal_information_sub_label')}
            onPress={open(screenRoutes.MY_INFORMATION_SCREEN)}
          />
          <LoyaltyMenuCard
            icon="qvx_loyalty_my_points"
            label={translate('loyalty_member_my_points')}
            subLabel={translate('loyalty_member_my_points_sub_label')}
            onPress={() => lyMemberCardData(navigation)}
          />
          <LoyaltyMenuCard
            icon="qvx_loyalty_missing_points"
            label={translate('loyalty_member_missing_points')}
            subLabel={translate('loyalty_member_missing_points_sub_label')}
            onPress={open('MissingPointsScreen')}
          />
          <LoyaltyMenuCard
            icon="qvx_ic_family"
            label={translate('loyalty_member_family_management')}
            subLabel={translate('loyalty_member_family_management_sub_label')}
            onPress={() => lyLoadFamilyManagement(navigation, 'MemberScreen')}
          />
        </ScrollView>
      </View>
    </TitledScreen>
  );
}

const Miles = ({ awardMiles }: Pick<Partial<MemberData>, 'awardMiles'>) =>
  awardMiles && awardMiles !== '0' ? (
    <CustomText
      label={typeof awardMiles === 'number' ? Math.trunc(awardMiles) : awardMiles}
      fontSize={18}
      fontWeight="bold"
      style={styles.miles}
    >
      <CustomText label={` ${translate('loyalty_member_miles')}`} fontSize={14} style={flexHelper.whiteText} />
    </CustomText>
  ) : null;

const styles = StyleSheet.create({
  content: { gap: sizes.ns_6, padding: sizes.ns_12 },
  miles: { color: customColors.white, textAlign: 'center', marginTop: sizes.ns_6 },
  pill: {
    ...whiteCard(4),
    alignSelf: 'center',
    minWidth: normalizeSize(120),
    alignItems: 'center',
    paddingVertical: sizes.ns_8,
    paddingHorizontal: sizes.ns_18,
    marginTop: sizes.ns_4,
    marginBottom: sizes.ns_12,
    borderRadius: 100,
  },
});
