import type { SsrAvailability, SsrItem } from '../../gateway/serviceRecords';
import type { WchData } from './ssrSlice';

const wheelChairs = ['WCHC', 'WCHR', 'WCHS'];

/** The help that is offered on every flight, since it's asked for on all of them at once */
export function getWchData(offers: readonly SsrAvailability[]): WchData {
  const tally = new Map<string, { item: SsrItem; count: number }>();
  for (const item of offers.flatMap(({ availSsrs }) => availSsrs))
    tally.set(item.code, { item, count: (tally.get(item.code)?.count ?? 0) + 1 });
  const everywhere = [...tally.values()].filter(({ count }) => count === offers.length).map(({ item }) => item);
  return {
    wheelChairList: everywhere.filter(({ code }) => wheelChairs.includes(code)),
    wchList: everywhere.filter(({ code }) => !wheelChairs.includes(code)),
  };
}
