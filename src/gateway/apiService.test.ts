import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { settings } from '../platform/settings';
import { apiService } from './apiService';
import type { CheckinPassenger } from './checkinRecords';
import { GatewayError } from './GatewayError';
import type { MemberData } from './memberRecords';

// One server takes the place of all services; the address tells which one was meant.
vi.hoisted(() => {
  const { env } = process;
  env.EXPO_PUBLIC_CONTENT_HOST = `${env.EXPO_PUBLIC_STAND_IN}/content`;
  env.EXPO_PUBLIC_CUSTOMER_MANAGEMENT_HOST = `${env.EXPO_PUBLIC_STAND_IN}/customers`;
  env.EXPO_PUBLIC_FLIGHT_STATUS_HOST = `${env.EXPO_PUBLIC_STAND_IN}/status`;
  env.EXPO_PUBLIC_DEVICE_REGISTRATION_ADDRESS = `${env.EXPO_PUBLIC_STAND_IN}/profiles/tie`;
  env.EXPO_PUBLIC_DEVICE_DEACTIVATION_ADDRESS = `${env.EXPO_PUBLIC_STAND_IN}/profiles/untie`;
});

/** What arrived: method and path, the headers that calls set ("-": not sent), the body. */
type Received = [request: string, headers: string, body: unknown];

const received: Received[] = [];
let answer: (response: ServerResponse, request: IncomingMessage) => void;

const server = createServer(async (request, response) => {
  let text = '';
  for await (const chunk of request) text += chunk;
  const sent = (name: string) => {
    const value = request.headers[name];
    return value === undefined || value === '*' ? '-' : value || '""';
  };
  received.push([
    `${request.method} ${request.url}`,
    ['x-key', 'x-conversation-token', 'x-loyalty-token', 'accept-language', 'x-currency', 'content-type']
      .map(sent)
      .join(' '),
    text && JSON.parse(text),
  ]);
  answer(response, request);
});

beforeAll(() => new Promise<void>((done) => server.listen(Number(new URL(settings.hosts.gateway).port), done)));
afterAll(() => server.close());

