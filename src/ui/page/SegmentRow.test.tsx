// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { setClock } from '../../platform/clock';
import { mountForTest, press } from '../mountForTest';
import { SegmentRow } from './SegmentRow';

afterEach(() => {
  setClock();
});

const ports = [{ code: 'TUN', cityName: 'Tunis', portName: 'Carthage', countryName: 'Tunisia' }];
const item = {
  depPort: 'TUN',
  arrPort: 'XXX',
  depDateTime: '03.04.2027 07:10:00',
  airline: 'QV',
  flightNumber: '401',
  aircraft: { type: 'A320' },
};
const text = 'TunisXXX03 APR, 2027 - 07:10QV-401 | A320';

test('with services, a flight is locked from the minute in which it leaves', () => {
  const onPress = vi.fn();
  const pressAt = (hour: number, minute: number, services: boolean) => {
    setClock(() => new Date(2027, 3, 3, hour, minute).getTime());
    const { remove } = mountForTest(
      <SegmentRow item={item} index={2} ports={ports} services={services} onPress={onPress} />,
    );
    press(text);
    remove();
    return onPress.mock.calls.splice(0);
  };
  expect(pressAt(7, 9, true)).toEqual([[2]]);
  expect(pressAt(7, 10, true)).toEqual([]);
  expect(pressAt(7, 10, false)).toEqual([[2]]);
});

test('what the airline doesn’t tell of a flight stays empty', () => {
  mountForTest(
    <SegmentRow item={{ depPort: 'TUN', flightNumber: '401' }} index={0} ports={ports} onPress={() => {}} />,
  );
  expect(document.body.textContent).toBe('Tunis401');
});
