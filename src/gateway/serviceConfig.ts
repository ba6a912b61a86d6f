import { settings } from '../platform/settings';

const { hosts, keys, peers, profileDevices } = settings;

const gateway = `${hosts.gateway}/pax-gateway`;
const content = `${hosts.content}/web/api`;

/** Where every remote service is reached */
export const serviceConfig = {
  service: {
    /** Milliseconds */
    serviceTimeout: 30_000,
    baseBarcode: gateway,

    COMMON_VERSION: `${gateway}/version`,
    COMMON_PARAMETERS: `${gateway}/definitions/parameters`,
    COMMON_DEFINITIONS_PORTS: `${gateway}/definitions/ports`,
    COMMON_DEFINITIONS_PORTMATRIX: `${gateway}/definitions/portMatrix`,
    AVAILABILITY: `${gateway}/availability`,
    AVAILABILITY_EXTRACHARGES: `${gateway}/extraCharges`,
    AVAILABILITY_CHEAPEST_FLIGHTS: `${gateway}/cheapestFlights`,
    RESERVATION_BOOKING_CREATE: `${gateway}/booking/create`,
    RESERVATION_BOOKING_PASSENGERS: `${gateway}/booking/passengers`,
    RESERVATION_BOOKING_CONTACTS: `${gateway}/booking/contacts`,
    RESERVATION_BOOKING_RETRIEVE: `${gateway}/booking/retrieve`,
    RESERVATION_BOOKING_REISSUE: `${gateway}/booking/reissue`,
    RESERVATION_BOOKING_CANCEL: `${gateway}/booking/cancel`,
    MBK_GET_MANAGE_BOOKING: `${gateway}/booking/manageBooking`,
    SSR: `${gateway}/ssrs`,
    SSR_BATCH: `${gateway}/ssrs/batch`,
    GET_SEAT_MAP: `${gateway}/ssrs/seatMap`,
    GET_CATERING: `${gateway}/ssrs?group=CATERING`,
    GET_FREE_CATERING: `${gateway}/ssrs?group=CATERING&sellType=FREE`,
    GET_VIP: `${gateway}/ssrs?group=VIP`,
    GET_SPEQ: `${gateway}/ssrs?group=SPEQ`,
    GET_PET: `${gateway}/ssrs?group=PET`,
    GET_OBAG: `${gateway}/ssrs?group=OBAG`,
    GET_FREE: `${gateway}/ssrs?sellType=FREE&group=WCH`,
    BAGGAGE_GET_BY_SEGMENT: `${gateway}/ssrs/baggage/fare`,
    GET_INSURANCE: `${gateway}/insurance`,
    PAYMENT_INITIALIZE_PAYMENT: `${gateway}/payment/initializePayment`,
    PAYMENT_RETRIEVE_PAYMENT_RESULT: `${gateway}/payment/retrievePaymentResult`,
    PAYMENT_TICKET_WITHOUT_PAYMENT: `${gateway}/ticket/ticketWithoutPayment`,
    CHECKIN_AVAILABLE_FLIGHTS: `${gateway}/checkin/availableFlights`,
    CHECKIN_AVAILABLE_PASSENGERS: `${gateway}/checkin/availablePassengers`,
    CHECKIN_APIS: `${gateway}/checkin/retrieveApisFields`,
    CHECKIN_BOARDING_PASS: `${gateway}/checkin/boardingpass`,
    CHECKIN_PERFORM: `${gateway}/checkin/perform`,
    CHECKIN_EXPECTED_SEAT: `${gateway}/checkin/expectedSeats`,
    AUTHENTICATE_USER: `${gateway}/auth/authenticateUser`,
    LOYALTY_ENROLL_MEMBER: `${gateway}/lms/enrollMember`,
    LOYALTY_SEND_PIN_VIA_EMAIL: `${gateway}/lms/sendPinViaEmail`,
    LOYALTY_RESERVATION_LIST: `${gateway}/lms/reservationList`,
    LOYALTY_GET_PROFILE: `${gateway}/lms/profile`,
    LOYALTY_UPDATE_PASSWORD: `${gateway}/lms/changeMemberPin`,
    LOYALTY_GET_MY_POINTS: `${gateway}/lms/memberTransactionList`,
    LOYALTY_REQUIRED_POINTS: `${gateway}/lms/requiredPoints`,
    LOYALTY_UPDATE_PROFILE: `${gateway}/lms/updateMemberProfile`,
    LOYALTY_CLAIM_REWARD_MILES: `${gateway}/lms/claimRewardMiles`,
    LOYALTY_MEMBER_CARD_DATA: `${gateway}/lms/memberCardData`,
    LOYALTY_MEMBER_MILES_TO_BE_EXPIRED: `${gateway}/lms/memberMilesToBeExpired`,
    LOYALTY_MEMBER_TIER_DETAILS: `${gateway}/lms/memberTierDetail`,
    LOYALTY_RELATED_MEMBER_LIST: `${gateway}/lms/relatedMembers`,
    LOYALTY_FAMILY_RELATIONSHIP_TYPES: `${gateway}/lms/relationshipTypes`,
    LOYALTY_FAMILY_REQUESTED_RELATIONSHIPS: `${gateway}/lms/requestedRelationships`,
    LOYALTY_FAMILY_UPLOAD_MEMBER_FILE: `${gateway}/lms/uploadMemberFile`,
    LOYALTY_FAMILY_REQUEST_RELATIONSHIP: `${gateway}/lms/relationship`,
    LOYALTY_FAMILY_EVALUATE_RELATIONSHIP: `${gateway}/lms/evaluateRelationship`,
    TIMETABLE_FLIGHT_SCHEDULE: `${gateway}/flight/schedule`,

    API_CHANGES_TIME: `${content}/changes`,
    TRANSLATIONS: `${content}/property-file`,
    CAMPAIGNS: `${content}/campaigns`,
    BUNDLE_DATA: `${content}/bundle`,
    CMS_SSR: `${content}/ssr`,
    CMS_PORT_NAMES: `${content}/port-names`,
    CMS_WEB_VIEW: `${content}/page`,
    POINTS_OF_SALE: `${content}/pointsofsale`,
  },
  cm_service: {
    CM_INSERT_FCM_TOKEN: `${hosts.customerManagement}/api/rest/AgentProfileService/InsertPnrDevice`,
    CM_MOBILE_TOKEN: keys.customerManagement,
    CM_INSERT_PROFILE_DEVICE: profileDevices.registration,
    CM_INACTIVATE_PROFILE_DEVICE: profileDevices.deactivation,
  },
  external_qvx_status: {
    QVX_GET_EXTERNAL_FLIGHT_STATUS: `${hosts.flightStatus}/API/flight/${keys.flightStatus}`,
  },
  MRZ_SCANNER_BASE: `${hosts.ocr}/api/v4/ocr`,
} as const;

/** The booking page of the airline's web site, which a shared link opens with the search in its query */
export const BASE_DYNAMIC_LINK = `${hosts.gateway}${peers.bookingEntryPath}?`;

/** Short links are made here, and begin with it */
export const DOMAIN_URI_PREFIX = `${hosts.links}/l`;
