/*
 * Plays whole travellers' stories through the app's gateway client against a running sandbox
 * airline. What one answer hands out, such as a conversation token, a fare reference or a segment
 * id, goes into later calls, so the order within a test matters. Few answers are checked by
 * themselves: mostly the airline's log is asked at the end whether anything was answered with
 * other than 200. The airline is shared and reset before each test, so none may count on what
 * another left behind.
 */
import { afterAll, beforeEach, expect, test } from 'vitest';
import { apiService as api } from '../src/gateway/apiService.ts';
import { settings } from '../src/platform/settings.ts';
import { startSandbox } from './startSandbox.ts';

/**
 * Dates in the tests are chosen against this moment: the search for 12.05.2025 lies ahead of it,
 * the flight claimed for miles on 02.04.2025 behind it.
 */
const airline = await startSandbox({ now: '2025-05-01T08:00:00Z' });
afterAll(airline.stop);
beforeEach(() => airline.reset());

const key = settings.keys.gatewayAndroid;

test('the app’s own client and the airline understand each other from start-up to cancellation', async () => {
  await api.getVersion(key, 'android', '5.1.3.31.1');
  await Promise.all([api.getParameters(key), api.getPorts(key), api.getPortMatrix(key)]);
  await api.getApiChangesTime();
  await api.getCMSTranslations('mobile', 'fr');
  // Taken off the object, these run without their this, so the test holds only while the client's
  // methods don't need it.
  const { getCampaigns, getBundleData, getSsr, getPortNamesByLang, getWebviewContent, getPointsOfSale } = api;
  const contents = [getCampaigns, getBundleData, getSsr, getPortNamesByLang, getWebviewContent, getPointsOfSale];
  await Promise.all(contents.map((get) => get('fr')));

  const { loyaltyToken: member = '' } = await api.authenticateUser(
    key,
    { username: '1000234567', password: '1234' },
    'tnd',
    'fr',
  );
  await api.getMemberInformations(key, member, 'tnd', 'fr');

  const flightRequestList = [{ depPort: 'TUN', arrPort: 'CDG', date: '12.05.2025' }];
  const wish = { tripType: 'ONE_WAY', adultCount: 1, currency: 'TND', cabinClass: 'ECONOMY', flightRequestList };
  await api.getCheapestFlights(key, wish);
  // Asks with the same wish as the cheapest-flight search and adds what that one isn't sent. The
  // dateOffset of 2 goes with the index into dates below; the reissue search sends 0 and reads
  // index 0.
  const search = await api.getAvailability(
    key,
    { ...wish, childCount: 0, infantCount: 0, isReissue: false, dateOffset: 2 },
    member,
    'tnd',
    'fr',
  );
  const token = search.conversationToken ?? '';
  const { referenceId, packages = [] } = search.data[0].dates[2].journeys[0].fares[0];
  await api.getAvailabilityExtraCharges(key, token, [referenceId], member, 'tnd', 'fr');
  const choice = [{ fareReferenceId: referenceId, packageId: packages[0].id }];
  // A choice has one entry for each leg, here one. The answer carries two references: bookingId is
  // what payment and retrieval use, pnrReferenceId is the one a phone registers under for
  // messages.
  const { bookingId, pnrReferenceId, flights } = await api.createBooking(key, token, choice, member, 'tnd', 'fr');
  await api.getSsrSeperately(key, token, 'tnd', 'fr', 'FREE', false);
  await api.cmInsertFCMToken('phone', pnrReferenceId, 'fr');

  const name = { givenName: 'AMINA', surname: 'MANSOUR' };
  const phoneNumber = { countryCode: '216', areaCode: '20', number: '123456' };
  // One passenger, because the search was for one adult. The price is taken from this answer,
  // before the service below is added, so amount doesn't include anything that service may cost.
  const { priceOverview } = await api.modifyBooking(
    key,
    token,
    {
      passengers: [{ ...name, id: '1', passengerType: 'ADLT', gender: 'F', hasInfant: false }],
      contacts: [{ ...name, email: 'amina@members.example', phoneNumber, shareMarketInd: false }],
    },
    member,
    'tnd',
    'fr',
  );
  const help = { passengerId: '1', ssrCode: 'WCHR', quantity: 1, explanation: 'WCHR' };
  await api.modifySsr(key, token, { segmentId: flights[0].segments[0].id, ...help }, '', 'TND', 'fr', false);

  const amount = priceOverview?.totalAmount[0].value ?? 0;
  const payment = { productNo: bookingId, operation: 'SellPnr', otherPayment: { amount } } as const;
  const { referenceId: paymentId } = await api.initializePayment(key, payment, 'tnd', 'fr', token, member);
  // Plays the part of the traveller paying outside the client. It comes after the payment is
  // opened and before its result is fetched.
  airline.pay('APPROVED');
  await api.retrievePaymentResult(key, { referenceId: paymentId }, 'tnd', 'fr', token, member);
  // TICKETED means that each charge for the flights is paid. Services are not looked at for this
  // status.
  expect(airline.state().bookings[bookingId].status).toBe('TICKETED');

  const found = { bookingId, surname: 'Mansour', recalculate: false };
  // Managing opens a conversation of its own, which is why the cancellation below goes out with
  // the token of this answer and not with the one from the search. The surname was booked as
  // MANSOUR; letter case makes no difference.
  const managed = await api.getManageBooking(key, found, member, 'tnd', 'fr');
  await api.cancelBooking(key, managed.conversationToken ?? '', { purpose: 'PERSIST' }, member, 'fr');

  expect(airline.log().filter(({ status }) => status !== 200)).toEqual([]);
  expect(airline.state().bookings[bookingId].status).toBe('CANCELLED');
});

