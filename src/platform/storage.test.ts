import { beforeEach, expect, test } from 'vitest';
import { emptyDevice } from './emptyDevice';
import { files } from './files';
import { secureStore } from './secureStore';
import { inPlace, isList, isRecord, MEMBER_TOKEN, type StorageKey, storage } from './storage';

beforeEach(emptyDevice);

test.each([
  ['nothing', undefined],
  ['half a text', '{"departure": ["TU'],
  ['another kind of record', '["TUN"]'],
  ['null', 'null'],
])('%s counts as no record, and is written afresh', async (_, found) => {
  if (found) localStorage.setItem('showPortList', found);
  const ports = storage.record('showPortList', isRecord<{ departure: string[] }>);
  expect(await ports.read()).toBeUndefined();
  await ports.change((old) => old ?? { departure: ['TUN'] });
  expect(await ports.read()).toEqual({ departure: ['TUN'] });
});

test('what holds nothing is left out, but where places count', async () => {
  localStorage.setItem('portNames', '[null, {"code": "TUN", "cityName": null}]');
  expect(await storage.record('portNames', isList).read()).toEqual([{ code: 'TUN' }]);
  localStorage.setItem('initialConfigCurrencyList', '[null, {"code": "EUR"}]');
  const [first, second] = (await storage.record('initialConfigCurrencyList', isList, inPlace).read()) ?? [];
  expect([first, second]).toEqual([undefined, { code: 'EUR' }]);
});

test('changes made at once all count', async () => {
  const passes = storage.record('boardingPassList', isList<string>);
  const add = (pass: string) => passes.change((old = []) => [...old, pass]);
  const failed = passes.change(() => {
    throw new Error('full');
  });
  await Promise.all([add('A'), expect(failed).rejects.toThrow('full'), add('B'), add('C')]);
  expect(await passes.read()).toEqual(['A', 'B', 'C']);
});

test('clearing takes what can be had again, and the member with it, but nothing of the traveller', async () => {
  const lasting: StorageKey[] = ['boardingPassList', 'storedPassengerData', 'pushNotification'];
  const renewable: StorageKey[] = ['cacheVersion', 'langFromStorage', 'initialConfigDataPayload', 'showPortList'];
  for (const key of [...lasting, ...renewable, 'changesTimestamp'] as const) await storage.text(key).write('1');
  await files.writeText('en.json', '{}');
  await secureStore.set(MEMBER_TOKEN, 'tok-1');

  await storage.clear('changesTimestamp');
  const left = [...lasting, ...renewable, 'changesTimestamp'].filter((key) => localStorage.getItem(key));
  expect(left).toEqual([...lasting, 'changesTimestamp']);
  expect(await files.readText('en.json')).toBe('{}');
  expect(await secureStore.get(MEMBER_TOKEN)).toBeNull();
});
