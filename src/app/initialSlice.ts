import { Platform } from 'react-native';
import type { PassengerType } from '../gateway/bookingRecord';
import type { GatewayKey, LanguageCode } from '../gateway/callArguments';
import type {
  BundleContent,
  CampaignItem,
  CmsPage,
  Currency,
  Notice,
  Port,
  PortMatrixEntry,
  SsrContent,
} from '../gateway/contentRecords';
import { settings } from '../platform/settings';
import { sliceReducer } from '../store/sliceReducer';
import type { PictureName } from '../ui/pictures/pictures';

type Sector = 'DOMESTIC' | 'INTERNATIONAL';

/** In years; an infant's `min` in days */
export type AgeLimits = Partial<Record<PassengerType, Partial<Record<Sector, { min: number; max: number }>>>>;

/** A departure airport and where it leads, named in the app's language */
export type NamedPortMatrixEntry = PortMatrixEntry & Partial<Omit<Port, 'code'>>;

export type Language = { code: string; name: string };

/** The information pages by kind. An empty record is a page that the service didn't send. */
export type WebviewContent = Partial<
  Record<'bookingInformation' | 'travelInformation' | 'faresAndFees', CmsPage[]> &
    Record<
      | 'specialOffers'
      | 'contactUs'
      | 'emailUs'
      | 'customerAssistance'
      | 'termsAndConditions'
      | 'termsOfAirTravel'
      | 'privacyPolicy'
      | 'refundRules'
      | 'checkinRules'
      | 'airCarriage',
      Partial<CmsPage>
    >
>;

/** A campaign with the lowest price found for it, from the traveller's own airport */
export type PricedCampaign = CampaignItem & {
  from: string;
  lowestPrice: { value: number; currency: Currency };
  /** "DD.MM.YYYY" */
  depStartDate: string;
};

/** Stands alone where no price was found, with a picture of the app */
export type UnpricedCampaign = Pick<PricedCampaign, 'country' | 'from' | 'title'> & {
  id: number;
  image: PictureName;
  lowestPrice?: undefined;
};

/** What the first-run configuration offers */
export type ConfigData = Record<'LANGUAGE' | 'CURRENCY' | 'MEASUREMENT_UNIT', string[]>;

/** What was chosen there: indexes into the offer, -1 for none */
export type ConfigSelection = {
  configLanguageIndex: number;
  configCurrencyIndex: number;
  configMeasurementUnitIndex: number;
  /** Every choice is made */
  configValidationStatus: boolean;
  configIsContinueClicked: boolean;
  /** Kept by the airport lists, not here */
  configDefaultAirport: Partial<NamedPortMatrixEntry> | null;
};

export type InfoModalType = 'error' | 'success' | 'unavailable' | 'mrz_initial_alert' | '';

/** The one message of the app: an already translated text, all empty once it's closed */
export type InfoModalPayload = {
  mainInfoModalText: string;
  mainInfoModalVisibility: boolean;
  mainInfoModalType: InfoModalType;
};

/** What the app learns while it starts, and keeps until it ends. */
export type InitialState = InfoModalPayload &
  Omit<ConfigSelection, 'configDefaultAirport'> & {
    /** The main loading overlay is shown */
    loading: boolean;
    /** The overlay shown last has reported that it's closed */
    loadingDone: boolean;
    ports: Port[];
    portMatrix: NamedPortMatrixEntry[];
    currencyList: Currency[];
    tripTypeList: { label: string; value: 'ONE_WAY' | 'ROUND_TRIP' }[];
    languageList: Language[];
    defaultCurrency: Currency;
    /** "en" or "fr", empty until it's decided */
    defaultLanguage: LanguageCode;
    /** Picked in the first-run configuration, not yet in force */
    guestSelectedLanguage: string;
    /** The platform's key, for nearly every call of the gateway */
    x_key: GatewayKey;
    initialAgeLimits: AgeLimits;
    cmsSsrData: SsrContent;
    cmsBundleData: BundleContent;
    cmsPortNames: Port[];
    cmsWebviewContent: WebviewContent;
    cmsCampaignData: CampaignItem[];
    /** The content service answered at start: only then is it asked again */
    apiChangesServiceActivity: boolean;
    appCanLaunch: boolean;
    appLaunchLoading: boolean;
    isVersionCheckModalOpen: boolean;
    /** "OK", "SHOULD_UPDATE", or anything else: must update */
    updateType: string;
    maintenance?: Partial<Notice>;
    /** False once the traveller has closed it */
    announcement?: Partial<Notice> | false;
    iosStoreLink: string;
    androidStoreLink: string;
    checkinAvailable: boolean;
    manageAvailable: boolean;
    pushNotificationsEnabled: boolean;
    backgroundImage: string;
    configData: Partial<ConfigData>;
    bestPriceLoading: boolean;
    bestPriceList: (PricedCampaign | UnpricedCampaign)[];
    isBestPriceActive: boolean;
  };

