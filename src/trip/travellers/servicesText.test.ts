import { beforeEach, expect, test } from 'vitest';
import { enTranslations } from '../../texts/enTranslations';
import { setI18nConfig } from '../../texts/localization';
import { servicesText } from './servicesText';

beforeEach(() => setI18nConfig('en', JSON.stringify(enTranslations)));

const service = (group: string, code: string, explanation = '') => ({ group, code, explanation });
const seat = service('SEAT', 'SEAT', '12a');
const bag = service('BAG', 'XBAG', '20kg');
const bundle = service('OTH', 'BNDL', 'Comfort');
const unknown = service('OTH', 'WIFI', 'Internet');
const content = { CATERING: { ssrContentList: { VGML: { ssrText: 'Vegan meal - B' } } }, PET: {} };

test.each([
  ['nothing', undefined, ''],
  ['a seat and a bag', [seat, bag], 'SEAT: 12A - BAG: 20KG'],
  ['one more bag in the cabin', [bag, service('OBAG', 'CBAG', 'CBAG')], 'BAG: 20KG - HAND BAG'],
  ['what the fare holds', [bundle, service('OTH', 'BPNY'), seat, bundle], 'SEAT: 12A'],
  ['the fare alone', [bundle], ''],
  ['unknown services between others', [seat, unknown, bag, unknown, unknown], 'SEAT: 12A - BAG: 20KG'],
  ['a meal in the airline’s words', [seat, service('CATERING', 'VGML', 'x')], 'SEAT: 12A - VEGAN MEAL - B'],
  ['a meal that the airline has no words for', [service('CATERING', 'KSML', 'Kosher'), seat], 'SEAT: 12A'],
  ['a group without words', [service('PET', 'PETC', 'Cat'), service('VIP', 'LNGE', 'Lounge')], 'CAT - LOUNGE'],
  ['assistance', [service('', 'WCHR'), service('OTH', 'BLND')], 'WCHR SUPPORT - BLIND SUPPORT'],
])('%s', (_case, services, text) => {
  expect(servicesText(services, content)).toBe(text);
});
