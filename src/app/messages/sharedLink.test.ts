/*
 * Checks that a link made from chosen flights reads back as the same search, and that a link
 * without a possible search is refused. The clock is set before each test, so the days in the
 * links keep their place before or after today. The refusals start from one good return link and
 * spoil it in one respect each, so nothing else can be the reason.
 */
import { beforeEach, expect, test } from 'vitest';
import { BASE_DYNAMIC_LINK } from '../../gateway/serviceConfig';
import { setClock } from '../../platform/clock';
import {
  combineParamsWithBase,
  generateFlightNumberForShareLink,
  parserDirectionLink,
  type SharedLinkData,
  searchOfLink,
} from './sharedLink';

// Months count from 0, so this is 1 August 2030 at 14:00. The outbound flight left at 10:00, and
// its link still has to work: the day counts, not the hour.
beforeEach(() => setClock(() => new Date(2030, 7, 1, 14).getTime()));

const flight = (depPort: string, arrPort: string, depDateTime: string, flightNumber: string) => {
  const leg = { depPort, arrPort, depDateTime, arrDateTime: depDateTime };
  const segment = {
    ...leg,
    id: flightNumber,
    airline: 'QV',
    flightNumber,
    aircraft: { type: '320' },
    stopLocationList: [],
    segmentCodes: { fareGroup: 'PROMO' },
    domestic: true,
  };
  return { ...leg, flightDuration: 3600, segments: [segment] };
};

const there = flight('AAA', 'BBB', '01.08.2030 10:00:00', '101');
const back = flight('BBB', 'AAA', '09.08.2030 10:00:00', '102');
const group = { adultCount: 2, childCount: 0, infantCount: 1 };

/**
 * The number of flights makes the trip: one gives a one-way link, two give a return.
 */
const linkFor = (...preInfoFlightList: (typeof there)[]) =>
  combineParamsWithBase(
    { preInfoFlightList, ...group },
    'en',
    'EUR',
    generateFlightNumberForShareLink(preInfoFlightList),
  );

/**
 * CCC is a known airport that no flight leads to, which sets it apart from XXX, which isn't known
 * at all.
 */
const portMatrix = [
  { port: 'AAA', arrPorts: [{ port: 'BBB' }] },
  { port: 'BBB', arrPorts: [{ port: 'AAA' }] },
  { port: 'CCC', arrPorts: [] },
];

test('the link that one traveller shares is the search that another one gets', () => {
  const link = linkFor(there, back);
  // The time of day is dropped and '01.08.2030' becomes 01/08/2030. The airline goes before each
  // flight number, as in QV101/QV102.
  expect(link).toBe(
    `${BASE_DYNAMIC_LINK}tripType=ROUND_TRIP&language=en&depPort=AAA&arrPort=BBB&adult=2&child=0&infant=1&departureDate=01/08/2030&returnDate=09/08/2030&fltNumber=QV101/QV102&currency=EUR&`,
  );
  const search = searchOfLink(parserDirectionLink(link) ?? {}, portMatrix);
  expect(search).toEqual({
    targetflow: 'booking',
    firstparam: 'rt',
    secondparam: 'AAA',
    thirdparam: 'BBB',
    fourthparam: '01-08-2030',
    fifthparam: '09-08-2030',
    counts: group,
  });

  const oneWay = linkFor(there);
  expect(oneWay).toContain('?tripType=ONE_WAY&');
  expect(oneWay).not.toContain('returnDate');
  expect(searchOfLink(parserDirectionLink(oneWay) ?? {}, portMatrix)).toMatchObject({
    firstparam: 'ow',
    fifthparam: null,
  });
});

test('other pages of the airline hold no search', () => {
  expect(parserDirectionLink('https://example.org/web/Offers.html?depPort=AAA&')).toBeUndefined();
  // The right page without any values gives an empty object, while another page gives undefined.
  expect(parserDirectionLink(BASE_DYNAMIC_LINK)).toEqual({});
});

// Some rows sit right at a limit: September ends on the 30th, 31 July is the day before the
// clock's, and three infants are one more than the link's two adults.
test.each<[string, SharedLinkData]>([
  ['an unknown airport', { depPort: 'XXX' }],
  ['a place that no flight leads to', { arrPort: 'CCC' }],
  ['no airport', { depPort: undefined }],
  ['yesterday', { departureDate: '31/07/2030' }],
  ['no day', { departureDate: undefined }],
  ['a day that isn’t in the calendar', { departureDate: '31/09/2030' }],
  ['another form of day', { departureDate: '2030-08-05' }],
  ['a way back before the way there', { returnDate: '31/07/2030' }],
  ['a return trip without a way back', { returnDate: undefined }],
  ['a one-way trip with a way back', { tripType: 'ONE_WAY' }],
  ['nobody', { adult: '0' }],
  ['half a child', { child: '0.5' }],
  ['fewer than no children', { child: '-1' }],
  ['too many travellers', { adult: '5', child: '5' }],
  ['more infants than adults', { infant: '3' }],
  ['no count', { infant: undefined }],
])('refuses a link with %s', (_, change) => {
  const link = parserDirectionLink(linkFor(there, back));
  // The change is spread last and so wins. An undefined in it overwrites the link's value, as if
  // the link had never named it.
  expect(searchOfLink({ ...link, ...change }, portMatrix)).toBeUndefined();
});