const initialState: InitialState = {
  loading: false,
  ports: [],
  portMatrix: [],
  currencyList: [],
  tripTypeList: [],
  languageList: [],
  defaultCurrency: { code: settings.home.currency },
  defaultLanguage: '',
  guestSelectedLanguage: '',
  x_key: Platform.OS === 'android' ? settings.keys.gatewayAndroid : settings.keys.gatewayIos,
  isVersionCheckModalOpen: false,
  updateType: 'OK',
  loadingDone: false,
  mainInfoModalText: '',
  mainInfoModalVisibility: false,
  mainInfoModalType: '',
  cmsSsrData: {},
  cmsBundleData: {},
  cmsPortNames: [],
  cmsWebviewContent: {},
  cmsCampaignData: [],
  initialAgeLimits: {
    ADLT: { DOMESTIC: { min: 15, max: 150 }, INTERNATIONAL: { min: 12, max: 150 } },
    CHLD: { DOMESTIC: { min: 2, max: 15 }, INTERNATIONAL: { min: 2, max: 12 } },
    INFT: { DOMESTIC: { min: 7, max: 2 }, INTERNATIONAL: { min: 7, max: 2 } },
  },
  appLaunchLoading: false,
  appCanLaunch: false,
  pushNotificationsEnabled: true,
  apiChangesServiceActivity: false,
  checkinAvailable: true,
  manageAvailable: true,
  backgroundImage: '',
  configData: {},
  configLanguageIndex: -1,
  configCurrencyIndex: -1,
  configMeasurementUnitIndex: -1,
  configValidationStatus: false,
  configIsContinueClicked: false,
  maintenance: { status: false },
  announcement: { status: false },
  iosStoreLink: '',
  androidStoreLink: '',
  bestPriceLoading: false,
  bestPriceList: [],
  isBestPriceActive: false,
};

export const initialReducer = sliceReducer(initialState, {
  INITIAL_SET_ANNOUNCEMENT_VISIBILITY: 'announcement',
  SET_CMS_CAMPAIGN: 'cmsCampaignData',
  INITIAL_SET_ANNOUNCEMENT_MAINTENANCE_STORE_LINKS: ['maintenance', 'announcement', 'iosStoreLink', 'androidStoreLink'],
  INITIAL_SET_MBK_CHECK_IN_AVAILABILITY: ['checkinAvailable', 'manageAvailable'],
  INITIAL_SET_API_CHANGES_SERVICE_ACTIVITY: 'apiChangesServiceActivity',
  INITIAL_SET_PUSH_NOTIFICATIONS_ENABLED: 'pushNotificationsEnabled',
  INITIAL_SET_APP_CAN_LAUNCH: 'appCanLaunch',
  INITIAL_SET_DEFAULT_LANGUAGE: 'defaultLanguage',
  INITIAL_SET_GUEST_SELECTED_LANGUAGE: 'guestSelectedLanguage',
  INITIAL_SHOW_HIDE_APP_LAUNCH_LOADING: 'appLaunchLoading',
  SET_CMS_WEBVIEW_CONTENT: 'cmsWebviewContent',
  SET_CMS_PORT_NAMES: 'cmsPortNames',
  SET_CMS_BUNDLE: 'cmsBundleData',
  SET_CMS_SSR: 'cmsSsrData',
  SHOW_HIDE_MAIN_INFO_MODAL: ['mainInfoModalText', 'mainInfoModalVisibility', 'mainInfoModalType'],
  INITIAL_SET_INITIAL_DATA: ({ ageLimits, ...data }: InitialData) => ({ ...data, initialAgeLimits: ageLimits }),
  INITIAL_SHOW_HIDE_LOADING: 'loading',
  INITIAL_SET_VERSION_CHECK: ['isVersionCheckModalOpen', 'updateType'],
  INITIAL_SET_CURRENCY: 'defaultCurrency',
  SET_LOADING_DONE_STATUS: 'loadingDone',
  INITIAL_SET_CONFIG_DATA: 'configData',
  INITIAL_SET_CONFIG_ITEM_INDEX: [
    'configLanguageIndex',
    'configCurrencyIndex',
    'configMeasurementUnitIndex',
    'configValidationStatus',
    'configIsContinueClicked',
  ],
  SET_BEST_PRICE_LOADING: 'bestPriceLoading',
  SET_BEST_PRICE_CAMPAIGN: ['bestPriceList', 'isBestPriceActive'],
});

type InitialData = Pick<
  InitialState,
  'ports' | 'portMatrix' | 'currencyList' | 'tripTypeList' | 'defaultCurrency' | 'languageList'
> & { ageLimits: AgeLimits };
