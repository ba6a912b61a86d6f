/*
 * Plays members of the loyalty programme against a running sandbox: their tickets, their points
 * and their family ties. Each test signs in through `as`, which gives back a `call` that already
 * carries the member's token and the right key. The world is reset to the morning of 6 May 2030
 * before each test, and the expected dates, miles and statuses all follow from that day and from
 * the members the sandbox starts with. Steps inside a test build on each other, so their order
 * matters.
 */
import { afterAll, beforeEach, describe, expect, test } from 'vitest';
import type { MemberReservation } from '../../src/gateway/memberRecords.ts';
import { settings } from '../../src/platform/settings.ts';
import { askAirline } from '../askAirline.ts';
import { startSandbox } from '../startSandbox.ts';

const airline = await startSandbox();
const ask = askAirline(airline.url);
afterAll(airline.stop);
beforeEach(() => airline.reset({ now: '2030-05-06T09:00:00Z' }));

const AMINA = '1000234567';
const KARIM = '1000234568';
const SONIA = '1000234569';
const WALID = '1000234571';
const pins: Record<string, string> = { [AMINA]: '1234', [KARIM]: '2345', [SONIA]: '3456', [WALID]: '5678' };

/** Signs in, and asks with the token. Some calls take the default key. */
async function as(username: string) {
  // The token comes in a header of the answer, not in its body.
  const { headers } = await ask('POST /auth/authenticateUser', { body: { username, password: pins[username] } });
  const member = headers.get('x-loyalty-token') ?? '';
  // Matched against the whole request line. A call that takes the default key but is missing here
  // would go out with the platform key and be refused.
  const byDefault = /memberCardData|relatedMembers|relationshipTypes|requestedRelationships/;
  const call = async (request: string, body?: unknown) => {
    const key = byDefault.test(request) ? { 'X-Key': settings.keys.gatewayDefault } : {};
    const { status, data } = await ask(request, { member, body, headers: key });
    // A refusal comes back as its message, so a test can compare results and refusals in the same
    // way.
    return status === 200 ? data : data.detail.message;
  };
  return { member, call };
}

describe('tickets', () => {
  /** Of each journey the day, the flights and whether it's still to come */
  const told = (list: MemberReservation[]) =>
    list.flatMap(({ referenceIds: [reference], itineraries }) =>
      itineraries.map(({ segments }) =>
        [
          reference,
          segments[0].depDateTime.slice(0, 10),
          ...segments.map(({ airline: carrier, flightNumber }) => `${carrier}-${flightNumber}`),
          Number(segments.at(-1)?.timeToDeparture) < 0 ? 'past' : 'upcoming',
        ].join(' '),
      ),
    );

  test('are the bookings of the member, in the order of departure', async () => {
    const { call } = await as(AMINA);
    // A booking gives one line for each journey: AMI222 has two, there and back, while AMI333 has
    // one journey with two flights. Only 16 April lies before the day of the reset.
    expect(told(await call('GET /lms/reservationList'))).toEqual([
      'AMI111 16.04.2030 QV-401 past',
      'AMI222 31.05.2030 QV-401 upcoming',
      'AMI222 07.06.2030 QV-402 upcoming',
      'AMI333 25.06.2030 QV-102 QV-501 upcoming',
    ]);
    // Karim starts without bookings; the next test gives him his first.
    expect(await (await as(KARIM)).call('GET /lms/reservationList')).toEqual([]);
  });

  test('include what a guest began to book and a member filled in', async () => {
    const search = {
      tripType: 'ONE_WAY',
      adultCount: 1,
      childCount: 0,
      infantCount: 0,
      currency: 'EUR',
      isReissue: false,
      dateOffset: 0,
      cabinClass: 'ECONOMY',
      flightRequestList: [{ depPort: 'TUN', arrPort: 'CDG', date: '08.05.2030' }],
    };
    // Search and choice go out without a member's token, as a guest's would.
    const { data, headers } = await ask('POST /availability', { body: search });
    const conversation = headers.get('x-conversation-token') ?? '';
    // The choice must name ids from this very answer, within the same conversation.
    const { referenceId, packages } = data[0].dates[0].journeys[0].fares[0];
    const choice = [{ fareReferenceId: referenceId, packageId: packages[0].id }];
    await ask('POST /booking/create', { body: choice, conversation });

    const { member, call } = await as(KARIM);
    const name = { givenName: 'KARIM', surname: 'HADDAD' };
    const phoneNumber = { countryCode: '216', areaCode: '20', number: '123456' };
    const body = {
      passengers: [{ ...name, id: '1', passengerType: 'ADLT', gender: 'M' }],
      contacts: [{ ...name, email: 'karim@members.example', phoneNumber }],
    };
    // Here the token comes in for the first time. Together with the conversation it ties the
    // guest's booking to Karim.
    await ask('POST /booking/passengers', { body, conversation, member });
    const [ticket] = await call('GET /lms/reservationList');
    expect(ticket).toMatchObject({ referenceIds: ['Q00001'], bookingStatus: 'RESERVED', passengers: [name] });
    // 07:10 in Tunis, seen two days earlier at 10:00 there
    expect(Math.ceil(ticket.itineraries[0].segments[0].timeToDeparture / 10) * 10).toBe(45 * 60 + 10);
  });
});

