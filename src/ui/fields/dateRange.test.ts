import { afterEach, beforeEach, expect, test } from 'vitest';
import { initialReducer } from '../../app/initialSlice';
import { setClock } from '../../platform/clock';
import { type DateQuestion, dateRange } from './dateRange';

beforeEach(() => setClock(() => new Date(2025, 5, 15, 23, 30).getTime()));
afterEach(() => setClock());

const { initialAgeLimits } = initialReducer.initial;
const days = (question: DateQuestion) => {
  const { minDate, maxDate, startDate } = dateRange({ initialAgeLimits, ...question });
  return [minDate, maxDate, startDate].map((day) => day.format('DD.MM.YYYY')).join(' ');
};

const trip = { isJourneyDomestic: 'INTERNATIONAL', departureDate: '2025-07-10', returnDate: '2025-07-20' };
const adult = { item: { passengerType: 'ADLT' } } as const;
const child = { item: { passengerType: 'CHLD' } } as const;
const infant = { item: { passengerType: 'INFT' } } as const;
const booking = { ...infant, ...trip, flowType: 'BOOKING' };

test.each<[string, DateQuestion, string]>([
  ['a child abroad', { ...child, ...trip }, '21.07.2013 10.07.2023 10.07.2023'],
  ['a child at home', { ...child, ...trip, isJourneyDomestic: 'DOMESTIC' }, '21.07.2010 10.07.2023 10.07.2023'],
  ['an adult', { ...adult, ...trip }, '21.07.1875 10.07.2013 10.07.2013'],
  [
    'a child one way, by the segment’s own time',
    { ...child, isJourneyDomestic: 'INTERNATIONAL', departureDate: '10.07.2025 07:10:00', returnDate: '' },
    '11.07.2013 10.07.2023 10.07.2023',
  ],
  ['an infant at check-in', { ...infant, ...trip }, '21.07.2023 03.07.2025 03.07.2025'],
  ['an infant booked long before', { ...booking, bookingCreateDate: '10.06.2025' }, '21.07.2023 10.06.2025 10.06.2025'],
  [
    'an infant booked 3 days before',
    { ...booking, bookingCreateDate: '07.07.2025' },
    '21.07.2023 03.07.2025 03.07.2025',
  ],
  [
    'an infant before there is a booking',
    { ...booking, bookingCreateDate: new Date() },
    '21.07.2023 03.07.2025 03.07.2025',
  ],
  ['a passenger on a journey of unknown kind', child, '15.06.1905 15.06.2025 15.06.2025'],
  ['a document’s expiry', { item: 'docExpireDate', minMax: 'docExpireDate' }, '15.06.2025 15.06.2075 15.06.2025'],
  ['a document’s issue', { item: 'docEffectiveDate', minMax: 'docExpireDate' }, '15.06.1975 15.06.2025 15.06.2025'],
  ['a member’s birth', { item: '2years' }, '15.06.1905 15.06.2023 15.06.2023'],
  ['a flight whose points are missing', { item: 'missingPoints' }, '15.06.1975 15.06.2025 15.06.2025'],
  ['any day', { item: 'limitless' }, '15.06.1905 15.06.2145 15.06.2025'],
])('offers the days that make sense for %s', (_, question, offered) => {
  expect(days(question)).toBe(offered);
});