test('they understand each other about services', async () => {
  const { conversationToken: token = '', data } = await api.getBookingByPnrAndSurname(
    key,
    { bookingId: 'ABC123', surname: 'DOE', recalculate: false },
    '',
    'eur',
    'en',
  );
  const segmentId = data.flights[0].segments[0].id;
  // As tuples these have a fixed length, which TypeScript needs to spread them into a fixed list
  // of parameters.
  const change = [key, token] as const;
  const guest = ['', 'eur', 'en'] as const;
  await api.getSeatMap(key, token, segmentId, 'eur');
  await api.getBaggageBySegment(key, segmentId, token, '', 'eur', 'en');
  const seat = { segmentId, passengerId: '1', ssrCode: 'SEAT', quantity: 1, seatNumber: '14C' };
  const bag = { segmentId, passengerId: '1', ssrCode: 'XBAG', quantity: 20, explanation: 'XBAG' };
  await api.addBatchSsr(...change, [seat], ...guest);
  await api.deleteBatchSsr(...change, [seat], ...guest);
  await api.modifySsr(...change, bag, ...guest);
  await api.deleteSsr(...change, bag, ...guest);
  const [{ policyCode }] = await api.getInsurance(key, token, 'eur', 'en');
  await api.postInsurance(...change, { policyCode, passengers: [{ passengerId: '1' }] }, ...guest);
  await api.deleteInsurance(...change, { policyCode }, ...guest);
  expect(airline.log().filter(({ status }) => status !== 200)).toEqual([]);
});

test('they understand each other from check-in to the boarding pass', async () => {
  const found = { bookingId: 'ADT555', surname: 'LOPEZ', recalculate: false };
  const { conversationToken: token = '' } = await api.getBookingByPnrAndSurname(key, found, '', 'eur', 'en');
  // Online check-in opens 48 hours and closes one hour before departure. With the clock at 08:00
  // UTC on 1 May, that covers departures from 09:00 UTC that day to 08:00 UTC on 3 May.
  const [{ id: segmentId }] = await api.getCheckinAvailableFlights(key, token, 'eur', 'en');
  const [adult] = await api.getCheckinAvailablePassengers(key, segmentId, token, 'eur', 'en');
  // Proposes a seat that nobody holds yet; it is sent back with the passenger at check-in. Without
  // a proposal seatInfo stays empty.
  const [{ seat }] = await api.getCheckinExpectedSeat(key, segmentId, [adult], token, 'eur', 'en');
  await api.createCheckinApis(key, token, { segmentId, nationality: 'ES' }, 'eur', 'en');
  const passenger = { ...adult, seatInfo: seat ? [seat] : [] };
  const passengerInfoList = [{ documentList: [], addressList: [], passengerInformation: passenger }];
  await api.performCheckin(key, token, { segmentId, passengerInfoList }, 'eur', 'en');
  await api.createCheckinBoardingPass(key, token, { segmentId, passengerList: [passenger] }, 'eur', 'en');
  expect(airline.log().filter(({ status }) => status !== 200)).toEqual([]);
});