describe('points', () => {
  test('count towards the next tier, and above gold towards none', async () => {
    const karim = await as(KARIM);
    // 3000 points and 1000 still missing put the step to silver at 4000.
    expect(await karim.call('GET /lms/memberTierDetail')).toEqual({
      currentTierName: 'WHITE',
      currentTierCode: 'WHT',
      nextTierName: 'SILVER',
      points: 3000,
      pointsForUpgrade: 1000,
    });
    const amina = await as(AMINA);
    // Nothing lies above gold: the name is empty and no points are missing.
    expect(await amina.call('GET /lms/memberTierDetail')).toMatchObject({ nextTierName: '', pointsForUpgrade: 0 });
    // Miles to spend and points for the tier are separate counts. The card ends 400 days after 6
    // May 2030, the span that `newCard` gives.
    expect(await amina.call('GET /lms/memberCardData')).toEqual({
      awardMiles: 24_850,
      tierPoints: 42_000,
      tierLevel: 'GOLD',
      expireDate: '10.06.2031',
    });
    expect(await amina.call('GET /lms/memberMilesToBeExpired')).toEqual([{ expiryDate: '05.07.2030', miles: 12.5 }]);
    const points = Object.values(airline.state().members).map(({ tierPoints }) => tierPoints);
    // A set drops duplicates, so equal sizes mean that no two members have the same tier points.
    expect(new Set(points).size).toBe(points.length);
  });

  test('are listed for a period, both days included', async () => {
    const { call } = await as(AMINA);
    const miles = async (start: string, end: string) =>
      (await call('POST /lms/memberTransactionList', { start, end })).map((one: { miles: number }) => one.miles);
    // A span wide enough for the whole list, including miles spent and an entry of none.
    expect(await miles('14.03.2019', '10.06.2031')).toEqual([120, 30, -50, 0]);
    // Both entries lie on the outer days of this period: with one day less at each end, the next
    // line finds nothing.
    expect(await miles('26.03.2030', '16.04.2030')).toEqual([120, 30]);
    expect(await miles('27.03.2030', '15.04.2030')).toEqual([]);
  });

  test('are credited for a flown flight, once', async () => {
    const { call } = await as(AMINA);
    // All claims are for 16 April unless a test names another day.
    const claim = (flight: object, departureDate = '16.04.2030') =>
      call('POST /lms/claimRewardMiles', { departureDate, ...flight });
    const credited = 'This retro is already credited to your account';
    // The awaits run one after the other, so the first claim is credited and the second, for the
    // same ticket, is refused.
    expect([await claim({ ticketNumber: '1234567890123' }), await claim({ ticketNumber: '1234567890123' })]).toEqual([
      {},
      credited,
    ]);
    // 24,850 miles and 500 for the flight: the refused repeat added nothing.
    expect((await call('GET /lms/profile')).awardMiles).toBe(25_350);

    // The list has had this one from the start, under its booking and its route
    expect([await claim({ bookingId: 'ami111' }), await claim({ route: { depPort: 'TUN', arrPort: 'CDG' } })]).toEqual([
      credited,
      credited,
    ]);
    // The opposite direction on the same day isn't in the list yet, so it's credited.
    expect(await claim({ route: { depPort: 'CDG', arrPort: 'TUN' } })).toEqual({});
    // The day of the reset itself is already too late; a flight must lie before today.
    expect(await claim({ bookingId: 'AMI999' }, '06.05.2030')).toBe(
      "Flight date cannot be bigger or equal to today's date",
    );
    // No flight at all, a booking and a ticket number together, and a route without its arrival.
    for (const flight of [{}, { bookingId: 'AMI999', ticketNumber: '123456' }, { route: { depPort: 'TUN' } }]) {
      expect(await claim(flight)).toMatch('should be set properly');
    }
  });
});

