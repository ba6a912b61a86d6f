import type { TranslationTable } from '../texts/localization';
import type {
  AvailabilityRequest,
  AvailabilityResponse,
  BookingCreateBody,
  CheapestFlightsRequest,
  ExtraCharges,
  ExtraChargesRequest,
  Purpose,
  ReissueAvailabilityRequest,
  ReissueBody,
  RetrieveBody,
} from './availabilityRecords';
import type { BookingAnswer } from './bookingParts';
import type { BookingContact, BookingPassenger } from './bookingRecord';
import { call, otherwise, type Part, softCall } from './call';
import {
  body,
  conversation,
  conversationIfAny,
  currency,
  key,
  type LanguageCode,
  language,
  member,
  memberIfAny,
  path,
  query,
  rawCurrency,
  segment,
  unsentKey,
} from './callArguments';
import {
  anyData,
  anyWhole,
  booking,
  cheapestDays,
  data,
  legs,
  newBooking,
  records,
  whole,
  withConversation,
  withMemberToken,
  wrapped,
} from './callResults';
import type {
  ApisGroup,
  CheckinInformation,
  CheckinPassenger,
  ExpectedSeat,
  PerformCheckinBody,
} from './checkinRecords';
import { boardingPasses, checkinFlights, checkinPassengers } from './checkinResults';
import type {
  BundleContent,
  CampaignItem,
  ChangeTimes,
  CmsPage,
  GatewayParameters,
  PointOfSale,
  Port,
  PortMatrixEntry,
  SsrContent,
} from './contentRecords';
import type { FlightStatusItem, TimetableFlight, TimetableScheduleRequest } from './flightRecords';
import type {
  CmDeviceBody,
  ForgetPasswordBody,
  InviteDocument,
  LoginBody,
  MissingPointsBody,
  RelationshipRequestBody,
  RequiredPoints,
  RequiredPointsBody,
  SignUpBody,
  UpdateMemberBody,
} from './memberRecords';
import {
  cardData,
  expiringMiles,
  memberProfile,
  pointsTransactions,
  relatedMembers,
  relationshipTypes,
  requestedRelationships,
  reservations,
  tierDetail,
} from './memberResults';
import { postMrzData } from './postMrzData';
import { DOMAIN_URI_PREFIX, serviceConfig } from './serviceConfig';
import type {
  InitializePaymentBody,
  InsuranceRequestBody,
  PaymentStart,
  SsrBasketItem,
  SsrModifyBody,
} from './serviceRecords';
import { baggageFares, insurances, seatMap, serviceOffers } from './serviceResults';

const { service, cm_service, external_qvx_status } = serviceConfig;

// A row: method, address, the arguments in their order, the form of the result

const platform = (platform: 'android' | 'ios') => path(platform);
const appVersion = (appVersion: string) => path(appVersion);

const definitionsApi = {
  getVersion: call(
    'GET',
    service.COMMON_VERSION,
    [key, platform, appVersion, currency, language],
    data<{ status: string }>,
  ),
  getParameters: call('GET', service.COMMON_PARAMETERS, [key, language], data<GatewayParameters>),
  getPorts: call('GET', service.COMMON_DEFINITIONS_PORTS, [key, language], data<Port[]>),
  getPortMatrix: call('GET', service.COMMON_DEFINITIONS_PORTMATRIX, [key, language], data<PortMatrixEntry[]>),
};

/** The app has stored copies of what these answer, so they don't keep anybody waiting. */
const soon = { timeout: 5000 };

const cmsApi = {
  getApiChangesTime: call('GET', service.API_CHANGES_TIME, [], data<ChangeTimes>, soon),
  getCMSTranslations: call('GET', service.TRANSLATIONS, [path, path], data<TranslationTable>, soon),
  getCampaigns: call(
    'GET',
    service.CAMPAIGNS,
    [path],
    records<CampaignItem>({ id: '', country: '', to: '', title: '', image: '' }),
    soon,
  ),
  getBundleData: call('GET', service.BUNDLE_DATA, [path], data<BundleContent>, soon),
  getSsr: call('GET', service.CMS_SSR, [query('lang')], data<SsrContent>, soon),
  getPortNamesByLang: call('GET', service.CMS_PORT_NAMES, [query('locale')], data<Port[]>, soon),
  getWebviewContent: call(
    'GET',
    service.CMS_WEB_VIEW,
    [query('lang')],
    records<CmsPage>({ key: '', title: '', link: '', body: '' }),
    soon,
  ),
  getPointsOfSale: call('GET', service.POINTS_OF_SALE, [path], data<PointOfSale[]>, soon),
};

