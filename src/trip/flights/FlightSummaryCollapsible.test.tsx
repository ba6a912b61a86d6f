// @vitest-environment happy-dom
import { act, type ReactElement } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { initialReducer } from '../../app/initialSlice';
import { rootReducer } from '../../store/rootReducer';
import { CustomText } from '../../ui/CustomText';
import { mountForTest, press } from '../../ui/mountForTest';
import { FlightSummaryCollapsible } from './FlightSummaryCollapsible';
import { fareOf, flightOf, stripOf } from './testFlights';

// Under the name "test", animations end before they begin.
vi.hoisted(() => vi.stubEnv('NODE_ENV', 'development'));

beforeEach(() => {
  vi.useFakeTimers();
});

const ports = [{ code: 'AAA', cityName: 'Alphaville', portName: 'Alphaville Airport', countryName: 'Tunisia' }];
const [journey] = flightOf('401', []).flights;
const shared = { data: [journey], ports };

const show = (list: ReactElement) => {
  const store = legacy_createStore(rootReducer, { initial: { ...initialReducer.initial, ports } });
  mountForTest(<Provider store={store}>{list}</Provider>);
};
const shown = () => document.body.textContent;

const full = (title: string) => `${title} 03 May, SatALPHAVILLEBBB10:002:00m23:00`;
const compact = 'ALPHAVILLEBBBMay 03, 2025 - 10:00';
const from = 'May 03, 202510:00 - ALPHAVILLEAAA - ALPHAVILLE AIRPORT';
const flight = 'QV  401  |  A320';
const to = 'May 03, 202523:00 - BBBBBB';

test('a card tells the way, the day and the times, and unfolds', () => {
  show(<FlightSummaryCollapsible {...shared} data={[journey, journey, journey]} />);
  expect(shown()).toBe([full('Departure'), full('Return'), full('Return')].join(''));
  press(full('Departure'));
  expect(shown()).toBe([full('Departure'), from, flight, to, full('Return'), full('Return')].join(''));
});

test('a stop of which only the airport is known shows just that', () => {
  const stopLocationList = JSON.parse('[{ "port": "LYS" }]');
  const segments = journey.segments.map((segment) => ({ ...segment, stopLocationList }));
  show(<FlightSummaryCollapsible {...shared} data={[{ ...journey, segments }]} />);
  press(full('Departure'));
  expect(shown()).toBe([full('Departure'), from, flight, 'LYSLYS', 'LYSLYS', flight, to].join(''));
});

test('a compact card shows what the bundle holds, and other content stands below', () => {
  const comfort = { id: 'P15', name: 'P15', bundleTitle: 'Comfort', bundleSsrList: [{ label: 'One bag' }] };
  const extraContent = () => <CustomText label="(passengers)" />;
  show(
    <FlightSummaryCollapsible
      {...shared}
      simpleCollapsible
      hasBundleSummary
      packages={[comfort]}
      extraContent={extraContent}
    />,
  );
  expect(shown()).toBe(`${compact}(passengers)`);
  press(compact);
  expect(shown()).toBe([compact, from, flight, 'Comfort', '*', 'One bag', to, '(passengers)'].join(''));
});

test('the edit link goes back, and leaves the card closed', () => {
  const goBack = vi.fn();
  show(<FlightSummaryCollapsible {...shared} withEditButton navigation={{ goBack }} />);
  const before = shown();
  act(() => document.querySelector<HTMLElement>('[role=link]')?.click());
  expect(goBack).toHaveBeenCalledOnce();
  expect(shown()).toBe(before);
});

const light = fareOf('LIGHT', 140, [
  { name: 'MW_ZERO_BASE_PACKAGE', value: 0 },
  { name: 'PROMO COMFORT MEDIUM', value: 15 },
]);
const choice = {
  journeyList: [stripOf([flightOf('401', [fareOf('PROMO', 100), light])])],
  flightSelectionIndexList: [0],
  fareIndexList: [1],
  bundleIndexList: [1],
};
const unbundled = [{ id: '', name: '' }];
const booked = {
  ...journey,
  segments: journey.segments.map((segment) => ({ ...segment, segmentCodes: { fareGroup: 'PROMO' } })),
};

test.each<[string, ReactElement]>([
  ['Light COMFORT', <FlightSummaryCollapsible {...shared} {...choice} onlyFirstItem hasFareTypeDisplay />],
  [
    'FLEXI',
    <FlightSummaryCollapsible {...shared} segmentCodes={['REGULAR']} packages={unbundled} hasFareTypeDisplay />,
  ],
  ['LOWEST', <FlightSummaryCollapsible {...shared} data={[booked]} hasFareTypeDisplay />],
  ['', <FlightSummaryCollapsible {...shared} {...choice} onlyFirstItem />],
])('the fare and bundle of an open journey: "%s"', (badge, list) => {
  show(list);
  press(full('Departure'));
  expect(shown()).toBe([full('Departure'), badge, from, flight, to].join(''));
});
