import { spokenLanguage } from '../../src/texts/appLanguages.ts';
import type { Language, Wording } from '../network/World.ts';
import { bundleTexts } from './bundles.ts';
import { type Card, htmlPage } from './htmlPage.ts';

type SitePage = { title: Wording; text: Wording; cards: (language: Language) => Card[] };

type Part = { title: Wording; text: Wording; price?: Wording };

const parts =
  (...all: Part[]) =>
  (language: Language): Card[] =>
    all.map(({ title, text, price }) => ({ title: title[language], text: text[language], price: price?.[language] }));

const from = (euros: number): Wording => ({ en: `from ${euros} €`, fr: `dès ${euros} €` });

/** The pages that the app's settings name while there are no real ones: the airline's own, then those of partners */
const sitePages: Record<string, SitePage> = {
  bundles: {
    title: { en: 'What each bundle holds', fr: 'Ce que comprend chaque formule' },
    text: {
      en: 'You choose one with your fare. It counts for every traveller.',
      fr: 'Vous la choisissez avec votre tarif. Elle vaut pour chaque voyageur.',
    },
    cards: (language) => {
      const texts = bundleTexts(language);
      return ['MW_ZERO_BASE_PACKAGE', 'PROMO COMFORT MEDIUM', 'PROMO COMFORT PLUS MEDIUM'].map((name) => ({
        title: texts[name].bundleName,
        items: texts[name].bundleSsrList,
      }));
    },
  },
  'sale-conditions': {
    title: { en: 'Terms of sale', fr: 'Conditions de vente' },
    text: {
      en: 'They hold for every booking made in the app.',
      fr: 'Elles valent pour toute réservation faite dans l’application.',
    },
    cards: parts(
      {
        title: { en: 'Price', fr: 'Prix' },
        text: {
          en: 'It includes taxes and surcharges. Each booking has a transaction fee of 5 €.',
          fr: 'Il comprend taxes et surcharges. Les frais de dossier sont de 5 € par réservation.',
        },
      },
      {
        title: { en: 'Payment', fr: 'Paiement' },
        text: {
          en: 'A booking is valid once it’s paid. If we can hold it for you, the summary says until when; then its seats are sold again.',
          fr: 'Une réservation est valable une fois payée. Si nous pouvons la garder, le récapitulatif dit jusqu’à quand ; ensuite, ses places sont remises en vente.',
        },
      },
      {
        title: { en: 'Changes', fr: 'Modifications' },
        text: {
          en: 'Within the day a change of flight is free. To a later day it costs 35.50 €.',
          fr: 'Changer de vol dans la journée est gratuit. Pour un jour plus tardif, cela coûte 35,50 €.',
        },
      },
      {
        title: { en: 'Cancellation', fr: 'Annulation' },
        text: {
          en: 'We pay back to the card that paid, within ten days.',
          fr: 'Nous remboursons sur la carte qui a payé, sous dix jours.',
        },
      },
    ),
  },
  'carriage-conditions': {
    title: { en: 'Conditions of carriage', fr: 'Conditions de transport' },
    text: {
      en: 'What you can expect from us on your journey, and we from you.',
      fr: 'Ce que vous pouvez attendre de nous pendant le voyage, et nous de vous.',
    },
    cards: parts(
      {
        title: { en: 'Being on time', fr: 'Être à l’heure' },
        text: {
          en: 'Check in until one hour before departure. The gate closes 20 minutes before.',
          fr: 'Enregistrez-vous jusqu’à une heure avant le départ. La porte ferme 20 minutes avant.',
        },
      },
      {
        title: { en: 'Documents', fr: 'Documents' },
        text: {
          en: 'You need a valid passport or identity card, and a visa where your destination asks for one.',
          fr: 'Il vous faut un passeport ou une carte d’identité valable, et un visa si votre destination l’exige.',
        },
      },
      {
        title: { en: 'Small children', fr: 'Jeunes enfants' },
        text: {
          en: 'Until their second birthday they travel on an adult’s lap, one child for each adult.',
          fr: 'Jusqu’à leurs deux ans, ils voyagent sur les genoux d’un adulte, un enfant par adulte.',
        },
      },
      {
        title: { en: 'Delays', fr: 'Retards' },
        text: {
          en: 'If your flight is late or cancelled, we rebook you free of charge.',
          fr: 'En cas de retard ou d’annulation, nous changeons votre vol sans frais.',
        },
      },
    ),
  },
  car: {
    title: { en: 'A car at the airport', fr: 'Une voiture à l’aéroport' },
    text: {
      en: 'The keys wait in the arrivals hall. Prices are for a day, with insurance.',
      fr: 'Les clés vous attendent dans le hall des arrivées. Prix par jour, assurance comprise.',
    },
    cards: parts(
      {
        title: { en: 'Small', fr: 'Citadine' },
        text: { en: 'Four seats, two cabin bags', fr: 'Quatre places, deux bagages à main' },
        price: from(25),
      },
      {
        title: { en: 'Family', fr: 'Familiale' },
        text: {
          en: 'Five seats, three suitcases, child seat free',
          fr: 'Cinq places, trois valises, siège enfant offert',
        },
        price: from(42),
      },
      {
        title: { en: 'Van', fr: 'Minibus' },
        text: { en: 'Nine seats with all their bags', fr: 'Neuf places, avec tous les bagages' },
        price: from(78),
      },
    ),
  },
  hotel: {
    title: { en: 'A room where you land', fr: 'Une chambre à l’arrivée' },
    text: { en: 'Prices are for two, with breakfast.', fr: 'Prix pour deux, petit-déjeuner compris.' },
    cards: parts(
      {
        title: { en: 'Dar Yasmina, Tunis', fr: 'Dar Yasmina, Tunis' },
        text: { en: 'A quiet courtyard in the old town', fr: 'Un patio tranquille dans la médina' },
        price: from(58),
      },
      {
        title: { en: 'Blue Lagoon, Djerba', fr: 'Lagon bleu, Djerba' },
        text: { en: 'By the beach, with a pool for children', fr: 'Au bord de la plage, piscine pour enfants' },
        price: from(74),
      },
      {
        title: { en: 'Hôtel des Acacias, Paris', fr: 'Hôtel des Acacias, Paris' },
        text: { en: 'Small rooms, five minutes from the metro', fr: 'Petites chambres, à cinq minutes du métro' },
        price: from(110),
      },
    ),
  },
  taxi: {
    title: { en: 'A taxi that waits for you', fr: 'Un taxi qui vous attend' },
    text: {
      en: 'The driver knows your flight and comes later if it’s late. From Tunis airport:',
      fr: 'Le chauffeur suit votre vol et vient plus tard s’il a du retard. Depuis l’aéroport de Tunis :',
    },
    cards: parts(
      {
        title: { en: 'Tunis centre', fr: 'Centre de Tunis' },
        text: { en: '15 minutes', fr: '15 minutes' },
        price: from(12),
      },
      { title: { en: 'La Marsa', fr: 'La Marsa' }, text: { en: '25 minutes', fr: '25 minutes' }, price: from(18) },
      { title: { en: 'Hammamet', fr: 'Hammamet' }, text: { en: '1 hour', fr: '1 heure' }, price: from(55) },
    ),
  },
};

/** Languages that the airline doesn't write get the English page. */
export function sitePage(language: string, name: string): string | undefined {
  if (!Object.hasOwn(sitePages, name)) return undefined;
  const { title, text, cards } = sitePages[name];
  const written = spokenLanguage(language);
  return htmlPage(written, title[written], text[written], cards(written));
}