describe('a family', () => {
  test('has a head; the others see that first', async () => {
    const relations = async (username: string) =>
      (await (await as(username)).call('GET /lms/relatedMembers')).map(
        ({ relationName, name }: Record<string, string>) => `${relationName} ${name}`,
      );
    // Walid's invitation is still waiting, so he isn't listed as family yet.
    expect(await relations(AMINA)).toEqual(['Family Head of Sonia']);
    expect(await relations(SONIA)).toEqual(['Family Member of Amina']);
    expect(await relations(KARIM)).toEqual([]);
  });

  test('grows by an invitation with a document and the right name', async () => {
    const amina = await as(AMINA);
    const file = { attachment: 'QUJD', fileName: 'relationship_doc.jpg', fileNote: 'Doc photo taken by the user' };
    const { fileId } = await amina.call('POST /lms/uploadMemberFile', file);
    const [{ id }] = await amina.call('GET /lms/relationshipTypes');
    // `more` is spread last, so it can replace any field of a valid invitation.
    const invite = (toSurname: string, more = {}) => {
      const body = { fileId, relationshipId: id, toMembershipId: KARIM, toName: 'KARIM', toSurname, ...more };
      return amina.call('POST /lms/relationship', body);
    };
    // A wrong name isn't a refusal: the status is 200 and the body tells the outcome.
    expect(await invite('HADAD')).toEqual({ status: 'Name and/or Surname is unmatched' });
    // The repeat is answered alike but adds nothing; the list below has Karim once.
    expect([await invite('HADDAD'), await invite('HADDAD')]).toEqual([{ status: 'Success' }, { status: 'Success' }]);
    // The own number is refused before names are compared, so the name sent with it doesn't
    // matter.
    expect(await invite('MANSOUR', { toMembershipId: AMINA })).toBe('Relation with own ID is not allowed');
    expect(await invite('HADDAD', { fileId: 'x' })).toMatch('should be set properly');

    const requests = async ({ call }: typeof amina) =>
      (await call('GET /lms/requestedRelationships')).map(
        ({ name, status, mainAccountId }: Record<string, string>) => `${name} ${status} ${mainAccountId}`,
      );
    // The head sees invitations in every state but removed, in the order they were made.
    expect(await requests(amina)).toEqual([
      `Sonia Activated ${AMINA}`,
      `Walid Waiting For Approval ${AMINA}`,
      `Karim Waiting For Approval ${AMINA}`,
    ]);

    const karim = await as(KARIM);
    // The invited side sees the head's name; the main account is the head's on both sides.
    expect(await requests(karim)).toEqual([`Amina Waiting For Approval ${AMINA}`]);
    const answer = (isAccepted: boolean) =>
      karim.call('POST /lms/evaluateRelationship', { isAccepted, toMembershipId: AMINA });
    // Accepting twice is harmless. Refusing afterwards finds no invitation that is waiting or
    // refused, hence the last message.
    expect([await answer(true), await answer(true), await answer(false)]).toEqual([{}, {}, '{0} is not found']);
    // The family tie starts on the day of acceptance.
    expect(await karim.call('GET /lms/relatedMembers')).toMatchObject([
      { relationName: 'Family Member of', membershipId: AMINA, startDate: '06.05.2030' },
    ]);
    expect(await requests(karim)).toEqual([]);
  });

  test('is left only by the head’s hand', async () => {
    const [amina, sonia, karim] = [await as(AMINA), await as(SONIA), await as(KARIM)];
    // 501 is the tie between Amina and Sonia.
    const remove = ({ call }: typeof amina) => call('DELETE /lms/relationship/501');
    expect(await remove(sonia)).toBe('Family member has no authority to delete relationship');
    // An outsider gets the same answer as for an id that doesn't exist.
    expect(await remove(karim)).toBe('{0} is not found');
    // Removal only marks the tie, so the head may repeat it without an error.
    expect([await remove(amina), await remove(amina)]).toEqual([{}, {}]);
    expect(await sonia.call('GET /lms/relatedMembers')).toEqual([]);
  });

  test('may be refused', async () => {
    const [amina, walid] = [await as(AMINA), await as(WALID)];
    await walid.call('POST /lms/evaluateRelationship', { isAccepted: false, toMembershipId: AMINA });
    // Walid comes second, after Sonia. The head still sees the refused invitation.
    expect((await amina.call('GET /lms/requestedRelationships'))[1].status).toBe('Rejected');
    expect(await walid.call('GET /lms/relatedMembers')).toEqual([]);
  });
});
