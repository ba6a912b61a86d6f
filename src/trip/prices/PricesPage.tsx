/*
 * Shows the price sheet, flight summaries and bundle contents as gallery samples with made-up
 * data. Small helpers build segments, journeys and services, and storeWith turns a payment state
 * into a complete store. The outer Provider supplies the choosing store to the samples; the second
 * price footer sits in a Provider of its own with the booked store, so both layouts of the sheet
 * can be seen.
 */
import { View } from 'react-native';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { initialReducer } from '../../app/initialSlice';
import type { BookedPackage, Segment } from '../../gateway/bookingRecord';
import { settings } from '../../platform/settings';
import { rootReducer } from '../../store/rootReducer';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { Sample } from '../../ui/gallery/Sample';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { BundleListContent } from '../flights/BundleListContent';
import { FlightSummaryCollapsible } from '../flights/FlightSummaryCollapsible';
import { FlightSummaryDetail } from '../flights/FlightSummaryDetail';
import { type PaymentState, paymentReducer } from '../payment/paymentSlice';
import { PriceDetailModal } from './PriceDetailModal';

const ports = [
  { code: 'TUN', cityName: 'Tunis', portName: 'Tunis Carthage', countryName: 'Tunisia' },
  { code: 'CDG', cityName: 'Paris', portName: 'Charles de Gaulle', countryName: 'France' },
  { code: 'LYS', cityName: 'Lyon', portName: 'Saint-Exupéry', countryName: 'France' },
  { code: 'PMI', cityName: 'Palma de Majorque', portName: 'Son Sant Joan', countryName: 'Spain' },
];

/**
 * The departure time serves as the id too, so segments in one list need different departure times.
 */
const segment = (depPort: string, arrPort: string, depDateTime: string, arrDateTime: string): Segment => ({
  id: depDateTime,
  depPort,
  arrPort,
  depDateTime,
  arrDateTime,
  airline: 'QV',
  flightNumber: '401',
  aircraft: { type: 'A320' },
  stopLocationList: [],
  segmentCodes: { fareGroup: 'PROMO' },
  domestic: false,
});

/**
 * The ends of the journey come from its first and last segment, so at least one must be passed;
 * with none, reading depPort throws. The duration isn't derived from the times and has to be given
 * to match them.
 */
const journey = (flightDuration: number, ...segments: Segment[]) => ({
  depPort: segments[0].depPort,
  arrPort: segments[segments.length - 1].arrPort,
  depDateTime: segments[0].depDateTime,
  arrDateTime: segments[segments.length - 1].arrDateTime,
  flightDuration,
  segments,
});

/**
 * Durations are in seconds: 07:10 to 09:45 is 2 h 35 min, or 9300. The second journey runs past
 * midnight, from 21:45 to 02:35, and its 17400 include the 50 minutes between its flights. XXX has
 * no entry in ports, so it shows how an unknown airport looks.
 */
const journeys = [
  journey(9300, segment('TUN', 'CDG', '03.04.2027 07:10:00', '03.04.2027 09:45:00')),
  journey(
    17400,
    segment('PMI', 'LYS', '11.04.2027 21:45:00', '11.04.2027 23:40:00'),
    segment('LYS', 'XXX', '12.04.2027 00:30:00', '12.04.2027 02:35:00'),
  ),
];

const icon = (name: string) => `${settings.hosts.content}/web/files/icons/${name}.svg`;
/**
 * The last service has no icon, so the list is seen with and without one.
 */
const bundle: BookedPackage = {
  id: 'P15',
  name: 'PROMO COMFORT MEDIUM',
  bundleTitle: 'Comfort',
  bundleSsrList: [
    { icon: icon('bag'), label: 'One checked bag, 23 kg' },
    { icon: icon('meal'), label: 'A warm meal on board' },
    { label: 'One change of date without a fee' },
  ],
};

/**
 * The amounts cover both adults together: 1510 + 136 + 68 = 1714 enters the total once, not twice.
 */
