import { expect, test } from 'vitest';
import { actionTypes } from '../../store/actionTypes';
import { testAirline } from '../../store/testAirline';
import {
  lyDateMyPointsValueChanged,
  lyGetMyPoints,
  lyMemberCardData,
  lyMissingPoints,
  lyMissingPointsValueChanged,
  lySetMissingPointsSelectedTab,
} from '../loyaltyActions';
import { signedIn } from '../testMember';

const airline = await testAirline({ now: '2030-05-06T09:00' });

test('the summary tells the way to the next card, and leads to all points since the member has joined', async () => {
  const { store, loyalty, navigation, message } = await signedIn('1000234567', '1234');
  airline.next({ call: 'lyMemberTierDetail', body: '' });
  store.dispatch(lyMemberCardData(navigation));
  await store.settled();
  expect(message()).toBe('Something went wrong! Please try again.');
  expect(navigation.navigate).not.toHaveBeenCalledWith('MilesSummaryScreen');

  // Nothing that expires is no failure
  airline.next({ call: 'lyMemberMilesToBeExpired', body: null });
  store.dispatch(lyMemberCardData(navigation));
  await store.settled();
  expect(navigation.navigate).toHaveBeenLastCalledWith('MilesSummaryScreen');
  expect(loyalty().memberCardData).toMatchObject({
    response: { tierPoints: 42_000 },
    milesToBeExpiredResponse: [],
    memberTierDetails: { nextTierName: '' },
  });

  store.dispatch(lyGetMyPoints(navigation, 'MyPoints'));
  await store.settled();
  expect(navigation.navigate).toHaveBeenLastCalledWith('MyPointsResultScreen');
  const { earnedPointsList, spendPointsList, totalEarnedPoints, totalSpendPoints } = loyalty();
  expect([earnedPointsList, spendPointsList].map((list) => list.map(({ miles }) => miles))).toEqual([
    [120, 30],
    [-50, 0],
  ]);
  expect([totalEarnedPoints, totalSpendPoints]).toEqual([150, -50]);

  store.dispatch(lyDateMyPointsValueChanged('01.01.2029', 'startDate'));
  store.dispatch(lyDateMyPointsValueChanged('02.01.2029', 'endDate'));
  store.dispatch(lyGetMyPoints(navigation, 'MyPointsFilterScreen'));
  await store.settled();
  expect([message(), loyalty().earnedPointsList]).toEqual(['No points found between these dates', []]);
  expect(navigation.pop).not.toHaveBeenCalled();
});

test('a claim that was credited is a success, even if the new sum can’t be read', async () => {
  const { store, loyalty, message } = await signedIn('1000234567', '1234');
  const claim = async () => {
    store.dispatch(lyMissingPoints());
    await store.settled();
  };
  store.dispatch(lyMissingPointsValueChanged('16.04.2030', 'flightDate'));
  await claim();
  expect(loyalty().missingPointsTicketNumberValModel.ticketNumber.error).toBe(true);
  store.dispatch(lyMissingPointsValueChanged('1234567890123', 'ticketNumber', 'onChange'));
  airline.next({ call: 'lyClaimRewardsMiles', status: 500 });
  await claim();
  expect([message(), loyalty().missingPointsTicketNumberValModel.ticketNumber.value]).toEqual([
    'Something went wrong! Please try again.',
    '1234567890123',
  ]);
  airline.next({ call: 'getMemberInformations', cut: 'before' });
  await claim();
  expect(message()).toBe('The missing miles have been successfully added to your account!');
  expect(loyalty().missingPointsTicketNumberValModel.ticketNumber.value).toBe('');

  // Credited as well, though nobody heard
  store.dispatch(lyMissingPointsValueChanged('17.04.2030', 'flightDate'));
  store.dispatch(lyMissingPointsValueChanged('1234567890124', 'ticketNumber', 'onChange'));
  airline.next({ call: 'lyClaimRewardsMiles', cut: 'after' });
  await claim();
  expect([message(), loyalty().memberData.awardMiles]).toEqual(['Please check your internet connection.', 25_850]);
});

test('a route is claimed between two airports, and its sum is shown', async () => {
  const { store, loyalty, message } = await signedIn('1000234567', '1234');
  store.dispatch(lySetMissingPointsSelectedTab('route'));
  store.dispatch(lyMissingPointsValueChanged('16.04.2030', 'flightDate'));
  store.dispatch({ type: actionTypes.SET_MISSING_POINTS_DEP_PORT_LIST, payload: [{ port: 'CDG' }] });
  store.dispatch({ type: actionTypes.SET_MISSING_POINTS_ARR_PORT_LIST, payload: [{}] });
  store.dispatch(lyMissingPoints());
  await store.settled();
  expect([airline.log('lyClaimRewardsMiles'), message()]).toEqual([[], '']);

  store.dispatch({ type: actionTypes.SET_MISSING_POINTS_ARR_PORT_LIST, payload: [{ port: 'TUN' }] });
  store.dispatch(lyMissingPoints());
  store.dispatch(lyMissingPoints());
  await store.settled();
  expect(airline.log('lyClaimRewardsMiles').map(({ body }) => body)).toEqual([
    { departureDate: '16.04.2030', route: { depPort: 'CDG', arrPort: 'TUN' } },
  ]);
  expect([loyalty().memberData.awardMiles, loyalty().missingPointsSelectedTab]).toEqual([25_350, 'ticketNumber']);
});
