import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { MemberTabs } from '../MemberTabs';
import { PeriodSheet } from '../PeriodSheet';

/** Narrows the tickets to those that were booked, or leave, within a period. */
export function MyTicketsFilterScreen({ navigation }: { navigation: Navigation }) {
  const { period, searchType } = useSlices(({ loyalty }) => ({
    period: loyalty.myTicketsValidationModel,
    searchType: loyalty.reservationListSearchType,
  }));
  const { lyDateReservationListValueChanged, lyGetReservationList, lySetReservationListSearchType } = useActions();
  return (
    <PeriodSheet
      title={translate('loyalty_member_my_tickets')}
      period={period}
      labels={{
        startDate: translate('loyalty_my_tickets_start_date'),
        endDate: translate('loyalty_my_tickets_end_date'),
        select: translate('loyalty_my_tickets_select'),
        search: translate('loyalty_my_tickets_search'),
      }}
      onChange={lyDateReservationListValueChanged}
      onSearch={() => lyGetReservationList(navigation, 'MyTicketsFilter')}
      onClosed={() => navigation.pop()}
    >
      <MemberTabs
        tabs={[
          { label: translate('loyalty_my_tickets_by_ticket_date'), value: 'byTicketDate' },
          { label: translate('loyalty_my_tickets_by_flight_date'), value: 'byFlightDate' },
        ]}
        selected={searchType}
        onSelect={lySetReservationListSearchType}
      />
    </PeriodSheet>
  );
}