const adult = { baseFare: 1510, surcharge: 136, tax: 68, quantity: 2, currency: 'TND' };
const service = (amount: number, count: number) => ({ amount, count, isSsr: true });

/**
 * The given payment fields are spread last, so they win over the initial state and over the
 * currency set here.
 */
const storeWith = (payment: Partial<PaymentState>) =>
  legacy_createStore(rootReducer, {
    initial: { ...initialReducer.initial, ports },
    payment: { ...paymentReducer.initial, selectedCurrency: 'TND', ...payment },
  });

/**
 * The total is typed in, not computed, so it must be kept in step with the parts: 1714 for the
 * adults, 668 for the child, 83 for the infant, 17 in charges and 306 for the bundle make 2788.
 */
const choosing = storeWith({
  totalAmount: 2788,
  priceDetailModalData: {
    adult,
    child: { ...adult, baseFare: 566, surcharge: 68, tax: 34, quantity: 1 },
    infant: { ...adult, baseFare: 76, surcharge: 0, tax: 7, quantity: 1 },
    extraCharges: { totalAmount: { value: 17, currency: 'TND', redeemedMiles: 0 } },
    bundlePrice: { price: 306, currency: 'TND' },
  },
});

/**
 * Again the total must fit the parts. The discount is negative: the fare, tax, surcharge, fee and
 * bundle come to 2788.5, less 20 is 2768.5, and the services of 24 and 18 bring it to 2810.5.
 */
const booked = storeWith({
  totalAmount: 2810.5,
  displayType: 'simple',
  priceDetailModalDataForSimpleDisplay: {
    totalTicketPrice: { amount: 2152, count: 0 },
    totalTax: { amount: 109.5, count: 0 },
    totalSurcharge: { amount: 204, count: 0 },
    totalServiceFee: { amount: 17, count: 0 },
    totalBundlePrice: { amount: 306, count: 0 },
    totalDiscount: { amount: -20, count: 0 },
    SEAT: service(24, 3),
    INS: service(18, 0),
  },
});

/**
 * Both lists have two entries, so there is a package for each journey.
 */
const shared = { data: journeys, ports, packages: [bundle, bundle], spaceBetweenItems: sizes.ns_3 };
const nothing = () => {};

/** Prices and journeys, as a booking shows them */
export const PricesPage = () => (
  <Provider store={choosing}>
    <Sample name="PriceDetailModal, opened by its footer">
      <PriceFooter />
      <Provider store={booked}>
        <PriceFooter />
      </Provider>
    </Sample>
    <Sample name="FlightSummaryCollapsible">
      <View style={{ marginHorizontal: -sizes.ns_12 }}>
        <FlightSummaryCollapsible
          {...shared}
          simpleCollapsible
          hasBundleSummary
          extraContent={() => <CustomText label="extraContent" />}
        />
        <FlightSummaryCollapsible {...shared} hasFareTypeDisplay withEditButton />
        <FlightSummaryCollapsible
          {...shared}
          hasFareTypeDisplay
          segmentCodes={['REGULAR', 'REGULAR']}
          actionType="MANAGE_CANCEL_BOOKING"
        />
      </View>
    </Sample>
    <Sample name="FlightSummaryDetail">
      <FlightSummaryDetail journeyData={journeys[1]} itemIndex={0} backgroundGrey />
    </Sample>
    <Sample name="BundleListContent">
      <BundleListContent content={bundle} />
    </Sample>
  </Provider>
);

/**
 * Footer and sheet read the same nearest store, so opening one sample leaves the other closed.
 * Being a const below PricesPage does no harm, as it is first read when the page renders.
 */
const PriceFooter = () => (
  <View style={{ height: normalizeSize(54) }}>
    <ScreenFooter visible footerWithPrice withRightArrow label={translate('summary_continue')} onPress={nothing} />
    <PriceDetailModal onModalHide={nothing} />
  </View>
);