const availabilityApi = {
  getAvailability: call(
    'POST',
    service.AVAILABILITY,
    [key, body<AvailabilityRequest>, memberIfAny, currency, language],
    withConversation(legs<AvailabilityResponse[number]>),
  ),
  getAvailabilityExtraCharges: call(
    'POST',
    service.AVAILABILITY_EXTRACHARGES,
    [key, conversation, body<ExtraChargesRequest>, memberIfAny, currency, language],
    legs<ExtraCharges>,
  ),
  getManageBookingAvailability: call(
    'POST',
    service.AVAILABILITY,
    [key, body<ReissueAvailabilityRequest>, conversation, memberIfAny, currency, language],
    wrapped(legs<AvailabilityResponse[number]>),
  ),
  getCheapestFlights: call(
    'POST',
    service.AVAILABILITY_CHEAPEST_FLIGHTS,
    [key, body<CheapestFlightsRequest>],
    wrapped(cheapestDays),
  ),
};

const bookingApi = {
  createBooking: call(
    'POST',
    service.RESERVATION_BOOKING_CREATE,
    [key, conversation, body<BookingCreateBody>, memberIfAny, currency, language],
    newBooking,
  ),
  modifyBooking: call(
    'POST',
    service.RESERVATION_BOOKING_PASSENGERS,
    [
      key,
      conversation,
      body<{ passengers: BookingPassenger[]; contacts: BookingContact[] }>,
      memberIfAny,
      currency,
      language,
    ],
    booking<BookingAnswer<'modifyBooking'>>,
  ),
  modifyContact: call(
    'POST',
    service.RESERVATION_BOOKING_CONTACTS,
    [key, conversation, body<BookingContact[]>, memberIfAny, currency, language],
    anyData,
  ),
  getBooking: call(
    'GET',
    service.RESERVATION_BOOKING_RETRIEVE,
    [key, conversation, memberIfAny, currency, language],
    booking<BookingAnswer<'getBooking'>>,
  ),
  getBookingByPnrAndSurname: call(
    'POST',
    service.RESERVATION_BOOKING_RETRIEVE,
    [key, body<RetrieveBody>, memberIfAny, currency, language, conversationIfAny],
    withConversation(booking<BookingAnswer<'getBookingByPnrAndSurname'>>),
  ),
  reissuePnr: call(
    'POST',
    service.RESERVATION_BOOKING_REISSUE,
    [key, conversation, body<ReissueBody>, memberIfAny, language, currency],
    booking<BookingAnswer<'reissuePnr'>>,
  ),
  cancelBooking: call(
    'POST',
    service.RESERVATION_BOOKING_CANCEL,
    [key, conversation, body<{ purpose: Purpose }>, memberIfAny, language, currency],
    anyData,
  ),
};

const manageBookingApi = {
  getManageBooking: call(
    'POST',
    service.MBK_GET_MANAGE_BOOKING,
    [key, body<RetrieveBody>, memberIfAny, currency, language],
    withConversation(booking<BookingAnswer<'getManageBooking'>>),
  ),
};

const ssrGroups = {
  CATERING: service.GET_CATERING,
  CATERING_FREE: service.GET_FREE_CATERING,
  VIP: service.GET_VIP,
  SPEQ: service.GET_SPEQ,
  PET: service.GET_PET,
  OBAG: service.GET_OBAG,
  FREE: service.GET_FREE,
};

const ssrGroup = (group: keyof typeof ssrGroups): Part => ({ address: ssrGroups[group] ?? '' });

const ssrApi = {
  getSsrs: call('typed GET', service.SSR, [key, conversation, query('seatMap'), rawCurrency, language], serviceOffers),
  getSsrSeperately: softCall(
    'typed GET',
    service.SSR,
    [key, conversation, rawCurrency, language, ssrGroup],
    serviceOffers,
  ),
  getSeatMap: softCall('typed GET', service.GET_SEAT_MAP, [key, conversation, segment, rawCurrency], seatMap),
  getBaggageBySegment: softCall(
    'GET',
    service.BAGGAGE_GET_BY_SEGMENT,
    [key, segment, conversation, member, currency, language],
    baggageFares,
  ),
  modifySsr: softCall(
    'POST',
    service.SSR,
    [key, conversation, body<SsrModifyBody>, memberIfAny, currency, language],
    booking<BookingAnswer<'modifySsr'>>,
  ),
  deleteSsr: call(
    'DELETE',
    service.SSR,
    [key, conversation, body<SsrModifyBody>, memberIfAny, currency, language],
    booking<BookingAnswer<'deleteSsr'>>,
  ),
  addBatchSsr: call(
    'POST',
    service.SSR_BATCH,
    [key, conversation, body<SsrBasketItem[]>, memberIfAny, currency, language],
    booking<BookingAnswer<'addBatchSsr'>>,
  ),
  deleteBatchSsr: call(
    'DELETE',
    service.SSR_BATCH,
    [key, conversation, body<SsrBasketItem[]>, memberIfAny, currency, language],
    booking<BookingAnswer<'deleteBatchSsr'>>,
  ),
  getInsurance: call('typed GET', service.GET_INSURANCE, [key, conversation, rawCurrency, language], insurances),
  postInsurance: call(
    'POST',
    service.GET_INSURANCE,
    [key, conversation, body<InsuranceRequestBody>, memberIfAny, currency, language],
    booking<BookingAnswer<'postInsurance'>>,
  ),
  deleteInsurance: call(
    'DELETE',
    service.GET_INSURANCE,
    [key, conversation, body<{ policyCode: string }>, memberIfAny, currency, language],
    anyData,
  ),
};

