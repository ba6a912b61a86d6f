/**
 * What differs between one build and another. Each value comes from the build's environment; without it, the
 * development value leads to the stand-in airline.
 * The bundler replaces `process.env.EXPO_PUBLIC_…` only where it's written out in full.
 */
const standIn =
  typeof location === 'undefined'
    ? process.env.EXPO_PUBLIC_STAND_IN || 'http://localhost:4600'
    : // It serves the exported app itself. In development the page comes from port 8081, the stand-in listens beside it
      location.origin.replace(/:8081$/, ':4600');

export const settings = {
  /** Scheme and host of each service, without a final "/" */
  hosts: {
    gateway: process.env.EXPO_PUBLIC_GATEWAY_HOST || standIn,
    content: process.env.EXPO_PUBLIC_CONTENT_HOST || standIn,
    customerManagement: process.env.EXPO_PUBLIC_CUSTOMER_MANAGEMENT_HOST || standIn,
    flightStatus: process.env.EXPO_PUBLIC_FLIGHT_STATUS_HOST || standIn,
    ocr: process.env.EXPO_PUBLIC_OCR_HOST || standIn,
    links: process.env.EXPO_PUBLIC_LINK_HOST || standIn,
  },
  /** Takes events for the airline's statistics. Without an address there are none. */
  analytics: process.env.EXPO_PUBLIC_ANALYTICS_ADDRESS || '',
  /** Address of the style that draws the maps, with its key if it needs one. Without it they show land and borders. */
  mapStyle: process.env.EXPO_PUBLIC_MAP_STYLE || '',
  /** Tie a phone to a member's profile, and untie it. Without an address nothing is sent. */
  profileDevices: {
    registration: process.env.EXPO_PUBLIC_DEVICE_REGISTRATION_ADDRESS || '',
    deactivation: process.env.EXPO_PUBLIC_DEVICE_DEACTIVATION_ADDRESS || '',
  },
  keys: {
    /** Three digits, for the gateway calls that don't send the platform's key */
    gatewayDefault: process.env.EXPO_PUBLIC_GATEWAY_KEY || '417',
    gatewayAndroid: process.env.EXPO_PUBLIC_GATEWAY_KEY_ANDROID || 'DEVANDROID',
    gatewayIos: process.env.EXPO_PUBLIC_GATEWAY_KEY_IOS || 'DEVELOPIOS',
    customerManagement: process.env.EXPO_PUBLIC_CUSTOMER_MANAGEMENT_TOKEN || 'development-'.padEnd(107, '0'),
    profileDevices: process.env.EXPO_PUBLIC_DEVICE_TOKEN || 'development-'.padEnd(107, '0'),
    flightStatus: process.env.EXPO_PUBLIC_FLIGHT_STATUS_KEY || 'DE0'.padEnd(29, '0'),
    ocr: process.env.EXPO_PUBLIC_OCR_KEY || 'development',
  },
  /** Words that the peers choose */
  peers: {
    reservationErrorSource: process.env.EXPO_PUBLIC_RESERVATION_ERROR_SOURCE || 'ERRRES',
    paymentLastMessage: process.env.EXPO_PUBLIC_PAYMENT_LAST_MESSAGE || 'paymentResult',
    bookingEntryPath: process.env.EXPO_PUBLIC_BOOKING_ENTRY_PATH || '/web/BookingEntry.xhtml',
  },
  home: {
    countryCode: process.env.EXPO_PUBLIC_HOME_COUNTRY || 'tn',
    dialCode: process.env.EXPO_PUBLIC_HOME_DIAL_CODE || '216',
    currency: process.env.EXPO_PUBLIC_HOME_CURRENCY || 'TND',
  },
  /** Pages that the app opens, by the language of their reader */
  pages: {
    bundleDetails: {
      en: process.env.EXPO_PUBLIC_BUNDLE_PAGE_EN || `${standIn}/web/pages/en/bundles`,
      fr: process.env.EXPO_PUBLIC_BUNDLE_PAGE_FR || `${standIn}/web/pages/fr/bundles`,
      ru: process.env.EXPO_PUBLIC_BUNDLE_PAGE_RU || `${standIn}/web/pages/ru/bundles`,
      kk: process.env.EXPO_PUBLIC_BUNDLE_PAGE_KK || `${standIn}/web/pages/kk/bundles`,
    },
    saleConditions: {
      en: process.env.EXPO_PUBLIC_SALE_CONDITIONS_PAGE_EN || `${standIn}/web/pages/en/sale-conditions`,
      fr: process.env.EXPO_PUBLIC_SALE_CONDITIONS_PAGE_FR || `${standIn}/web/pages/fr/sale-conditions`,
    },
    carriageConditions: {
      en: process.env.EXPO_PUBLIC_CARRIAGE_CONDITIONS_PAGE_EN || `${standIn}/web/pages/en/carriage-conditions`,
      fr: process.env.EXPO_PUBLIC_CARRIAGE_CONDITIONS_PAGE_FR || `${standIn}/web/pages/fr/carriage-conditions`,
    },
    privacyPolicy: {
      en: process.env.EXPO_PUBLIC_PRIVACY_PAGE_EN || `${standIn}/en/content/privacy-policy`,
      fr: process.env.EXPO_PUBLIC_PRIVACY_PAGE_FR || `${standIn}/fr/content/politique-de-confidentialit%C3%A9`,
    },
    /** Partners' pages, each with the partner's own words for language, currency and prices */
    car: {
      en: process.env.EXPO_PUBLIC_CAR_PAGE_EN || `${standIn}/web/pages/en/car`,
      fr: process.env.EXPO_PUBLIC_CAR_PAGE_FR || `${standIn}/web/pages/fr/car`,
    },
    hotel: {
      en: process.env.EXPO_PUBLIC_HOTEL_PAGE_EN || `${standIn}/web/pages/en/hotel?language=en-gb&prices=total`,
      fr: process.env.EXPO_PUBLIC_HOTEL_PAGE_FR || `${standIn}/web/pages/fr/hotel?currency=EUR`,
    },
    taxi: {
      en: process.env.EXPO_PUBLIC_TAXI_PAGE_EN || `${standIn}/web/pages/en/taxi`,
      fr: process.env.EXPO_PUBLIC_TAXI_PAGE_FR || `${standIn}/web/pages/fr/taxi`,
    },
  },
  /** What tells a partner that the traveller comes from this airline */
  affiliate: {
    carCode: process.env.EXPO_PUBLIC_CAR_AFFILIATE_CODE || 'development',
    hotelId: process.env.EXPO_PUBLIC_HOTEL_AFFILIATE_ID || '1',
    hotelLabel: process.env.EXPO_PUBLIC_HOTEL_AFFILIATE_LABEL || 'development',
    hotelSid: process.env.EXPO_PUBLIC_HOTEL_AFFILIATE_SID || '0'.repeat(32),
  },
  stores: {
    /** Address of the app's page, with the scheme "itms-apps" */
    ios: process.env.EXPO_PUBLIC_IOS_STORE_ADDRESS || 'itms-apps://store.example.org/quilvara',
    androidPackage: process.env.EXPO_PUBLIC_ANDROID_PACKAGE || 'org.example.quilvara',
  },
};
