import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { startSandbox } from '../../../sandbox/startSandbox';
import { testNavigation } from '../../app/testNavigation';
import { setClock } from '../../platform/clock';
import { actionTypes } from '../../store/actionTypes';
import { testStore } from '../../store/testStore';
import { enTranslations } from '../../texts/enTranslations';
import { setI18nConfig } from '../../texts/localization';
import { getBestPrice } from '../bookingActions';

const airline = await startSandbox();
afterAll(airline.stop);
beforeEach(() => {
  airline.reset({ world: 'plain', now: '2025-05-10T09:00' });
  setClock(airline.time);
  setI18nConfig('en', JSON.stringify(enTranslations));
});

const campaign = (to: string, id = to) => ({ id, to, country: 'France', title: `To ${to}`, image: `${to}.svg` });

/** The home screen of a traveller from Alphaville, who can fly to these places */
function openHome(places: string[], campaigns = places.map((to) => campaign(to))) {
  const store = testStore();
  const { initialAgeLimits: ageLimits, ...initial } = store.getState().initial;
  const portMatrix = [
    { port: 'BBB', arrPorts: [{ port: 'AAA' }] },
    { port: 'AAA', cityName: 'Alphaville', arrPorts: places.map((port) => ({ port })) },
  ];
  const ports = [{ code: 'BBB', cityName: 'Betatown', portName: '', countryName: '' }];
  for (const action of [
    {
      type: actionTypes.INITIAL_SET_INITIAL_DATA,
      payload: { ...initial, ageLimits, portMatrix, ports, defaultCurrency: { code: 'EUR' } },
    },
    { type: actionTypes.SET_CMS_CAMPAIGN, payload: campaigns },
    { type: actionTypes.SET_DEFAULT_DEP_PORT, payload: [{ port: 'AAA' }] },
  ])
    store.dispatch(action);
  const initialNow = () => store.getState().initial;
  return {
    store,
    /** The cards, with the lowest price and its day */
    async cards() {
      store.dispatch(getBestPrice());
      await vi.waitFor(() => expect(initialNow().bestPriceLoading).toBe(false));
      const { bestPriceList, isBestPriceActive, mainInfoModalVisibility } = initialNow();
      expect(mainInfoModalVisibility).toBe(false);
      expect(isBestPriceActive).toBe(bestPriceList.some(({ lowestPrice }) => lowestPrice));
      return bestPriceList.map((card) =>
        card.lowestPrice
          ? [card.title, card.lowestPrice.value, card.lowestPrice.currency.code, card.depStartDate].join(' ')
          : card.title,
      );
    },
  };
}

/** The airline's next answer for this place: prices by day, 0 where there's none, nothing where nobody flies */
const answer = (to: string, days: Record<string, number | undefined>) =>
  airline.next({
    call: 'getCheapestFlights',
    match: `"arrPort":"${to}"`,
    body: [
      {
        fares: Object.entries(days).map(([depDate, value]) => ({
          depDate,
          price: { value: value ?? 0, currency: 'EUR' },
          noFlight: value === undefined,
          // The whole month's best one is past
          best: depDate === '03.05.2025',
        })),
      },
    ],
  });

test('a card shows the lowest price that can still be had, and leads to that day’s flights', async () => {
  const { store, cards } = openHome(['BBB', 'CCC']);
  answer('BBB', { '03.05.2025': 20, '12.05.2025': 0, '13.05.2025': 120, '14.05.2025': 95, '15.05.2025': 95 });
  answer('CCC', { '03.05.2025': 20, '12.05.2025': 0, '13.05.2025': undefined });
  expect(await cards()).toEqual(['To BBB 95 EUR 14.05.2025']);

  const [card] = store.getState().initial.bestPriceList;
  if (!card.lowestPrice) throw new Error('The card has no price');
  const navigation = testNavigation();
  store.dispatch({ type: actionTypes.BK_HANDLE_BEST_PRICE_SELECTED, payload: { item: card, navigation } });
  const params = { depPort: 'Alphaville', arrPort: 'Betatown' };
  await vi.waitFor(() =>
    expect(navigation.navigate.mock.calls).toEqual([['Book', { screen: 'SelectFlightScreen', params }]]),
  );
  expect(airline.log('getAvailability').map(({ body }) => body)).toMatchObject([
    { tripType: 'ONE_WAY', flightRequestList: [{ depPort: 'AAA', arrPort: 'BBB', date: '14.05.2025' }] },
  ]);
});

test('the first five places within reach are priced, once, however often they’re asked for', async () => {
  const places = ['BBB', 'CCC'];
  const campaigns = ['1', '2', '3', '4', '5', '6', '7'].map((id) => campaign(id === '2' ? 'XXX' : 'CCC', id));
  const { store, cards } = openHome(places, campaigns);
  store.dispatch(getBestPrice());
  expect(await cards()).toHaveLength(5);
  const calls = airline.log('getCheapestFlights');
  expect(calls).toHaveLength(5);
  expect(calls[0].body).toEqual({
    tripType: 'ONE_WAY',
    adultCount: 1,
    currency: 'EUR',
    cabinClass: 'ECONOMY',
    flightRequestList: [{ depPort: 'AAA', arrPort: 'CCC', date: '10.05.2025' }],
  });
  expect(store.getState().initial.bestPriceList.map(({ id }) => id)).toEqual(['1', '3', '4', '5', '6']);

  // The home screen shows again: right away, in another currency, and much later
  const callsAfter = async (change: () => void) => {
    airline.clearLog();
    change();
    await cards();
    return airline.log('getCheapestFlights').length;
  };
  const inDinars = { type: actionTypes.INITIAL_SET_CURRENCY, payload: { code: 'TND' } };
  expect([
    await callsAfter(() => {}),
    await callsAfter(() => store.dispatch(inDinars)),
    await callsAfter(() => airline.clock({ now: '2025-05-10T10:01' })),
  ]).toEqual([0, 5, 5]);
});

test('one picture stands there without a price, where there’s none or the airline can’t be asked', async () => {
  expect(await openHome([]).cards()).toEqual(['Tunis']);
  expect(airline.log('getCheapestFlights')).toEqual([]);
  const { cards } = openHome(['BBB', 'CCC']);
  airline.next({ call: 'getCheapestFlights', status: 500 });
  expect(await cards()).toEqual(['Tunis']);
  expect(await cards()).toHaveLength(2);
});
