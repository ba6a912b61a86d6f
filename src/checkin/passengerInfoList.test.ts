import { expect, test } from 'vitest';
import type { CheckinTraveller } from './checkinTraveller';
import { generatePassengerInfoList } from './passengerInfoList';
import { checkInfAndAdult } from './travellerRules';

const adult: CheckinTraveller = { id: '1', passengerType: 'ADLT', selected: true };
const infant: CheckinTraveller = { id: '4', passengerType: 'INFT', selected: true, parentId: '1' };

test('each passenger goes with the documents that were confirmed for them, and on the seat that was chosen', () => {
  const sent = generatePassengerInfoList([
    {
      ...adult,
      documentValues: {
        VISA: { docId: 'V1', docEffectiveDate: '', docIssueLocation: 'DZA' },
        PASSPORT: { docId: 'P1', docHolderNationality: 'FRA' },
      },
      selectedSeat: { seatNumber: '20A' },
      seatInfo: [{ seatNumber: '11A' }],
    },
    { ...adult, id: '2', selected: false, documentValues: { PASSPORT: { docId: 'P2' } } },
    { ...adult, id: '3' },
    { ...infant, selectedSeat: { seatNumber: '11B' }, seatInfo: [] },
  ]);
  expect(sent.map(({ documentList }) => documentList)).toEqual([
    [
      { docType: 'PASSPORT', docId: 'P1', docHolderNationality: 'FRA' },
      { docType: 'VISA', docId: 'V1', docIssueLocation: 'DZA' },
    ],
    [],
    [],
  ]);
  expect(sent.map(({ passengerInformation: { id, seatInfo, documents } }) => [id, seatInfo, documents])).toEqual([
    ['1', [{ seatNumber: '20A' }], []],
    ['3', undefined, []],
    ['4', [], []],
  ]);
});

test.each<[string, CheckinTraveller[], boolean]>([
  ['without its adult', [{ ...adult, selected: false }, infant], false],
  ['with its adult', [adult, infant], true],
  ['after its adult', [{ ...adult, selected: false, isChecked: true }, infant], true],
  ['whose adult isn’t on this flight', [infant], true],
])('an infant %s', (_, passengers, isFine) => {
  expect(checkInfAndAdult(passengers)).toBe(isFine);
});
