import { afterAll, beforeEach, describe, expect, test } from 'vitest';
import { askAirline } from '../askAirline.ts';
import { startSandbox } from '../startSandbox.ts';

const airline = await startSandbox();
const ask = askAirline(airline.url);
afterAll(airline.stop);
beforeEach(() => airline.reset({ now: '2025-05-01T08:00:00Z' }));

type Fare = { referenceId: string; displayContainer: string; remainingSeats: number; packages?: { id: string }[] };

/** Looks for flights there, and back when there's a second day. */
async function search(days: string[], more = {}) {
  const { data, headers } = await ask('POST /availability', {
    body: {
      tripType: days.length > 1 ? 'ROUND_TRIP' : 'ONE_WAY',
      adultCount: 2,
      childCount: 1,
      infantCount: 1,
      currency: 'EUR',
      isReissue: false,
      dateOffset: 0,
      cabinClass: 'ECONOMY',
      flightRequestList: days.map((date, index) => ({
        depPort: index ? 'CDG' : 'TUN',
        arrPort: index ? 'TUN' : 'CDG',
        date,
      })),
      ...more,
    },
  });
  const legs: { dates: [{ journeys: { fares: Fare[] }[] }] }[] = data;
  return {
    conversation: headers.get('x-conversation-token') ?? '',
    fares: legs.map(({ dates: [day] }) => day.journeys.map(({ fares }) => fares)),
  };
}

/** The nth flight of each leg, as PROMO with the popular bundle */
const choice = ({ fares }: Awaited<ReturnType<typeof search>>, flight = 0) =>
  fares.map((options) => {
    const fare = options[flight].find(({ displayContainer }) => displayContainer === 'PROMO');
    return { fareReferenceId: fare?.referenceId, packageId: fare?.packages?.[1].id ?? '' };
  });

const seatsLeft = async (day: string) =>
  (await search([day], { adultCount: 1, childCount: 0, infantCount: 0 })).fares[0].map(
    ([fare]) => fare?.remainingSeats,
  );

describe('a new booking', () => {
  test('costs what was shown, holds its seats, and is the same when it is sent twice', async () => {
    const before = await seatsLeft('06.05.2025');
    const found = await search(['06.05.2025', '09.05.2025']);
    const body = choice(found);
    const { data } = await ask('POST /booking/create', { body, conversation: found.conversation });

    // Adults 144 and 132, child 75 % and infant 10 % of what isn't surcharge or tax, 15 a seat for each bundle, 5
    expect(data).toMatchObject({
      bookingId: 'Q00001',
      needPayment: true,
      priceOverview: {
        totalAmount: [{ value: 2 * 276 + (129 + 117) * 0.75 + 30 + (129 + 117) * 0.1 + 2 + 90 + 5, currency: 'EUR' }],
      },
      ticketTimeLimit: '04.05.2025 18:00:00',
      packages: [{ name: 'PROMO COMFORT MEDIUM' }, { name: 'PROMO COMFORT MEDIUM' }],
    });
    expect((await ask('POST /booking/create', { body, conversation: found.conversation })).data).toEqual(data);
    expect(await seatsLeft('06.05.2025')).toEqual([(before[0] ?? 0) - 3, before[1], before[2]]);
  });
});
