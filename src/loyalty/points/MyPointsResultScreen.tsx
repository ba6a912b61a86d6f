import { FlatList, StyleSheet } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { screenRoutes } from '../../store/screenRoutes';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { GradientFace } from '../../ui/GradientFace';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { FilterButton } from '../../ui/page/FilterButton';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, flexHelper } from '../../ui/styleUtils';
import { MemberTabs } from '../MemberTabs';
import { PointsListRow } from './PointsListRow';

/** The points that flights have brought, and those that were spent */
export function MyPointsResultScreen({ navigation }: { navigation: Navigation }) {
  const { tab, points } = useSlices(({ loyalty }) => ({
    tab: loyalty.loyaltyPointsSelectedTab,
    points: loyalty.loyaltyPointsSelectedTab === 'pointsEarned' ? loyalty.earnedPointsList : loyalty.spendPointsList,
  }));
  const { lySetLoyaltyPointsSelectedTab } = useActions();
  return (
    <TitledScreen
      onBack={() => navigation.pop()}
      title={translate('header_my_points_result_screen')}
      rightComponent={() => <FilterButton onPress={() => navigation.navigate(screenRoutes.MY_POINTS_FILTER_SCREEN)} />}
    >
      <MemberTabs
        tabs={[
          { label: translate('loyalty_my_points_result_points_earned'), value: 'pointsEarned' },
          { label: translate('loyalty_my_points_result_points_spent'), value: 'pointsSpent' },
        ]}
        selected={tab}
        onSelect={lySetLoyaltyPointsSelectedTab}
      />
      <Button onPress={() => navigation.navigate('MissingPointsScreen')} style={styles.missing}>
        <GradientFace blend="loyalty" style={styles.pill}>
          <Picture name="ic_search_icon" size={sizes.ns_14} color={customColors.white} />
          <CustomText
            label={translate('my_points_result_search_missing_points')}
            fontSize={10}
            fontWeight="bold"
            style={flexHelper.whiteText}
          />
        </GradientFace>
      </Button>
      <FlatList
        // Each list begins at its top
        key={tab}
        data={points}
        initialNumToRender={5}
        keyExtractor={(_, index) => String(index)}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.list}
        renderItem={({ item }) => <PointsListRow item={item} earnedPoints={tab === 'pointsEarned'} />}
      />
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  missing: { alignSelf: 'flex-end', margin: sizes.ns_12, borderRadius: 100 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_6,
    paddingVertical: sizes.ns_8,
    paddingHorizontal: sizes.ns_14,
    borderRadius: 100,
  },
  list: { gap: sizes.ns_10, paddingHorizontal: sizes.ns_12, paddingBottom: normalizeSize(260) },
});
