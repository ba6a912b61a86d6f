import type { CmsPage } from '../../src/gateway/contentRecords.ts';
import type { Language, Wording } from '../network/World.ts';
import { htmlPage } from './htmlPage.ts';

type Page = { key: string; title: Wording; text: Wording; as?: 'body' };

const pages: Page[] = [
  {
    key: 'bookingInformation',
    title: { en: 'Booking a flight', fr: 'Réserver un vol' },
    text: {
      en: 'Choose your airports and days, then a flight and a fare. You can pay at once, or hold most bookings for three days.',
      fr: 'Choisissez vos aéroports et vos dates, puis un vol et un tarif. Vous payez tout de suite, ou vous gardez la plupart des réservations trois jours.',
    },
  },
  {
    key: 'travelInformation',
    title: { en: 'Before you fly', fr: 'Avant le départ' },
    text: {
      en: 'Be at the airport two hours before departure. The gate closes 20 minutes before.',
      fr: 'Soyez à l’aéroport deux heures avant le départ. La porte ferme 20 minutes avant.',
    },
  },
  {
    key: 'travelInformation',
    title: { en: 'Baggage', fr: 'Bagages' },
    text: {
      en: 'Every traveller takes 8 kg into the cabin. Checked bags come with a bundle, or can be added.',
      fr: 'Chaque voyageur emporte 8 kg en cabine. Les bagages en soute sont compris dans une formule ou s’ajoutent.',
    },
  },
  {
    key: 'faresAndFees',
    title: { en: 'Fares and fees', fr: 'Tarifs et frais' },
    text: {
      en: 'Prices include taxes and surcharges. A booking has a transaction fee of 5 €.',
      fr: 'Les prix comprennent taxes et surcharges. Les frais de dossier sont de 5 € par réservation.',
    },
  },
  {
    key: 'specialOffers',
    title: { en: 'Special offers', fr: 'Offres spéciales' },
    text: {
      en: 'The home screen shows the lowest fares of this month from your airport.',
      fr: 'L’écran d’accueil montre les meilleurs tarifs du mois depuis votre aéroport.',
    },
  },
  {
    key: 'contactUs',
    title: { en: 'Contact us', fr: 'Nous contacter' },
    text: {
      en: 'Call +216 71 000 100, every day from 8 to 20.',
      fr: 'Appelez le +216 71 000 100, tous les jours de 8 h à 20 h.',
    },
  },
  {
    key: 'emailUs',
    title: { en: 'Write to us', fr: 'Nous écrire' },
    text: { en: 'hello@quilvara.example answers within a day.', fr: 'hello@quilvara.example répond sous un jour.' },
  },
  {
    key: 'customerAssistance',
    title: { en: 'Help', fr: 'Aide' },
    text: {
      en: 'If your flight is late or cancelled, we rebook you free of charge. Ask at the counter or call us.',
      fr: 'En cas de retard ou d’annulation, nous changeons votre vol sans frais. Adressez-vous au comptoir ou appelez-nous.',
    },
  },
  {
    key: 'termsAndConditions',
    title: { en: 'Terms and conditions', fr: 'Conditions générales' },
    text: {
      en: 'Miles are credited within three days of a flight and expire after three years.',
      fr: 'Les miles sont crédités dans les trois jours suivant le vol et expirent après trois ans.',
    },
  },
  {
    key: 'termsOfAirTravel',
    title: { en: 'Terms of air travel', fr: 'Conditions de voyage' },
    text: {
      en: 'Take your passport or identity card, and a visa where your destination asks for one.',
      fr: 'Emportez votre passeport ou carte d’identité, et un visa si votre destination l’exige.',
    },
  },
  {
    key: 'privacyPolicy',
    title: { en: 'Privacy policy', fr: 'Protection des données' },
    text: {
      en: 'We keep what your journey needs, and tell nobody else.',
      fr: 'Nous gardons ce que demande votre voyage et n’en parlons à personne.',
    },
  },
  {
    key: 'refundRules',
    title: { en: 'Refund rules', fr: 'Remboursement' },
    text: {
      en: 'A cancelled booking is paid back to the card that paid it, within ten days.',
      fr: 'Une réservation annulée est remboursée sur la carte qui l’a payée, sous dix jours.',
    },
    as: 'body',
  },
  {
    key: 'checkinRules',
    title: { en: 'Check-in rules', fr: 'Règles d’enregistrement' },
    text: {
      en: 'Check in from 48 hours to one hour before departure. Dangerous goods stay at home.',
      fr: 'Enregistrez-vous de 48 heures à une heure avant le départ. Les matières dangereuses restent à la maison.',
    },
  },
  {
    key: 'airCarriage',
    title: { en: 'Conditions of carriage', fr: 'Conditions de transport' },
    text: {
      en: 'Your contract with us begins when your booking is paid.',
      fr: 'Votre contrat avec nous commence quand votre réservation est payée.',
    },
  },
];

export const pageList = (language: Language): CmsPage[] =>
  pages.map(({ key, title, text, as }, index) => ({
    key,
    title: title[language],
    ...(as === 'body'
      ? { body: `<h1>${title[language]}</h1><p>${text[language]}</p>` }
      : { link: `/web/pages/${language}/${index}` }),
  }));

/** A page of the list, by its place there, as the list's links have it, or by its key */
export function listedPage(language: Language, name: string): string | undefined {
  const page = pages.find(({ key }, index) => key === name || String(index) === name);
  return page && htmlPage(language, page.title[language], page.text[language]);
}