test('they understand each other about another flight', async () => {
  const found = { bookingId: 'MNG111', surname: 'LOPEZ', recalculate: false };
  const { conversationToken: token = '', data } = await api.getManageBooking(key, found, '', 'eur', 'en');
  const [{ id }] = data.flights[0].segments;
  const search = {
    tripType: 'ONE_WAY',
    currency: 'EUR',
    isReissue: true,
    dateOffset: 0,
    cabinClass: 'ECONOMY',
    flightRequestList: [{ depPort: 'TUN', arrPort: 'CDG', date: '30.05.2025' }],
  };
  const answer = await api.getManageBookingAvailability(key, search, token, '', 'eur', 'en');
  // Flattening the fares first skips a flight that has none, so this is the first fare offered
  // that day, whichever flight it belongs to.
  const offer = answer.data[0].dates[0].journeys.flatMap(({ fares }) => fares)[0];
  const change = { removedSegments: [id], newSegments: [{ fareReferenceId: offer.referenceId, packageId: '' }] };
  await api.reissuePnr(key, token, { ...change, purpose: 'PERSIST' }, '', 'en', 'eur');
  await api.ticketWithoutPayment(key, token, { productNo: 'MNG111' }, '', 'eur', 'en');
  expect(airline.log().filter(({ status }) => status !== 200)).toEqual([]);
});

test('they understand each other about flights that nobody books', async () => {
  await api.ttFlightSchedule(key, { date: '02.05.2025', depPort: 'TUN', arrPort: 'CDG' }, 'tnd', 'fr');
  // These take dates with hyphens, the schedule above with dots. They go out at once, yet the log
  // below is expected in this order.
  const answers = await Promise.all([
    api.getExternalFlightByDate('30-04-2025', '02-05-2025'),
    api.getExternalFlightByFlightNumber('QV401', '01-05-2025'),
    api.getExternalFlightByRoute('TUN', 'CDG', '01-05-2025'),
  ]);
  expect(answers.map(({ result }) => result.length > 0)).toEqual([true, true, true]);
  expect(airline.log().map(({ call, status }) => `${call} ${status}`)).toEqual([
    'ttFlightSchedule 200',
    'getExternalFlightByDate 200',
    'getExternalFlightByFlightNumber 200',
    'getExternalFlightByRoute 200',
  ]);
});

test('they understand each other about a membership', async () => {
  const signIn = (username: string, password: string) => api.authenticateUser(key, { username, password }, 'tnd', 'fr');
  await api.lySendPinViaEmail(key, { memberId: '1000234567' }, 'tnd', 'fr');
  const { data: profile, loyaltyToken: member = '' } = await signIn('1000234567', '1234');
  await api.lyUpdateMemberInfo(key, { ...profile, enrollmentSource: 'MOBILE' }, member, 'tnd', 'fr');
  await api.lyReservationList(key, member, 'tnd', 'fr');
  await api.lyGetMyPoints(key, { start: '01.01.2025', end: '01.05.2025' }, member, 'tnd', 'fr');
  await api.lyClaimRewardsMiles(key, { departureDate: '02.04.2025', bookingId: 'AMI999' }, member, 'tnd', 'fr');
  const { lyGetMemberCardData, lyMemberMilesToBeExpired, lyMemberTierDetail } = api;
  const { getRelatedMembers, getFamilyRelationshipTypes, getFamilyRequestedRelationships } = api;
  for (const read of [lyGetMemberCardData, lyMemberMilesToBeExpired, lyMemberTierDetail]) {
    await read(key, member, 'tnd', 'fr');
  }
  for (const read of [getRelatedMembers, getFamilyRelationshipTypes, getFamilyRequestedRelationships]) {
    await read(key, member, 'tnd', 'fr');
  }

  const file = { attachment: 'QUJD', fileName: 'family.pdf', fileNote: '' };
  const { data: uploaded } = await api.lyUploadMemberFile(key, file, member);
  const names = { toMembershipId: '1000234568', toName: 'KARIM', toSurname: 'HADDAD' };
  const invitation = { fileId: uploaded.fileId ?? '', relationshipId: '1', ...names };
  // Looked at in the body, because the check at the end sees nothing but the HTTP status.
  expect((await api.lyRequestRelationship(key, invitation, member)).data.status).toBe('Success');
  const { loyaltyToken: invited = '' } = await signIn('1000234568', '2345');
  // Sent with the invited member's token, so toMembershipId now names the one who invited:
  // 1000234567 asked 1000234568, and the answer points back.
  await api.lyEvaluateRelationship(key, { isAccepted: true, toMembershipId: '1000234567' }, invited);
  await api.lyRemoveRelationship(key, '501', member, 'tnd', 'fr');
  // Comes last because signing in above needs the old PIN 1234.
  await api.lyChangeMemberPin(key, { newPin: '5678' }, member, 'tnd', 'fr');
  expect(airline.log().filter(({ status }) => status !== 200)).toEqual([]);
});
