import type { BundleContent } from '../../src/gateway/contentRecords.ts';
import type { Language, Wording } from '../network/World.ts';

const parts = {
  cabinBag: { icon: 'cabin-bag', label: { en: 'Hand baggage, 8 kg', fr: 'Bagage à main, 8 kg' } },
  bag: { icon: 'bag', label: { en: 'One checked bag, 23 kg', fr: 'Un bagage en soute, 23 kg' } },
  twoBags: { icon: 'bag', label: { en: 'Two checked bags, 23 kg each', fr: 'Deux bagages en soute de 23 kg' } },
  seat: { icon: 'seat', label: { en: 'A seat of your choice', fr: 'Le siège de votre choix' } },
  meal: { icon: 'meal', label: { en: 'A warm meal on board', fr: 'Un repas chaud à bord' } },
  change: { icon: 'change', label: { en: 'One change of date without a fee', fr: 'Un changement de date sans frais' } },
  refund: { icon: 'refund', label: { en: 'Money back until the day before', fr: 'Remboursable jusqu’à la veille' } },
} satisfies Record<string, { icon: string; label: Wording }>;

type Bundle = { names: string[]; title: Wording; holds: (keyof typeof parts)[] };

const light: Wording = { en: 'Light', fr: 'Light' };
const comfort: Wording = { en: 'Comfort', fr: 'Confort' };
const comfortPlus: Wording = { en: 'Comfort Plus', fr: 'Confort Plus' };

const bundles: Bundle[] = [
  { names: ['MW_ZERO_BASE_PACKAGE', 'P0'], title: light, holds: ['cabinBag'] },
  { names: ['KZKZ', 'PROMO_KZKZ'], title: light, holds: ['cabinBag'] },
  { names: ['REGULAR_KZKZ'], title: light, holds: ['cabinBag', 'change'] },
  {
    names: ['PROMO COMFORT SHORT', 'REGULAR COMFORT SHORT'],
    title: comfort,
    holds: ['cabinBag', 'bag', 'seat', 'meal'],
  },
  {
    names: ['PROMO COMFORT MEDIUM', 'REGULAR COMFORT MEDIUM', 'P15'],
    title: comfort,
    holds: ['cabinBag', 'bag', 'seat', 'meal', 'change'],
  },
  {
    names: ['PROMO COMFORT PLUS MEDIUM', 'REGULAR COMFORT PLUS MEDIUM'],
    title: comfortPlus,
    holds: ['cabinBag', 'twoBags', 'seat', 'meal', 'change', 'refund'],
  },
];

export const bundleTexts = (language: Language): BundleContent =>
  Object.fromEntries(
    bundles.flatMap(({ names, title, holds }) => {
      const bundleSsrList = holds.map((part) => ({
        icon: `/web/files/icons/${parts[part].icon}.svg`,
        label: parts[part].label[language],
      }));
      return names.map((name) => [name, { bundleName: title[language], bundleSsrList }]);
    }),
  );
