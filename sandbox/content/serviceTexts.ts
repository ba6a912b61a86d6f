import type { SsrContent, SsrContentItem } from '../../src/gateway/contentRecords.ts';
import type { Language, Wording } from '../network/World.ts';

type ServiceText = {
  title: Wording;
  /** For places with little room */
  short?: Wording;
  /** Stands in bold above the text */
  headline?: Wording;
  text: Wording;
  picture?: string;
  details?: Wording[];
};

const services: Record<string, Record<string, ServiceText>> = {
  CATERING: {
    WFHM: {
      title: { en: 'Grilled fish', fr: 'Poisson grillé' },
      headline: { en: 'From the coast of Mahdia', fr: 'De la côte de Mahdia' },
      text: { en: 'Sea bream with lemon, herbs and vegetables.', fr: 'Daurade au citron, herbes et légumes.' },
      picture: 'fish',
    },
    VGML: {
      title: { en: 'Vegetable couscous', fr: 'Couscous aux légumes' },
      headline: { en: 'Nothing of animal origin', fr: 'Rien d’origine animale' },
      text: {
        en: 'Fine couscous with seven vegetables and chickpeas.',
        fr: 'Couscous fin aux sept légumes et pois chiches.',
      },
      picture: 'couscous',
    },
    CHML: {
      title: { en: 'Children’s meal', fr: 'Repas enfant' },
      headline: { en: 'For small travellers', fr: 'Pour petits voyageurs' },
      text: {
        en: 'Pasta with tomato sauce, a small fruit salad and a biscuit.',
        fr: 'Pâtes à la sauce tomate, petite salade de fruits et biscuit.',
      },
      picture: 'children',
    },
    YCBR: {
      title: { en: 'Brik and salad', fr: 'Brik et salade' },
      headline: { en: 'With our compliments', fr: 'Offert par la maison' },
      text: {
        en: 'A crisp brik with egg and a fresh salad.',
        fr: 'Une brik croustillante à l’œuf et une salade fraîche.',
      },
      picture: 'brik',
    },
  },
  VIP: {
    LNGE: {
      title: { en: 'Business lounge', fr: 'Salon affaires' },
      text: {
        en: 'A quiet seat, drinks, snacks and internet until boarding.',
        fr: 'Un fauteuil au calme, boissons, en-cas et internet jusqu’à l’embarquement.',
      },
      picture: 'lounge',
    },
    ELIT: {
      title: { en: 'Personal welcome', fr: 'Accueil personnalisé' },
      text: {
        en: 'Someone meets you at the entrance and takes you past the queues to your seat.',
        fr: 'Quelqu’un vous attend à l’entrée et vous conduit à votre siège sans file d’attente.',
      },
      picture: 'welcome',
    },
  },
  SPEQ: {
    BIKE: {
      title: { en: 'Bicycle', fr: 'Vélo' },
      text: { en: 'Packed, up to 23 kg, pedals off.', fr: 'Emballé, 23 kg au plus, sans les pédales.' },
      picture: 'bicycle',
    },
    GOLF: {
      title: { en: 'Golf bag', fr: 'Sac de golf' },
      text: { en: 'One bag up to 15 kg.', fr: 'Un sac de 15 kg au plus.' },
      picture: 'golf',
    },
  },
  PET: {
    PETC: {
      title: { en: 'Pet in the cabin', fr: 'Animal en cabine' },
      text: {
        en: 'A cat or small dog up to 8 kg with its bag, under the seat in front of you.',
        fr: 'Un chat ou petit chien de 8 kg au plus avec son sac, sous le siège devant vous.',
      },
      picture: 'pet',
    },
  },
  SEAT: {
    FT: {
      title: { en: 'Front seat', fr: 'Siège à l’avant' },
      short: { en: 'Front', fr: 'Avant' },
      text: { en: 'First to leave the plane.', fr: 'Les premiers à descendre de l’avion.' },
    },
    EX: {
      title: { en: 'Seat with more legroom', fr: 'Siège avec plus d’espace' },
      short: { en: 'Legroom', fr: 'Espace' },
      text: {
        en: 'At an emergency exit. For adults who can help if needed.',
        fr: 'Près d’une issue de secours. Pour des adultes en mesure d’aider.',
      },
    },
    WD: {
      title: { en: 'Window seat', fr: 'Siège hublot' },
      short: { en: 'Window', fr: 'Hublot' },
      text: { en: 'With a view.', fr: 'Avec la vue.' },
    },
    ST: {
      title: { en: 'Standard seat', fr: 'Siège standard' },
      short: { en: 'Standard', fr: 'Standard' },
      text: { en: 'In the middle or at the aisle.', fr: 'Au milieu ou côté couloir.' },
    },
    FR: {
      title: { en: 'Free seat', fr: 'Siège gratuit' },
      short: { en: 'Free', fr: 'Gratuit' },
      text: { en: 'In the last rows, without a fee.', fr: 'Aux derniers rangs, sans frais.' },
    },
  },
  INSURANCE: {
    BASIC: {
      title: { en: 'Travel insurance', fr: 'Assurance voyage' },
      headline: { en: 'For the time away', fr: 'Pendant le voyage' },
      text: { en: 'If you fall ill on the way.', fr: 'Si vous tombez malade en route.' },
      details: [
        { en: 'Doctor and hospital up to 30,000 €', fr: 'Médecin et hôpital jusqu’à 30 000 €' },
        { en: 'The way home', fr: 'Rapatriement' },
      ],
    },
    PLUS: {
      title: { en: 'Travel insurance Plus', fr: 'Assurance voyage Plus' },
      headline: { en: 'From booking to coming home', fr: 'De la réservation au retour' },
      text: { en: 'If you fall ill, or can’t travel at all.', fr: 'Si vous tombez malade ou ne pouvez pas partir.' },
      details: [
        { en: 'Doctor and hospital up to 100,000 €', fr: 'Médecin et hôpital jusqu’à 100 000 €' },
        { en: 'The way home', fr: 'Rapatriement' },
        { en: 'The price of your ticket if you can’t go', fr: 'Le prix du billet si vous ne partez pas' },
        { en: 'Lost baggage up to 1,000 €', fr: 'Bagages perdus jusqu’à 1 000 €' },
      ],
    },
  },
};

export const serviceTexts = (language: Language): SsrContent =>
  Object.fromEntries(
    Object.entries(services).map(([group, texts]) => [
      group,
      {
        ssrContentList: Object.fromEntries(
          Object.entries(texts).map(([code, text]) => [code, contentItem(text, language)]),
        ),
      },
    ]),
  );

const contentItem = (
  { title, short, headline, text, picture, details }: ServiceText,
  language: Language,
): SsrContentItem => ({
  ssrText: title[language],
  short_title: (short ?? title)[language],
  ...(headline && { name: headline[language] }),
  description: text[language],
  ...(picture && {
    image: `/web/files/services/${picture}.svg`,
    small_image: `/web/files/services/${picture}.svg`,
  }),
  ...(details && { ssrDetail: details.map((label) => ({ label: label[language] })) }),
});