const paymentApi = {
  initializePayment: call(
    'POST',
    service.PAYMENT_INITIALIZE_PAYMENT,
    [key, body<InitializePaymentBody>, currency, language, conversation, memberIfAny],
    data<PaymentStart>,
  ),
  retrievePaymentResult: call(
    'POST',
    service.PAYMENT_RETRIEVE_PAYMENT_RESULT,
    [key, body<{ referenceId: string }>, currency, language, conversation, memberIfAny],
    data<{ status: string }>,
  ),
  ticketWithoutPayment: call(
    'POST',
    service.PAYMENT_TICKET_WITHOUT_PAYMENT,
    [key, conversation, body<{ productNo: string }>, memberIfAny, currency, language],
    anyData,
  ),
};

const getCheckinAvailablePassengers = call(
  'GET',
  service.CHECKIN_AVAILABLE_PASSENGERS,
  [key, segment, conversation, currency, language],
  checkinPassengers,
);

const checkinApi = {
  getCheckinAvailableFlights: call(
    'typed GET',
    service.CHECKIN_AVAILABLE_FLIGHTS,
    [key, conversation, currency, language],
    checkinFlights,
  ),
  getCheckinAvailablePassengers,
  getCheckinAvailablePassengersSafely: otherwise(getCheckinAvailablePassengers, 'checkin_is_not_available' as const),
  getCheckinExpectedSeat: otherwise(
    call(
      'POST',
      service.CHECKIN_EXPECTED_SEAT,
      [key, segment, body<CheckinPassenger[]>, conversation, currency, language],
      records<ExpectedSeat>(),
    ),
    [],
  ),
  createCheckinApis: call(
    'POST',
    service.CHECKIN_APIS,
    [key, conversation, body<{ segmentId: string; nationality: string }>, currency, language],
    data<ApisGroup[]>,
  ),
  performCheckin: call(
    'POST',
    service.CHECKIN_PERFORM,
    [key, conversation, body<PerformCheckinBody>, currency, language],
    data<{ checkinInformationList: CheckinInformation[] }>,
  ),
  createCheckinBoardingPass: call(
    'POST',
    service.CHECKIN_BOARDING_PASS,
    [key, conversation, body<{ segmentId: string; passengerList: CheckinPassenger[] }>, currency, language],
    boardingPasses,
  ),
  postMrzData,
};

const authApi = {
  authenticateUser: call(
    'POST',
    service.AUTHENTICATE_USER,
    [key, body<LoginBody>, currency, language],
    withMemberToken(memberProfile),
  ),
};

const relationship = (relationshipId: string) => path(relationshipId);

