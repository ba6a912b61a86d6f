import { afterAll, beforeEach, expect, test } from 'vitest';
import { startSandbox } from '../../sandbox/startSandbox.ts';
import { settings } from '../platform/settings';
import { apiService } from './apiService';

const airline = await startSandbox({ now: '2025-05-01T08:00:00Z' });
afterAll(airline.stop);
beforeEach(() => airline.reset());

const key = settings.keys.gatewayAndroid;

const search = () =>
  apiService.getAvailability(
    key,
    {
      tripType: 'ONE_WAY',
      adultCount: 1,
      childCount: 0,
      infantCount: 0,
      currency: 'TND',
      isReissue: false,
      dateOffset: 0,
      cabinClass: 'ECONOMY',
      flightRequestList: [{ depPort: 'TUN', arrPort: 'CDG', date: '12.05.2025' }],
    },
    '',
    'tnd',
    'fr',
  );

async function book() {
  const { data, conversationToken = '' } = await search();
  const { referenceId, packages = [] } = data[0].dates[0].journeys[0].fares[0];
  await apiService.getAvailabilityExtraCharges(key, conversationToken, [referenceId], '', 'tnd', 'fr');
  const choice = [{ fareReferenceId: referenceId, packageId: packages[0]?.id ?? '' }];
  const booking = await apiService.createBooking(key, conversationToken, choice, '', 'tnd', 'fr');
  return { conversationToken, segmentId: booking.flights[0].segments[0].id };
}

test('a guest’s search opens the conversation in which everything else happens, until the next search', async () => {
  const { conversationToken } = await book();
  const name = { givenName: 'JANE', surname: 'DOE' };
  const phoneNumber = { countryCode: '216', areaCode: '20', number: '123456' };
  const travellers = {
    passengers: [{ ...name, id: '1', passengerType: 'ADLT' as const, gender: 'F', hasInfant: false }],
    contacts: [{ ...name, email: 'jane@example.com', phoneNumber, shareMarketInd: false }],
  };
  await apiService.modifyBooking(key, conversationToken, travellers, '', 'tnd', 'fr');
  await apiService.getSsrSeperately(key, conversationToken, 'tnd', 'fr', 'FREE');

  const [asked, ...later] = airline.log();
  expect(asked.headers).toMatchObject({ 'accept-language': 'FR', 'x-currency': 'TND' });
  expect(asked.headers).not.toHaveProperty('x-conversation-token');
  expect(asked.headers).not.toHaveProperty('x-loyalty-token');
  expect(later.map(({ call, headers }) => [call, headers['x-conversation-token']])).toEqual([
    ['getAvailabilityExtraCharges', 'c1'],
    ['createBooking', 'c1'],
    ['modifyBooking', 'c1'],
    ['getSsrSeperately', 'c1'],
  ]);

  expect(conversationToken).toBe('c1');
  expect((await search()).conversationToken).toBe('c2');
});

test('a seat map that can’t be had is a failure, or an answer where the caller goes on without it', async () => {
  const { conversationToken, segmentId } = await book();
  const ask = (soft?: boolean) => apiService.getSeatMap(key, conversationToken, segmentId, 'tnd', soft);
  airline.next({ call: 'getSeatMap', times: 2, status: 500 });
  expect(await ask(true)).toEqual({ error: true });
  await expect(ask()).rejects.toMatchObject({ response: { status: 500 } });
});
