/*
 * Exercises the member's ticket list, and the way from a ticket to its booking, against a
 * simulated airline. Each test signs in through `openTickets`, dispatches actions, waits for the
 * store, and then reads the slices or the calls that the navigation mock recorded. An answer set
 * with `airline.next` has to be in place before the load that is to receive it. Steps within a
 * test build on each other, since they share one store and one mock.
 */
import { expect, test, vi } from 'vitest';
import { actionTypes } from '../../store/actionTypes';
import { testAirline } from '../../store/testAirline';
import {
  lyDateReservationListValueChanged,
  lyGetReservationList,
  lyMyTicketsToMbkCheckin,
  lySetReservationListSearchType,
} from '../loyaltyActions';
import { signedIn } from '../testMember';

/**
 * The fixed clock decides which journeys count as past: with 6 May 2030 as today, 16.04.2030 is
 * behind and 31.05.2030 still ahead.
 */
const airline = await testAirline({ now: '2030-05-06T09:00' });

async function openTickets(username = '1000234567', pin = '1234') {
  const member = await signedIn(username, pin);
  const { store, loyalty, navigation } = member;
  return {
    ...member,
    // Waits until the store has settled, so that an expectation right after `load` sees the end of
    // the workflow and not its middle.
    async load(flow: 'MemberScreen' | 'MyTicketsFilter' = 'MemberScreen') {
      store.dispatch(lyGetReservationList(navigation, flow));
      await store.settled();
    },
    /** Of each ticket its day and flights */
    listed: () =>
      [loyalty().myTicketsUpcomingFlights, loyalty().myTicketsPastFlights].map((tickets) =>
        tickets.map(({ depDateTime, flightNumbers }) => `${depDateTime.slice(0, 10)} ${flightNumbers}`),
      ),
  };
}

test('a member sees every journey, and those of a period', async () => {
  const { store, load, listed, navigation } = await openTickets();
  await load();
  // Upcoming tickets come first, past ones second. `flightNumbers` ends each number with a comma
  // and a blank, which is why the expected strings do, too.
  expect(listed()).toEqual([
    ['31.05.2030 QV-401, ', '07.06.2030 QV-402, ', '25.06.2030 QV-102, QV-501, '],
    ['16.04.2030 QV-401, '],
  ]);
  expect(navigation.navigate).toHaveBeenLastCalledWith('MyTicketsResultScreen');

  // No period has been entered yet, so this load stops at the form: nothing is popped, and the log
  // still holds the one request of the load before.
  await load('MyTicketsFilter');
  expect([navigation.pop.mock.calls.length, airline.log('lyReservationList').length]).toEqual([0, 1]);
  store.dispatch(lySetReservationListSearchType('byFlightDate'));
  store.dispatch(lyDateReservationListValueChanged('31.05.2030', 'startDate'));
  // The first day of the period counts, as 31.05. stays in the list, while 07.06. falls out by a
  // single day.
  store.dispatch(lyDateReservationListValueChanged('06.06.2030', 'endDate'));
  await load('MyTicketsFilter');
  expect(listed()).toEqual([['31.05.2030 QV-401, '], []]);
  expect(navigation.pop).toHaveBeenCalledTimes(1);
});

test('without tickets, or without a readable answer, the member stays where they are', async () => {
  const { load, message, navigation } = await openTickets('1000234571', '5678');
  // Forgets the calls made so far, so that the later `not.toHaveBeenCalled` speaks of the two
  // loads below alone.
  navigation.navigate.mockClear();
  await load();
  expect(message()).toBe("Looks like you don't have any tickets yet.");
  airline.next({ call: 'lyReservationList', body: '<html>' });
  await load();
  expect(message()).toBe('Something went wrong! Please try again.');
  expect(navigation.navigate).not.toHaveBeenCalled();

  // An odd entry takes none of the others with it
  const flight = {
    depPort: 'TUN',
    arrPort: 'CDG',
    depDateTime: '31.05.2030 07:10:00',
    airline: 'QV',
    flightNumber: '401',
  };
  // The null, the itinerary without segments and the empty reservations yield no ticket. The one
  // complete flight is enough for the result screen to open.
  const itineraries = [null, { segments: [] }, { segments: [flight] }];
  airline.next({ call: 'lyReservationList', body: [null, {}, { itineraries }] });
  await load();
  expect(navigation.navigate).toHaveBeenCalledWith('MyTicketsResultScreen');
});

test('a ticket’s booking is found by a surname that is on it', async () => {
  const { store, load, loyalty, navigation } = await openTickets();
  await load();
  const [ticket] = loyalty().myTicketsUpcomingFlights;
  // Opens a copy of the ticket with other passengers, then waits for the surname that should win:
  // the first that isn't DOE, or DOE if there is no other. For DOE and MANSOUR that is MANSOUR.
  const open = async (...surnames: string[]) => {
    const passengers = surnames.map((surname, index) => ({ id: `${index}`, passengerType: 'ADLT' as const, surname }));
    store.dispatch(lyMyTicketsToMbkCheckin('manageBooking', { ...ticket, passengers }, navigation));
    await vi.waitFor(() => expect(form().surname.value).toBe(surnames.find((one) => one !== 'DOE') ?? 'DOE'));
  };
  const form = () => store.getState().manageBooking.mbkValidationModel;
  await open('DOE', 'MANSOUR');
  expect(form()).toMatchObject({ bookingId: { value: 'AMI222' }, surname: { value: 'MANSOUR' } });
  await open('DOE');
  expect(form().surname.value).toBe('DOE');

  // A ticket may come without its passenger list. The form still holds DOE from the step before,
  // so the wait for MANSOUR can't pass on an old value.
  airline.next({ call: 'lyReservationList', patch: { 0: { passengers: null } } });
  await load();
  store.dispatch(lyMyTicketsToMbkCheckin('manageBooking', loyalty().myTicketsUpcomingFlights[0], navigation));
  await vi.waitFor(() => expect(form().surname.value).toBe('MANSOUR'));

  // Refused by the form, which opens and empties itself
  navigation.navigate.mockImplementation(() => store.dispatch({ type: actionTypes.MBK_RESET_SEARCH_VALUES }));
  // The mock empties the form when the screen opens, so the reference and surname expected below
  // must have been written after the navigation.
  await open('LEFÈVRE');
  expect(navigation.navigate).toHaveBeenLastCalledWith('ManageBookingSearch');
  expect(form()).toMatchObject({ bookingId: { value: 'AMI222' }, surname: { value: 'LEFÈVRE', error: true } });
});
