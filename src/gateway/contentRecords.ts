import type { PassengerType } from './bookingRecord';

/** What the app loads once and shows everywhere: reference data, and texts of the content service. */

export type Currency = { code: string };

export type GatewayParameters = {
  currencies: { defaultCurrency: Currency; values: Currency[] };
  ageLimits?: {
    passengerType: PassengerType;
    limits?: { sector: 'DOMESTIC' | 'INTERNATIONAL'; min?: { age?: number }; max?: { age?: number } }[];
  }[];
  nameTitles?: unknown;
  cabinClasses?: unknown;
  tripTypes?: unknown;
};

export type Port = {
  code: string;
  portName: string;
  cityName: string;
  countryName: string;
  country?: string;
};

export type PortMatrixEntry = { port: string; arrPorts: { port: string }[] };

/** Only ever compared with the stored one */
type Stamp = number | string;

/** When each kind of content last changed, and what holds for this start. Any field may be missing. */
export type ChangeTimes = {
  page?: Stamp;
  bundle?: Stamp;
  ssr?: Stamp;
  port_names?: Stamp;
  campaign?: Stamp;
  /** Of the app's texts, by language */
  properties?: { mobile?: Partial<Record<string, Stamp>> };
  checkinAvailable?: boolean;
  manageAvailable?: boolean;
  /** True: everything stored on the phone is to be thrown away */
  cache?: boolean;
  maintenance?: Notice;
  announcement?: Notice;
  storeLink?: { ios?: string; android?: string };
};

export type Notice = { status: boolean; content: { label: string[] } };

export type CampaignItem = { id: string; country: string; to: string; title: string; image: string };

/** By the bundle's name */
export type BundleContent = Record<string, { bundleName: string; bundleSsrList: { icon?: string; label: string }[] }>;

/** By service group; one may come without texts */
export type SsrContent = Record<string, { ssrContentList?: Record<string, SsrContentItem> }>;

export type SsrContentItem = {
  ssrText?: string;
  short_title?: string;
  small_image?: string;
  image?: string;
  name?: string;
  description?: string;
  ssrDetail?: { label: string }[];
};

/** An information page: `link` leads to it, or `body` holds it */
export type CmsPage = { key: string; title: string; link?: string; body?: string };

export type PointOfSale = {
  title: string;
  city?: string;
  country?: string;
  address?: string;
  phone?: string;
  working_hours?: string;
  field_email?: string;
  latitude?: number | string;
  longitude?: number | string;
  /** Set: the airline's own office */
  quilvaoffice?: boolean | number | string;
};
