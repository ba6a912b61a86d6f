import { FlatList, StyleSheet, View } from 'react-native';
import type { Navigation } from '../../store/navigationRef';
import { screenRoutes } from '../../store/screenRoutes';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { GradientButton } from '../../ui/GradientButton';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { FilterButton } from '../../ui/page/FilterButton';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { customColors, flexHelper } from '../../ui/styleUtils';
import { MemberTabs } from '../MemberTabs';
import type { ReservationListItem } from './reservationList';
import { SimpleFlightCard } from './SimpleFlightCard';

/** The member's trips, those to come and those that are over */
export function MyTicketsResultScreen({ navigation }: { navigation: Navigation }) {
  const { isUpcoming, tickets } = useSlices(({ loyalty }) => {
    const isUpcoming = loyalty.myTicketsResultType === 'upcomingFlights';
    return { isUpcoming, tickets: isUpcoming ? loyalty.myTicketsUpcomingFlights : loyalty.myTicketsPastFlights };
  });
  const { lyMyTicketsToMbkCheckin, lySwitchMyTicketsResultType } = useActions();
  const openBooking = (item: ReservationListItem) => lyMyTicketsToMbkCheckin('manageBooking', item, navigation);
  return (
    <TitledScreen
      onBack={() => navigation.pop()}
      title={translate('header_loyalty_my_tickets')}
      rightComponent={() => <FilterButton onPress={() => navigation.navigate(screenRoutes.MY_TICKETS_FILTER_SCREEN)} />}
    >
      <MemberTabs
        tabs={[
          { label: translate('loyalty_my_tickets_switch_upcoming_flights'), value: 'upcomingFlights' },
          { label: translate('loyalty_my_tickets_switch_past_flights'), value: 'pastFlights' },
        ]}
        selected={isUpcoming ? 'upcomingFlights' : 'pastFlights'}
        onSelect={lySwitchMyTicketsResultType}
      />
      {tickets.length > 0 ? (
        <FlatList
          // Each list begins at its top
          key={String(isUpcoming)}
          data={tickets}
          initialNumToRender={9}
          keyExtractor={({ bookingId, depDateTime }, index) => `${bookingId[0] ?? index} ${depDateTime}`}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.list}
          ListHeaderComponent={
            <CustomText
              label={translate(
                isUpcoming ? 'loyalty_my_tickets_your_upcoming_flights' : 'loyalty_my_tickets_your_past_flights',
              )}
              fontWeight="bold"
              accessibilityRole="header"
            />
          }
          renderItem={({ item }) => <SimpleFlightCard data={item} onPress={openBooking} pressDisabled={!isUpcoming} />}
        />
      ) : (
        <View style={[flexHelper.centering, styles.empty]}>
          <CustomText
            label={translate(
              isUpcoming ? 'loyalty_my_tickets_no_upcoming_flights' : 'loyalty_my_tickets_no_past_flights',
            )}
            style={[flexHelper.darkGreyText, flexHelper.centerText]}
          />
          <GradientButton
            isOval
            loyaltyGradient
            label={translate('loyalty_my_tickets_find_a_trip')}
            textColor={customColors.white}
            paddingHorizontal={sizes.ns_30}
            onPress={() => navigation.navigate(screenRoutes.MANAGE_BOOKING_SEARCH)}
          />
        </View>
      )}
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  list: { gap: sizes.ns_8, padding: sizes.ns_12, paddingBottom: normalizeSize(200) },
  empty: { gap: sizes.ns_18 },
});
