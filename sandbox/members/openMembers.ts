/*
 * Builds the members and relationships that the sandbox starts with. A local helper fills each
 * member from shared defaults, and the entries state what differs, so that between them they cover
 * the cases the handlers tell apart: missing and empty contact data, each tier, and flights with
 * gained, spent and no miles. Recent dates are counted from the clock's today, which keeps them
 * equally old whatever day the sandbox is set to. The relationships refer to these members by
 * number.
 */
import type { MemberData } from '../../src/gateway/memberRecords.ts';
import { addDays, gatewayDay } from '../calendar.ts';
import type { Clock } from '../clock.ts';
import { type Member, newCard, type Relationship, type Tier } from './Member.ts';

/** Those who can sign in from the start */
export function openMembers({ today }: Clock): Map<string, Member> {
  // Negative counts lie in the past: with today at 06.05.2030, day(-20) is 16.04.2030.
  const day = (days: number) => gatewayDay(addDays(today(), days));

  const member = (
    pin: string,
    tier: Tier,
    tierPoints: number,
    data: Pick<
      Member['profile'],
      'membershipId' | 'givenName' | 'surname' | 'title' | 'gender' | 'birthDate' | 'awardMiles'
    > &
      Partial<Omit<MemberData, 'tierMile'>>,
    more: Partial<Pick<Member, 'transactions' | 'expiring'>> = {},
  ): Member => ({
    pin,
    profile: {
      nationality: 'TN',
      status: 'ACTIVE',
      signupDate: '14.03.2019',
      emails: [{ email: `${data.givenName.toLowerCase()}@members.example` }],
      phoneNumbers: [{ countryCode: '216', areaCode: '20', number: '123456' }],
      tierMile: newCard(tier, today()),
      addressList: [
        { cityCode: 'TUNIS', countryCode: 'TN', postalCode: '1001', lines: ['12 RUE DE MARSEILLE', null, null, null] },
      ],
      preferences: { seat: 'WINDOW', meal: 'VGML', newsletter: true },
      ...data,
    },
    transactions: [],
    expiring: [],
    tierPoints,
    files: [],
    ...more,
  });

  // The first member's list has a flight with gained miles and a booking, one without a booking,
  // one with miles spent and one with none and no time of day. Only the gained ones can stand in
  // the way of a claim for the same flight, since claimMiles looks for miles above 0.
  const members = [
    member(
      '1234',
      'GOLD',
      42_000,
      {
        membershipId: '1000234567',
        givenName: 'Amina',
        surname: 'Mansour',
        title: 'MRS',
        gender: 'F',
        birthDate: '23.08.1985',
        awardMiles: 24_850,
      },
      {
        transactions: [
          { departureDate: `${day(-20)} 07:10:00`, bookingId: 'AMI111', depPort: 'TUN', arrPort: 'CDG', miles: 120 },
          { departureDate: `${day(-41)} 10:45:00`, depPort: 'CDG', arrPort: 'TUN', miles: 30 },
          { departureDate: `${day(-60)} 11:10:00`, bookingId: 'AMI000', depPort: 'TUN', arrPort: 'FCO', miles: -50 },
          { departureDate: day(-90), miles: 0 },
        ],
        expiring: [{ expiryDate: day(60), miles: 12.5 }],
      },
    ),
    member('2345', 'WHITE', 3000, {
      membershipId: '1000234568',
      givenName: 'Karim',
      surname: 'Haddad',
      title: 'MR',
      gender: 'M',
      birthDate: '02.11.1991',
      awardMiles: 3000,
      phoneNumbers: undefined,
    }),
    member('3456', 'SILVER', 12_000, {
      membershipId: '1000234569',
      givenName: 'Sonia',
      surname: 'Mansour',
      title: 'MRS',
      gender: 'F',
      birthDate: '17.05.1988',
      awardMiles: 8200,
    }),
    member('4567', 'WHITE', 640, {
      membershipId: '1000234570',
      givenName: 'Zoé',
      surname: 'Lefèvre',
      title: 'MRS',
      gender: 'F',
      birthDate: '30.01.1996',
      nationality: 'FR',
      awardMiles: 640,
      emails: [{ email: 'zoe@members.example' }],
      phoneNumbers: [{ countryCode: '999', areaCode: '20', number: '123456' }],
    }),
    member('5678', 'WHITE', 0, {
      membershipId: '1000234571',
      givenName: 'Walid',
      surname: 'Saidi',
      title: 'MR',
      gender: 'M',
      birthDate: '09.09.1979',
      awardMiles: 0,
      emails: [],
      phoneNumbers: [],
      addressList: [],
    }),
  ];
  // The key is taken from the profile, so the two agree from the start. Handlers look members up
  // by this key, and updateProfile refuses another membershipId.
  return new Map(members.map((one) => [one.profile.membershipId, one]));
}

/**
 * One relationship is in force and has a `since`, ten days after it was sent; the other still
 * waits for an answer and has none. Both ends must be numbers from openMembers. The days stay in
 * the calendar's own form here, not in the gateway's.
 */
export const openRelationships = ({ today }: Clock): Relationship[] => [
  {
    id: '501',
    head: '1000234567',
    member: '1000234569',
    type: '2',
    sent: addDays(today(), -700),
    since: addDays(today(), -690),
    status: 'Activated',
  },
  {
    id: '502',
    head: '1000234567',
    member: '1000234571',
    type: '1',
    sent: addDays(today(), -3),
    status: 'Waiting For Approval',
  },
];
