import { expect, test } from 'vitest';
import type { SsrItem } from '../../gateway/serviceRecords';
import { getWchData } from './getWchData';

const offer = (segmentId: string, ...codes: string[]) => ({
  segmentId,
  bundleSsrs: [],
  availSsrs: codes.map(
    (code): SsrItem => ({
      code,
      ssrType: 'WCH',
      group: 'OTH',
      explanation: segmentId,
      quantityPerPass: 1,
      free: true,
      isBundle: false,
      needPayment: false,
    }),
  ),
});

test('only help that every flight offers can be asked for', () => {
  const { wheelChairList, wchList } = getWchData([
    offer('out', 'DEAF', 'WCHR', 'WCHS', 'BLND'),
    offer('on', 'BLND', 'WCHR'),
  ]);
  expect(wheelChairList).toMatchObject([{ code: 'WCHR', explanation: 'on' }]);
  expect(wchList).toMatchObject([{ code: 'BLND' }]);
  expect(getWchData([])).toEqual({ wheelChairList: [], wchList: [] });
});
