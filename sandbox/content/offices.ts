import type { PointOfSale } from '../../src/gateway/contentRecords.ts';
import type { Language, Wording } from '../network/World.ts';

const hours: Wording = { en: 'Mon–Fri 8:30–17:00, Sat 9:00–13:00', fr: 'lun.–ven. 8h30–17h00, sam. 9h00–13h00' };
const daily: Wording = { en: 'Every day 6:00–22:00', fr: 'Tous les jours 6h00–22h00' };

/** The last one shows how little an entry may hold. */
export const offices = (language: Language): PointOfSale[] => [
  {
    title: 'Quilvara Tunis',
    city: 'Tunis',
    country: { en: 'Tunisia', fr: 'Tunisie' }[language],
    address: '12 Avenue de la Plage, 1001 Tunis',
    phone: '+21671000100',
    working_hours: hours[language],
    field_email: 'tunis@quilvara.example',
    latitude: 36.8002,
    longitude: 10.1858,
    quilvaoffice: true,
  },
  {
    title: { en: 'Tunis Carthage Airport', fr: 'Aéroport Tunis-Carthage' }[language],
    city: 'Tunis',
    country: { en: 'Tunisia', fr: 'Tunisie' }[language],
    address: { en: 'Departures hall, 1080 Tunis', fr: 'Hall des départs, 1080 Tunis' }[language],
    phone: '+21671000101',
    working_hours: daily[language],
    field_email: 'airport@quilvara.example',
    latitude: 36.851,
    longitude: 10.2272,
    quilvaoffice: true,
  },
  {
    title: 'Djerba Voyages',
    city: 'Djerba',
    country: { en: 'Tunisia', fr: 'Tunisie' }[language],
    address: 'Rue du Port, 4180 Houmt Souk',
    phone: '+21675000200',
    working_hours: hours[language],
    field_email: 'contact@djerba-voyages.example',
    latitude: '33.8756',
    longitude: '10.8575',
    quilvaoffice: false,
  },
  {
    title: 'Quilvara Paris',
    city: 'Paris',
    country: 'France',
    address: '8 Rue des Acacias, 75002 Paris',
    phone: '+33100000300',
    working_hours: hours[language],
    field_email: 'paris@quilvara.example',
    latitude: 48.8694,
    longitude: 2.3319,
    quilvaoffice: true,
  },
  {
    title: 'Viaggi Aurelia',
    city: { en: 'Rome', fr: 'Rome' }[language],
    country: { en: 'Italy', fr: 'Italie' }[language],
    address: 'Via dei Pini 7, 00187 Roma',
    phone: '+390600000400',
    working_hours: hours[language],
    field_email: 'info@viaggi-aurelia.example',
    latitude: 41.9038,
    longitude: 12.4914,
    quilvaoffice: false,
  },
  { title: { en: 'Partner agency', fr: 'Agence partenaire' }[language] },
];
