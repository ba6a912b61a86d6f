import { expect, test } from 'vitest';
import { modifyPortMatrix, modifyPorts } from './airports';
import { generateAgeLimits } from './referenceData';
import { separateWebviewContent } from './separateWebviewContent';

const port = (code: string, cityName: string, country?: string) => ({
  code,
  cityName,
  portName: `${cityName} Airport`,
  countryName: '',
  country,
});

test('airports take the names that the content service has', () => {
  const ports = [port('ALG', 'Algiers', 'DZ'), port('EPL', 'Epinal', 'FR')];
  const names = [port('EPL', 'Mirecourt'), { code: 'EPL', portName: '', cityName: 'Épinal', countryName: 'France' }];
  expect(modifyPorts(ports, names)).toEqual([
    ports[0],
    { code: 'EPL', cityName: 'Épinal', portName: 'Mirecourt Airport', countryName: 'France', country: 'FR' },
  ]);
});

test('places stand in the order of their cities, those without an airport first', () => {
  const ports = [port('TUN', 'tunis'), port('EPL', 'Épinal'), port('ZRH', 'Zürich'), port('CDG', 'Paris')];
  const places = ['EPL', 'ZRH', 'TUN', 'XXX', 'CDG'].map((code) => ({ port: code }));
  const sorted = modifyPortMatrix(places, ports);
  expect(sorted.map(({ port: code, cityName }) => [code, cityName])).toEqual([
    ['XXX', undefined],
    ['CDG', 'Paris'],
    ['TUN', 'tunis'],
    ['ZRH', 'Zürich'],
    ['EPL', 'Épinal'],
  ]);
});

test('age limits are sorted by traveller and sector', () => {
  const limit = (min: number, max: number) => ({ sector: 'DOMESTIC' as const, min: { age: min }, max: { age: max } });
  expect(generateAgeLimits([])).toEqual({});
  expect(
    generateAgeLimits([
      { passengerType: 'ADLT', limits: [limit(12, 99), { ...limit(15, 99), sector: 'INTERNATIONAL' }] },
      { passengerType: 'CHLD', limits: [] },
      { passengerType: 'ADLT', limits: [limit(16, 150)] },
    ]),
  ).toEqual({ ADLT: { DOMESTIC: { min: 16, max: 150 }, INTERNATIONAL: { min: 15, max: 99 } } });
});

test('of the information pages, the last one counts or comes first', () => {
  const page = (key: string, title: string) => ({ key, title });
  const pages = [
    page('travelInformation', 'A'),
    page('emailUs', 'Old'),
    page('unheardOf', 'C'),
    page('travelInformation', 'B'),
    page('emailUs', 'New'),
  ];
  expect(separateWebviewContent(pages)).toMatchObject({
    travelInformation: [{ title: 'B' }, { title: 'A' }],
    faresAndFees: [],
    emailUs: { title: 'New' },
    contactUs: {},
  });
  expect(separateWebviewContent(pages)).not.toHaveProperty('customerAssistance');
});