const loyaltyApi = {
  lyEnrollMember: call('POST', service.LOYALTY_ENROLL_MEMBER, [key, body<SignUpBody>, currency, language], anyData),
  lySendPinViaEmail: call(
    'POST',
    service.LOYALTY_SEND_PIN_VIA_EMAIL,
    [key, body<ForgetPasswordBody>, currency, language],
    anyData,
  ),
  getMemberInformations: call('GET', service.LOYALTY_GET_PROFILE, [key, member, currency, language], memberProfile),
  lyUpdateMemberInfo: call(
    'POST',
    service.LOYALTY_UPDATE_PROFILE,
    [key, body<UpdateMemberBody>, member, currency, language],
    anyData,
  ),
  lyChangeMemberPin: call(
    'POST',
    service.LOYALTY_UPDATE_PASSWORD,
    [key, body<{ newPin: string }>, member, currency, language],
    anyWhole,
  ),
  lyReservationList: call('GET', service.LOYALTY_RESERVATION_LIST, [key, member, currency, language], reservations),
  lyGetMyPoints: call(
    'POST',
    service.LOYALTY_GET_MY_POINTS,
    [key, body<{ start?: string; end?: string }>, member, currency, language],
    pointsTransactions,
  ),
  lyGetRequiredPoints: call(
    'POST',
    service.LOYALTY_REQUIRED_POINTS,
    [key, body<RequiredPointsBody>, member, currency, language],
    data<RequiredPoints>,
  ),
  lyClaimRewardsMiles: call(
    'POST',
    service.LOYALTY_CLAIM_REWARD_MILES,
    [key, body<MissingPointsBody>, member, currency, language],
    anyData,
  ),
  lyGetMemberCardData: call('GET', service.LOYALTY_MEMBER_CARD_DATA, [unsentKey, member, currency, language], cardData),
  lyMemberMilesToBeExpired: call(
    'GET',
    service.LOYALTY_MEMBER_MILES_TO_BE_EXPIRED,
    [key, member, currency, language],
    expiringMiles,
  ),
  lyMemberTierDetail: call('GET', service.LOYALTY_MEMBER_TIER_DETAILS, [key, member, currency, language], tierDetail),
  getRelatedMembers: call(
    'GET',
    service.LOYALTY_RELATED_MEMBER_LIST,
    [unsentKey, member, currency, language],
    relatedMembers,
  ),
  getFamilyRelationshipTypes: call(
    'GET',
    service.LOYALTY_FAMILY_RELATIONSHIP_TYPES,
    [unsentKey, member, currency, language],
    relationshipTypes,
  ),
  getFamilyRequestedRelationships: call(
    'GET',
    service.LOYALTY_FAMILY_REQUESTED_RELATIONSHIPS,
    [unsentKey, member, currency, language],
    requestedRelationships,
  ),
  lyUploadMemberFile: call(
    'POST',
    service.LOYALTY_FAMILY_UPLOAD_MEMBER_FILE,
    [key, body<InviteDocument>, member],
    whole<{ fileId?: string }>,
  ),
  lyRequestRelationship: call(
    'POST',
    service.LOYALTY_FAMILY_REQUEST_RELATIONSHIP,
    [key, body<RelationshipRequestBody>, member],
    whole<{ status: string }>,
  ),
  lyEvaluateRelationship: call(
    'POST',
    service.LOYALTY_FAMILY_EVALUATE_RELATIONSHIP,
    [key, body<{ isAccepted: boolean; toMembershipId: string }>, member],
    anyWhole,
  ),
  lyRemoveRelationship: call(
    'DELETE',
    service.LOYALTY_FAMILY_REQUEST_RELATIONSHIP,
    [key, relationship, member, currency, language],
    anyData,
  ),
};

const timetableApi = {
  ttFlightSchedule: call(
    'POST',
    service.TIMETABLE_FLIGHT_SCHEDULE,
    [key, body<TimetableScheduleRequest>, currency, language],
    records<TimetableFlight>({ flightNumber: '', depPort: '', arrPort: '', depDateTime: '', arrDateTime: '' }),
  ),
};

const flightStatusAddress = `${external_qvx_status.QVX_GET_EXTERNAL_FLIGHT_STATUS}/`;

const flightStatusApi = {
  getExternalFlightByFlightNumber: call(
    'GET',
    flightStatusAddress,
    [query('flightnumber'), query('startdate', 'enddate')],
    data<{ result: FlightStatusItem[] }>,
  ),
  getExternalFlightByRoute: call(
    'GET',
    flightStatusAddress,
    [query('depairport'), query('arrairport'), query('startdate', 'enddate')],
    data<{ result: FlightStatusItem[] }>,
  ),
  getExternalFlightByDate: call(
    'GET',
    flightStatusAddress,
    [query('startdate'), query('enddate')],
    data<{ result: FlightStatusItem[] }>,
  ),
};

const insertPnrDevice = call('POST', cm_service.CM_INSERT_FCM_TOKEN, [body<Record<string, string>>], anyData);

const cmApi = {
  /** Lets the airline send messages about the booking to this phone */
  cmInsertFCMToken: (deviceToken: string, pnrReferenceId: string, language: LanguageCode) =>
    insertPnrDevice({ accessToken: cm_service.CM_MOBILE_TOKEN, pnrIsn: pnrReferenceId, deviceToken, language }),
  cmInsertProfileDevice: call('POST', cm_service.CM_INSERT_PROFILE_DEVICE, [body<CmDeviceBody>], anyData),
  cmInactivateProfileDevice: call('POST', cm_service.CM_INACTIVATE_PROFILE_DEVICE, [body<CmDeviceBody>], anyData),
};

const address = (address: string): Part => ({ address });

const linkApi = {
  shortenLink: call('POST', DOMAIN_URI_PREFIX, [body<{ link: string }>], data<{ shortLink: string }>),
  /** Tells where a short link leads. */
  followShortLink: call('GET', '', [address], ({ address = '' }) => address),
};

/** Every remote operation of the app. Workflows reach the airline through these and nothing else. */
export const apiService = {
  ...definitionsApi,
  ...cmsApi,
  ...availabilityApi,
  ...bookingApi,
  ...manageBookingApi,
  ...ssrApi,
  ...paymentApi,
  ...checkinApi,
  ...authApi,
  ...loyaltyApi,
  ...timetableApi,
  ...flightStatusApi,
  ...cmApi,
  ...linkApi,
};
