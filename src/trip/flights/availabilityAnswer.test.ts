import { beforeEach, expect, test } from 'vitest';
import type { AvailabilityDay } from '../../gateway/availabilityRecords';
import { enTranslations } from '../../texts/enTranslations';
import { setI18nConfig } from '../../texts/localization';
import { updateJourneyListWithResponse } from './availabilityAnswer';
import { fareOf, flightOf } from './testFlights';

beforeEach(() => setI18nConfig('en', JSON.stringify(enTranslations)));

const strip = (...dates: string[]) => ({ currentIndex: 0, journeys: dates.map((date) => ({ date })) });
const day = (date: string, more: Partial<AvailabilityDay> = {}): AvailabilityDay => ({
  date,
  journeys: [],
  packageNames: [],
  displayContainers: [],
  ...more,
});
const [first, second] = [fareOf('LIGHT', 150), fareOf('LIGHT', 140)];
const option = flightOf('401', [first, second]);

const shown = (more: Partial<AvailabilityDay>) =>
  updateJourneyListWithResponse([strip('2025-05-03')], [{ dates: [day('03.05.2025', more)] }])[0].journeys[0];

test('each day says what it costs, or why it can’t be flown', () => {
  const journeyList = [strip('2025-05-03', '2025-05-04', '2025-05-05', '2025-05-06')];
  const answer = [
    {
      dates: [
        day('04.05.2025', { journeys: [option] }),
        day('03.05.2025', { journeys: [option], lowestPrice: { value: 120, currency: 'EUR' } }),
        day('05.05.2025'),
        day('01.01.2030'),
      ],
    },
    { dates: [day('03.05.2025')] },
  ];
  const [{ journeys }] = updateJourneyListWithResponse(journeyList, answer);
  expect(journeys.map(({ info }) => info?.label)).toEqual(['120 EUR', 'Sold out', 'No flights', undefined]);
  expect(journeys[0].info).toEqual({ label: '120 EUR', priceLabel: '120', currencyLabel: 'EUR' });
  expect(journeys[3]).toBe(journeyList[0].journeys[3]);
});

test.each([{ value: {}, currency: 'EUR' }, { currency: 'EUR' }, 'cheap'])(
  'of a day that costs %j, no price shows',
  (price) => {
    const lowestPrice = price as AvailabilityDay['lowestPrice'];
    expect(shown({ journeys: [option], lowestPrice }).info).toMatchObject({ label: '', priceLabel: '' });
  },
);

test('a flight has a place for each of the day’s fare families', () => {
  const { data, showBundleSelection } = shown({
    journeys: [option],
    displayContainers: ['PROMO', 'LIGHT'],
    packageNames: ['Basic', 'Comfort'],
  });
  expect(data?.[0].fareTypes).toEqual([{ displayContainer: 'PROMO' }, second]);
  expect(data?.[0].fareTypes[1]).toBe(data?.[0].fares[1]);
  expect(showBundleSelection).toBe(true);
  expect(shown({ packageNames: ['Basic'] }).showBundleSelection).toBe(false);
});

test.each(['depPort', 'arrPort', 'depDateTime', 'arrDateTime', 'segments'])(
  'a flight without its %s, or with nonsense in its place, drops out alone',
  (field) => {
    const odd = [undefined, 7, {}, []].map((value) => ({
      ...option,
      flights: option.flights.map((flight) => ({ ...flight, [field]: value })),
    }));
    expect(shown({ journeys: [...odd, option] }).data).toHaveLength(1);
  },
);

test.each([
  { referenceId: undefined },
  { lowestPrice: undefined },
  { priceOverview: { totalAmount: [] } },
  { priceDetails: 'x' },
])('a fare with %j isn’t on sale, and its flight’s others are', (odd) => {
  const journeys = [{ ...option, fares: [{ ...first, ...odd } as typeof first, second] }];
  expect(shown({ journeys }).data?.[0].fares).toEqual([second]);
});

test('a bundle that can’t be ordered drops out alone', () => {
  const fare = fareOf('LIGHT', 150, [
    { name: 'Basic', value: 0 },
    { name: '', value: 5 },
    { name: 'Odd', value: Number.NaN },
  ]);
  expect(shown({ journeys: [{ ...option, fares: [fare] }] }).data?.[0].fares[0].packages).toHaveLength(1);
});