beforeEach(() => {
  received.length = 0;
  answer = (response) => response.end('{}');
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const json = 'application/json';
const own = settings.keys.gatewayDefault;
const flightStatus = `/status/API/flight/${settings.keys.flightStatus}/`;

const leg = { depPort: 'TUN', arrPort: 'CDG', date: '03.05.2025' };
const search = { tripType: 'ONE_WAY', currency: 'TND', cabinClass: 'ECONOMY', flightRequestList: [leg] };
const counts = { adultCount: 1, childCount: 0, infantCount: 0 };
const retrieve = { bookingId: 'ABC123', surname: 'DOE', recalculate: false };
const price = { amount: { currency: 'TND', value: 245.5, redeemedMiles: 0 }, bookingId: 'ABC123' };
const contact = {
  givenName: 'JANE',
  surname: 'DOE',
  email: 'jane@example.com',
  phoneNumber: { countryCode: '216', areaCode: '20', number: '123456' },
};
const device = { accessToken: 'token', clientIp: '10.0.0.2', loyaltyId: '1000234567' };
const ssr = { segmentId: 'a/b', passengerId: '1', ssrCode: 'XBAG', quantity: 20, explanation: 'XBAG' };
const passenger: CheckinPassenger = {
  id: '1',
  passengerType: 'ADLT',
  nationality: 'TN',
  title: 'MR',
  seatInfo: [],
  isChecked: false,
  isElligibleForCheckin: true,
};
const profile: MemberData = {
  membershipId: '1000234567',
  givenName: 'AMINA',
  surname: 'MANSOUR',
  status: 'ACTIVE',
  awardMiles: 12,
  signupDate: '01.02.2020',
  tierMile: { name: 'GOLD', expireDate: '01.02.2030' },
};
const signUp = {
  language: 'EN',
  enrollmentSource: 'MOBILE' as const,
  givenName: 'ZOÉ',
  surname: 'LEFÈVRE',
  nationality: 'FR',
  birthDate: '01.02.1990',
  pin: '4567',
  title: 'MRS',
  phoneNumbers: [],
  emails: [],
  addressList: [],
};

type Row = [send: () => Promise<unknown>, request: string, headers: string, body?: unknown];

const searchForChange = () =>
  apiService.getManageBookingAvailability('K', { ...search, isReissue: true, dateOffset: 2 }, 'c1', 'm1', 'tnd', 'fr');

// Every call once, for a member who reads French and pays in dinars. The upload goes another way.
const calls: Record<Exclude<keyof typeof apiService, 'postMrzData'>, Row> = {
  getVersion: [
    () => apiService.getVersion('K', 'android', '5.1.3.31.1', 'tnd', 'fr'),
    'GET /pax-gateway/version/android/5.1.3.31.1',
    'K - - FR TND -',
  ],
  getParameters: [() => apiService.getParameters('K', 'fr'), 'GET /pax-gateway/definitions/parameters', 'K - - FR - -'],
  getPorts: [() => apiService.getPorts('K', 'fr'), 'GET /pax-gateway/definitions/ports', 'K - - FR - -'],
  getPortMatrix: [() => apiService.getPortMatrix('K', 'fr'), 'GET /pax-gateway/definitions/portMatrix', 'K - - FR - -'],

  getApiChangesTime: [() => apiService.getApiChangesTime(), 'GET /content/web/api/changes', `${own} - - - - -`],
  getCMSTranslations: [
    () => apiService.getCMSTranslations('mobile', 'fr'),
    'GET /content/web/api/property-file/mobile/fr',
    `${own} - - - - -`,
  ],
  getCampaigns: [() => apiService.getCampaigns('fr'), 'GET /content/web/api/campaigns/fr', `${own} - - - - -`],
  getBundleData: [() => apiService.getBundleData('fr'), 'GET /content/web/api/bundle/fr', `${own} - - - - -`],
  getSsr: [() => apiService.getSsr('fr'), 'GET /content/web/api/ssr?lang=fr', `${own} - - - - -`],
  getPortNamesByLang: [
    () => apiService.getPortNamesByLang('fr'),
    'GET /content/web/api/port-names?locale=fr',
    `${own} - - - - -`,
  ],
  getWebviewContent: [
    () => apiService.getWebviewContent('fr'),
    'GET /content/web/api/page?lang=fr',
    `${own} - - - - -`,
  ],
  getPointsOfSale: [() => apiService.getPointsOfSale('fr'), 'GET /content/web/api/pointsofsale/fr', `${own} - - - - -`],

  getAvailability: [
    () => apiService.getAvailability('K', { ...search, ...counts, isReissue: false, dateOffset: 2 }, 'm1', 'tnd', 'fr'),
    'POST /pax-gateway/availability',
    `K - m1 FR TND ${json}`,
    { ...search, ...counts, isReissue: false, dateOffset: 2 },
  ],
  getAvailabilityExtraCharges: [
    () => apiService.getAvailabilityExtraCharges('K', 'c1', ['f1', 'f2'], 'm1', 'tnd', 'fr'),
    'POST /pax-gateway/extraCharges',
    `K c1 m1 FR TND ${json}`,
    ['f1', 'f2'],
  ],
  getManageBookingAvailability: [
    searchForChange,
    'POST /pax-gateway/availability',
    `K c1 m1 FR TND ${json}`,
    { ...search, isReissue: true, dateOffset: 2 },
  ],
  getCheapestFlights: [
    () => apiService.getCheapestFlights('K', { ...search, adultCount: 1 }),
    'POST /pax-gateway/cheapestFlights',
    `K - - - - ${json}`,
    { ...search, adultCount: 1 },
  ],

  createBooking: [
    () => apiService.createBooking('K', 'c1', [{ fareReferenceId: 'f1', packageId: '' }], 'm1', 'tnd', 'fr'),
    'POST /pax-gateway/booking/create',
    `K c1 m1 FR TND ${json}`,
    [{ fareReferenceId: 'f1', packageId: '' }],
  ],
  modifyBooking: [
    () => apiService.modifyBooking('K', 'c1', { passengers: [passenger], contacts: [contact] }, 'm1', 'tnd', 'fr'),
    'POST /pax-gateway/booking/passengers',
    `K c1 m1 FR TND ${json}`,
    { passengers: [passenger], contacts: [contact] },
  ],
  modifyContact: [
    () => apiService.modifyContact('K', 'c1', [contact], 'm1', 'tnd', 'fr'),
    'POST /pax-gateway/booking/contacts',
    `K c1 m1 FR TND ${json}`,
    [contact],
  ],
  getBooking: [
    () => apiService.getBooking('K', 'c1', 'm1', 'tnd', 'fr'),
    'GET /pax-gateway/booking/retrieve',
    'K c1 m1 FR TND -',
  ],
  getBookingByPnrAndSurname: [
    () => apiService.getBookingByPnrAndSurname('K', retrieve, 'm1', 'tnd', 'fr', 'c1'),
    'POST /pax-gateway/booking/retrieve',
    `K c1 m1 FR TND ${json}`,
    retrieve,
  ],
  reissuePnr: [
    () =>
      apiService.reissuePnr(
        'K',
        'c1',
        { removedSegments: ['s1'], newSegments: [], purpose: 'PERSIST' },
        'm1',
        'fr',
        'tnd',
      ),
    'POST /pax-gateway/booking/reissue',
    `K c1 m1 FR TND ${json}`,
    { removedSegments: ['s1'], newSegments: [], purpose: 'PERSIST' },
  ],
  cancelBooking: [
    () => apiService.cancelBooking('K', 'c1', { purpose: 'CALCULATE' }, 'm1', 'fr', 'tnd'),
    'POST /pax-gateway/booking/cancel',
    `K c1 m1 FR TND ${json}`,
    { purpose: 'CALCULATE' },
  ],
  getManageBooking: [
    () => apiService.getManageBooking('K', retrieve, 'm1', 'tnd', 'fr'),
    'POST /pax-gateway/booking/manageBooking',
    `K - m1 FR TND ${json}`,
    retrieve,
  ],

  getSsrs: [
    () => apiService.getSsrs('K', 'c1', false, 'tnd', 'fr'),
    'GET /pax-gateway/ssrs?seatMap=false',
    `K c1 - FR tnd ${json}`,
  ],
  getSsrSeperately: [
    () => apiService.getSsrSeperately('K', 'c1', 'tnd', 'fr', 'CATERING_FREE'),
    'GET /pax-gateway/ssrs?group=CATERING&sellType=FREE',
    `K c1 - FR tnd ${json}`,
  ],
  getSeatMap: [
    () => apiService.getSeatMap('K', 'c1', 'a/b', 'tnd'),
    'GET /pax-gateway/ssrs/seatMap/a%2Fb',
    `K c1 - - tnd ${json}`,
  ],
  getBaggageBySegment: [
    () => apiService.getBaggageBySegment('K', 'a/b', 'c1', 'm1', 'tnd', 'fr'),
    'GET /pax-gateway/ssrs/baggage/fare/a%2Fb',
    'K c1 m1 FR TND -',
  ],
  modifySsr: [
    () => apiService.modifySsr('K', 'c1', ssr, 'm1', 'tnd', 'fr'),
    'POST /pax-gateway/ssrs',
    `K c1 m1 FR TND ${json}`,
    ssr,
  ],
  deleteSsr: [
    () => apiService.deleteSsr('K', 'c1', ssr, 'm1', 'tnd', 'fr'),
    'DELETE /pax-gateway/ssrs',
    `K c1 m1 FR TND ${json}`,
    ssr,
  ],
  addBatchSsr: [
    () => apiService.addBatchSsr('K', 'c1', [ssr, ssr], 'm1', 'tnd', 'fr'),
    'POST /pax-gateway/ssrs/batch',
    `K c1 m1 FR TND ${json}`,
    [ssr, ssr],
  ],
  deleteBatchSsr: [
    () => apiService.deleteBatchSsr('K', 'c1', [ssr], 'm1', 'tnd', 'fr'),
    'DELETE /pax-gateway/ssrs/batch',
    `K c1 m1 FR TND ${json}`,
    [ssr],
  ],
  getInsurance: [
    () => apiService.getInsurance('K', 'c1', 'tnd', 'fr'),
    'GET /pax-gateway/insurance',
    `K c1 - FR tnd ${json}`,
  ],
  postInsurance: [
    () => apiService.postInsurance('K', 'c1', { policyCode: 'PLUS', passengers: [] }, 'm1', 'tnd', 'fr'),
    'POST /pax-gateway/insurance',
    `K c1 m1 FR TND ${json}`,
    { policyCode: 'PLUS', passengers: [] },
  ],
  deleteInsurance: [
    () => apiService.deleteInsurance('K', 'c1', { policyCode: 'PLUS' }, 'm1', 'tnd', 'fr'),
    'DELETE /pax-gateway/insurance',
    `K c1 m1 FR TND ${json}`,
    { policyCode: 'PLUS' },
  ],

  initializePayment: [
    () =>
      apiService.initializePayment(
        'K',
        { productNo: 'ABC123', operation: 'SellPnr', otherPayment: { amount: 245.5 } },
        'tnd',
        'fr',
        'c1',
        'm1',
      ),
    'POST /pax-gateway/payment/initializePayment',
    `K c1 m1 FR TND ${json}`,
    { productNo: 'ABC123', operation: 'SellPnr', otherPayment: { amount: 245.5 } },
  ],
  retrievePaymentResult: [
    () => apiService.retrievePaymentResult('K', { referenceId: 'pay-1' }, 'tnd', 'fr', 'c1', 'm1'),
    'POST /pax-gateway/payment/retrievePaymentResult',
    `K c1 m1 FR TND ${json}`,
    { referenceId: 'pay-1' },
  ],
  ticketWithoutPayment: [
    () => apiService.ticketWithoutPayment('K', 'c1', { productNo: 'ABC123' }, 'm1', 'tnd', 'fr'),
    'POST /pax-gateway/ticket/ticketWithoutPayment',
    `K c1 m1 FR TND ${json}`,
    { productNo: 'ABC123' },
  ],

  getCheckinAvailableFlights: [
    () => apiService.getCheckinAvailableFlights('K', 'c1', 'tnd', 'fr'),
    'GET /pax-gateway/checkin/availableFlights',
    `K c1 - FR TND ${json}`,
  ],
  getCheckinAvailablePassengers: [
    () => apiService.getCheckinAvailablePassengers('K', 'a/b', 'c1', 'tnd', 'fr'),
    'GET /pax-gateway/checkin/availablePassengers/a%2Fb',
    'K c1 - FR TND -',
  ],
  getCheckinAvailablePassengersSafely: [
    () => apiService.getCheckinAvailablePassengersSafely('K', 'a/b', 'c1', 'tnd', 'fr'),
    'GET /pax-gateway/checkin/availablePassengers/a%2Fb',
    'K c1 - FR TND -',
  ],
  getCheckinExpectedSeat: [
    () => apiService.getCheckinExpectedSeat('K', 'a/b', [passenger], 'c1', 'tnd', 'fr'),
    'POST /pax-gateway/checkin/expectedSeats/a%2Fb',
    `K c1 - FR TND ${json}`,
    [passenger],
  ],
  createCheckinApis: [
    () => apiService.createCheckinApis('K', 'c1', { segmentId: 's1', nationality: 'FR' }, 'tnd', 'fr'),
    'POST /pax-gateway/checkin/retrieveApisFields',
    `K c1 - FR TND ${json}`,
    { segmentId: 's1', nationality: 'FR' },
  ],
  performCheckin: [
    () => apiService.performCheckin('K', 'c1', { segmentId: 's1', passengerInfoList: [] }, 'tnd', 'fr'),
    'POST /pax-gateway/checkin/perform',
    `K c1 - FR TND ${json}`,
    { segmentId: 's1', passengerInfoList: [] },
  ],
  createCheckinBoardingPass: [
    () => apiService.createCheckinBoardingPass('K', 'c1', { segmentId: 's1', passengerList: [passenger] }, 'tnd', 'fr'),
    'POST /pax-gateway/checkin/boardingpass',
    `K c1 - FR TND ${json}`,
    { segmentId: 's1', passengerList: [passenger] },
  ],

  authenticateUser: [
    () => apiService.authenticateUser('K', { username: 'amina', password: '1234' }, 'tnd', 'fr'),
    'POST /pax-gateway/auth/authenticateUser',
    `K - - FR TND ${json}`,
    { username: 'amina', password: '1234' },
  ],
  lyEnrollMember: [
    () => apiService.lyEnrollMember('K', signUp, 'tnd', 'fr'),
    'POST /pax-gateway/lms/enrollMember',
    `K - - FR TND ${json}`,
    signUp,
  ],
  lySendPinViaEmail: [
    () => apiService.lySendPinViaEmail('K', { memberId: '1000234567' }, 'tnd', 'fr'),
    'POST /pax-gateway/lms/sendPinViaEmail',
    `K - - FR TND ${json}`,
    { memberId: '1000234567' },
  ],
  getMemberInformations: [
    () => apiService.getMemberInformations('K', 'm1', 'tnd', 'fr'),
    'GET /pax-gateway/lms/profile',
    'K - m1 FR TND -',
  ],
  lyUpdateMemberInfo: [
    () => apiService.lyUpdateMemberInfo('K', { ...profile, enrollmentSource: 'MOBILE' }, 'm1', 'tnd', 'fr'),
    'POST /pax-gateway/lms/updateMemberProfile',
    `K - m1 FR TND ${json}`,
    { ...profile, enrollmentSource: 'MOBILE' },
  ],
  lyChangeMemberPin: [
    () => apiService.lyChangeMemberPin('K', { newPin: '9876' }, 'm1', 'tnd', 'fr'),
    'POST /pax-gateway/lms/changeMemberPin',
    `K - m1 FR TND ${json}`,
    { newPin: '9876' },
  ],
  lyReservationList: [
    () => apiService.lyReservationList('K', 'm1', 'tnd', 'fr'),
    'GET /pax-gateway/lms/reservationList',
    'K - m1 FR TND -',
  ],
  lyGetMyPoints: [
    () => apiService.lyGetMyPoints('K', { start: '01.01.2025', end: '31.01.2025' }, 'm1', 'tnd', 'fr'),
    'POST /pax-gateway/lms/memberTransactionList',
    `K - m1 FR TND ${json}`,
    { start: '01.01.2025', end: '31.01.2025' },
  ],
  lyGetRequiredPoints: [
    () => apiService.lyGetRequiredPoints('K', price, 'm1', 'tnd', 'fr'),
    'POST /pax-gateway/lms/requiredPoints',
    `K - m1 FR TND ${json}`,
    price,
  ],
  lyClaimRewardsMiles: [
    () => apiService.lyClaimRewardsMiles('K', { departureDate: '01.01.2025', bookingId: 'ABC123' }, 'm1', 'tnd', 'fr'),
    'POST /pax-gateway/lms/claimRewardMiles',
    `K - m1 FR TND ${json}`,
    { departureDate: '01.01.2025', bookingId: 'ABC123' },
  ],
  lyGetMemberCardData: [
    () => apiService.lyGetMemberCardData('K', 'm1', 'tnd', 'fr'),
    'GET /pax-gateway/lms/memberCardData',
    `${own} - m1 FR TND -`,
  ],
  lyMemberMilesToBeExpired: [
    () => apiService.lyMemberMilesToBeExpired('K', 'm1', 'tnd', 'fr'),
    'GET /pax-gateway/lms/memberMilesToBeExpired',
    'K - m1 FR TND -',
  ],
  lyMemberTierDetail: [
    () => apiService.lyMemberTierDetail('K', 'm1', 'tnd', 'fr'),
    'GET /pax-gateway/lms/memberTierDetail',
    'K - m1 FR TND -',
  ],
  getRelatedMembers: [
    () => apiService.getRelatedMembers('K', 'm1', 'tnd', 'fr'),
    'GET /pax-gateway/lms/relatedMembers',
    `${own} - m1 FR TND -`,
  ],
  getFamilyRelationshipTypes: [
    () => apiService.getFamilyRelationshipTypes('K', 'm1', 'tnd', 'fr'),
    'GET /pax-gateway/lms/relationshipTypes',
    `${own} - m1 FR TND -`,
  ],
  getFamilyRequestedRelationships: [
    () => apiService.getFamilyRequestedRelationships('K', 'm1', 'tnd', 'fr'),
    'GET /pax-gateway/lms/requestedRelationships',
    `${own} - m1 FR TND -`,
  ],
  lyUploadMemberFile: [
    () => apiService.lyUploadMemberFile('K', { attachment: 'AAAA', fileName: 'a.pdf', fileNote: 'A file' }, 'm1'),
    'POST /pax-gateway/lms/uploadMemberFile',
    `K - m1 - - ${json}`,
    { attachment: 'AAAA', fileName: 'a.pdf', fileNote: 'A file' },
  ],
  lyRequestRelationship: [
    () =>
      apiService.lyRequestRelationship(
        'K',
        { fileId: 'f', relationshipId: 'r', toMembershipId: '1', toName: 'A', toSurname: 'B' },
        'm1',
      ),
    'POST /pax-gateway/lms/relationship',
    `K - m1 - - ${json}`,
    { fileId: 'f', relationshipId: 'r', toMembershipId: '1', toName: 'A', toSurname: 'B' },
  ],
  lyEvaluateRelationship: [
    () => apiService.lyEvaluateRelationship('K', { isAccepted: true, toMembershipId: '1' }, 'm1'),
    'POST /pax-gateway/lms/evaluateRelationship',
    `K - m1 - - ${json}`,
    { isAccepted: true, toMembershipId: '1' },
  ],
  lyRemoveRelationship: [
    () => apiService.lyRemoveRelationship('K', 'r/1', 'm1', 'tnd', 'fr'),
    'DELETE /pax-gateway/lms/relationship/r%2F1',
    'K - m1 FR TND -',
  ],

  ttFlightSchedule: [
    () => apiService.ttFlightSchedule('K', leg, 'tnd', 'fr'),
    'POST /pax-gateway/flight/schedule',
    `K - - FR TND ${json}`,
    leg,
  ],
  getExternalFlightByFlightNumber: [
    () => apiService.getExternalFlightByFlightNumber('QV 401&x', '03-05-2025'),
    `GET ${flightStatus}?flightnumber=QV%20401%26x&startdate=03-05-2025&enddate=03-05-2025`,
    `${own} - - - - -`,
  ],
  getExternalFlightByRoute: [
    () => apiService.getExternalFlightByRoute('TUN', 'CDG', '03-05-2025'),
    `GET ${flightStatus}?depairport=TUN&arrairport=CDG&startdate=03-05-2025&enddate=03-05-2025`,
    `${own} - - - - -`,
  ],
  getExternalFlightByDate: [
    () => apiService.getExternalFlightByDate('02-05-2025', '04-05-2025'),
    `GET ${flightStatus}?startdate=02-05-2025&enddate=04-05-2025`,
    `${own} - - - - -`,
  ],
  cmInsertFCMToken: [
    () => apiService.cmInsertFCMToken('phone', 'Q00001', 'fr'),
    'POST /customers/api/rest/AgentProfileService/InsertPnrDevice',
    `${own} - - - - ${json}`,
    { accessToken: settings.keys.customerManagement, pnrIsn: 'Q00001', deviceToken: 'phone', language: 'fr' },
  ],
  cmInsertProfileDevice: [
    () => apiService.cmInsertProfileDevice(device),
    'POST /profiles/tie',
    `${own} - - - - ${json}`,
    device,
  ],
  cmInactivateProfileDevice: [
    () => apiService.cmInactivateProfileDevice(device),
    'POST /profiles/untie',
    `${own} - - - - ${json}`,
    device,
  ],
  shortenLink: [
    () => apiService.shortenLink({ link: 'https://example.org/?a=b&' }),
    'POST /l',
    `${own} - - - - ${json}`,
    { link: 'https://example.org/?a=b&' },
  ],
  followShortLink: [() => apiService.followShortLink(`${settings.hosts.links}/l/1`), 'GET /l/1', `${own} - - - - -`],
};

test.each(Object.entries(calls))(
  '%s sends what its service expects',
  async (_name, [send, request, headers, body = '']) => {
    answer = (response) => response.setHeader('x-loyalty-token', 'm2').end('{}');
    // Not every call can do with an empty answer
    await Promise.allSettled([send()]);
    expect(received).toEqual([[request, headers, body]]);
  },
);

test('what is empty or left out is not sent, unless the service wants it always', async () => {
  answer = (response) => response.end('[]');
  await apiService.getVersion('K', 'ios', '5.1.3.31.1');
  await apiService.createBooking('K', 'c1', [], '', '', '');
  await apiService.getBookingByPnrAndSurname('K', retrieve, '', 'TND', 'en');
  await apiService.getBookingByPnrAndSurname('K', retrieve, '', 'TND', 'en', 0);
  await apiService.cancelBooking('K', 'c1', { purpose: 'PERSIST' }, '', 'en');
  await apiService.getBaggageBySegment('K', 's1', 'c1', '', '', '');
  await apiService.getInsurance('K', 'c1', '');
  expect(received.map(([, headers]) => headers)).toEqual([
    'K - - - - -',
    `K c1 - - - ${json}`,
    `K - - EN TND ${json}`,
    `K - - EN TND ${json}`,
    `K c1 - EN - ${json}`,
    'K c1 "" - - -',
    `K c1 - - "" ${json}`,
  ]);
});

test('each service group has an endpoint of its own; an unknown one is never asked for', async () => {
  answer = (response) => response.end('[]');
  for (const group of ['CATERING', 'VIP', 'SPEQ', 'PET', 'OBAG', 'FREE'] as const)
    await apiService.getSsrSeperately('K', 'c1', 'TND', 'en', group);
  expect(received.map(([request]) => request.split('?')[1])).toEqual([
    'group=CATERING',
    'group=VIP',
    'group=SPEQ',
    'group=PET',
    'group=OBAG',
    'sellType=FREE&group=WCH',
  ]);

  received.length = 0;
  const unknown = JSON.parse('"SEAT"');
  const failure = await apiService.getSsrSeperately('K', 'c1', 'TND', 'en', unknown).catch((error) => error);
  expect(failure).toBeInstanceOf(GatewayError);
  expect(failure.response).toBeUndefined();
  expect(await apiService.getSsrSeperately('K', 'c1', 'TND', 'en', unknown, true)).toEqual({ error: true });
  expect(received).toEqual([]);
});

test('a call completes in its own form', async () => {
  answer = (response) => {
    response.setHeader('X-Conversation-Token', 'c2').setHeader('X-Loyalty-Token', 'm2').end('{"status":"OK"}');
  };
  const data = { status: 'OK' };
  expect(await apiService.getVersion('K', 'ios', '1')).toEqual(data);
  expect(await apiService.getManageBooking('K', retrieve)).toEqual({ data, conversationToken: 'c2' });
  expect(await searchForChange()).toEqual({ data });
  expect(await apiService.authenticateUser('K', { username: 'a', password: 'b' })).toEqual({
    data,
    loyaltyToken: 'm2',
  });
  const whole = await apiService.lyChangeMemberPin('K', { newPin: '1' }, 'm1');
  expect([whole.status, whole.headers['x-loyalty-token'], whole.data]).toEqual([200, 'm2', data]);
});

test('what holds nothing is left out, but where it goes back to the airline or keeps a place', async () => {
  const answers = (body: unknown) => {
    answer = (response) => response.setHeader('x-loyalty-token', 'm2').end(JSON.stringify(body));
  };
  answers([null, { miles: 5, departureDate: null }]);
  expect(await apiService.lyGetMyPoints('K', {}, 'm1')).toEqual([{ miles: 5 }]);
  const [outbound, inbound] = (
    await apiService.getAvailability('K', { ...search, ...counts, isReissue: false, dateOffset: 2 })
  ).data;
  expect([outbound, inbound]).toEqual([undefined, { miles: 5 }]);

  const record = { ticketTimeLimit: null, packages: [null, { name: 'B' }], passengers: [{ id: '1', gender: null }] };
  answers(record);
  const read = { packages: [undefined, { name: 'B' }], passengers: [{ id: '1' }] };
  expect(await apiService.getBooking('K', 'c1')).toStrictEqual(read);
  expect(await apiService.createBooking('K', 'c1', [])).toStrictEqual({ ...read, passengers: record.passengers });
  expect(await apiService.getMemberInformations('K', 'm1')).toEqual(record);
  expect((await apiService.authenticateUser('K', { username: 'a', password: 'b' })).data).toEqual(record);
});

test('tokens that an answer lacks: the conversation stays unset, a sign-in has failed', async () => {
  expect(await apiService.getManageBooking('K', retrieve)).toEqual({ data: {}, conversationToken: undefined });
  await expect(apiService.authenticateUser('K', { username: 'a', password: 'b' })).rejects.toThrow(GatewayError);
});

// Both have an answer of their own for a failure
const soft = ['getCheckinAvailablePassengersSafely', 'getCheckinExpectedSeat'];
const unreadCalls = [
  'cancelBooking',
  'ticketWithoutPayment',
  'modifyContact',
  'deleteInsurance',
  'lyEnrollMember',
  'lySendPinViaEmail',
  'lyUpdateMemberInfo',
  'lyChangeMemberPin',
  'lyClaimRewardsMiles',
  'lyEvaluateRelationship',
  'lyRemoveRelationship',
  'cmInsertFCMToken',
  'cmInsertProfileDevice',
  'cmInactivateProfileDevice',
];

test.each([
  ['', unreadCalls],
  ['null', unreadCalls],
  ['"OK"', unreadCalls],
  ['<h1>Welcome to our network</h1>', []],
])(
  'what answers %j in place of a record or a list has not answered, unless nobody reads it and it’s no web page',
  async (text, completed) => {
    answer = (response) => response.setHeader('x-loyalty-token', 'm2').end(text);
    const unread: string[] = [];
    for (const [name, [send]] of Object.entries(calls)) {
      try {
        await send();
        unread.push(name);
      } catch (failure) {
        expect([name, failure]).toEqual([name, expect.any(GatewayError)]);
        expect(failure).toHaveProperty('response', undefined);
      }
    }
    expect(unread.sort()).toEqual([...soft, ...completed, 'followShortLink'].sort());
  },
);

test('a refusal reaches the caller as the service sent it, but where the call may fail', async () => {
  const refusal = { error: 'ERR003', source: 'ERRRES', detail: { message: 'No {0}', args: ['TUN'] } };
  answer = (response) => response.writeHead(400).end(JSON.stringify(refusal));
  const failure = await apiService.getSeatMap('K', 'c1', 's1', 'TND', false).catch((error) => error);
  expect(failure).toBeInstanceOf(GatewayError);
  expect(failure.response).toMatchObject({ status: 400, data: refusal });

  expect(await apiService.getSeatMap('K', 'c1', 's1', 'TND', true)).toEqual({ error: true });
  expect(await apiService.getCheckinExpectedSeat('K', 's1', [passenger], 'c1')).toEqual([]);
  expect(await apiService.getCheckinAvailablePassengersSafely('K', 's1', 'c1')).toBe('checkin_is_not_available');
  answer = (response) => response.end('{}');
  expect(await apiService.getCheckinExpectedSeat('K', 's1', [passenger], 'c1')).toEqual([]);

  for (const data of ['<h1>Bad gateway</h1>', '[upstream] down']) {
    answer = (response) => response.writeHead(502).end(data);
    await expect(apiService.getPorts('K')).rejects.toMatchObject({ response: { status: 502, data } });
  }
});

test('without an answer there is no response: the connection broke, or the time ran out', async () => {
  answer = (_response, request) => request.socket.destroy();
  await expect(apiService.getPorts('K')).rejects.toMatchObject({ message: 'Network Error', response: undefined });

  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const waiting: ServerResponse[] = [];
  answer = (response) => waiting.push(response);
  const gateway = apiService.getParameters('K');
  const content = apiService.getCampaigns('en').catch((error) => error);
  await vi.waitUntil(() => waiting.length === 2, { interval: 5 });
  await vi.advanceTimersByTimeAsync(6000);
  const late = await content;
  expect(late).toBeInstanceOf(GatewayError);
  expect(late.response).toBeUndefined();
  expect(late.message).not.toMatch(/^(Network Error|Request Timeout|)$/);

  for (const response of waiting) response.end('{"currencies":{}}');
  expect(await gateway).toEqual({ currencies: {} });
});

test('half an answer is none, though Android gives it out as a whole one', async () => {
  answer = (response) => response.end('{"status":"APPR');
  const ask = () => apiService.retrievePaymentResult('K', { referenceId: 'pay-1' }, 'TND', 'en', 'c1');
  await expect(ask()).rejects.toMatchObject({ message: 'Network Error', response: undefined });

  vi.useFakeTimers();
  vi.stubGlobal('fetch', async (_address: string, { signal }: { signal: AbortSignal }) => {
    const text = () => new Promise((resolve) => signal.addEventListener('abort', () => resolve('')));
    return { status: 200, headers: new Headers(), text };
  });
  const late = ask().catch((error) => error);
  await vi.advanceTimersByTimeAsync(30_000);
  expect(await late).toMatchObject({ message: 'No answer within 30000 ms', response: undefined });
});
