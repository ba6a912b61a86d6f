/*
 * Checks the lists of units that passengers carry under each service code. They are emptied,
 * filled from the booking and counted onto the offers, each step working on the result of the one
 * before. Further tests cover which units can be given back, how offers get their texts, and how
 * asBooked returns passengers to what the booking holds.
 */
import { expect, test } from 'vitest';
import type { SpecialRequestItem } from '../../gateway/bookingRecord';
import type { SsrItem } from '../../gateway/serviceRecords';
import { asBooked } from './asBooked';
import type { PassengerSsrEntry, SegmentPassenger } from './segmentPassenger';
import {
  checkSsrDeletable,
  deleteSsrFromPassengerListSsr,
  updateSsrListWithCms,
  updateSsrListWithPassenger,
  updateSsrListWithSpecialRequest,
} from './unitLists';

const terms = { free: false, isBundle: false, needPayment: true };
/**
 * A number as selectedValue stands for that many units, a text for a single one.
 */
const booked = (code: string, selectedValue: number | string): SpecialRequestItem => ({
  ...terms,
  code,
  group: code === 'SEAT' ? 'SEAT' : 'VIP',
  explanation: code,
  passengerId: '1',
  segmentId: 'OUT',
  selectedValue,
});
const offered = (code: string): SsrItem => ({
  ...terms,
  code,
  ssrType: 'VIP',
  group: 'VIP',
  explanation: code,
  quantityPerPass: 3,
});
const unit: PassengerSsrEntry = { ...terms, segmentId: 'OUT', ssrCode: 'ELIT', explanation: 'ELIT', selectedValue: 1 };

/**
 * John starts with an ELIT unit that the booking doesn't hold on flight OUT, so a list that wasn't
 * emptied would show. Jane has no lists at all.
 */
const john: SegmentPassenger = { id: '1', passengerType: 'ADLT', ELIT: [unit] };
const jane: SegmentPassenger = { id: '2', passengerType: 'ADLT' };
const offers = [offered('LNGE'), offered('ELIT')];

test('a flight’s units are those of the booking, and only who has one gets a list', () => {
  // Each record fares differently: LNGE is offered and gives three units, XBAG isn't offered and
  // is skipped, and ELIT is kept under the key of another flight.
  const requests = { '1_OUT': [booked('LNGE', 3), booked('XBAG', '20KG')], '1_RET': [booked('ELIT', 1)] };
  // Emptying comes first because the next call appends to the lists it finds: John's old ELIT unit
  // would otherwise stay.
  const emptied = deleteSsrFromPassengerListSsr([john, jane], offers);
  const [first, second] = updateSsrListWithSpecialRequest(offers, requests, 'OUT', emptied);
  // An item of three is three units, of which each can be given back
  expect([first.LNGE?.length, first.ELIT, first.XBAG]).toEqual([3, [], undefined]);
  expect(first.LNGE?.[0]).toMatchObject({ selectedValue: 1, specialRequests: true, quantityPerPass: 3 });
  expect(second).toEqual(jane);
  // LNGE counts 3 + 0 units. Nobody has ELIT, so that offer comes back as it was, without a count.
  expect(updateSsrListWithPassenger([first, second], offers).map(({ count }) => count)).toEqual([3, undefined]);
  // The passenger passed in keeps his list, since the functions build new objects.
  expect(john.ELIT).toEqual([unit]);
});

test('only what is still to be paid can be given back', () => {
  const paid = { free: false, needPayment: false };
  // The cases are no unit, a paid one, a free one despite needPayment, and a mix in which one
  // payable unit is enough.
  expect([[], [paid], [{ free: true, needPayment: true }], [paid, terms]].map(checkSsrDeletable)).toEqual([
    false,
    false,
    false,
    true,
  ]);
});

test('offers are shown in the words of the content service, as far as it has some', () => {
  const content = { ssrContentList: { LNGE: { ssrText: 'Lounge', ssrDetail: [{ label: 'Quiet' }] } } };
  // ELIT has no entry in the content, so its offer stays as it is.
  expect(updateSsrListWithCms(offers, content)).toEqual([
    { ...offers[0], title: 'Lounge', details: [{ label: 'Quiet' }] },
    offers[1],
  ]);
  expect(updateSsrListWithCms(offers)).toEqual(offers);
});

test('after a failure, nothing is left of what was only chosen', () => {
  const requests = { '1_OUT': [booked('SEAT', '12A'), booked('LNGE', 2)] };
  const chosen = { ...john, selectedSeat: { seatNumber: '3F' } };
  const [[first, second]] = asBooked(
    [[chosen, { ...jane, selectedSeat: { seatNumber: '14C' } }]],
    [{ id: 'OUT' }],
    requests,
  );
  // The booked 12A replaces the chosen 3F, the unbooked ELIT list is emptied, and LNGE gets its
  // two units. Jane has nothing booked, so her seat goes altogether.
  expect([first.selectedSeat?.seatNumber, first.ELIT, first.LNGE?.length]).toEqual(['12A', [], 2]);
  expect(second).toEqual(jane);

  // At check-in, who has no booked seat goes back to the proposed one, or to the one that they hold there already
  const proposed = { seatNumber: '11B', expectedSeat: true };
  // Both have chosen 20A without a booking: the first has a proposed seat to return to, the second
  // a held one.
  const travellers = [
    { ...jane, selectedSeat: { seatNumber: '20A' }, expectedSeat: proposed },
    { ...jane, selectedSeat: { seatNumber: '20A' }, seatInfo: [{ seatNumber: '9C' }] },
  ];
  expect(asBooked([travellers], [{ id: 'OUT' }], {})[0].map(({ selectedSeat }) => selectedSeat)).toEqual([
    proposed,
    { seatNumber: '9C', free: false, isBundle: true, needPayment: false },
  ]);
});
