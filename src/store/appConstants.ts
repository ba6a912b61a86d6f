import dayjs from 'dayjs';
import { now } from '../platform/clock';
import { settings } from '../platform/settings';

const { affiliate, home, pages, stores } = settings;

/** The address with more query items, whether or not it has some already. */
const withQuery = (address: string, items: Record<string, string>): string =>
  `${address}${address.includes('?') ? '&' : '?'}${new URLSearchParams(items)}`;

const hotelAffiliate = { aid: affiliate.hotelId, label: affiliate.hotelLabel, sid: affiliate.hotelSid };

/** The fixed values that all features share. */
export const appConstants = {
  // Storage
  cache_version: '1.2',
  compatible_cache_versions: ['1.0'],
  cache: { cacheTime: 1, timeType: 'hours' },
  boardingPassTimeLimit: { cacheTime: 96, timeType: 'hours' },
  NOTIFICATION_CACHE_TIME_LIMIT_AS_DAY: 30,
  STORED_PASSENGER_MAX_LENGTH: 10,
  readTranslateFromLocal: false,

  // Search, dates and pickers
  dataOffSet: 2,
  TRIP_TYPES: { ONE_WAY: 'ONE_WAY', ROUND_TRIP: 'ROUND_TRIP', MULTI_DIRECTIONAL: 'MULTI_DIRECTIONAL' },
  DEEP_LINK_TRIP_TYPES: { ROUND_TRIP: 'rt', ONE_WAY: 'ow' },
  PASSENGER_TYPES: { ADLT: 'ADLT', CHLD: 'CHLD', INFT: 'INFT' },
  DOMESTIC: 'DOMESTIC',
  INTERNATIONAL: 'INTERNATIONAL',
  /** Who opened an airport or date picker and takes its choice */
  SCREEN_TYPES: {
    BOOKING: 'BOOKING',
    TIMETABLE: 'TIMETABLE',
    REISSUE: 'REISSUE',
    FLIGHT_STATUS: 'FLIGHT_STATUS',
    CONFIG: 'CONFIG',
    MISSING_POINTS: 'MISSING_POINTS',
  },
  PORT_SELECTION_TYPE: { DEPARTURE: 'departure', RETURN: 'return' },
  DATE_SCREEN_MOUNT_TYPE: { OPEN: 'OPEN', CLOSE: 'CLOSE' },
  FLIGHT_STATUS_SEARCH_TYPES: { ROUTE: 'route', FLIGHT_NUMBER: 'flightNumber' },

  // These four follow the clock: an app left open past midnight must not go on with yesterday
  /** Yesterday */
  get FLIGHT_SEARCH_START_DATE(): string {
    return dayjs(now()).subtract(1, 'day').format('DD-MM-YYYY');
  },
  /** Tomorrow */
  get FLIGHT_SEARCH_END_DATE(): string {
    return dayjs(now()).add(1, 'day').format('DD-MM-YYYY');
  },
  /** With `mbkTimeLimit`, now: a flight that has left by then takes no more services */
  get mbkDateLimit(): string {
    return dayjs(now()).format('DD.MM.YYYY');
  },
  get mbkTimeLimit(): string {
    return dayjs(now()).format('HH:mm');
  },

  // Flows and the services that they offer
  BOOKING_ACTION: 'BOOKING',
  CHECKIN_ACTION: 'CHECKIN',
  MANAGE_ACTION: 'MANAGE',
  MANAGE_BUNDLE_ACTION: 'MANAGE_BUNDLE',
  MANAGE_CANCEL_BOOKING: 'MANAGE_CANCEL_BOOKING',
  MANAGE_FLIGHT_CHANGE: 'MANAGE_FLIGHT_CHANGE',
  /** Whether a new booking also loads the free assistance services */
  IS_WCH_REQUIRED: true,
  IS_INSURANCE_REQUIRED: false,
  /** Whether a travel document's fields are filled by scans only */
  CHECKIN_APIS_FIELDS_DISABLED: true,
  IS_MBK_UPDATE_CONTACT_INFO_ENABLED: false,
  SSR_GROUP_NAMES: {
    SPEQ: 'SPEQ',
    CATERING: 'CATERING',
    OBAG: 'OBAG',
    SEAT: 'SEAT',
    VIP: 'VIP',
    BAG: 'BAG',
    OTH: 'OTH',
    PET: 'PET',
    NAVIGATOR: 'NAVIGATOR',
    BNDL: 'BNDL',
    BPNY: 'BPNY',
    CATERING_FREE: 'CATERING_FREE',
    XBAG: 'XBAG',
    FREE: 'FREE',
    CBAG: 'CBAG',
    INSU: 'INSURANCE',
  },
  SSR_TYPES_FOR_NAVIGATOR: {
    CATERING: 'CATERING',
    SEAT: 'SEAT',
    BAG: 'BAG',
    SPEQ: 'SPEQ',
    PET: 'PET',
    VIP: 'VIP',
    INSU: 'INSURANCE',
  },
  // Of each flow the steps, then the services in its hub
  bookingSsrPath: ['NAVIGATOR'],
  bookingSsrNavigatorPath: ['SEAT', 'CATERING', 'BAG', 'VIP', 'SPEQ', 'PET'],
  manageSsrPath: ['NAVIGATOR'],
  manageSsrNavigatorPath: ['SEAT', 'CATERING', 'BAG', 'VIP', 'SPEQ', 'PET'],
  checkinSsrPath: ['SEAT'],
  checkinSsrNavigatorPath: ['NAVIGATOR', 'CATERING', 'PET', 'VIP'],
  manageBundleSsrPath: ['SEAT'],
  manageBundleSsrNavigatorPath: ['SEAT', 'CATERING'],
  WCH_CODES: { WCHC: 'WCHC', WCHS: 'WCHS', WCHR: 'WCHR', DEAF: 'DEAF', BLND: 'BLND' },
  WCH_LANG_KEY: {
    WCHC: 'medical_assistance_wchc',
    WCHR: 'medical_assistance_wchr',
    WCHS: 'medical_assistance_wchs',
    BLND: 'medical_assistance_blind',
    DEAF: 'medical_assistance_deaf',
  },

  MODAL_TYPES: {
    MAIN: 'MAIN',
    MRZ: 'MRZ',
    MRZ_CAPTURE: 'MRZ_CAPTURE',
    BOOKING_END_MODAL: 'BOOKING_END_MODAL',
    MBK_CHANGE_FLIGHT_END_MODAL: 'MBK_CHANGE_FLIGHT_END_MODAL',
    MBK_CANCEL_RESERVATION_POPUP: 'MBK_CANCEL_RESERVATION_POPUP',
    MBK_CHANGE_FLIGHT_POPUP: 'MBK_CHANGE_FLIGHT_POPUP',
    CHECKIN_PERFORM_POPUP: 'CHECKIN_PERFORM_POPUP',
  },

  // Travel documents and their scan
  DOC_TYPES: { PASSPORT: 'PASSPORT', NATIONAL_ID: 'NATIONAL_ID', VISA: 'VISA', MAIN: 'MAIN' },
  APIS_TYPES: { PASSPORT: 'PASSPORT', NATIONAL_ID: 'NATIONAL_ID', VISA: 'VISA', MAIN: 'MAIN' },
  CAMERA_ACTION_TYPES: {
    APIS_INITIAL: 'APIS_INITIAL',
    PASSPORT: 'PASSPORT',
    NATIONAL_ID: 'NATIONAL_ID',
    VISA: 'VISA',
  },
  MRZ_CORRECT: 'Correct MRZ',
  MRZ_INCORRECT: 'Incorrect MRZ',
  CHECKIN_DOC_EXPIRY_DATE_MIN_MONTH: 6,
  CHECK_TYPES: {
    NOT_FOUND: 'NOT_FOUND',
    EMPTY_STRING: 'EMPTY_STRING',
    INITIAL_NUMBER: 'INITIAL_NUMBER',
    DATE_OF_BIRTH_OVERRIDE_FORMAT: 'DATE_OF_BIRTH_OVERRIDE_FORMAT',
    INITIAL_TWO_DIGIT_OVERRIDE: 'INITIAL_TWO_DIGIT_OVERRIDE',
    EMPTY_NOTIFICATION: 'EMPTY_NOTIFICATION',
  },
  /** From a label in the scan's answer to our name of the field */
  MRZ_FIELDS: {
    document_type: 'DOCUMENT_TYPE',
    last_name: 'LAST_NAME',
    first_name: 'GIVEN_NAMES',
    document_no: 'DOCUMENT_NO',
    nationality: 'NATIONALITY',
    country: 'COUNTRY',
    sex: 'SEX',
    date_of_birth: 'DATE_OF_BIRTH',
    date_of_expiry: 'EXPIRY_DATE',
    other_id: 'OTHER_ID',
    face_image: 'FACE_IMAGE',
    result: 'MRZ_RESULT',
    birth_checknumber: 'BIRTH_CHECK_NUMBER',
    other_id_checknumber: 'OTHER_ID_CHECK',
    second_row_checknumber: 'SECOND_ROW_CHECK_NUMBER',
    document_checknumber: 'DOCUMENT_CHECK_NUMBER',
    expiry_checknumber: 'EXPIRATION_CHECK_NUMBER',
    correct_birth_checknumber: 'CORRECT_BIRTH_CHECK_NUMBER',
    correct_document_checknumber: 'CORRECT_DOCUMENT_CHECK_NUMBER',
    correct_expiry_checknumber: 'CORRECT_EXPIRY_CHECK_NUMBER',
    correct_second_row_checknumber: 'CORRECT_SECOND_ROW_CHECK_NUMBER',
    details: 'DETAILS',
    flag: 'FLAG',
  },
  /** From our name of a scanned field to the field of the travel document */
  MRZ_REFORMAT_NAMES: {
    DOCUMENT_TYPE: 'docType',
    LAST_NAME: 'surname',
    GIVEN_NAMES: 'givenName',
    DOCUMENT_NO: 'docId',
    NATIONALITY: 'docHolderNationality',
    COUNTRY: 'docIssueLocation',
    SEX: 'title',
    DATE_OF_BIRTH: 'birthDate',
    EXPIRY_DATE: 'docExpireDate',
    BIRTH_CHECK_NUMBER: 'birthCheckNumber',
    DOCUMENT_CHECK_NUMBER: 'documentCheckNumber',
    EXPIRATION_CHECK_NUMBER: 'expirationCheckNumber',
    OTHER_ID: 'otherId',
    OTHER_ID_CHECK: 'otherIdCheck',
    SECOND_ROW_CHECK_NUMBER: 'secondRowCheckNumber',
    FACE_IMAGE: 'faceImage',
    MRZ_RESULT: 'mrzResult',
    CORRECT_BIRTH_CHECK_NUMBER: 'correctBirthCheckNumber',
    CORRECT_DOCUMENT_CHECK_NUMBER: 'correctDocumentCheckNumber',
    CORRECT_EXPIRY_CHECK_NUMBER: 'correctExpiryCheckNumber',
    CORRECT_SECOND_ROW_CHECK_NUMBER: 'correctSecondRowCheckNumber',
    DETAILS: 'details',
    FLAG: 'flag',
    PASSENGER_TYPE: 'passengerType',
    DOCUMENT_ISSUE_COUNTRY: 'docIssueCountry',
  },
  BOARDING_PASS_CARD_TYPES: { CHECKIN_RESULT: 'CHECKIN_RESULT', BOARDING_PASS_SCREEN: 'BOARDING_PASS_SCREEN' },

  // Languages and the first-run configuration
  LANGUAGES: { FR: 'FR', EN: 'EN' },
  LANGUAGE_TYPES: { EN: 'EN', FR: 'FR' },
  LANG_TYPES: [
    { value: 'EN', description: 'lang_type_english' },
    { value: 'FR', description: 'lang_type_french' },
    { value: 'RU', description: 'lang_type_russian' },
    { value: 'KK', description: 'lang_type_kazakh' },
  ],
  CONFIG_TYPES: {
    LANGUAGE: 'LANGUAGE',
    CURRENCY: 'CURRENCY',
    DEFAULT_AIRPORT: 'DEFAULT_AIRPORT',
    MEASUREMENT_UNIT: 'MEASUREMENT_UNIT',
  },
  APP_DEFAULTS: { COUNTRY_CODE: home.countryCode, COUNTRY_DIAL_CODE: home.dialCode },

  // Notifications and links into the app
  TARGET_FLOW_TYPES: { CHECKIN: 'checkin', BOOKING: 'booking', MANAGE_BOOKING: 'manage-booking' },
  DEEP_LINK_ACTION_TYPES: { BOOKING: 'booking', CHECKIN: 'checkin', MANAGE_BOOKING: 'manage-booking' },

  /** The catalogue of extra services: "mb" leads to the traveller's booking, "web" to a partner's page */
  webData: [
    { nav: 'mb', type: 'SEAT' },
    { nav: 'mb', type: 'MEAL' },
    { nav: 'mb', type: 'BAGGAGE' },
    { nav: 'mb', type: 'VIP' },
    { nav: 'mb', type: 'SPORT' },
    { nav: 'mb', type: 'PET' },
    {
      nav: 'web',
      type: 'CAR',
      uri: {
        en: withQuery(pages.car.en, { affiliateCode: affiliate.carCode, preflang: 'en' }),
        fr: pages.car.fr,
      },
    },
    {
      nav: 'web',
      type: 'HOTEL',
      uri: { en: withQuery(pages.hotel.en, hotelAffiliate), fr: withQuery(pages.hotel.fr, hotelAffiliate) },
    },
    { nav: 'web', type: 'TAXI', uri: pages.taxi },
  ],

  // Pages and stores
  PAYMENT_SALE_CONDITIONS_LINKS: pages.saleConditions,
  PAYMENT_CARRIAGE_CONDITIONS_LINKS: pages.carriageConditions,
  bundleDetailLink: pages.bundleDetails,
  IOS_STORE_LINK: stores.ios,
  ANDROID_STORE_LINK: withQuery('market://details', { id: stores.androidPackage }),

  // The update message, which may have to be read before any text table is there
  VERSION_CHECK_MODAL_TEXT: {
    en: 'The brand new Quilvara app is already available. Click Update and enjoy new features.',
    fr: 'La toute nouvelle application Quilvara est déjà disponible. Appuyez sur Mettre à jour et profitez des nouvelles fonctionnalités.',
  },
  VERSION_CHECK_MODAL_UPDATE_TEXT: { en: 'Update', fr: 'Mettre à jour' },
  VERSION_CHECK_MODAL_SHOULD_UPDATE_TEXT: { en: 'Later', fr: 'Plus tard' },
  /** Where a maintenance notice comes without words */
  MAINTENANCE_TEXT: {
    en: "We're making the app better. Please come back in a little while.",
    fr: "Nous améliorons l'application. Revenez dans un petit moment.",
  },
} as const;

type ValueOf<Table> = Table[keyof Table];

/** An overlay that `setModalVisibility` shows and hides */
export type ModalType = ValueOf<typeof appConstants.MODAL_TYPES>;
