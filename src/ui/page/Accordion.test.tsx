// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { CustomText } from '../CustomText';
import { mountForTest, pass, press } from '../mountForTest';
import { Accordion } from './Accordion';

beforeEach(() => {
  vi.useFakeTimers();
});

const passengers = [
  { name: 'Amina', passengerType: 'ADLT' },
  { name: 'Lina', passengerType: 'INFT' },
  { name: 'Karim', passengerType: 'ADLT' },
];
type Passenger = (typeof passengers)[number];

const draw = {
  data: passengers,
  renderHeader: ({ name }: Passenger) => <CustomText label={name} />,
  renderContent: ({ name }: Passenger, index: number) => <CustomText label={`(bags of ${name}, ${index})`} />,
};
/**
 * The whole body in document order, so an open card's content reads right after its own header.
 */
const shown = () => document.body.textContent;

test('one card at a time is open, and a closed one has no content', () => {
  mountForTest(<Accordion {...draw} />);
  expect(shown()).toBe('AminaLinaKarim');
  press('Amina');
  expect(shown()).toBe('Amina(bags of Amina, 0)LinaKarim');
  // Waits out the 400 ms of quiet after the press on Amina; sooner, the press on Karim would be
  // dropped.
  pass(400);
  press('Karim');
  expect(shown()).toBe('AminaLinaKarim(bags of Karim, 2)');
  pass(400);
  press('Karim');
  expect(shown()).toBe('AminaLinaKarim');
});

test('the first card opens after 200 ms, unless another was pressed, which counts just after that, too', () => {
  const additionalFunction = vi.fn();
  const { draw: redraw } = mountForTest(
    <Accordion {...draw} initialActiveIndex={2} additionalFunction={additionalFunction} />,
  );
  pass(199);
  expect(shown()).toBe('AminaLinaKarim');
  pass(1);
  expect(shown()).toBe('AminaLinaKarim(bags of Karim, 2)');
  // Meant to open it
  press('Karim');
  // Karim's card opened by itself 0 ms ago, so this press is late and doesn't close it. It never
  // reaches the debounced `open`, so no quiet begins and the press on Amina counts at once.
  expect(shown()).toBe('AminaLinaKarim(bags of Karim, 2)');
  press('Amina');
  expect(shown()).toBe('Amina(bags of Amina, 0)LinaKarim');
  pass(399);
  // Only 399 ms after Amina's press, one short of the quiet, so nothing changes.
  press('Karim');
  expect(shown()).toBe('Amina(bags of Amina, 0)LinaKarim');
  // Ignored presses are reported as well, while the opening by itself reports nothing.
  expect(additionalFunction.mock.calls).toEqual([[passengers[2]], [passengers[0]], [passengers[2]]]);

  // The new key mounts a fresh list, with its 200 ms starting over and no press remembered.
  redraw(<Accordion key="anew" {...draw} initialActiveIndex={2} />);
  pass(100);
  press('Amina');
  pass(200);
  expect(shown()).toBe('Amina(bags of Amina, 0)LinaKarim');
});

test('cards that are left out keep their places', () => {
  const { draw: redraw } = mountForTest(<Accordion {...draw} screenType="baggage" initialActiveIndex={2} />);
  pass(200);
  expect(shown()).toBe('AminaKarim(bags of Karim, 2)');
  // Without a key the same list lives on, so item 2 is still the open one. Places count in `data`:
  // Karim stays 2 though Lina was left out.
  redraw(<Accordion {...draw} singleItemIndex={2} />);
  expect(shown()).toBe('Karim(bags of Karim, 2)');
});
